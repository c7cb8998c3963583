using Zendria.Core.Customization;

namespace Zendria.Core.Model;

/// <summary>
/// The whole state of a match at the start of a turn: a static part (rules, teams, formations, stadium)
/// and a dynamic part that changes from turn to turn.
/// </summary>
public sealed partial class MatchSnapshot : GameEntity
{
    private readonly GameRules? _defRules;
    private readonly UserTeam?[] _teams = new UserTeam?[2];
    private readonly TeamFormation?[] _formations = new TeamFormation?[2];
    private readonly int[] _score = new int[2];
    private readonly int[] _powerupPts = new int[2];
    private readonly int[] _xpPts = new int[2];
    private readonly int[] _lastTurnTime = new int[2];
    private readonly TeamStats[] _teamStats = [new(), new()];

    /// <summary>The players by side and index; none until the teams are known.</summary>
    private PlayerInstance[][]? _players;

    private GameRules? _rules;
    private PlayerInstance? _playerWithBall;
    private PlayerInstance? _lastPossesion;
    private FPoint _ball;

    /// <summary>A new match. Without both teams it stays empty and isn't valid.</summary>
    public MatchSnapshot(
        GameRules rules,
        UserTeam? homeTeam, TeamFormation? homeFormation,
        UserTeam? awayTeam, TeamFormation? awayFormation)
    {
        _defRules = rules;
        _rules = rules;
        _teams = [homeTeam, awayTeam];
        _powerupPts = [rules.PowerupPtsStart, rules.PowerupPtsStart];
        if (homeTeam is null || awayTeam is null)
            return;

        _formations = [homeFormation, awayFormation];
        if (homeFormation is not null && awayFormation is not null)
            instantiatePlayers();

        Validate();
    }

    public MatchSnapshot(JObject snapshot, GameRules? defRules = null)
    {
        _defRules = defRules;
        DeserializeCompleteStateFromJSON(snapshot);
        Validate();
    }

    public MatchSnapshot(ByteBuffer bb, GameRules? defRules = null)
    {
        _defRules = defRules;
        DeserializeCompleteStateFromBinary(bb);
        Validate();
    }

    public MatchSnapshot(JObject staticData, JObject dynamicData)
    {
        if (DeserializeStaticDataFromJSON(staticData))
        {
            EnsurePlayers();
            DeserializeDynamicDataFromJSON(dynamicData);
        }

        Validate();
    }

    public MatchSnapshot(ByteBuffer staticData, ByteBuffer dynamicData)
    {
        DeserializeStaticDataFromBinary(staticData);
        EnsurePlayers();
        DeserializeDynamicDataFromBinary(dynamicData);
        Validate();
    }

    /// <summary>Whether the last <see cref="Validate"/> passed.</summary>
    public bool Valid { get; private set; }

    public GameRules Rules => _rules ?? throw Missing("rules");

    public UserTeam HomeTeam => _teams[0] ?? throw Missing("home team");

    public UserTeam AwayTeam => _teams[1] ?? throw Missing("away team");

    public TeamFormation HomeFormation => _formations[0] ?? throw Missing("home formation");

    public TeamFormation AwayFormation => _formations[1] ?? throw Missing("away formation");

    public Stadium? CurrentStadium { get; set; }

    /// <summary>Whether the rules came with the last static data, not from the defaults.</summary>
    public bool RulesDeserialized { get; private set; }

    /// <summary>The kits of this match: names of sets in the teams' customizations.</summary>
    public string homePlayersSet { get; set; } = KitLook.PlayersSet;

    public string homeGoalkeeperSet { get; set; } = KitLook.GoalkeeperSet;

    public string awayPlayersSet { get; set; } = KitLook.PlayersSet;

    public string awayGoalkeeperSet { get; set; } = KitLook.GoalkeeperSet;

    /// <summary>A match from its dynamic state alone, between two teams without names or looks.</summary>
    public static MatchSnapshot FromDynamicStateOnly(JObject json, GameRules? rules)
    {
        var snapshot = BetweenMinimalTeams(rules);
        snapshot.DeserializeDynamicDataFromJSON(json);
        return snapshot;
    }

    /// <inheritdoc cref="FromDynamicStateOnly(JObject, GameRules?)"/>
    public static MatchSnapshot FromDynamicStateOnly(ByteBuffer bb, GameRules? rules)
    {
        var snapshot = BetweenMinimalTeams(rules);
        snapshot.DeserializeDynamicDataFromBinary(bb);
        return snapshot;
    }

    private static MatchSnapshot BetweenMinimalTeams(GameRules? rules)
    {
        rules ??= GameRules.DefaultRules ?? new GameRules();
        UserTeam.CreateMinimalTeam(rules, "Home", out var home, out var homeFormation);
        UserTeam.CreateMinimalTeam(rules, "Away", out var away, out var awayFormation);
        return new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
    }

    private static InvalidOperationException Missing(string what) => new($"This match has no {what}.");
}
