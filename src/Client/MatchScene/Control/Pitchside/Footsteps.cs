using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>One team's steps on the stadium's ground, while anybody of it runs.</summary>
internal sealed class Footsteps(StadiumInfo stadium, AudioSource source)
{
    private const float Pause = 0.6f;

    private readonly Random _random = new();
    private float _lastStep = float.MinValue;

    /// <param name="now">Real time in seconds.</param>
    public void Play(float now, PlayerManager[] team)
    {
        var clips = stadium.groundFootsteps;
        if (clips.Count == 0 || now - _lastStep <= Pause || !AnyoneRuns(team)) return;
        _lastStep = now - 0.3f * _random.NextSingle();
        source.PlayOnce(clips[_random.Next(clips.Count)]);
    }

    private static bool AnyoneRuns(PlayerManager[] team)
    {
        foreach (var view in team)
            if (view is { TimelineAnimating: true, CurrentKeyframe.moving: true }) return true;
        return false;
    }
}
