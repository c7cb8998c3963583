namespace Zendria.Core.Model;

public sealed partial class MatchSnapshot
{
    /// <summary>The ball and everybody are where each half and each goal lets them begin.</summary>
    public bool IsKickOff =>
        (_ball == KickOffSpot(true) || _ball == KickOffSpot(false)) && AllPlayers.All(player => player.Position == FindStart(player));

    /// <summary>Checks rules, teams and formations. Their own faults are thrown as validation exceptions.</summary>
    public bool Validate()
    {
        Valid = false;
        if (FindFault() is { } fault)
        {
            Log.Info(fault);
            return false;
        }

        Valid = true;
        return true;
    }

    /// <param name="forceBall">Who kicks off: below 0 the home side, above 0 the away side, 0 is left to chance.</param>
    public bool PrepareMatch(int forceBall)
    {
        if (!Valid && !Validate())
        {
            Log.Info("Match cannot start, initial conditions are not satisfactory.");
            return false;
        }

        ResetToFormations();
        HomeScore = 0;
        AwayScore = 0;
        LastGoalScored = -1;
        TurnID = 0;
        ResetBall(forceBall);
        Log.Info("Match preparing to start!");
        return true;
    }

    /// <summary>Puts everybody on his kick-off spot. Plans stay: call <see cref="ResetQueues"/> before.</summary>
    public void ResetToFormations()
    {
        foreach (var player in AllPlayers)
        {
            if (FindStart(player) is { } tile)
            {
                player.Position = tile;
                player.VisX = tile.X;
                player.VisY = tile.Y;
            }
        }

        _playerWithBall = null;
        _lastPossesion = null;
    }

    /// <summary>Gives the ball to the side that conceded; before the first goal as <see cref="PrepareMatch"/> says.</summary>
    public void ResetBall(int forceBall)
    {
        var homeKicksOff = LastGoalScored != -1 ? LastGoalScored != 0 : HomeStarts(forceBall);
        _ball = KickOffSpot(homeKicksOff);
        _playerWithBall = HomePlayerAtTile(BallX, BallY) ?? AwayPlayerAtTile(BallX, BallY);
        _lastPossesion = _playerWithBall;
    }

    private FPoint KickOffSpot(bool isHome) => new(Rules.FieldWidth / 2, isHome ? Rules.HalfLength : Rules.HalfLength - 1);

    /// <summary>Where his formation puts a player.</summary>
    private FPoint? FindStart(PlayerInstance player) =>
        _formations[player.MatchTeamID]?.GetPlayerPosition(player.MatchPlayerID) is not { } spot ? null
        : player.MatchTeamID == 0 ? new FPoint(spot.X, spot.Y + Rules.HalfLength)
        : new FPoint(Rules.FieldWidth - spot.X - 1, Rules.HalfLength - spot.Y - 1);

    // The draw has its own generator, so that nothing else can influence it.
    private static bool HomeStarts(int forceBall) =>
        forceBall == 0
            ? new Random((int)CoreClock.Provider.GetTimestamp()).NextDouble() >= 0.5
            : forceBall < 0;

    private string? FindFault()
    {
        if (_rules is null)
            return "There are no base rules.";

        if (_teams[0] is not { } home || _teams[1] is not { } away)
            return "One or both teams are missing.";

        if (ReferenceEquals(home, away))
            return "Team can't play against itself.";

        return FindFault(_rules, home, "Home") ?? FindFault(_rules, away, "Away") ?? FindFormationFault(_rules);
    }

    private static string? FindFault(GameRules rules, UserTeam team, string side)
    {
        rules.ValidateTeam(team);
        return team.Valid ? null : $"{side} team isn't successfully validated.";
    }

    private string? FindFormationFault(GameRules rules)
    {
        if (_formations[0] is not { } home || _formations[1] is not { } away)
            return "One or both formations are missing.";

        return FindFault(rules, home, "Home") ?? FindFault(rules, away, "Away");
    }

    private static string? FindFault(GameRules rules, TeamFormation formation, string side)
    {
        rules.ValidateFormation(formation);
        return formation.Valid ? null : $"{side} formation is not valid.";
    }
}
