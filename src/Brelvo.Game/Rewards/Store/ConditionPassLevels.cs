/*
 * Lays a shop section and a locked panel in one layer and shows just one of them. The constructor
 * finds the needed number of levels by the section's name, and Initialize, which waits for the
 * save to be loaded, compares it with the levels passed.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards.Store;

/// <summary>A section of the shop that opens once enough levels are passed. Until then it says how many are missing.</summary>
public sealed class ConditionPassLevels : Layer
{
    readonly int _needToPassLevelsCount;
    readonly Widget _section;
    readonly Label _progressText = new() { Style = Theme.Type.Label };
    readonly Panel _blockedPanel;

    /// <summary>
    /// The name serves twice, as the key in OpensAfter and as the end of the text key
    /// shop.closed_NAME, so both need an entry for it.
    /// </summary>
    public ConditionPassLevels(string name, Widget section)
    {
        (_needToPassLevelsCount, _section) = (OffersPlan.All.OpensAfter[name], section);
        _blockedPanel = new()
        {
            Padding = Theme.Space.X4, AlignX = Align.Stretch,
            Children =
            {
                new Row
                {
                    Gap = Theme.Space.X3,
                    Children =
                    {
                        new Icon("lock") { Tone = Theme.Text.Disabled },
                        new Label($"shop.closed_{name}", _needToPassLevelsCount) { Grow = 1, Tone = Theme.Text.Secondary },
                        _progressText,
                    },
                },
            },
        };
        Children.Add([_section, _blockedPanel]);
        Add(new WhileActive(life => SaveManager.WhenLoaded(life, Initialize)));
    }

    /// <summary>
    /// The same test as in Initialize, for callers that have no widget; change both together, or
    /// they will disagree about whether a section is open.
    /// </summary>
    public static bool IsOpen(string name) => LevelsHandler.Instance!.GetAllCompletedLevelsCount() >= OffersPlan.All.OpensAfter[name];

    void Initialize()
    {
        int passed = LevelsHandler.Instance!.GetAllCompletedLevelsCount();
        // Reaching the number is enough: with 10 needed, 9 passed leaves the panel with "9 / 10",
        // and 10 shows the section.
        bool hasAccess = passed >= _needToPassLevelsCount;
        _section.SetActive(hasAccess);
        _blockedPanel.SetActive(!hasAccess);
        _progressText.Write($"{passed} / {_needToPassLevelsCount}");
    }
}
