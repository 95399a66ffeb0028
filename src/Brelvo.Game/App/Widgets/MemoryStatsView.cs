/*
 * Writes the runtime's memory figures to a label at every update, on a canvas that is made on
 * enabling and destroyed on disabling.
 */
namespace Brelvo.Game.App.Widgets;

/// <summary>What the program takes of the memory, for developers.</summary>
public sealed class MemoryStatsView : Component
{
    readonly Label _statsText = new() { Style = Theme.Type.Caption, Place = new(Anchor.TopLeft, 10, 30), Width = 250, Height = 70, HasShadow = true };
    Canvas? _canvas;

    protected override void OnEnable() => Object.Add(_canvas = new Canvas { Children = { _statsText } });

    protected override void OnDisable()
    {
        // The one label serves every new canvas, so it has to leave the old one before that is
        // destroyed.
        _statsText.MoveTo(Object, false);
        _canvas?.Destroy();
    }

    /// <summary>
    /// The first three figures are in bytes, the last in millions of them: 52,000,000 reads 52.
    /// </summary>
    protected override void OnUpdate() => _statsText.Write(
        $"""
        Total Reserved Memory: {GC.GetGCMemoryInfo().TotalCommittedBytes}
        GC Reserved Memory: {GC.GetGCMemoryInfo().HeapSizeBytes}
        System Used Memory: {Environment.WorkingSet}
        Total Used RAM: {GC.GetTotalMemory(false) * .000001}
        """);
}
