/*
 * Turns a bought player item into a member of the squad and finds the free name and number that he
 * needs. PurchasePlayerForTeam first checks the squad's size and the item's metadata, then builds
 * the player, and adds him only as its last step. Every refusal goes through Failure as an
 * InvalidOperationException. IsSquadFull and FreeSquadNumber share one search, so they agree on
 * whether a number is left.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Records.Possessions;

public static partial class StoreUtils
{
    /// <summary>Makes a bought player item a player of the squad; a failure leaves the squad as it was.</summary>
    public static TeamPlayer PurchasePlayerForTeam(UserTeam team, VorizaItem item, GameRules rules, CustomizationManager customizationManager)
    {
        // The comparison is strict: a squad that already has TeamMaxSize players is refused.
        Require(team.PlayerCount < rules.TeamMaxSize, $"Team already has a maximum of {rules.TeamMaxSize} players, can't create more.");
        Require(item.CategoryId == "player", $"Can't construct a player from '{item.CategoryId}' category, has to be 'player'.");
        var kind = RequireMeta(item, "type");
        var tag = RequireMeta(item, "tag");
        var bodyTag = RequireMeta(item, "player-body");
        Require(kind == "PlayerType", $"Can't construct a player from '{kind}' type (metadata), has to be 'PlayerType'.");
        var type = rules.GetPlayerType(tag) ?? throw Failure($"Player item tag '{tag}' is invalid for current rules.");
        var body = customizationManager.getResourceNode("player-bodies", bodyTag)
            ?? throw Failure($"Player body '{bodyTag}' doesn't exist under current customization manager.");
        var name = FreeName(team, item.Name);
        // A suffix added by FreeName can change whether the name is valid, so the check comes
        // after it.
        Require(rules.IsPlayerNameValid(name), $"We somehow made a player name that is not valid : '{name}'");

        var player = new TeamPlayer(rules, name, FreeSquadNumber(team, rules), type);
        player.CreateDefaultCustomizations();
        // Has to follow the creation of the defaults, because it replaces the node chosen in one
        // of their slots with the body that was bought.
        player.Customization!.getSlotData("player-body", "static")!.ChosenNode = body;
        team.AddPlayer(player);
        return player;
    }

    /// <summary>What a new player may be called.</summary>
    public static string FreeName(UserTeam team, string wanted)
    {
        var name = wanted;
        // If "Ann" and "Ann 1" are taken, the result is "Ann 2"; a wanted name that is free stays
        // unchanged.
        for (var i = 1; team.IsNameTaken(name); i++)
            name = $"{wanted} {i}";
        return name;
    }

    public static int FreeSquadNumber(UserTeam team, GameRules rules) => FindSquadNumber(team, rules)
        ?? throw Failure($"Somehow, all squad numbers have been exhausted (range is {rules.SquadNumberMin} to {rules.SquadNumberMax}).");

    /// <summary>Nobody else can join: there is no place left, or no squad number.</summary>
    public static bool IsSquadFull(UserTeam team, GameRules rules) => team.PlayerCount >= rules.TeamMaxSize || FindSquadNumber(team, rules) is null;

    private static int? FindSquadNumber(UserTeam team, GameRules rules)
    {
        // Takes the lowest free number, with both ends of the range included: from 1 to 5 with 1,
        // 2 and 4 taken it gives 3.
        for (int number = rules.SquadNumberMin; number <= rules.SquadNumberMax; number++)
        {
            if (!team.IsSquadNumberTaken(number)) return number;
        }
        return null;
    }

    private static string RequireMeta(VorizaItem item, string key) =>
        item.Meta(key) ?? throw Failure($"Player item metadata doesn't have '{key}' field.");

    private static void Require(bool condition, string message)
    {
        if (!condition) throw Failure(message);
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write it after "?? throw".
    /// </summary>
    private static InvalidOperationException Failure(string message) => new(message);
}
