using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

/// <summary>A turn is shown, and both sides have just earned something.</summary>
internal sealed class PlaybackPage() : HudPage("Playback", MatchState.TurnPlayback)
{
    protected override void Show(MatchDirector scene)
    {
        scene.CreatePopup(4, 9, true, "Short pass!\n+20 XP", true, 0);
        scene.CreatePopup(2, 6, true, "Tackle!\n+30 XP", true, 1);
        scene.AwardXP(0, 150);
    }
}
