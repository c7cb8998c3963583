/*
 * Checks how GamePrefs turns stored settings into colours and mixer levels. Changing a setting has
 * no effect by itself: ReadSettings has to fetch it, and UpdateAudioMixer then passes the volumes
 * on, in that order.
 */
namespace Zendria.Client.Tests.Services;

public sealed class GamePrefsTests : IDisposable
{
    private readonly PreferenceFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Hover_colours_take_their_opacity()
    {
        GamePrefs.ReadSettings();
        Assert.Equal(new Color(0, 1, 1, 0.5f), GamePrefs.myHoverColor);
        Assert.Equal(new Color(1, 0, 0, 0.5f), GamePrefs.opponentHoverColor);

        _fixture.Settings["hud.myHoverColor"].AsInt = 99;
        GamePrefs.ReadSettings();
        Assert.Equal(new Color(0, 1, 1, 0.5f), GamePrefs.myHoverColor);
    }

    /// <summary>
    /// The level is 80 * log10(volume), with -80 as the floor: 0.5 gives 80 * -0.301 = -24.08, and
    /// 0, which has no logarithm, gives -80.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.5f, -24.08f)]
    [InlineData(0.1f, -80)]
    [InlineData(0, -80)]
    public void Volumes_become_decibels(float volume, float decibels)
    {
        _fixture.Settings["audio.masterVolume"].AsFloat = volume;
        _fixture.Settings["audio.musicVolume"].AsFloat = volume;
        Update();
        Assert.Equal(decibels, _fixture.MasterMixer.GetLevel("MasterVolume"), 0.01f);

        _fixture.Settings["audio.muteAll"].AsBool = true;
        Update();
        // Muting lowers the master alone; the music keeps its own level.
        Assert.Equal(-80, _fixture.MasterMixer.GetLevel("MasterVolume"));
        Assert.Equal(decibels, _fixture.MasterMixer.GetLevel("MusicVolume"), 0.01f);
    }

    private static void Update()
    {
        GamePrefs.ReadSettings();
        GamePrefs.UpdateAudioMixer();
    }
}
