using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Hub;

/// <summary>What the harbour's upgrades do once they stand there, as it is written in data/hub/zones.jsonc.</summary>
public sealed record HubZones
{
    /// <param name="Seconds">From empty to full.</param>
    public sealed record Farm(int Seconds, int Full);

    /// <param name="BetterWith">Each of these upgrades that is owned leads on to the next pool.</param>
    public sealed record Generator(int Seconds, string[] BetterWith, Chance[][] Pools);

    /// <param name="Share">Of its pool, whose shares add up to 1.</param>
    /// <param name="Looks">The rank of the case in which it appears.</param>
    public sealed record Chance(
        float Share, int Looks, int Coins, int Likes, string? Case, int Count, string? Item, string? Pattern, string? Recipe)
        : Gift(Coins, Likes, Case, Count, Item, Pattern, Recipe);

    /// <param name="Finish">The island on which the run ends.</param>
    public sealed record Course(string Finish, Secret[] Secrets, Knife[] Knives);

    /// <summary>One to borrow, that only hangs there while somebody runs.</summary>
    /// <param name="Piece">Counts from 1.</param>
    public sealed record Knife(WeaponBonusType Weapon, int Piece, float At, float Up);

    /// <param name="Seconds">The record that opens it; 0 for any.</param>
    public sealed record Secret(string Id, float Seconds);

    /// <summary>The camera stands still and follows a point that moves from one place to the other.</summary>
    public sealed record Shot(
        [property: JsonConverter(typeof(SizeConverter))] Vector3 From,
        [property: JsonConverter(typeof(SizeConverter))] Vector3 Look, [property: JsonConverter(typeof(SizeConverter))] Vector3 To);
    public sealed record View(float Seconds, Shot[] Shots);

    /// <param name="With">The upgrade that has to be owned first.</param>
    public sealed record Stash(string Secret, string With, int Price);
    public sealed record SeasonOffer(Season Season, int Price);
    public sealed record ShopShelves(string[] Colours, string[] Skies, string[] Tracks, Stash[] Stashes, SeasonOffer[] Seasons);

    /// <param name="At">Share of the target, in percent.</param>
    /// <param name="Tree">So many of the tree's upgrades are needed too.</param>
    public sealed record SeasonReward(
        float At, int Tree, int Coins, int Likes, string? Case, int Count, string? Item, string? Pattern, string? Recipe)
        : Gift(Coins, Likes, Case, Count, Item, Pattern, Recipe);
    public sealed record SeasonChallenge(int Hours, int Target, SeasonReward[] Rewards);
    public sealed record WinterPlan(string[] Tree, SeasonChallenge Coins, SeasonChallenge Cases);

    /// <summary>From the balcony the menu looks there.</summary>
    public sealed record LobbyPlace(
        [property: JsonConverter(typeof(SizeConverter))] Vector3 Stands, [property: JsonConverter(typeof(SizeConverter))] Vector3 LooksAt);

    static HubZones? _all;

    public static HubZones All => _all ??= DataFile.Read<HubZones>("hub/zones.jsonc");

    /// <summary>From such a value on a board has its star.</summary>
    public Dictionary<string, double> Boards { get; init; } = [];
    public Dictionary<string, Farm> Farms { get; init; } = [];
    public Dictionary<string, Generator> Generators { get; init; } = [];
    public Dictionary<string, Course> Courses { get; init; } = [];
    public Dictionary<string, View> Views { get; init; } = [];
    public required ShopShelves Shop { get; init; }
    public required WinterPlan Winter { get; init; }
    public required LobbyPlace Lobby { get; init; }
    /// <summary>The upgrades to be touched one after the other.</summary>
    public string[] Sequence { get; init; } = [];
}
