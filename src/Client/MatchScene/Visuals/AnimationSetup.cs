/*
 * Takes the calls with which TurnPlayer stages a turn; the methods are static with empty bodies,
 * so nothing is kept between them. Begin calls setupAnimationStep for step 0 before
 * PreparePlayerTimelines, and setupHalfStep comes once in each step, in the first frame whose
 * phase is at least 0.5.
 */
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Turns a turn's result into what the scene shows while it plays.</summary>
public static class AnimationSetup
{
    public static void PreparePlayerTimelines(
        TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers,
        PlayerAnimationTimeline[][] lines, float[][] startAngles) { }

    public static void setupAnimationStep(
        int step, TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers, BallController ball,
        int side, float timescale, Color goodPossesion, Color badPossesion) { }

    public static void setupHalfStep(
        int step, TurnResult turn, GameRules rules, MatchSnapshot match, PlayerManager[][] managers, BallController ball,
        int side, float timescale, Color goodPossesion, Color badPossesion) { }
}
