/*
 * Sends a message to a friend and then lets him ask for a match. The peer is chosen in Prepare,
 * and the script ends when the invitation is fully open.
 */
using Zendria.Client.FrontEnd.Chat;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.People;

/// <summary>Writes to a friend, who wants to play.</summary>
internal sealed class ConversationPage() : SocialPage("Conversation", "conversation")
{
    protected override void Prepare()
    {
        Session.AddProfile("p0");
        // Static, and set here so that the controller has its peer before the script writes to
        // him.
        ConversationController.myPeer = Session.Friends["p0"];
    }

    protected override void Play(GalleryScript script)
    {
        script.Do("write", static () =>
        {
            Find<ConversationController>().txtMessage.Text = "I'm there already!";
            Find<ConversationController>().OnMessageSend();
            // Set before the event is handled, so the friend's state already agrees with it.
            Session.Friends["p0"].IncomingMatchRequest = true;
            Find<ConversationController>().HandleMasterClientEvent(new(Client.Backend.MasterClient.ClientEventType.MatchRequestReceived));
        });
        script.Until("it can be answered", static () => Find<ConversationController>().matchInvitePanel is { IsOpen: true, IsTransitioning: false });
    }
}
