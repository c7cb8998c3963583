/*
 * Shows a finished match with equal scores, then feeds the scene two client events as if the other
 * side had sent them: a "No" to the shoot-out and a sad emote.
 */
using Zendria.Client.MatchScene.Control;
using EventType = Zendria.Client.MatchNetwork.Client.GenericNetworkClient.ClientEventType;

namespace Zendria.Gallery.Match;

/// <summary>The other side wants no shoot-out, and says so with a sticker.</summary>
internal sealed class DrawnPage() : HudPage("Drawn", MatchState.MatchOver)
{
    protected override (int Match, int State) Times => (0, 25);

    /// <summary>
    /// HudPage sets the scores to 2 and 1 before this call, so one has to be levelled here.
    /// </summary>
    protected override void Prepare(MatchSnapshot match) => match.AwayScore = match.HomeScore;

    protected override void Show(MatchDirector scene)
    {
        scene.emoteSender.parentShutter.Show();
        scene.handleNetClientEvent(new(EventType.PenaltyShootoutResponse, "No"));
        scene.handleNetClientEvent(new(EventType.EmoteReceived, """{"sender-username": "big_ben", "sender-type": "away", "emote": "emo-sad"}"""));
    }
}
