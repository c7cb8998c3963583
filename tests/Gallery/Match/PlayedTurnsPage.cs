/*
 * Replays chosen turns from a seeded SampleMatch inside a running match. For each turn, Plan finds
 * a suitable one and copies its position into the live copies, the orders stay visible for a
 * while, and Send submits them for both clients and moves the sample on. The derived pages differ
 * in seed, number of turns and the filters that pick them. _sample and _next carry the search from
 * one script step to the next.
 */
using Zendria.Client.MatchScene.Control.Recordings;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Turns;

namespace Zendria.Gallery.Match;

/// <summary>Some turns of a running match: the orders lie on the grass for a moment, then both sides play them.</summary>
internal abstract class PlayedTurnsPage(string name, int seed, int turns, Func<TurnResult, bool> isFirst, Func<TurnResult, bool>? areOthers = null) : LiveMatchPage
{
    // Frames in which the orders can be looked at.
    private const int Shown = 75;

    /// <summary>
    /// Null until the script's second step; before that Plan does nothing.
    /// </summary>
    private SampleMatch? _sample;
    /// <summary>
    /// The turn now being played. Prepare supplies the first one, and Send clears it so that Plan
    /// looks for the next.
    /// </summary>
    private TurnResult? _next;

    public override string Name => "Match/" + name;

    public override void Script(GalleryScript script)
    {
        // Nobody is pointed at.
        script.Do("the pointer rests", static () => Match.App.Input.Move(Vector2.Zero));
        script.Do("two bots play up to there", () => _next = Prepare(_sample = new SampleMatch(seed)));
        for (var turn = 0; turn < turns; turn++)
        {
            WaitFor(script, MatchState.TurnStaging);
            script.Do("both sides plan", Plan);
            // Declared inside the loop, so each turn gets a fresh countdown. With 75 the step
            // fails 75 checks and passes at the 76th.
            var left = Shown;
            script.Until("the orders were seen", () => left-- <= 0);
            script.Do("both sides send their orders", Send);
            WaitFor(script, MatchState.TurnPlayback);
        }
        script.Until("the last turn is over", static () => MatchDirector.State != MatchState.TurnPlayback);
    }

    /// <returns>The first turn.</returns>
    private protected virtual TurnResult Prepare(SampleMatch sample) => sample.Find(isFirst);

    /// <summary>
    /// Compares two truths: the event must belong to team 0, except for a Save, which must not. A
    /// Steal by team 0 gives true == true, and a Save by team 1 gives false == false; both match.
    /// </summary>
    private protected static bool Has(TurnResult turn, GameplayEventType wanted) =>
        turn.Events.Any(step => step.Any(happened => happened.TeamID == 0 == (wanted != GameplayEventType.Save) && happened.EventType == wanted));

    /// <summary>
    /// Adds up the duels of the separate steps, so two steps with one duel each count as 2, just
    /// like one step with two.
    /// </summary>
    private protected static int CountFights(TurnResult turn) => turn.Events.Sum(static step => step.Count(static happened => TurnDuels.IsDuel(happened.EventType)));

    private void Plan()
    {
        if (_sample is not { } sample) return;
        // In the first round _next is already set by Prepare, so the second filter applies from
        // the second turn on. Without such a filter the next turn is taken whatever it is.
        _next ??= sample.Find(areOthers ?? (static _ => true));
        (sample.Match.TurnID, sample.Match.HomeScore, sample.Match.AwayScore) = (MatchDirector.match.TurnID, MatchDirector.match.HomeScore, MatchDirector.match.AwayScore);
        // Turn number and scores were taken over from the live match just before, so that copying
        // the sample's position doesn't change them.
        var state = sample.Match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true);
        foreach (var copy in GameBootstrapper.MatchCopies) copy.DeserializeDynamicDataFromBinary(state.Rewind());
        Match.UpdateViewFromMatch(false);
        Match.MoveCameraToBall();
    }

    private void Send()
    {
        foreach (var (client, team) in new[] { (GameBootstrapper.netClient, 0), (GameBootstrapper.otherClient, 1) })
            if (client?.CurrentMatch is { } match) RecordingControls.SubmitOrders(client, match, team);
        // Carries out the turn in the sample too, so that the next search goes on from its
        // outcome.
        if (_sample is { } sample) _next?.ApplyTo(sample.Match);
        _next = null;
    }
}

