/*
 * Makes the stadium audible: the crowd's mood and the footsteps of both teams.
 * UpdateAudienceExcitement tells the crowd how play stands, and AdvanceSounds moves crowd and
 * steps on with the clock. The helpers are built on first use and keep the sources they were
 * given, so stadiumInfo and the audio sources must be set earlier.
 */
using System.Collections;
using Zendria.Client.MatchScene.Control.Pitchside;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    private CrowdMood Crowd => field ??= new(stadiumInfo, audienceController);

    private Footsteps HomeSteps => field ??= new(stadiumInfo, homeAudioSource);

    private Footsteps AwaySteps => field ??= new(stadiumInfo, awayAudioSource);

    /// <summary>0 to 2.</summary>
    public int audienceExcitement => Crowd.Level;

    /// <summary>
    /// For a loose ball the last owner stands in; with neither, the crowd is given null.
    /// </summary>
    public void UpdateAudienceExcitement(int ballX, int ballY, PlayerInstance? owner, PlayerInstance? lastOwner) => Crowd.Follow(ballY, owner ?? lastOwner);

    public void applyAudienceExcitement(int prevExc) => Crowd.React(prevExc);

    /// <summary>A routine.</summary>
    public static IEnumerator AudioFadeOut(AudioSource source, float fadeTime) => AudioFades.Out(source, fadeTime);

    /// <summary>A routine.</summary>
    public static IEnumerator AudioFadeIn(AudioSource source, float fadeTime) => AudioFades.In(source, fadeTime);

    /// <summary>
    /// The crowd takes the time elapsed since the last step, the footsteps the clock's current
    /// reading.
    /// </summary>
    private void AdvanceSounds()
    {
        Crowd.Advance(App.Clock.Delta);
        HomeSteps.Play(App.Clock.RealTime, playerWrangler.teamMgrs[0]);
        AwaySteps.Play(App.Clock.RealTime, playerWrangler.teamMgrs[1]);
    }
}
