/*
 * Clicks the emote sender and also hands the scene a received emote, whose sender has the name of
 * ShownClient's second user.
 */
using Zendria.Client.MatchScene.Control;
using EventType = Zendria.Client.MatchNetwork.Client.GenericNetworkClient.ClientEventType;

namespace Zendria.Gallery.Match;

internal sealed class StickersPage() : HudPage("Stickers", MatchState.TurnStaging)
{
    protected override void Show(MatchDirector scene)
    {
        scene.emoteSender.OnClick();
        scene.handleNetClientEvent(new(EventType.EmoteReceived, """{"sender-username": "big_ben", "sender-type": "away", "emote": "hahaha"}"""));
    }
}
