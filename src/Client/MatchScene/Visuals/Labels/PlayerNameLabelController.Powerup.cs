using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;

namespace Zendria.Client.MatchScene.Visuals.Labels;

public sealed partial class PlayerNameLabelController
{
    private const float FlashLength = 0.5f, CaptionHeight = 56, CaptionGap = 8;

    private float _flashStart = float.MinValue;
    private bool _lastPowerupActive;
    private Image? _powerupRing;
    private RectTransform? _captionPlace;

    public Color powerupCanActivate { get; set; } = new(0, 1, 0, 0.5f);

    public Color powerupCannotActivate { get; set; } = new(1, 0.5f, 0.5f, 0.35f);

    /// <summary>Planned for this turn.</summary>
    public Color powerupActivated { get; set; } = new(0, 1, 1);

    public Color powerupNeutral { get; set; } = new(1, 1, 1, 0.2f);

    /// <summary>Beside the plate, in its own units.</summary>
    private float PowerupRoom => powerupPanel.ActiveSelf ? 36 : 0;

    private bool IsFlashing => App.Clock.RealTime - _flashStart < FlashLength;

    /// <summary>Lets the power-up's icon blink for half a second.</summary>
    public void FlashPulse() => _flashStart = App.Clock.RealTime;

    private void ShowPowerup(PlayerInstance player)
    {
        if (DoZiriVadeded.Instance == null) icoPowerup.Color = Color.White;
        else if (DoZiriVadeded.State == MatchState.TurnStaging) ShowPlan(player);
        else if (DoZiriVadeded.State != MatchState.TurnPlayback) ShowActive(false);
        else if (DoZiriVadeded.GetPlayerTimeslice(player) is { } slice) ShowActive(slice.PowerupActiveID >= 1);
        if (IsFlashing && (int)((App.Clock.RealTime - _flashStart) * 16) % 2 == 0) icoPowerup.Color = new Color(1, 1, 0);
        _powerupRing?.Color = RingOf(icoPowerup.Color);
    }

    // The same colour, as strong as it can be.
    private static Color RingOf(Color color)
    {
        var least = Math.Min(color.R, Math.Min(color.G, color.B));
        return least >= 0.99f ? color : new Color(color.R - least * 0.7f, color.G - least * 0.7f, color.B - least * 0.7f, color.A);
    }

    private void ShowPlan(PlayerInstance player)
    {
        ShowCaption(false);
        icoPowerup.Color = player.Action.PowerupID >= 1 ? powerupActivated
            : player.CanActivatePowerup(true) ? powerupCanActivate : powerupCannotActivate;
    }

    private void ShowActive(bool active)
    {
        ShowCaption(active);
        icoPowerup.Color = active ? Util.powerColor(App.Clock.RealTime) : powerupNeutral;
        if (active) powerupActiveText.Color = icoPowerup.Color;
    }

    // Over his head; under his feet when something else is said there.
    private void PlaceCaption(Vector2 label)
    {
        if (!_lastPowerupActive || _captionPlace is not { } holder) return;
        var (scale, size) = (Object.Rect.LocalScale.X, new Vector2(powerupActiveText.PreferredWidth + 36, CaptionHeight));
        holder.SizeDelta = size;
        var height = CaptionHeight / 2 * scale;
        // It stays in the picture, even where he has left it.
        var room = Math.Max(0, (CanvasSize.X - size.X * scale) / 2);
        var (low, high) = (TurnPanelLayout.StripBottom + height - CanvasSize.Y / 2, CanvasSize.Y / 2 - ScoreboardLayout.Reach - height);
        var wanted = IsSpokenOf ? Feet.Y - 0.35f * Metre - height : Top + CaptionGap + height;
        var place = new Vector2(Math.Clamp(Feet.X, -room, room), Math.Clamp(wanted, low, high));
        holder.AnchoredPosition = (place - label) / scale;
    }

    private void ShowCaption(bool shown)
    {
        if (shown == _lastPowerupActive) return;
        _lastPowerupActive = shown;
        if (shown) powerupActiveShutter.Show();
        else powerupActiveShutter.Hide();
    }
}
