/*
 * Plays a shortened live match around one goal. Plan searches a SampleMatch for a turn with the
 * wanted result, copies that position into the running match and submits for both clients. The
 * script then lets the clock run out, so the match goes on to its end.
 */
using Zendria.Client.MatchScene.Control.Recordings;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Turns;

namespace Zendria.Gallery.Match;

/// <summary>A short match from its intro to its end, with one goal in it.</summary>
internal abstract class PlayedGoalPage(string name, TurnResultType goal) : LiveMatchPage
{
    public override string Name => "Match/" + name;

    public override void Script(GalleryScript script)
    {
        WaitFor(script, MatchState.TurnStaging);
        script.Do("both sides plan the goal", Plan);
        WaitFor(script, MatchState.PostGoal);
        // PostGoal has to come first, otherwise the staging state in which the goal was planned
        // could satisfy this wait.
        WaitFor(script, MatchState.TurnStaging);
        // Without a client the comparison is null == 0, which is false, so the step keeps waiting.
        script.Until("the time is up", static () => MatchDirector.netClient?.GameTimeRemaining == 0);
        script.Do("the last turn ends", static () => MatchDirector.netClient?.Submit());
        WaitFor(script, MatchState.MatchOver);
    }

    private protected override void Change(JObject rules) => (rules["gameTime"], rules["introTime"]) = (10, 10);

    private void Plan()
    {
        var sample = new SampleMatch(2);
        // The returned turn isn't needed; the position that the search leaves in sample.Match is
        // what gets copied.
        sample.Find(turn => turn.Type == goal);
        (sample.Match.TurnID, sample.Match.HomeScore, sample.Match.AwayScore) = (0, 0, 0);
        var state = sample.Match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true);
        // One buffer serves each copy, so it is rewound before each read.
        foreach (var copy in GameBootstrapper.MatchCopies) copy.DeserializeDynamicDataFromBinary(state.Rewind());
        Match.UpdateViewFromMatch(true);
        Submit(GameBootstrapper.netClient, 0);
        Submit(GameBootstrapper.otherClient, 1);
    }

    private static void Submit(GenericNetworkClient? client, int team)
    {
        if (client?.CurrentMatch is { } match) RecordingControls.SubmitOrders(client, match, team);
    }
}

internal sealed class WonPage() : PlayedGoalPage("Won, played", TurnResultType.HomeGoal);

internal sealed class LostPage() : PlayedGoalPage("Lost, played", TurnResultType.AwayGoal);
