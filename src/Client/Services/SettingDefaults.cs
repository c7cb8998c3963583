/*
 * Registers the built-in preferences with a SettingsManager, whose constructor calls Init before
 * it loads stored values over the defaults. Init runs the Put methods group by group, and these
 * build each preference through Flag, Text, Share or Choice, or directly where it has limits of
 * its own. Each full key, category and tag joined by a dot, may be registered once only, because
 * PutPreference adds it to a dictionary that throws on duplicates. A key left out here is still
 * created on demand by the manager's indexer, but as hidden text with an empty default.
 */
using static Zendria.Client.Services.SettingsManager;

namespace Zendria.Client.Services;

/// <summary>Every preference that is known in advance. Their order is that of the settings lists.</summary>
public static class SettingDefaults
{
    /// <summary>The screens that everybody is shown round once.</summary>
    public static IReadOnlyList<string> Tours { get; } =
        ["play-panel", "team-panel", "leagues-panel", "friends-panel", "scores-panel", "store-panel", "crest-panel", "kit-panel", "formation-panel"];

    /// <summary>
    /// Flags are combined bit by bit: Lists is 1 | 2 = 3, PhoneLists adds 4 for 7, and DesktopLists
    /// adds 8 for 11.
    /// </summary>
    private const uint Lists = VIS_FRONT_END | VIS_INGAME;
    private const uint PhoneLists = Lists | VIS_HIDE_ON_DESKTOP;
    private const uint DesktopLists = Lists | VIS_HIDE_ON_MOBILE;

    /// <summary>
    /// Needs a manager that holds none of these keys yet; a second call on the same one throws at
    /// the first preference.
    /// </summary>
    public static void Init(SettingsManager mgr)
    {
        PutAppPreferences(mgr);
        PutMatchPreferences(mgr);
        PutAudioAndVideo(mgr);
        PutHud(mgr);
        mgr.PutPreference(Flag("account", "autoLogin", "PREF_AUTO_LOG_IN", VIS_FRONT_END, true));
        // The whole numbers select the int overload, so AsInt assignments are kept within 0 to 100
        // and assignments of another number type are refused.
        mgr.PutPreference(new Preference("frontEnd", "lastArena", "PREF_LAST_ARENA", VIS_HIDDEN, 1, 0, 100));
        PutNotes(mgr);
    }

    private static void PutAppPreferences(SettingsManager mgr)
    {
        mgr.PutPreference(Flag("debug", "log-viewer", "PREF_LOG_VIEWER", VIS_HIDDEN, false));
        mgr.PutPreference(Flag("tutorial", "main-gameplay", "PREF_GAMEPLAY_TUTORIAL_COMPLETE", VIS_HIDDEN, false));
        mgr.PutPreference(Flag("login", "auto-guest", "PREF_AUTO_GUEST", VIS_HIDDEN, true));
        mgr.PutPreference(Text("login", "saved-username", "PREF_SAVED_USERNAME"));
        mgr.PutPreference(Flag("login", "saved-guest", "PREF_SAVED_GUEST", VIS_HIDDEN, false));
        mgr.PutPreference(Flag("login", "saved-tokens", "PREF_SAVED_AUTH_TOKENS", VIS_HIDDEN, false));
        mgr.PutPreference(Text("login", "servers-cache", "PREF_SERVERS_CACHE"));
        mgr.PutPreference(Text("login", "saved-server", "PREF_SAVED_SERVER"));
        mgr.PutPreference(Flag("login", "manual-login", "PREF_MANUAL_LOGIN", VIS_HIDDEN, false));
        mgr.PutPreference(Flag("auth", "skip-social", "PREF_SKIP_SOCIAL", VIS_HIDDEN, false));
    }

    private static void PutMatchPreferences(SettingsManager mgr)
    {
        mgr.PutPreference(Flag("ingame", "edgeScroll", "PREF_EDGE_SCROLL", DesktopLists, false));
        mgr.PutPreference(Flag("ingame", "cameraFollowsBall", "PREF_CAMERA_FOLLOWS_BALL", Lists, true));
        mgr.PutPreference(Flag("ingame", "showAllMarkers", "PREF_MARKERS_UNDER_PLAYERS", VIS_HIDDEN, true));
        mgr.PutPreference(Flag("ingame", "autoselectPlayer", "PREF_AUTO_SELECT_PLAYER", Lists, false));
        // The f suffixes select the float overload: this must be assigned through AsFloat, which
        // limits it to 0.5 to 1.
        mgr.PutPreference(new Preference("ingame", "playerScale", "PREF_PLAYER_SCALE", VIS_HIDDEN, 0.75f, 0.5f, 1f));
        mgr.PutPreference(Flag("ingame", "autoSwitchSides", "PREF_SWITCH_SIDES_WHEN_AWAY", VIS_FRONT_END, true));
    }

