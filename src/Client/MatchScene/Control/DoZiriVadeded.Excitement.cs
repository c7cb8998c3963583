using System.Collections;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Core.Model;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Control;

// How excited the crowd is: by how far the team with the ball has come.
public sealed partial class DoZiriVadeded
{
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
        var loops = stadiumInfo.crowdAmbianceSource;
        if (loops.Count < 3) return;
        // Fades of an earlier change would pull against the new ones.
        foreach (var fade in _crowdFades) fade.Stop();
        _crowdFades.Clear();
        Fade(audienceExcitement == 0 ? AudioFadeOut(loops[1], FadeSeconds) : AudioFadeIn(loops[1], FadeSeconds));
        if (audienceExcitement == 1 && prevExc == 2) Fade(AudioFadeOut(loops[2], FadeSeconds));
        if (audienceExcitement != 2) return;
        loops[2].Volume = 0;
        Fade(AudioFadeIn(loops[2], FadeSeconds));
        audienceController.CheerMix(true, true, 8, 0.3f, AudienceController.APPLAUD_STATE, AudienceController.HANDS_UP_STATE, 0.75f);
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
