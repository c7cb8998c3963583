using System.Collections;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

// Crests and arrows on the grass, the ball's colours, the crowd and the steps.
public sealed partial class MatchDirector
{
    private GrassSigns Signs => field ??= new(homeGroundCrest, awayGroundCrest, attackDirectionRenderer);

    private void PaintCrests()
    {
        var crests = Object.AddComponent<TeamCrests>();
        crests.Paint(homeTeam, awayTeam);
        foreach (var board in semaphores) board.crestImage?.Texture = board.MySide == UserSide.Home ? crests.Home : crests.Away;
        Signs.TakeCrests(crests.Home, crests.Away);
    }

    private BallGlow BallGlow => field ??= new(ball);

    /// <summary>Colours the ball's marker and trail by whose ball it is. A loose ball keeps its colour.</summary>
    public void UpdatePossesionColors()
    {
        if (match.PlayerWithBall is { } holder) BallGlow.Dye(RingOf(holder.MatchTeamID));
    }

    private void DyePossession() => BallGlow.TakeColors(teamColors[EffectiveHomeSide ? 0 : 1], teamColors[EffectiveHomeSide ? 1 : 0]);

    public Color goodPossesion => BallGlow.Good;

    public Color badPossesion => BallGlow.Bad;

    /// <summary>Of the plates under a side's players, and of all else on the grass that is theirs.</summary>
    public Color RingOf(int team) => team == (EffectiveHomeSide ? 0 : 1) ? goodPossesion : badPossesion;

    private CrowdMood Crowd => field ??= new(stadiumInfo, audienceController);

    private Footsteps Steps => field ??= new(stadiumInfo, homeAudioSource, awayAudioSource);

    /// <summary>0 to 2.</summary>
    public int audienceExcitement => Crowd.Level;

    public void UpdateAudienceExcitement(int ballX, int ballY, PlayerInstance? owner, PlayerInstance? lastOwner) => Crowd.Follow(ballY, owner ?? lastOwner);

    public void applyAudienceExcitement(int prevExc) => Crowd.Cheer();

    /// <summary>A routine.</summary>
    public static IEnumerator AudioFadeOut(AudioSource source, float fadeTime) => AudioFades.Out(source, fadeTime);

    /// <summary>A routine.</summary>
    public static IEnumerator AudioFadeIn(AudioSource source, float fadeTime) => AudioFades.In(source, fadeTime);
}
