using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>To be called after the user has changed preferences.</summary>
    public void reloadPrefs()
    {
        UpdatePowersave();
        UpdateOrientation();
        audienceController.UpdateDensity();
        foreach (var view in Views) view.UpdateFromPrefs();
        if (!GamePrefs.playerLabels) playerNamesContainer.SetActive(false);
        else if (mainCamera.IsRunning) playerNamesContainer.SetActive(true);
    }

    /// <summary>Silent until the curtain opens: that raises the volume.</summary>
    public void setupSound()
    {
        ball.groundSounds = stadiumInfo.groundBallBounce;
        GamePrefs.UpdateAudioMixer();
        App.Audio.SetLevel("MasterVolume", AudioMixer.Silence);
    }
}
