/*
 * Test builds the server's match and makes both clients from its complete state. Each client plans
 * one move and submits it to the server as JSON. Only the server resolves the turn; the clients
 * take over its dynamic data, and then the three state hashes are compared.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Simulation;

/// <summary>
/// Plays one turn through the steps of a server and two clients, and tells whether all three end in the same state.
/// </summary>
public static partial class TurnTesting
{
    /// <summary>
    /// Both names are relative, and each run overwrites the files of the last.
    /// </summary>
    private const string FileBefore = "pocetni-savegame.json";
    private const string FileAfter = "procesiran-savegame.json";

    public static void createDefaultTeam(
        string username, GameRules rules, out UserTeam team, out TeamFormation formation) =>
        UserTeam.CreateMinimalTeam(rules, username + "'s Team", out team, out formation);

    /// <summary>Writes the match before and after the turn into the working directory.</summary>
    public static void Test()
    {
        var rules = new GameRules(JsonText.ParseObject(RulesInitJSON));
        using var defaultRules = new DefaultRulesScope(rules);
        var server = CreateMatch(rules);
        // Taken before any move is planned, so both clients start from the same state.
        var before = server.SerializeCompleteStateToJSON(true, true, true);
        File.WriteAllText(FileBefore, before.ToString());
        var home = new MatchSnapshot(before);
        var away = new MatchSnapshot(before);

        Submit(home, 0, new FPoint(7, 8), server);
        Submit(away, 1, new FPoint(7, 9), server);

        // The result itself is dropped: passing true applies it to the server's match, which is
        // what gets written and sent on. A null log becomes a DummyLogger.
        TurnProcessor.Process(server, null, true);
        File.WriteAllText(FileAfter, server.SerializeCompleteStateToJSON(true, true, true).ToString());
        var after = server.SerializeDynamicDataToJSON(true, true);
        home.DeserializeDynamicDataFromJSON(after);
        away.DeserializeDynamicDataFromJSON(after);

        var hash = server.GetStateHash();
        // Both clients must match the server. A difference is only logged; nothing is thrown or
        // returned.
        var equal = home.GetStateHash() == hash && away.GetStateHash() == hash;
        Log.Info(equal ? "Sve gotovo." : "Klijenti su se desinhronizovali");
    }

    private static void Submit(MatchSnapshot client, int team, FPoint target, MatchSnapshot server)
    {
        var player = client.GetPlayer(team, 0)!;
        var isHome = team == 0;
        // If the client refuses the move, nothing is sent. Client and server get the same pair of
        // flags: true, false for team 0 and false, true for team 1. A refusal by either ends in
        // this exception.
        if (!player.EnqueueMoveTo(target.X, target.Y) || !server.DeserializeActionsFromJSON(client.SerializeActionsToJSON(isHome, !isHome), isHome, !isHome))
            throw new InvalidPlayerActionException($"He can't run to {target}", player, null);
    }

    private static MatchSnapshot CreateMatch(GameRules rules)
    {
        // Teams need a look before they can be written.
        CustomizationManager.EnsureRegistered();

        createDefaultTeam("Home Player", rules, out var homeTeam, out var homeFormation);
        createDefaultTeam("Away Player", rules, out var awayTeam, out var awayFormation);
        UserTeam.checkTeamCustomization(homeTeam);
        UserTeam.checkTeamCustomization(awayTeam);
        var match = new MatchSnapshot(rules, homeTeam, homeFormation, awayTeam, awayFormation);
        match.PrepareMatch(-1);
        return match;
    }
}
