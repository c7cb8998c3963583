using System.Collections;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Crowd;
using Zendria.Core.Model;
using Zendria.Engine.Audio;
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
