namespace Brelvo.Game.Hud;

/// <summary>Lets developers pass a stage without playing it.</summary>
public sealed class ButtonDebugSkipStage : Button
{
    public ButtonDebugSkipStage() : base("results.skip_stage")
    {
        Place = new(Anchor.TopRight, -32, 24);
        ActiveSelf = DebugParameters.GetAllLevelsOpenedInMenu();
        OnClick = GameEventsManager.NextStage;
    }
}
