using System.Text.RegularExpressions;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

/// <summary>
/// One thing alone, to look at: <c>./room name</c>. Derive a class, add what is to be seen, and it is on the list.
/// Rooms use fixed data, so that two pictures of one room can be compared.
/// </summary>
public abstract partial class Room
{
    /// <summary>One line for the list.</summary>
    public abstract string About { get; }

    /// <summary>Hangs everything into the scene, a camera included. The scene is not running yet.</summary>
    public abstract void Build(Scene scene);

    /// <summary>What the visitor wrote behind the room's name: "2/3" in <c>./room stage:2/3</c>.</summary>
    public string Choice { get; set; } = "";

    /// <summary>How long <c>--shot</c> waits before it takes the picture.</summary>
    public virtual float Seconds => 1;

    /// <summary>"StageLookRoom" is called "stage-look".</summary>
    public string Name => WordStart().Replace(GetType().Name.Replace("Room", ""), "-").ToLowerInvariant();

    /// <summary>Sky, light and glow of a stage of this colour.</summary>
    protected static void AddWorld(Scene scene, LevelColors color)
    {
        var values = new GlobalShaderValues();
        Scenes.Lasting.Add(new SceneObject("Values") { Components = { new SaveManager(), new SettingsController(), values } });
        values.SetGlowColor(color);
        scene.Add(Scenery.Build());
    }

    public static Room[] All => [.. typeof(Room).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(Room)) && !t.IsAbstract).Select(t => (Room)Activator.CreateInstance(t)!).OrderBy(r => r.Name)];

    [GeneratedRegex("(?<=[a-z0-9])(?=[A-Z])")] private static partial Regex WordStart();
}
