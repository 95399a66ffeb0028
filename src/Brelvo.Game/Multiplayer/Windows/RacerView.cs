using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>What the others are told about somebody: an icon and a text by its key.</summary>
public sealed record Role(string Text, string? Icon, Tone Tone)
{
    public static readonly Role
        Premium = new("racer.premium", "crown", Theme.Status.Warning), Tester = new("racer.tester", "flask", Theme.Status.Info),
        Patron = new("racer.patron", "star-full", Theme.Status.Warning), Community = new("racer.community", "users", Theme.Status.Success),
        YouTuber = new("racer.youtuber", "play", Theme.Status.Danger),
        You = new("lobby.you", null, Theme.Text.Secondary), Record = new("win.new_record", null, Theme.Accent.Base);

    /// <summary>All that count for him.</summary>
    public static Role[] Of(NetworkPlayerState state)
    {
        (bool Counts, Role Role)[] all =
        [
            (state.Vip, Premium), (state.Patron, Patron), (state.Tester, Tester), (state.ActiveCommunity, Community), (state.YouTuber, YouTuber),
        ];
        return [.. from one in all where one.Counts select one.Role];
    }

    /// <summary>Where there is no room for words.</summary>
    public Icon Mark() => new(Icon!) { IsSmall = true, Tone = Tone };

    /// <summary>What stands beside a name: a single one in words, several by their marks.</summary>
    public static IEnumerable<Widget> Signs(IReadOnlyList<Role> roles)
    {
        var marks = new Row { Gap = Theme.Space.X1 };
        bool areMany = roles.Count(role => role.Icon != null) > 1;
        foreach (var role in roles)
            if (!areMany || role.Icon == null) yield return role.Chip();
            else
            {
                var mark = role.Mark();
                (mark.Hint, mark.CatchesPointer) = (role.Text, true);
                marks.Add(mark);
            }
        if (areMany) yield return marks;
    }

    public Chip Chip()
    {
        var chip = new Chip(Text) { Tone = this == You ? null : Tone };
        if (Icon == null) return chip;
        chip.Label.Margin = new(24, 2, 6, 2);
        chip.Add(new Icon(Icon) { IsSmall = true, Tone = Tone, Margin = new(5, 0, 0, 0), AlignX = Align.Start, AlignY = Align.Center });
        return chip;
    }
}

/// <summary>Somebody in a race, as the windows show him.</summary>
/// <param name="Time">Of his finished run, or of the running one.</param>
/// <param name="Best">0 when there is none.</param>
public sealed record RacerView(
    string Name, NetworkPlayerColor Colour, bool IsMe = false, float Time = 0, float Best = 0, int Stage = 0, int Likes = 0,
    bool IsDone = false, bool IsReady = false, bool HasLeft = false, SkinInfo? Knife = null, SkinInfo? Hands = null, params Role[] Roles)
{
    public Color Color => RaceData.Of(Colour);

    /// <summary>As he is now.</summary>
    public static RacerView Of(NetworkPlayer player)
    {
        var (run, state) = (player.PlayerLevelInformation, player.State);
        return new(
            player.PlayerName, state.CurrentColor, player.IsMine, state.LevelComplete ? run.BestTimeResult : run.NetworkCurrentTime,
            run.BestTodayTimeSavedResult, run.NetworkStageNumber + 1, player.LikesCollected, state.LevelComplete, player.PlayerLobbyInformation.ReadyToPlay,
            Knife: player.PlayerInventory.GetEquipedWeaponSkinInfo(), Hands: player.PlayerInventory.GetEquipedHandsSkinInfo(), Roles: Role.Of(state));
    }
}

/// <summary>The racer's colour, beside his name wherever it stands.</summary>
sealed class Band : Widget
{
    readonly Color _color;

    /// <param name="height">0 fills the height that there is.</param>
    public Band(Color color, float height = 28)
    {
        (_color, Width) = (color, 4);
        if (height > 0) Height = height; else AlignY = Align.Stretch;
    }

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), _color, 2);
}

/// <summary>A line of a list of racers; the player's own stands out.</summary>
class RacerRow : Row
{
    readonly bool _isMe;

    public RacerRow(RacerView racer, int index, float height)
    {
        (_isMe, Index) = (racer.IsMe, index);
        (Height, Gap, Padding) = (height, Theme.Space.X3, new(Theme.Space.X3, 0));
    }

    /// <summary>Its place in the list, from 0.</summary>
    public int Index { get; set; }

    /// <summary>Knife and gloves, as large as the line allows.</summary>
    public void Wear(RacerView racer)
    {
        foreach (var item in (SkinInfo?[])[racer.Knife, racer.Hands])
        {
            if (item == null) continue;
            var cell = item.Cell(ItemFormat.Small);
            cell.Width = cell.Height = Height - Theme.Space.X3;
            cell.TakesFocus = cell.IsSecret = false; // what somebody wears, everybody sees
            Add(cell);
        }
    }

    /// <summary>The name with what is told about its owner, and a second line.</summary>
    public static Column NameOf(RacerView racer, Label? below = null)
    {
        var name = new Row { Gap = Theme.Space.X2, Children = { new Label { Text = racer.Name, Style = Theme.Type.LeadStrong, MostLines = 1 } } };
        name.Children.Add(Role.Signs(racer.Roles));
        var all = new Column { Grow = 1, Children = { name } };
        if (below == null) return all;
        (below.Style, below.Tone, below.MostLines) = (Theme.Type.Caption, Theme.Text.Secondary, 1);
        all.Add(below);
        return all;
    }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        if (Index % 2 == 1) painter.Box(box, Theme.Part.RowAlt, Theme.Radius.Control);
        if (!_isMe) return;
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
        painter.Box(new(0, 6, Theme.Stroke.SelectedBar, Size.Y - 12), Theme.Accent.Base, 1);
    }
}

/// <summary>An item whose research helps a racer, and how far it is.</summary>
sealed class BuffCell : Layer
{
    public BuffCell(SkinInfo item, int level)
    {
        var cell = item.Cell(ItemFormat.Small);
        (cell.TakesFocus, cell.IsSecret) = (false, false); // what somebody wears, everybody sees
        string number = level > 0 ? Utilities.GetRomanianNumber(level) : "";
        Children.Add([cell, new Label { Text = number, Style = Theme.Type.CaptionStrong, Place = new(Anchor.TopRight, -4, 2), HasShadow = true }]);
    }
}
