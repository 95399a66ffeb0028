using System.Text.RegularExpressions;

namespace Brelvo.Tests;

/// <summary>
/// The game is a house with floors. A class uses what stands on its own floor or below. What happens above it hears from events,
/// and a feature's part of an event hub counts as the ground.
/// </summary>
public class HouseTests : Fresh
{
    /// <summary>From the ground up: the folders of the game.</summary>
    static readonly string[][] Floors =
    [
        ["Core", "App"],                                             // what every feature speaks
        ["World", "Items", "Cases"],                                 // what there is to see and to own
        ["Level", "Gameplay", "Player"],                             // a run
        ["Rewards", "Hub", "MiniGames", "Multiplayer", "Services"],  // what surrounds the runs
        ["Hud", "Menu"],                                             // what shows all of it
        ["Setup"],                                                   // the scenes and the order in which they start
    ];

    /// <summary>Where a look upstairs is the honest shape.</summary>
    static readonly Dictionary<string, string> Exceptions = new()
    {
        ["BackButtonInputHandler uses CaseStore"] = "nobody leaves while a reel rolls",
        ["BackButtonInputHandler uses AdsManager"] = "nor while an advert covers the screen",
        ["CaseInfo uses LevelsHandler"] = "some cases wait for completed levels",
        ["CaseStore uses RewardedAdsController"] = "an advert pays for the free case",
        ["SaveDataController uses GameProcess"] = "a copy for the cloud waits until nobody plays",
        ["RewardValue uses ArtifactInformation"] = "a reward may be a recipe of the laboratory",
        ["RewardValue uses ArtifactsController"] = "which keeps them",
        ["Gift uses ArtifactsController"] = "designers name it by its key",
    };

    static int FloorOf(string folder) => Array.FindIndex(Floors, floor => floor.Contains(folder));

    [Fact]
    public void Nobody_uses_what_stands_on_a_floor_above()
    {
        string game = DataFile.PathOf("../src/Brelvo.Game");
        var found = (from folder in Directory.GetDirectories(game).Select(d => Path.GetFileName(d)).Except(["bin", "obj"])
                     from file in Directory.GetFiles(Path.Combine(game, folder), "*.cs", SearchOption.AllDirectories)
                     from type in Upstairs(folder, File.ReadAllText(file))
                     select $"{Path.GetFileName(file).Split('.')[0]} uses {type}").ToHashSet();
        Assert.Equal([], found.Except(Exceptions.Keys));
        Assert.Equal([], Exceptions.Keys.Except(found)); // none is left over
    }

    static IEnumerable<string> Upstairs(string folder, string file)
    {
        Assert.True(FloorOf(folder) >= 0, $"On which floor is {folder}?");
        string code = Regex.Replace(file, @"//.*|""(\\.|[^""\\])*""", "");
        return from type in typeof(Game.Core.Layers).Assembly.GetTypes()
               where !type.IsNested && type.Namespace?.Split('.') is ["Brelvo", "Game", var home, ..] && FloorOf(home) > FloorOf(folder)
               where code.Contains(type.Name)
               let isNamed = code.Contains($"{type.Namespace!.Split('.')[^1]}.{type.Name}")
               // Who hears its events doesn't use it.
               where isNamed || code.Contains($"using {type.Namespace};") && Regex.IsMatch(code, $@"(?<!\.)\b{type.Name}\b(?!\.On[A-Z])")
               select type.Name;
    }
}
