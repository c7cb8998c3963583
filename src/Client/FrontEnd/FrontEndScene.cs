/*
 * Puts together the scene around the matches: the renderer for footballers, the hub with its
 * screens, and the music. Build hands AddScreens to HubLayout, which supplies the hub to fill. The
 * five main screens go through AddMainScreen and get a tab as well; the others are only registered
 * with a name and a layer or index.
 */
using Zendria.Client.Customization;
using Zendria.Client.DevTools;
using Zendria.Client.FrontEnd.Accounts;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Chat;
using Zendria.Client.FrontEnd.Divisions;
using Zendria.Client.FrontEnd.Friends;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Lineup;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.FrontEnd.Replays;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Team;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd;

/// <summary>The scene around the match: a hub with all screens. One line adds a screen.</summary>
public static class FrontEndScene
{
    public static void Build(Scene scene)
    {
        // For the footballers that some screens show.
        JerseyRenderer.Build(scene);
        HubLayout.BuildFrontEnd(scene, AddScreens);
        // The component needs no further call: it starts loading and playing by itself on its
        // first frame.
        scene.Add("Music").AddComponent<FrontEndMusic>();
    }

    /// <summary>
    /// The names are keys that other code uses to open screens: FriendsScreen pushes "add-friends",
    /// and FriendsPanel goes back to "play". Whoever renames one here must change those calls, too,
    /// as the compiler won't notice.
    /// </summary>
    private static void AddScreens(UIManager hub)
    {
        hub.AddScreen<BootPanel>("login", layer: 1);
        hub.AddScreen<LoadingPanel>("loading", layer: 1);
        hub.AddScreen<FirstTimePanel>("first-time", layer: 1);
        // The number is the place in the tab bar and also the index of the screen in the hub, so
        // the five must differ. AddMainScreen touches the hub only if there is a tab bar: without
        // one, the null-conditional call skips its arguments as well, so the screen isn't
        // registered and the result is null.
        AddMainScreen<StorePanel>(hub, "store", 0, IconSet.Store, "TAB_STORE");
        AddMainScreen<NuTeamPanel>(hub, "team", 1, IconSet.Team, "TAB_TEAM");
        AddMainScreen<PlayPanel>(hub, "play", 2, IconSet.Ball, "TAB_PLAY");
        AddMainScreen<LeaguesPanel>(hub, "real-leagues", 3, IconSet.Trophy, "TAB_LEAGUES");
        // The friends tab is the only one whose button is needed afterwards, to put a badge on it.
        // The pattern skips this when no tab was made.
        if (AddMainScreen<FriendsPanel>(hub, "friends", 4, IconSet.Friends, "TAB_FRIENDS") is { } friends) hub.tabSwitcher?.AddBadge(friends);
        hub.AddScreen<ArenaUnlockingPanel>("arena-unlock", layer: 1);
        hub.AddScreen<MatchmakingPanel>("matchmaking", layer: 1);
        hub.AddScreen<PostMatchPanel>("post-match", layer: 1);
        hub.AddScreen<TeamEditPanel>("edit-team", layer: 1);
        hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
        hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
        hub.AddScreen<RewardsPanel>("rewards", layer: 2);
        hub.AddScreen<StoreListPanelController>("store-list", layer: 1);
        hub.AddScreen<StorePackageController>("store-package", layer: 2);
        hub.AddScreen<StoreItemPanelController>("store-item", layer: 3);
        hub.AddScreen<GroupPanel>("group-scores", layer: 1);
        hub.AddScreen<DivisionsPanel>("divisions", layer: 2);
        hub.AddScreen<NuScoresPanel>("new-scores", layer: 1);
        hub.AddScreen<GlobalScoresPanel>("global-scores", layer: 2);
        hub.AddScreen<ScoresPanel>("scores", layer: 2);
        // It shares index 3 with "real-leagues" but is added directly, so it gets no tab button of
        // its own.
        hub.AddScreen<LeaguesDummyPanel>("no-leagues", index: 3);
        hub.AddScreen<CreateLeaguePanel>("create-league", layer: 1);
        hub.AddScreen<LeagueDetailsPanel>("league", layer: 1);
        hub.AddScreen<LeaguePrizesPanel>("league-prizes", layer: 2);
        hub.AddScreen<ChatPanel>("chat", layer: 1);
        hub.AddScreen<FriendlyPanel>("friendly-arena", layer: 1);
        // It lies one layer above "friendly-arena", which can push it with its button for adding
        // friends.
        hub.AddScreen<AddFriendsPanel>("add-friends", layer: 2);
        hub.AddScreen<ConversationController>("conversation", layer: 2);
        // Rows of the friendly screen on layer 1 lead here, as do found users, so it lies above
        // both "friendly-arena" and "add-friends".
        hub.AddScreen<UserProfilePanel>("user-profile", layer: 3);
        hub.AddScreen<LoginPanel>("old-login", layer: 1);
        hub.AddScreen<RegisterPanel>("register", layer: 2);
        hub.AddScreen<SettingsPanel>("settings", layer: 1);
        hub.AddScreen<ReplaysPanel>("replays", layer: 2);
        hub.AddScreen<AboutPanel>("about", layer: 2);
        hub.AddScreen<DebugFlagsPanel>("debug-flags", layer: 3);
        // AddScreen returns the screen, and its Tab is marked disabled right away; the same goes
        // for the second dummy.
        hub.AddScreen<DummyPanel>("dummy", layer: 4).Tab.disabled = true;
        hub.AddScreen<DummyPanel2>("dummy2", layer: 5).Tab.disabled = true;
    }

    /// <param name="place">In the tab bar: store, team, play, leagues, friends.</param>
    private static TabButtonController? AddMainScreen<T>(UIManager hub, string name, int place, Icon icon, string textKey) where T : ManagedPanel, new() =>
        hub.tabSwitcher?.AddTab(hub.AddScreen<T>(name, place).Tab, icon, LocMan.Get(textKey));
}
