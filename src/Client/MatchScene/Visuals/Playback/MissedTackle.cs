using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Somebody ran for the ball in vain. If anybody won the ball in that turn, it is told only of an iron tackle of one's own.</summary>
internal static class MissedTackle
{
    /// <summary>The reason if he ran past whoever had the ball.</summary>
    public const string Crossed = "GEV_WHY_CROSSED";

    /// <param name="turn">That is seen.</param>
    /// <param name="side">Of whoever looks on: his own players come first. Negative for a spectator.</param>
    /// <returns>What needs an explanation most.</returns>
    public static VainEffort? Find(TurnResult turn, int side)
    {
        List<MatchCode> players = [.. Enumerable.Range(0, 2).OrderBy(team => team != side).SelectMany(team => turn.PlayerLines[team].Select((_, i) => new MatchCode(team, i)))];
        // Whoever has paid for an iron tackle wants to know what became of it, whatever else happened.
        if (Find(turn, side, players.FindAll(player => player.T == side && HasIronTackle(turn, player) && !HasWon(turn, player))) is { } paid) return paid.AfterFights(turn);
        return turn.Type == TurnResultType.OK && !turn.Events.Exists(static step => step.Exists(IsWon)) ? Find(turn, side, players) : null;
    }

    private static VainEffort? Find(TurnResult turn, int side, List<MatchCode> players)
    {
        (string, Func<MatchCode, int, bool>)[] reasons =
        [
            ("GEV_WHY_IRON", (player, step) => IsHeldOff(turn, player, step)),
            (Crossed, (player, step) => HasCrossed(turn, player, step)),
            ("GEV_WHY_GONE", (player, step) => IsLate(turn, player, step)),
            ("GEV_WHY_NEVER_MET", (player, step) => player.T == side && HasIronTackle(turn, player) && IsRunsEnd(turn, player, step) && !HasMet(turn, player)),
        ];
        foreach (var (reason, isMissed) in reasons)
            foreach (var player in players)
                for (var step = 1; step < turn.BallLine.Length; step++)
                    if (isMissed(player, step)) return new VainEffort(player, step, HasIronTackle(turn, player) ? "POWERUP_IRON_TACKLE" : "GEV_MISSED", reason);
        return null;
    }

    /// <summary>He wins duels in this turn.</summary>
    private static bool HasIronTackle(TurnResult turn, MatchCode player) => turn.Actions[player.T][player.P].Powerup.BallImmunity;

    private static bool IsWon(GameplayEvent happened) =>
        AnimationSetup.IsFight(happened.EventType) || happened.EventType is GameplayEventType.PickUp or GameplayEventType.Tackle;

    private static bool HasWon(TurnResult turn, MatchCode player) =>
        turn.Events.Exists(step => step.Exists(happened => happened.PlayerCode == player && IsWon(happened)));

    // The holder would have lost the ball without his power-up.
    private static bool IsHeldOff(TurnResult turn, MatchCode player, int step) =>
        turn.BallLine[step] is { Kicked: false, Owner: { } owner } ball && owner.MatchTeamID != player.T
        && HasIronTackle(turn, owner.MatchCode) && PlaceOf(turn, player, step) == ball.Position
        && (turn.LineOf(player)[step].Movement || turn.LineOf(owner.MatchCode)[step].Movement);

    // The two change places, and are never on one.
    private static bool HasCrossed(TurnResult turn, MatchCode player, int step)
    {
        var (before, now) = (turn.BallLine[step - 1], turn.BallLine[step]);
        return before is { Kicked: false, Owner: { } owner } && owner == now.Owner && owner.MatchTeamID != player.T && before.Position != now.Position
            && PlaceOf(turn, player, step) == before.Position && PlaceOf(turn, player, step - 1) == now.Position;
    }

    // He ends his run where an opponent had the ball a moment ago.
    private static bool IsLate(TurnResult turn, MatchCode player, int step)
    {
        var place = PlaceOf(turn, player, step);
        if (!IsRunsEnd(turn, player, step) || turn.BallLine[step].Position == place) return false;
        for (var before = step - 1; before >= Math.Max(step - BallStory.LateSteps, 0); before--)
            if (turn.BallLine[before] is { Owner: { } owner } ball && owner.MatchTeamID != player.T && ball.Position == place) return true;
        return false;
    }

    // Not where he came from, nor below a high ball.
    private static bool HasMet(TurnResult turn, MatchCode player) =>
        Enumerable.Range(1, turn.BallLine.Length - 1).Any(step => !turn.BallLine[step].HighFly && PlaceOf(turn, player, step) == turn.BallLine[step].Position);

    private static bool IsRunsEnd(TurnResult turn, MatchCode player, int step) => turn.LineOf(player)[step].Movement && !turn.LineOf(player)[step + 1].Movement;

    private static FPoint PlaceOf(TurnResult turn, MatchCode player, int step) => turn.LineOf(player)[step].Position;
}
