/*
 * Plays the interface's sounds on the hub of the current scene, clicks on clickAudio and the
 * others on guiAudio, with clips looked up in Sounds at the moment of the call, and does nothing
 * where the hub or the source is missing.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <summary>Whether a change of an input field's text clicks.</summary>
    public static bool typingSounds { get; set; } = true;

    public static AudioSource? GUIAudio => instance?.guiAudio;

    public InterfaceSounds Sounds { get; set; } = new();

    public AudioSource? guiAudio { get; set; }

    public AudioSource? clickAudio { get; set; }

    public static void PlayClick() => instance?.clickAudio?.PlayOnce(instance.Sounds.Click);

    public static void PlayHover() => Play(static sounds => sounds.Hover);

    public static void PlayPopupOpen() => Play(static sounds => sounds.PopupOpen);

    public static void PlayPopupClose() => Play(static sounds => sounds.PopupClose);

    public static void PlayMessage() => Play(static sounds => sounds.Message);

    /// <summary>To be called when the text of an input field changes.</summary>
    public void OnType()
    {
        if (typingSounds) guiAudio?.PlayOnce(Sounds.Type);
    }

    /// <summary>
    /// Takes a chooser instead of a clip, since the clips belong to a hub that may not exist;
    /// without guiAudio it isn't even called.
    /// </summary>
    private static void Play(Func<InterfaceSounds, AudioClip?> choose)
    {
        if (instance is { } hub) hub.guiAudio?.PlayOnce(choose(hub.Sounds));
    }
}
