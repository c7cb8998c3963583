using Zendria.Client.FrontEnd.Friends;

namespace Zendria.Gallery.Screens.People;

/// <summary>Goes from the list to the conversation with the first friend.</summary>
internal sealed class FriendsPage() : SocialPage("Friends", "friends")
{
    protected override void Play(GalleryScript script)
    {
        script.Click("a friend", static () => Find<FriendsPanel>().friendsList.ItemControllers[4].Object);
        script.Until("he is heard", static () => UIManager.IsAt("conversation"));
    }
}
