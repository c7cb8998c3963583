using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;
using Keyframe = Zendria.Client.MatchScene.Visuals.Playback.PlayerAnimationTimeline.Keyframe;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Turns a turn's result into what the scene shows while it plays.</summary>
public static partial class AnimationSetup
{
    /// <summary>Makes every player's keyframes, all of one length, and spreads players who share a cell.</summary>
    /// <param name="lines">Receives them by side and player.</param>
    /// <param name="startAngles">The facings before the turn.</param>
    public static void PreparePlayerTimelines(
        TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers,
        PlayerAnimationTimeline[][] lines, float[][] startAngles)
    {
        var duels = match.PenaltyMode ? null : new TurnDuels(turn);
        var steps = turn.PlayerLines.SelectMany(side => side).Max(line => line.Length);
        for (var side = 0; side < 2; side++)
        {
            for (var i = 0; i < rules.PlayerCount; i++)
            {
                var view = managers[side][i];
                lines[side][i] = view.AnimationTimeline = new PlayerAnimationTimeline(
                    turn, view, turn.PlayerLines[side][i], turn.BallLine, steps, startAngles[side][i]);
                (view.PenaltyKeeping, view.Save) = (PenaltyKeeping.Find(view, turn), KeeperSave.Find(view, turn));
                view.TurnDuels = duels;
            }
        }

        var all = lines.SelectMany(side => side.Take(rules.PlayerCount)).ToList();
        for (var key = 0; key < 2 * steps + 2; key++) Spread(all.ConvertAll(line => line.keyFrames[key]));
        foreach (var line in all)
        {
            line.ComputeDeltas();
            line.AssignIDs();
        }
    }

    /// <summary>The beginning of a step.</summary>
    public static void setupAnimationStep(
        int step, TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers, BallController ball,
        int side, float timescale, Color goodPossesion, Color badPossesion)
    {
        // All later steps are told of in the middle of the step before.
        if (step == 0 && turn.Length > 1) Display(0, turn, contacts: false);
    }

    /// <summary>The middle of a step: the ball changes hands, and the next step's events are told of.</summary>
    public static void setupHalfStep(
        int step, TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers, BallController ball,
        int side, float timescale, Color goodPossesion, Color badPossesion)
    {
        // Nobody cheers before the ball is in, or in somebody's hands; nor does the ball's ring change its colour.
        if (step >= 0) Display(step, turn, contacts: true);
        var scene = MatchDirector.Instance;
        scene?.UpdatePossesionColors();
        if (scene?.Quiet is { } quiet && quiet.ToldIn == step) TurnWords.Tell(scene, quiet);
        if (scene?.Vain is { } vain && vain.Step == step) TurnWords.Tell(scene, turn, vain);
        if (step < 0 || step >= turn.Length - 1) return;
        for (var team = 0; team < 2; team++)
        {
            for (var i = 0; i < rules.PlayerCount; i++)
                HandBallOver(match, managers[team][i].PlayerInstance, turn.PlayerLines[team][i], step);
        }

        var next = turn.BallLine[step + 1];
        scene?.UpdateAudienceExcitement(
            next.Position.X, next.Position.Y, next.Owner, turn.BallLine.PreviousOwner(step));
        Display(step + 1, turn, contacts: false);
    }

    /// <summary>Cells are compared, not places: players who head for one cell part on their way to it.</summary>
    private static void Spread(List<Keyframe> keys)
    {
        foreach (var together in keys.GroupBy(key => key.tilePos).Select(group => group.ToList()))
        {
            for (var i = 0; together.Count > 1 && i < together.Count; i++)
            {
                if (together[i].offsetApplied) continue;
                together[i].position += PlayerManager.SpreadOffset(i, together.Count);
                together[i].offsetApplied = true;
            }
        }
    }

    private static void HandBallOver(MatchSnapshot match, PlayerInstance? player, PlayerTimeline line, int step)
    {
        var (had, has) = (line[step].BallPossesion, line[step + 1].BallPossesion);
        if (player == null || had == has) return;
        if (has) match.PlayerWithBall = player;
        // Whoever gained it in this step may have been looked at first.
        else if (match.PlayerWithBall == player) match.PlayerWithBall = null;
    }
}
