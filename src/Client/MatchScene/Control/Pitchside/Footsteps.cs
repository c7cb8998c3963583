/*
 * Plays at most one random step clip per team and call, and keeps a separate time for each team so
 * that one side's steps don't hold back the other's.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>Steps on the stadium's ground, while anybody runs.</summary>
/// <param name="sources">One for each team.</param>
internal sealed class Footsteps(StadiumInfo stadium, params AudioSource[] sources)
{
    private const float Pause = 0.6f;

    private readonly Random _random = new();
    /// <summary>
    /// The lowest value lets each team's first step pass the pause test at once.
    /// </summary>
    private readonly float[] _lastSteps = [float.MinValue, float.MinValue];

    /// <param name="now">Real time in seconds.</param>
    public void Play(float now, PlayerManager[][] teams)
    {
        for (var team = 0; team < teams.Length; team++) Play(now, team, teams[team]);
    }

    private void Play(float now, int team, PlayerManager[] players)
    {
        var clips = stadium.groundFootsteps;
        if (clips.Count == 0 || now - _lastSteps[team] <= Pause || !AnyoneRuns(players)) return;
        // Setting the time back by up to 0.3 seconds varies the wait before the next step between
        // about 0.3 and 0.6 seconds.
        _lastSteps[team] = now - 0.3f * _random.NextSingle();
        sources[team].PlayOnce(clips[_random.Next(clips.Count)]);
    }

    private static bool AnyoneRuns(PlayerManager[] team)
    {
        foreach (var view in team)
            if (view is { TimelineAnimating: true, CurrentKeyframe.moving: true }) return true;
        return false;
    }
}
