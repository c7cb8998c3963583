/*
 * Builds a hub from an entrance, which is given the first screen's name and data, the friends tab,
 * and the panels about other users on layers 1 to 3.
 */
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Friends;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.People;

/// <summary>The screens about other users in a hub of their own.</summary>
public static class SocialScreens
{
    public static void Build(Scene scene, string first, IReadOnlyDictionary<string, object?>? data = null, Action<UIManager>? addOthers = null)
    {
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            Entrance.AddTo(hub, first, data);
            hub.AddScreen<FriendsPanel>("friends", index: 4);
            hub.AddScreen<ChatPanel>("chat", layer: 1);
            hub.AddScreen<FriendlyPanel>("friendly-arena", layer: 1);
            hub.AddScreen<AddFriendsPanel>("add-friends", layer: 2);
            hub.AddScreen<ConversationController>("conversation", layer: 2);
            hub.AddScreen<UserProfilePanel>("user-profile", layer: 3);
            // Runs while the hub is still being built, after the screens above, so a page can add
            // its own in the same pass.
            addOthers?.Invoke(hub);
        });
    }
}
