/*
 * Copies settings from SettingsManager into static properties, so that frequent readers need no
 * lookup by key. CheckSettings fills the copies the first time; ReadSettings refreshes them all,
 * and until it runs after a change they stay stale. UpdateAudioMixer sends the copied volumes to
 * the mixer, not the settings themselves, so ReadSettings has to come before it.
 */
namespace Zendria.Client.Services;

/// <summary>The preferences that a match looks at all the time, read once and kept.</summary>
public static class GamePrefs
{
    /// <summary>
    /// In decibels: the lowest level sent to the mixer. Negated, it is also the slope of the curve
    /// in ToDecibels.
    /// </summary>
    private const float Silence = -80;

    private static bool s_settingsRead;

    public static float masterVolume { get; private set; }

    public static float effectsVolume { get; private set; }

    public static float musicVolume { get; private set; }

    public static float crowdVolume { get; private set; }

    public static bool muteAllAudio { get; private set; }

    public static float muteMultiplier => muteAllAudio ? 0 : 1;

    public static Settings.PowersaveMode powersaveMode { get; private set; }

    public static Settings.CrowdDensity crowdDensity { get; private set; }

    public static Settings.ScreenOrientation screenOrientation { get; private set; }

    public static bool edgeScroll { get; private set; }

    public static bool cameraFollowsBall { get; private set; }

    public static bool showAllMarkers { get; private set; }

    public static bool autoselectPlayer { get; private set; }

    public static bool autoSwitchSides { get; private set; }

    public static float playerScale { get; private set; }

    public static bool playerLabels { get; private set; }

    public static float playerLabelScale { get; private set; }

    public static float myHoverOpacity { get; private set; }

    public static float opponentHoverOpacity { get; private set; }

    public static Color myHoverColor { get; private set; }

    public static Color opponentHoverColor { get; private set; }

    /// <summary>
    /// Cheap to repeat: once a read has succeeded, this only tests the flag and doesn't notice
    /// later changes.
    /// </summary>
    public static void CheckSettings()
    {
        if (!s_settingsRead) ReadSettings();
    }

    /// <summary>To be called after every change.</summary>
    public static void ReadSettings()
    {
        var settings = SettingsManager.Instance;
        ReadAudioAndVideo(settings);
        ReadMatch(settings);
        ReadHud(settings);
        // Set last: if a read throws, the flag stays as it was, and after a failed first read the
        // next CheckSettings tries again.
        s_settingsRead = true;
    }

    public static void UpdateAudioMixer()
    {
        // Without a host or mixer the levels are dropped, not kept for later, so this has to be
        // called again once there is a mixer.
        if (SettingsManager.Host?.MasterMixer is not { } mixer) return;

        // Muting works through this level alone: the multiplier 0 turns it into -80, while the
        // four below are sent unchanged.
        mixer.SetLevel("MasterVolume", ToDecibels(masterVolume * muteMultiplier));
        mixer.SetLevel("AmbianceVolume", ToDecibels(crowdVolume));
        mixer.SetLevel("SFXVolume", ToDecibels(effectsVolume));
        // Has no setting of its own and follows the effects volume.
        mixer.SetLevel("UIVolume", ToDecibels(effectsVolume));
        mixer.SetLevel("MusicVolume", ToDecibels(musicVolume));
    }

    /// <summary>
    /// Maps a linear volume to 80 * log10(volume): 1 gives 0, 0.5 about -24 and 0.1 already -80.
    /// Smaller volumes are clamped to -80 and those above 1 to 0. Zero and below skip the
    /// logarithm, which has no finite value there.
    /// </summary>
    private static float ToDecibels(float volume) =>
        volume > 0 ? Math.Clamp(-Silence * MathF.Log10(volume), Silence, 0) : Silence;

    private static void ReadAudioAndVideo(SettingsManager settings)
    {
        masterVolume = settings["audio.masterVolume"].AsFloat;
        effectsVolume = settings["audio.fxVolume"].AsFloat;
        musicVolume = settings["audio.musicVolume"].AsFloat;
        crowdVolume = settings["audio.crowdVolume"].AsFloat;
        muteAllAudio = settings["audio.muteAll"].AsBool;
        // This and the next two are stored as the numbers of their enum members, so renumbering a
        // member changes what saved settings mean.
        powersaveMode = (Settings.PowersaveMode)settings["video.powerSave"].AsInt;
        crowdDensity = (Settings.CrowdDensity)settings["video.crowdDensity"].AsInt;
        screenOrientation = (Settings.ScreenOrientation)settings["video.orientation"].AsInt;
    }

    private static void ReadMatch(SettingsManager settings)
    {
        edgeScroll = settings["ingame.edgeScroll"].AsBool;
        cameraFollowsBall = settings["ingame.cameraFollowsBall"].AsBool;
        showAllMarkers = settings["ingame.showAllMarkers"].AsBool;
        autoselectPlayer = settings["ingame.autoselectPlayer"].AsBool;
        autoSwitchSides = settings["ingame.autoSwitchSides"].AsBool;
        playerScale = settings["ingame.playerScale"].AsFloat;
    }

    private static void ReadHud(SettingsManager settings)
    {
        playerLabels = settings["hud.playerLabels"].AsBool;
        playerLabelScale = settings["hud.playerLabelScale"].AsFloat;
        myHoverOpacity = settings["hud.myHoverOpacity"].AsFloat;
        opponentHoverOpacity = settings["hud.opponentHoverOpacity"].AsFloat;
        // Both colours take their alpha from the opacity properties, which therefore have to be
        // read before them.
        myHoverColor = ReadColor(settings["hud.myHoverColor"], Settings.PresetColors.Cyan).WithAlpha(myHoverOpacity);
        opponentHoverColor =
            ReadColor(settings["hud.opponentHoverColor"], Settings.PresetColors.Red).WithAlpha(opponentHoverOpacity);
    }

    /// <summary>
    /// A stored number that is no member of PresetColors gives the fallback, so GetColor only gets
    /// defined members.
    /// </summary>
    private static Color ReadColor(SettingsManager.Preference preference, Settings.PresetColors fallback)
    {
        var chosen = (Settings.PresetColors)preference.AsInt;
        return Settings.PresetColorMethods.GetColor(Enum.IsDefined(chosen) ? chosen : fallback);
    }
}