    private static void PutAudioAndVideo(SettingsManager mgr)
    {
        mgr.PutPreference(Share("audio", "masterVolume", "PREF_AUDIO_MASTER", 1));
        mgr.PutPreference(Flag("audio", "muteAll", "PREF_AUDIO_MUTE_ALL", Lists, false));
        mgr.PutPreference(Share("audio", "fxVolume", "PREF_AUDIO_EFFECTS", 1));
        mgr.PutPreference(Share("audio", "musicVolume", "PREF_AUDIO_MUSIC", 1));
        mgr.PutPreference(Share("audio", "crowdVolume", "PREF_AUDIO_CROWD", 1));
        // The option values are those of Settings.ScreenOrientation, and likewise CrowdDensity and
        // PowersaveMode below. They are bare numbers here, so a change to an enum must be repeated
        // by hand.
        mgr.PutPreference(Choice("video", "orientation", "PREF_SCREEN_ORIENTATION", PhoneLists, 0,
            (0, "OPT_ORIENTATION_AUTO_ROTATE"), (1, "OPT_ORIENTATION_PORTRAIT"), (2, "OPT_ORIENTATION_LANDSCAPE")));
        mgr.PutPreference(Choice("video", "crowdDensity", "PREF_CROWD", Lists, 2,
            (0, "OPT_CROWD_OFF"), (1, "OPT_CROWD_SPARSE"), (2, "OPT_CROWD_NORMAL")));
        mgr.PutPreference(Choice("video", "powerSave", "PREF_POWER_SAVE", PhoneLists, 1,
            (0, "OPT_POWER_MAX_PERFORMANCE"), (1, "OPT_POWER_AUTO_BALANCED"), (2, "OPT_POWER_MAX_BATTERY")));
    }

    private static void PutHud(SettingsManager mgr)
    {
        mgr.PutPreference(Flag("hud", "playerLabels", "PREF_LABELS_OVER_PLAYERS", Lists, true));
        mgr.PutPreference(new Preference("hud", "playerLabelScale", "PREF_LABELS_SCALE", Lists, 1f, 0.5f, 2f));
        // The numbers are those of Settings.PresetColors, listed in display order and not by
        // value. The default, 10, is Cyan and must be among the options. Black and Red are left
        // out here, White, Green and Cyan for the opponent below, whose default is 5, Red.
        mgr.PutPreference(Choice("hud", "myHoverColor", "PREF_YOUR_HOVER_COLOR", Lists, 10,
            (4, "OPT_COLOR_WHITE"), (10, "OPT_COLOR_CYAN"), (8, "OPT_COLOR_YELLOW"), (9, "OPT_COLOR_PINK"),
            (7, "OPT_COLOR_BLUE"), (6, "OPT_COLOR_GREEN"), (11, "OPT_COLOR_ORANGE")));
        mgr.PutPreference(Share("hud", "myHoverOpacity", "PREF_MY_HOVER_OPACITY", 0.5f));
        mgr.PutPreference(Choice("hud", "opponentHoverColor", "PREF_OPPONENT_HOVER_COLOR", Lists, 5,
            (0, "OPT_COLOR_BLACK"), (5, "OPT_COLOR_RED"), (8, "OPT_COLOR_YELLOW"), (9, "OPT_COLOR_PINK"),
            (7, "OPT_COLOR_BLUE"), (11, "OPT_COLOR_ORANGE")));
        mgr.PutPreference(Share("hud", "opponentHoverOpacity", "PREF_OPPONENT_HOVER_OPACITY", 0.5f));
    }

    /// <summary>What the game remembers for itself.</summary>
    private static void PutNotes(SettingsManager mgr)
    {
        // The last tag contains the machine's name, so its key differs from one machine to another
        // even where the stored preferences are the same.
        Put("login", "saved-data", "saved-copy", "saved-server-info", "saved-server-build", "build-number", "save-stamp", "closed-start", $"starts-{Environment.MachineName}");
        Put("user", "lastGroupID", "lastGroupOpening", "lastDivision");
        // Each tour gives two keys, such as tutorial.play-panel and tutorial.play-panel-visits;
        // nine tours and the two fixed tags make 20 preferences. A tour mustn't be called
        // main-gameplay, as PutAppPreferences has registered that key in this category.
        Put("tutorial", ["names", "main-gameplay-visits", .. Tours, .. Tours.Select(static tour => $"{tour}-visits")]);

        void Put(string category, params string[] tags)
        {
            // The tag doubles as the label, since these are hidden and need no localised one.
            foreach (var tag in tags) mgr.PutPreference(Text(category, tag, tag));
        }
    }

    /// <summary>
    /// Declared by type alone, without limits. The default is written as text, which AsBool parses
    /// again on each read.
    /// </summary>
    private static Preference Flag(string category, string tag, string label, uint flags, bool value) =>
        new(category, tag, label, flags, value ? "true" : "false", MultiValType.Bool);

    /// <summary>
    /// With an empty default, HasValue stays false until something is loaded or assigned.
    /// </summary>
    private static Preference Text(string category, string tag, string label) =>
        new(category, tag, label, VIS_HIDDEN, "", MultiValType.String);

    /// <summary>From nothing to all.</summary>
    private static Preference Share(string category, string tag, string label, float value) =>
        new(category, tag, label, Lists, value, 0f, 1f);

    private static Preference Choice(
        string category, string tag, string label, uint flags, int value, params (int Value, string Label)[] options)
    {
        // Declared without limits, so a stored or assigned number that is not among the options is
        // kept as it is.
        var preference = new Preference(category, tag, label, flags, InvariantText.Of(value), MultiValType.Integer);
        // The option values count as String while the preference is Integer, so Equals compares
        // their texts. That works because both were formatted by InvariantText.Of: choice 2
        // matches option 2.
        foreach (var option in options) preference.PutOption(option.Label, new MultiVal(option.Value));

        return preference;
    }
}
