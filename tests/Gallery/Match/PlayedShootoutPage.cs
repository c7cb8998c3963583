/*
 * Runs a match to a draw on a short clock, has both clients accept a shoot-out, and then takes
 * penalties until the scores differ. Each kick is one script step, built by TakePenalty, which
 * picks a tile and watches for the turn number to change.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

/// <summary>A match that nobody wins: both sides vote for a shoot-out and take it to its end.</summary>
internal sealed class PlayedShootoutPage : LiveMatchPage
{
    private const int MostKicks = 60;

    public override string Name => "Match/Shoot-out, played";

    public override void Script(GalleryScript script)
    {
        WaitFor(script, MatchState.TurnStaging);
        script.Until("the time is up", static () => MatchDirector.netClient?.GameTimeRemaining == 0);
        script.Do("the only turn ends", static () => MatchDirector.netClient?.Submit());
        WaitFor(script, MatchState.MatchOver);
        script.Do("both sides vote for penalties", static () =>
        {
            Match.OnShootoutYes();
            GameBootstrapper.otherClient?.RespondToPenaltyShootout(true);
        });
        // The state must have left MatchOver before the kicks start, because TakePenalty counts
        // MatchOver as done and its steps would finish at once.
        WaitFor(script, MatchState.TurnStaging);
        // This is an upper bound. Once the match is over, each remaining step succeeds at its
        // first check.
        for (var kick = 0; kick < MostKicks; kick++) script.Until("a penalty is taken", TakePenalty());
        script.Until("somebody has won", static () => MatchDirector.match.HomeScore != MatchDirector.match.AwayScore);
    }

    private protected override void Change(JObject rules) => (rules["gameTime"], rules["postGoalTime"]) = (5, 10);

    // The user picks another corner each time, as kicker and as keeper.
    private static Func<bool> TakePenalty()
    {
        // Set at the first check and not when the step is built, since the steps are built before
        // the match has got there.
        int? turn = null;
        return () =>
        {
            var (match, rules) = (MatchDirector.match, MatchDirector.rules);
            turn ??= match.TurnID;
            if (MatchDirector.netClient is { State: MatchState.TurnStaging, CanStillSubmit: true } client && client.StateTimeRemaining < rules.TurnTime - 1)
                Match.SelectGroundTile(rules.FieldWidth / 2 - 1 + match.TurnID % 3, match.HomePenalty ? 0 : rules.FieldLength - 1);
            return match.TurnID != turn || MatchDirector.State == MatchState.MatchOver;
        };
    }
}
