using Zendria.Core.Customization;
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.MatchNetwork;

/// <summary>Who plays a local match, by which rules, and from which position.</summary>
internal sealed record LocalMatchSetup(GameRules Rules, Squad Home, Squad Away)
{
    private const int TutorialTurnTime = 60;
    private const int TutorialGameTime = 150;

    private static readonly string[] s_opponents = ["Pip", "Noa", "Sky", "Eden", "Avery", "Akira", "Sunny", "Morgan", "Billie", "Jordan", "Ellis"];

    public string ServerName { get; private init; } = "Local debug server";

    public StartingState? Start { get; private init; }

    public UserSide Side { get; private init; } = UserSide.Home;

    public bool IsReplay => Side == UserSide.Spectator;

    /// <summary>The user's own team against a bot. The rules become the default rules.</summary>
    /// <param name="tutorial">Slower, and from a position of its own.</param>
    /// <param name="presetRules">Like the squad, what the front end chose; it holds for users without a session.</param>
    /// <param name="preset">The user's squad.</param>
    public static LocalMatchSetup Practice(bool tutorial, GameRules? presetRules, Squad? preset)
    {
        var session = StaticData.masterClient is { IsConnected: true } connected ? connected : null;
        // The match may change its own: the session and later matches keep theirs.
        var rules = new GameRules((session?.ServerRules ?? presetRules ?? ShippedRules()).SerializeToJSON());
        if (tutorial) (rules.TurnTime, rules.GameTime) = (TutorialTurnTime, TutorialGameTime);
        Prepare(rules);
        var home = session != null ? new Squad(session.Team, session.TeamManager.DefaultFormation) : preset;
        home ??= DefaultSquad(rules, "Home Team");
        return new LocalMatchSetup(rules, home, Opponents(rules, home.Team))
        {
            ServerName = "Local practice server",
            Start = tutorial ? new StartingState { Dynamic = JsonText.ParseObject(GameBootstrapper.tutorialStartingSnapshot) } : null,
        };
    }

    /// <summary>A match without a session.</summary>
    /// <param name="preset">The squad that the front end chose for the user; none for a team of the game's own.</param>
    public static LocalMatchSetup Debug(Squad? preset)
    {
        var rules = StaticData.launchRules ?? ShippedRules();
        Prepare(rules);
        Log(preset != null ? "Home team set" : "No home team set, autogenerating");
        var home = preset ?? DefaultSquad(rules, "Home Team");
        return new LocalMatchSetup(rules, home, Opponents(rules, home.Team));
    }

    public static LocalMatchSetup Replay(ReplayDecoder replay)
    {
        Log("Decoding replay, using inital state from file");
        var match = replay.Match;
        Prepare(match.Rules);
        return new LocalMatchSetup(
            match.Rules, new Squad(match.HomeTeam, match.HomeFormation), new Squad(match.AwayTeam, match.AwayFormation))
        {
            Start = new StartingState { CompleteBinary = replay.RawInitialSnapshot },
            Side = UserSide.Spectator,
        };
    }

    private static void Prepare(GameRules rules)
    {
        rules.SetAsDefault();
        CustomizationManager.EnsureRegistered();
    }

    private static GameRules ShippedRules()
    {
        var rules = GameRules.LoadShipped();
        Log(rules.Valid ? "Rules are valid!" : "Rules are NOT valid! ERROR!");
        return rules;
    }

    private static Squad Opponents(GameRules rules, UserTeam home)
    {
        if (StaticData.launchTeamAway is { } team && StaticData.launchTeamAwayFormation is { } formation)
            return new Squad(team, formation);
        Log("No away team set, autogenerating");
        return InventOpponents(rules, "Away Team", home);
    }

    /// <summary>A team that doesn't exist, but whose players have names, and kits for which nobody of the other team has to change.</summary>
    public static Squad InventOpponents(GameRules rules, string name, UserTeam against)
    {
        const int tries = 60;
        var squad = Enumerable.Range(0, tries).Select(_ => DefaultSquad(rules, name)).MaxBy(made => Compare(made.Team.Customization))!;
        foreach (var (player, playerName) in squad.Team.Players.Zip(s_opponents)) player.Name = playerName;
        return squad;

        float Compare(CustomizationInstance? look) => KitLook.IsDull(look) ? 0 : KitLook.Compare(against.Customization, look);
    }

    private static Squad DefaultSquad(GameRules rules, string name)
    {
        UserTeam.CreateDefaultTeam(rules, name, out var team, out var formation);
        team.GiveUsualNumbers(rules);
        return new Squad(team, formation);
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);
}
