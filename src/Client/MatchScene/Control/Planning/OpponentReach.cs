using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>Shows where a tapped opponent can go. On a phone only a second tap shows what his power-up adds.</summary>
/// <param name="hover">Shows a player as if the pointer were over him.</param>
internal sealed class OpponentReach(PlayerWrangler players, PlayerSelectionManager selection, Action<PlayerInstance> hover)
{
    private const float DoubleTap = 0.6f;

    private float _lastTap = float.MinValue;
    private MatchCode _lastPlayer = new(-1, -1);

    public void Show(PlayerInstance opponent)
    {
        if (players.Get(opponent) is not { } view) return;
        selection.SetHover(null);
        var now = selection.App.Clock.RealTime;
        var isDoubleTap = _lastPlayer == opponent.MatchCode && now - _lastTap < DoubleTap;
        var powerup = opponent.BasePlayer.Type.Powerup;
        if ((powerup.KickMask > 0 || powerup.MoveMask > 0) && (isDoubleTap || !selection.App.Platform.IsPhone))
        {
            view.specialHoverMode = true;
            view.nameController?.FlashPulse();
        }
        (_lastTap, _lastPlayer) = (now, opponent.MatchCode);
        hover(opponent);
        view.FlashOutline();
    }
}
