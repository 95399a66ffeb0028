using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Game.Menu;

/// <summary>One tab of the menu: its name, what it shows, and the button that leads there.</summary>
public record struct SwipeMenuSection(string Name, FadeGroup? SectionCanvasGroup, Button? BtSwipe);
