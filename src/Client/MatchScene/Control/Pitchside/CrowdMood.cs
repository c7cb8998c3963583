using Zendria.Client.MatchScene.Visuals.Crowd;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>How excited the crowd is: by how far the team with the ball has come. It is heard, and seen at its highest.</summary>
internal sealed class CrowdMood(StadiumInfo stadium, AudienceController crowd)
{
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
        Level = level;
        Cheer();
    }

    /// <summary>Only the most excited crowd does.</summary>
    public void Cheer()
    {
        if (Level == 2) crowd.CheerMix(true, true, 8, 0.3f, AudienceController.APPLAUD_STATE, AudienceController.HANDS_UP_STATE, 0.75f);
    }

    /// <summary>Moves each loop a little towards its volume. One that becomes audible starts to play.</summary>
    public void Advance(float seconds)
    {
        for (var level = 0; level < stadium.crowdAmbianceSource.Count; level++)
        {
            var source = stadium.crowdAmbianceSource[level];
            source.Volume = Math.Clamp(source.Volume + (level == Level ? seconds : -seconds), 0, 1);
            source.Enabled = source.Volume > 0;
        }
    }

    // The home side attacks towards row 0.
    private static int LevelAt(int row, int team)
    {
        var length = MatchDirector.rules.FieldLength;
        return team == 0
            ? row < length / 4 ? 2 : row < length / 2 ? 1 : 0
            : row >= 3 * length / 4 ? 2 : row >= length / 2 ? 1 : 0;
    }
}
