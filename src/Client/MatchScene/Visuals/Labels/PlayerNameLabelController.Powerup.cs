using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

public sealed partial class PlayerNameLabelController
{
    private const float FlashLength = 0.5f, CaptionHeight = 56;

    private float _flashStart = float.MinValue;
    private Image? _powerupRing;
    private RectTransform? _captionPlace;
    private Vector2 _captionMiddle;

    // From his feet.
    private float _captionRise;

    public Color powerupCanActivate { get; set; } = new(0, 1, 0, 0.5f);

    public Color powerupCannotActivate { get; set; } = new(1, 0.5f, 0.5f, 0.35f);

    /// <summary>Planned for this turn.</summary>
    public Color powerupActivated { get; set; } = new(0, 1, 1);

    public Color powerupNeutral { get; set; } = new(1, 1, 1, 0.2f);

    /// <summary>On the plate, in its own units.</summary>
    private float PowerupRoom => powerupPanel.ActiveSelf ? 28 : 0;

    /// <summary>His power-up is at work, and its name is shown.</summary>
    internal bool HasCaption { get; private set; }

    /// <summary>There is something to name, and nothing else does it.</summary>
    internal bool WantsCaption { get; set; }

    /// <summary>He left the picture after his power-up had been named.</summary>
    internal bool HasLeft { get; set; }

    internal string PowerupName => Player?.PlayerInstance is { } player ? LocMan.Get(player.BasePlayer.Type.Powerup.FrontEndName) : "";

    /// <summary>Negative until it has a place.</summary>
    internal int CaptionForm { get; private set; } = -1;

    /// <summary>On the canvas.</summary>
    internal Vector2 CaptionSize => Object.Rect.LocalScale.X * new Vector2(powerupActiveText.PreferredWidth + 36, CaptionHeight);

    private bool IsFlashing => App.Clock.RealTime - _flashStart < FlashLength;

    /// <summary>Lets the power-up's icon blink for half a second.</summary>
    public void FlashPulse() => _flashStart = App.Clock.RealTime;

    private void ShowPowerup(PlayerInstance player)
    {
        if (MatchDirector.Instance == null) icoPowerup.Color = Color.White;
        else if (MatchDirector.State == MatchState.TurnStaging) ShowPlan(player);
        else if (MatchDirector.State != MatchState.TurnPlayback) ShowActive(false);
        else if (MatchDirector.GetPlayerTimeslice(player) is { } slice) ShowActive(slice.PowerupActiveID >= 1);
        if (IsFlashing && (int)((App.Clock.RealTime - _flashStart) * 16) % 2 == 0) icoPowerup.Color = new Color(1, 1, 0);
        _powerupRing?.Color = RingOf(icoPowerup.Color);
    }

    // The same hue, as strong as it can be: it is small.
    private static Color RingOf(Color color)
    {
        var (least, most) = (0.95f * Math.Min(color.R, Math.Min(color.G, color.B)), Math.Max(color.R, Math.Max(color.G, color.B)));
        return new Color((color.R - least) / (most - least), (color.G - least) / (most - least), (color.B - least) / (most - least));
    }

    private void ShowPlan(PlayerInstance player)
    {
        HasLeft = false;
        ShowCaption(false);
        icoPowerup.Color = player.Action.PowerupID >= 1 ? powerupActivated
            : player.CanActivatePowerup(true) ? powerupCanActivate : powerupCannotActivate;
    }

    private void ShowActive(bool active)
    {
        HasLeft &= active;
        ShowCaption(active && WantsCaption);
        icoPowerup.Color = active ? Util.powerColor(App.Clock.RealTime) : powerupNeutral;
        if (active) powerupActiveText.Color = icoPowerup.Color;
    }

    /// <param name="form">Which of its places it has now, as the one who gives it room counts them.</param>
    /// <param name="middle">On the canvas.</param>
    /// <param name="share">Of the way from one place to another.</param>
    internal void PlaceCaption(int form, Vector2 middle, float share)
    {
        var rise = middle.Y - Feet.Y;
        _captionRise = CaptionForm < 0 ? rise : _captionRise + (rise - _captionRise) * share;
        CaptionForm = form;
        _captionMiddle = middle with { Y = Feet.Y + _captionRise };
    }

    // The label moves for reasons of its own.
    private void HoldCaption(Vector2 label)
    {
        if (!HasCaption || _captionPlace is not { } holder) return;
        holder.SizeDelta = CaptionSize / Object.Rect.LocalScale.X;
        holder.AnchoredPosition = (_captionMiddle - label) / Object.Rect.LocalScale.X;
    }

    private void ShowCaption(bool shown)
    {
        if (shown == HasCaption) return;
        (HasCaption, CaptionForm) = (shown, -1);
        if (shown) powerupActiveShutter.Show();
        else powerupActiveShutter.Hide();
    }
}
