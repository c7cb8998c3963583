using System.Collections;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>A routine: silences a source and stops it. It keeps its volume for the next time.</summary>
    public static IEnumerator AudioFadeOut(AudioSource source, float fadeTime)
    {
        var volume = source.Volume;
        while (source.Volume > 0)
        {
            source.Volume = Math.Max(0, source.Volume - volume * GameApp.Current.Clock.Delta / fadeTime);
            yield return null;
        }
        source.Stop();
        source.Volume = volume;
    }

    /// <summary>A routine: starts a source and raises it to its full volume.</summary>
    public static IEnumerator AudioFadeIn(AudioSource source, float fadeTime)
    {
        var volume = source.Volume;
        source.Play();
        while (source.Volume < 1)
        {
            source.Volume = Math.Min(1, source.Volume + (1 - volume) * GameApp.Current.Clock.Delta / fadeTime);
            yield return null;
        }
    }

    // Crowd and footsteps. A stadium may lack any of its sounds.

    private const float StepPause = 0.6f;

    private readonly Random _rnd = new();
    private readonly float[] _lastSteps = [float.MinValue, float.MinValue];

    private void FadeCrowdLoops()
    {
        for (var level = 0; level < stadiumInfo.crowdAmbianceSource.Count; level++)
        {
            var source = stadiumInfo.crowdAmbianceSource[level];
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
        if (clips.Count == 0 || now - _lastSteps[team] <= StepPause || !AnyoneRuns(team)) return;
        _lastSteps[team] = now - 0.3f * _rnd.NextSingle();
        source.PlayOnce(clips[_rnd.Next(clips.Count)]);
    }

    private bool AnyoneRuns(int team)
    {
        foreach (var view in playerWrangler.teamMgrs[team])
            if (view is { TimelineAnimating: true, CurrentKeyframe.moving: true }) return true;
        return false;
    }

    // How excited the crowd is: by how far the team with the ball has come.

    private const float FadeSeconds = 2;

    private readonly List<Routine> _crowdFades = [];

    public void UpdateAudienceExcitement(int ballX, int ballY, PlayerInstance? owner, PlayerInstance? lastOwner)
    {
        var before = audienceExcitement;
        audienceExcitement = (owner ?? lastOwner) is { } holder ? ExcitementAt(ballY, holder.MatchTeamID) : 0;
        if (audienceExcitement != before) applyAudienceExcitement(before);
    }

    /// <summary>Reacts to a change from the given level.</summary>
    public void applyAudienceExcitement(int prevExc)
    {
        if (stadiumInfo.crowdAmbianceSource is [_, var lively, var roaring, ..]) FadeCrowd(lively, roaring, prevExc);
        if (audienceExcitement == 2)
            audienceController.CheerMix(true, true, 8, 0.3f, AudienceController.APPLAUD_STATE, AudienceController.HANDS_UP_STATE, 0.75f);
    }

    private void FadeCrowd(AudioSource lively, AudioSource roaring, int before)
    {
        // Fades of an earlier change would pull against the new ones.
        foreach (var fade in _crowdFades) fade.Stop();
        _crowdFades.Clear();
        Fade(audienceExcitement == 0 ? AudioFadeOut(lively, FadeSeconds) : AudioFadeIn(lively, FadeSeconds));
        if (audienceExcitement == 1 && before == 2) Fade(AudioFadeOut(roaring, FadeSeconds));
        if (audienceExcitement != 2) return;
        roaring.Volume = 0;
        Fade(AudioFadeIn(roaring, FadeSeconds));
    }

    private void Fade(IEnumerator routine) => _crowdFades.Add(StartRoutine(routine));

    // The home side attacks towards row 0.
    private static int ExcitementAt(int row, int team)
    {
        var length = rules.FieldLength;
        return team == 0
            ? row < length / 4 ? 2 : row < length / 2 ? 1 : 0
            : row >= 3 * length / 4 ? 2 : row >= length / 2 ? 1 : 0;
    }
}
