/*
 * Redeems a typed or pasted code and shows what it brought. Take brings the text into its plain
 * form and looks it up in two ways: as a gift for this player's number, and as a word that the
 * remote config has switched on; a word goes before a gift. Say shows a refusal or clears the last
 * result. When nothing speaks against the code, Take notes it, hands over the reward, saves, and
 * only then shows the panel.
 */
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards.Codes;

/// <summary>Takes a code from a friend or from the publisher, and tells the player his own number, by which friends can send him something.</summary>
public sealed class PromotionalCodeWindow : MenuWindow
{
    const int MostCharacters = 24;

    /// <summary>What a code held is the player's.</summary>
    public static readonly GameEvent OnCollectedPromoCode = new();

    readonly TextField _code = new("codes.pattern") { MostCharacters = MostCharacters, Grow = 1 };
    readonly Button _paste = new("codes.paste"), _take = new("codes.take") { Kind = ButtonKind.Primary };
    readonly Label _problem = new() { Tone = Theme.Status.Danger };
    readonly Row _gift = new() { Gap = Theme.Space.X3, Grow = 1 };
    readonly Panel _taken;
    readonly Label _number = new() { Style = Theme.Type.Heading };

    public PromotionalCodeWindow() : base("codes.title")
    {
        // Built here and not at its field, because a field's initializer can't use another field
        // of the object, such as _gift.
        _taken = new()
        {
            Padding = Theme.Space.X4, Border = Theme.Status.Success,
            Children =
            {
                new Row { Gap = Theme.Space.X3, Children = { _gift, new Label("codes.yours") { Style = Theme.Type.Label, Tone = Theme.Status.Success } } },
            },
        };
        Extent = Theme.Size.WindowMedium;
        Content.Add(
        [
            new Label("codes.text") { Tone = Theme.Text.Secondary },
            new Row { Gap = Theme.Space.X3, Children = { _code, _paste, _take } },
            _problem, _taken,
            new Divider { Margin = new(0, Theme.Space.X2) },
            new Row
            {
                Gap = Theme.Space.X6,
                Children =
                {
                    new Column { Children = { new Label("codes.your_number") { IsNote = true }, _number } },
                    new Label("codes.number_text") { IsNote = true, Grow = 1 },
                    new CopyButton("codes.copy") { What = () => SaveManager.USER_PROMO_ID2 },
                },
            },
        ]);
        Footer.Add([new Spacer(), new Button("codes.send") { Icon = "gift", OnClick = MenuEventsManager.OpenGiftPromotionalCodeCreatorWindow }]);
        (_code.OnSubmit, _code.OnChange, FirstFocus) = (_ => Take(), _ => Say(null), _code);
        (_take.OnClick, _paste.OnClick) = (Take, () => { _code.Text = Clipboard.Text.Trim(); Say(null); });
        Add(new WhileActive(_ =>
        {
            _code.Text = "";
            _number.Text = SaveManager.USER_PROMO_ID2;
            Say(null);
        }));
    }

    /// <summary>
    /// Hides the last gift in either case, so Take may show _taken only after its own call of Say.
    /// </summary>
    void Say(string? problem, params object[] values)
    {
        _problem.SetActive(problem != null);
        _taken.SetActive(false);
        if (problem != null) (_problem.Key, _problem.Values) = (problem, values);
    }

    void Take()
    {
        // This plain form is also what the collected codes are kept in, so two spellings with the
        // same plain form count as one code.
        string code = PromotionalCodeGenerator.Plain(_code.Text);
        if (code == "") return;
        // The player's own number goes in because a gift code is made for one number; the type
        // None counts as no gift.
        var gift = PromotionalCodeGenerator.Read(code, SaveManager.USER_PROMO_ID2);
        var word = Word(code);
        // The daily limit is checked last, so a wrong or used code is named as such even when the
        // day's limit is reached.
        if (word == null && gift.Type == PromotionalCodeRewardType.None) Say("codes.wrong", SaveManager.USER_PROMO_ID2);
        else if (SaveManager.COLLECTED_PROMOTIONAL_CODES.Contains(code) || word?.IsRewardCompleted() == true) Say("codes.used");
        else if (word == null && gift.Problem() is { } problem) Say(problem);
        else if (TakenToday >= CodesPlan.All.TakenADay && !DebugParameters.GetPromoCodesDebug()) Say("codes.enough", CodesPlan.All.TakenADay);
        else
        {
            // All of it in one frame, and on the disk before the player sees it.
            SaveManager.COLLECTED_PROMOTIONAL_CODES.Add(code);
            // The next line reads TakenToday before it stores the new date, so the first code of a
            // day sets the count to 1, whatever was left from before.
            SaveManager.COLLECTED_PROMO++;
            (SaveManager.PROMOTIONAL_CODES_DAILY_USE_COUNT, SaveManager.LAST_USE_PROMOCODE) = (TakenToday + 1, Clock.Utc);
            if (word != null) MenuRewardsController.TakeReward(word, false); else gift.Take();
            SaveManager.SaveBeforeExit();
            Say(null);
            _code.Text = "";
            _gift.Refill(word != null ? RewardContent.Large(word) : gift.Look());
            _taken.SetActive(true);
            OnCollectedPromoCode.Raise();
        }
    }

    /// <summary>
    /// Only a count from the current UTC day is valid: 4 from yesterday is read as 0.
    /// </summary>
    static int TakenToday => SaveManager.LAST_USE_PROMOCODE.Date == Clock.Utc.Date ? SaveManager.PROMOTIONAL_CODES_DAILY_USE_COUNT : 0;

    /// <summary>What the publisher gives for this word now. It is remembered with the other rewards, so that a copy of the save brings no second one.</summary>
    static RewardValue? Word(string code)
    {
        // One setting can switch on several words, parted by underscores: SPRING_LUCK stands for
        // SPRING and LUCK. They are compared with the code in plain form but looked up in Words as
        // the config spells them, so Words needs that same spelling.
        string? active = Array.Find(RemoteConfigController.SpecialPromo.Split('_'), word => PromotionalCodeGenerator.Plain(word) == code);
        return active != null && CodesPlan.All.Words.TryGetValue(active, out var gift) ? gift.Reward($"code.{active}") : null;
    }
}