/// <summary>
/// With a filter that accepts anything and no second one, ten turns are taken as they come.
/// </summary>
internal sealed class OrdinaryTurnsPage() : PlayedTurnsPage("Turns, played", 11, 10, static _ => true);

/// <summary>
/// The filter is passed twice because the first turn and the later ones are chosen separately;
/// given once, the other nine could be of any kind.
/// </summary>
internal sealed class QuietTurnsPage() : PlayedTurnsPage("Quiet turn, played", 11, 10, IsQuiet, IsQuiet)
{
    private static bool IsQuiet(TurnResult turn) => QuietTurn.Find(turn) != null;
}

internal sealed class LooseBallPage() : PlayedTurnsPage("Loose ball, played", 12, 3, IsLoose, IsLoose)
{
    /// <summary>
    /// The pattern needs a quiet turn to be found and its Holder to be null; a turn that isn't
    /// quiet fails as well.
    /// </summary>
    private static bool IsLoose(TurnResult turn) => QuietTurn.Find(turn) is { Holder: null };
}

internal sealed class LongPassPage() : PlayedTurnsPage("Long pass, played", 12, 2, IsLongPass, IsLongPass)
{
    /// <summary>
    /// The count is checked first, so Events[^1] is read only when there is at least one step. The
    /// long pass must be in the last step, and the ball's second point must have no owner.
    /// </summary>
    private static bool IsLongPass(TurnResult turn) => turn.Events.SelectMany(static step => step).Count(static happened => happened.Visible) == 2
        && turn.Events[^1].Exists(static happened => happened.EventType == GameplayEventType.LongPass) && turn.BallLine[1].Owner == null;
}

internal sealed class PlayedSavePage() : PlayedTurnsPage("Save, played", 5, 1, static turn => Has(turn, GameplayEventType.Save));

/// <summary>
/// Besides the steal by team 0, the ball must have an owner at the start of its line, and exactly
/// one event may be visible.
/// </summary>
internal sealed class PlayedStealPage() : PlayedTurnsPage("Steal, played", 39, 1, static turn =>
    Has(turn, GameplayEventType.Steal) && turn.BallLine.First.Owner != null && turn.Events.Sum(static step => step.Count(static happened => happened.Visible)) == 1);

internal sealed class PlayedShotPage() : PlayedTurnsPage("Goal, played", 6, 1, static turn => turn.Type == TurnResultType.HomeGoal);

/// <summary>One side wins the ball, and the other one takes it back at once.</summary>
internal sealed class PlayedFightsPage() : PlayedTurnsPage("Two fights, played", 11, 4, HasTwo, HasTwo)
{
    /// <summary>
    /// Both duels must fall in a turn of type OK, which keeps turns that end in a goal out.
    /// </summary>
    private static bool HasTwo(TurnResult turn) => turn.Type == TurnResultType.OK && CountFights(turn) == 2;
}

/// <summary>One fight for the ball, whatever else happens.</summary>
internal sealed class PlayedFightPage() : PlayedTurnsPage("One fight, played", 20, 3, HasOne, HasOne)
{
    private static bool HasOne(TurnResult turn) => turn.Type == TurnResultType.OK && CountFights(turn) == 1;
}

/// <summary>Somebody runs for the ball in vain.</summary>
internal sealed class MissedTacklePage() : PlayedTurnsPage("Missed tackle, played", 8, 5, IsMissed, IsMissed)
{
    private static bool IsMissed(TurnResult turn) => VainEffort.Find(turn, GameRules.DefaultRules!, 0) is { Title: "GEV_MISSED" };
}
