using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>The user's players, of whom he selects one at a time to tell him something.</summary>
internal sealed class OwnPlayers(PlayerSelectionManager selection, PlayerWrangler players, TileManager tiles)
{
    /// <summary>The nearest to the ball first. Empty for spectators.</summary>
    public PlayerInstance[] All { get; private set; } = [];

    /// <summary>Who was selected last, or none if nobody was since.</summary>
    public PlayerInstance? Last { get; set; }

    public void Take(IEnumerable<PlayerInstance> team) => All = [.. team];

    public void SortByBall(MatchSnapshot match) => Array.Sort(All, (a, b) => DistanceToBall(a, match) - DistanceToBall(b, match));

    /// <summary>Selects one of them, or nobody.</summary>
    public void Select(PlayerInstance? player)
    {
        if (MatchDirector.SpectatorMode || MatchDirector.State != MatchState.TurnStaging || MatchDirector.SubmittedThisTurn) return;
        (tiles.kickMaskOverride, tiles.moveMaskOverride) = (-1, -1);
        Last = player;
        selection.SetSelection(players.Get(player));
    }

    /// <summary>Selects the neighbour of <see cref="Last"/> in the row, or whoever stands at its end.</summary>
    /// <param name="step">1 for the next one, -1 for the one before.</param>
    /// <returns>None when nobody can be selected now.</returns>
    public PlayerInstance? SelectNeighbour(int step)
    {
        if (!MatchDirector.ActivePlayerMode || MatchDirector.SubmittedThisTurn || MatchDirector.match.PenaltyMode || All.Length == 0) return null;
        var last = Array.IndexOf(All, Last);
        if (last < 0 && step < 0) last = 0;
        var next = All[(last + step + All.Length) % All.Length];
        Select(next);
        return next;
    }

    /// <summary>Only one player of each side has something to do.</summary>
    public void SelectForPenalty(MatchSnapshot match)
    {
        EngineLog.Info("Penalty mode!");
        if (match.PenaltyTeam == MatchDirector.MyTeamID)
        {
            EngineLog.Info("I'm kicking, selecting first player");
            Select(match.GetPlayer(MatchDirector.MyTeamID, 0));
            return;
        }
        EngineLog.Info("I'm defending, selecting a goalkeeper");
        if (Array.Find(All, static player => player.IsGoalkeeper) is not { } goalkeeper) return;
        EngineLog.Info("Goalkeeper selected!");
        Select(goalkeeper);
    }

    private static int DistanceToBall(PlayerInstance player, MatchSnapshot match)
    {
        var (x, y) = (player.PosX - match.BallX, player.PosY - match.BallY);
        return x * x + y * y;
    }
}
