/*
 * Fades the crowd loops towards the current excitement and plays footsteps for each team from its
 * own source, at uneven intervals, while one of its players runs.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// Crowd and footsteps. A stadium may lack any of its sounds.
public sealed partial class DoZiriVadeded
{
    private const float StepPause = 0.6f;

    private readonly Random _rnd = new();
    /// <summary>
    /// One entry per team; the lowest float makes the first step due at once.
    /// </summary>
    private readonly float[] _lastSteps = [float.MinValue, float.MinValue];

    private void FadeCrowdLoops()
    {
        for (var level = 0; level < stadiumInfo.crowdAmbianceSource.Count; level++)
        {
            var source = stadiumInfo.crowdAmbianceSource[level];
            // Full volume takes one second either way, so the old loop fades out while the new one
            // fades in.
            var change = level == audienceExcitement ? App.Clock.Delta : -App.Clock.Delta;
            source.Volume = Math.Clamp(source.Volume + change, 0, 1);
            source.Enabled = source.Volume > 0;
        }
    }

    private void PlayFootsteps()
    {
        PlayFootstep(0, homeAudioSource);
        PlayFootstep(1, awayAudioSource);
    }

    private void PlayFootstep(int team, AudioSource source)
    {
        var clips = stadiumInfo.groundFootsteps;
        var now = App.Clock.RealTime;
        // Without clips the pick below would index an empty list; the players are searched last,
        // only once a step is due.
        if (clips.Count == 0 || now - _lastSteps[team] <= StepPause || !AnyoneRuns(team)) return;
        // Dating the step back by up to 0.3 seconds lets the next one follow after 0.3 to 0.6.
        _lastSteps[team] = now - 0.3f * _rnd.NextSingle();
        source.PlayOnce(clips[_rnd.Next(clips.Count)]);
    }

    private bool AnyoneRuns(int team)
    {
        foreach (var view in playerWrangler.teamMgrs[team])
            if (view is { TimelineAnimating: true, CurrentKeyframe.moving: true }) return true;
        return false;
    }
}
