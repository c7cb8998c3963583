/*
 * Plays constant tones on a headless host and checks how long a source counts as playing and what
 * the mixer returns. A tone holds half of full level, so each gain can be read directly from the
 * mixed value. Heard advances one step, mixes one step's worth of sound and compares its last
 * stereo pair.
 */
using Zendria.Engine.Audio;

namespace Zendria.Engine.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    private const int StepFrames = AudioClip.Rate / 60;

    private readonly HeadlessHost _host = new();
    private readonly AudioSource _source;

    public AudioTests() =>
        _source = _host.App.Scenes.Active.Add("sound").AddComponent<AudioSource>(s => s.Clip = Tone(seconds: 0.5f));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_sound_ends_in_time_without_a_device_and_a_loop_goes_on()
    {
        // A delay of 0.25 s and a clip of 0.5 s end after 45 steps at 60 a second: still playing
        // after 40, over after 48.
        _source.Play(delay: 0.25f);
        _host.Step(40);
        Assert.True(_source.IsPlaying);
        _host.Step(8);
        Assert.False(_source.IsPlaying);

        _source.Loop = true;
        _source.Play();
        _host.Step(200);
        Assert.True(_source.IsPlaying);
        _source.Enabled = false;
        Assert.False(_source.IsPlaying);
        _source.Enabled = true;
        Assert.True(_source.IsPlaying);
    }

    [Fact]
    public void Volume_pan_and_levels_change_what_is_heard_while_it_plays()
    {
        _source.Play();
        Heard(0.5f, 0.5f);
        _source.Volume = 0.5f;
        Heard(0.25f, 0.25f);
        _source.Pan = 1;
        Heard(0, 0.25f);
        _source.Pan = -0.5f;
        // Panning left weakens only the right side: 0.5 × 0.5 stays 0.25 on the left and is halved
        // to 0.125 on the right.
        Heard(0.25f, 0.125f);
        // Levels are in decibels, and -6.0206 is a factor of one half.
        _host.App.Audio.SetLevel("SFXVolume", -6.0206f);
        Heard(0.125f, 0.0625f);
        _host.App.Audio.SetLevel("MasterVolume", -200);
        Assert.Equal(-80, _host.App.Audio.GetLevel("MasterVolume"));
        Heard(0, 0);
    }

    [Fact]
    public void One_shots_sound_over_each_other_and_a_pause_holds_them()
    {
        _source.PlayOnce(Tone(0.1f), 0.5f);
        _source.PlayOnce(Tone(0.1f));
        // The first shot gives 0.5 × 0.5 and the second 0.5, which add up to 0.75.
        Heard(0.75f, 0.75f);
        _host.App.SetPaused(true);
        Heard(0, 0);
        _host.App.SetPaused(false);
        Heard(0.75f, 0.75f);
        _source.Object.Destroy();
        Heard(0, 0);
    }

    [Fact]
    public void Reads_a_sound_file_and_is_silent_for_another()
    {
        var clip = AudioClip.Load("Audio/level.ogg");
        Assert.Equal(0.1f, clip.Seconds, 0.002f);
        _source.PlayOnce(clip);
        Heard(0.25f, 0.25f);
        _source.Stop();
        // An assembly is no sound file: loading it must log one error and give a silent clip
        // instead of throwing.
        _source.PlayOnce(AudioClip.Load(typeof(AudioTests).Assembly.Location));
        Heard(0, 0);
        Assert.Contains("can't be read", Assert.Single(_host.Errors).Text);
    }

    /// <summary>
    /// The count is doubled because each frame holds a left and a right sample.
    /// </summary>
    private static AudioClip Tone(float seconds) =>
        new("tone", [.. Enumerable.Repeat((short)(short.MaxValue / 2), (int)(seconds * AudioClip.Rate) * 2)]);

    private void Heard(float left, float right)
    {
        _host.Step();
        var stereo = new float[StepFrames * 2];
        _host.App.Audio.Mix(stereo);
        Assert.Equal(left, stereo[^2], 0.01f);
        Assert.Equal(right, stereo[^1], 0.01f);
    }
}
