/*
 * Clicks the invite button of one friend and waits until his spinner is fully open.
 */
using Zendria.Client.FrontEnd.Friends;

namespace Zendria.Gallery.Screens.People;

/// <summary>Invites a friend, who takes his time.</summary>
internal sealed class FriendlyPage() : SocialPage("Friendly", "friendly-arena")
{
    protected override void Play(GalleryScript script)
    {
        script.Click("invite somebody", static () => ((FriendlyItemController)Find<FriendlyPanel>().friendsList.ItemControllers[4]).btnSendInvite.Object);
        // Looks at the same item as the click, index 4. A spinner that is null just fails the
        // pattern, and the wait goes on.
        script.Until("the ball rolls", static () => ((FriendlyItemController)Find<FriendlyPanel>().friendsList.ItemControllers[4]).spinnerImage is { IsOpen: true, IsTransitioning: false });
    }
}
