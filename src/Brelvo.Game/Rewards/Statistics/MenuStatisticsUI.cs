using Brelvo.Game.Menu;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>A few figures of all runs for the menu's first page. They are read anew whenever the player does something there.</summary>
public sealed class MenuStatisticsUI : Panel
{
    readonly Column _statisticsBlocks = new();

    public MenuStatisticsUI()
    {
        Padding = new(Theme.Space.X4, Theme.Space.X2);
        Add(_statisticsBlocks);
        Add(new WhileActive(life =>
        {
            life.Listen(MenuUIControl.OnUIAction, Refresh);
            Refresh();
        }));
    }

    void Refresh() => _statisticsBlocks.Refill(StatisticBlocks.Menu.Select(block => new FactLine(block.Text, block.Result)));
}
