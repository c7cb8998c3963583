using Zendria.Client.FrontEnd.Social.Chat;
using Zendria.Client.FrontEnd.Social.Friends;
using Zendria.Client.FrontEnd.Social.Profiles;
using Zendria.Client.FrontEnd.Social.Search;

namespace Zendria.Gallery.Screens;

/// <summary>The screens about other users in a hub of their own.</summary>
public static class SocialScreens
{
    private static string s_first = "";
    private static IReadOnlyDictionary<string, object?>? s_data;

    public static void Build(Scene scene, string first, IReadOnlyDictionary<string, object?>? data = null, Action<UIManager>? addOthers = null)
    {
        (s_first, s_data) = (first, data);
        // The fields are set before this, because Entrance gets no arguments and reads them later.
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            hub.AddScreen<Entrance>("login", layer: 1);
            hub.AddScreen<FriendsPanel>("friends", index: 4);
            hub.AddScreen<ChatPanel>("chat", layer: 1);
            hub.AddScreen<FriendlyPanel>("friendly-arena", layer: 1);
            hub.AddScreen<AddFriendsPanel>("add-friends", layer: 2);
            hub.AddScreen<ConversationController>("conversation", layer: 2);
            hub.AddScreen<UserProfilePanel>("user-profile", layer: 3);
            addOthers?.Invoke(hub);
        });
    }

    private sealed class Entrance : ManagedPanel
    {
        protected override void OnFirstFrame() => UIManager.SwitchToPanel(s_first, s_data);
    }
}
