using System.Collections;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>How excited the crowd is: by how far the team with the ball has come. It is heard, and seen at its highest.</summary>
internal sealed class CrowdMood(StadiumInfo stadium, AudienceController crowd)
{
    private const float FadeSeconds = 2;

    private readonly List<Routine> _fades = [];

    /// <summary>0 to 2.</summary>
    public int Level { get; private set; }

    /// <param name="row">Of the ball.</param>
    /// <param name="holder">Who has the ball, or had it last.</param>
    public void Follow(int row, PlayerInstance? holder)
    {
        var level = holder == null ? 0 : LevelAt(row, holder.MatchTeamID);
        if (level != Level) Excite(level);
    }

    public void Excite(int level)
    {
        var before = Level;
        Level = level;
        React(before);
    }

    /// <summary>Reacts to a change from the given level.</summary>
    public void React(int before)
    {
        if (stadium.crowdAmbianceSource is [_, var lively, var roaring, ..]) FadeLoops(lively, roaring, before);
        if (Level == 2) crowd.CheerMix(true, true, 8, 0.3f, AudienceController.APPLAUD_STATE, AudienceController.HANDS_UP_STATE, 0.75f);
    }

    /// <summary>Moves each loop a little towards its volume.</summary>
    public void Advance(float seconds)
    {
        for (var level = 0; level < stadium.crowdAmbianceSource.Count; level++)
        {
            var source = stadium.crowdAmbianceSource[level];
            source.Volume = Math.Clamp(source.Volume + (level == Level ? seconds : -seconds), 0, 1);
            source.Enabled = source.Volume > 0;
        }
    }

    private void FadeLoops(AudioSource lively, AudioSource roaring, int before)
    {
        // Fades of an earlier change would pull against the new ones.
        foreach (var fade in _fades) fade.Stop();
        _fades.Clear();
        Fade(Level == 0 ? AudioFades.Out(lively, FadeSeconds) : AudioFades.In(lively, FadeSeconds));
        if (Level == 1 && before == 2) Fade(AudioFades.Out(roaring, FadeSeconds));
        if (Level != 2) return;
        roaring.Volume = 0;
        Fade(AudioFades.In(roaring, FadeSeconds));
    }

    private void Fade(IEnumerator routine) => _fades.Add(stadium.StartRoutine(routine));

    // The home side attacks towards row 0.
    private static int LevelAt(int row, int team)
    {
        var length = DoZiriVadeded.rules.FieldLength;
        return team == 0
            ? row < length / 4 ? 2 : row < length / 2 ? 1 : 0
            : row >= 3 * length / 4 ? 2 : row >= length / 2 ? 1 : 0;
    }
}
