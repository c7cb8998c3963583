/*
 * Decides how the edge of the body is lit. Hover and selection are kept as properties that refresh
 * the marker when they change, while UpdateHighlight picks one effect per call and passes it to
 * the customization controller. An active powerup also takes over the aura and the glow on the
 * ground.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Effects;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerManager
{
    private const float FlashLength = 0.05f;
    private const int FlashCount = 10;
    private static readonly Color s_cyan = new(0, 1, 1);

    private float _flashingRemainder;
    private RingRotator? _pulseSource;

    public Color selectionColor { get; private set; } = Color.White;

    public Color hoverColor { get; private set; } = s_cyan;

    /// <summary>Set with the hover, and taken by whoever shows what the player could do.</summary>
    public bool specialHoverMode { get; set; }

    public bool Highlighted { get; set; }

    public bool Hovered
    {
        get;
        set
        {
            // Setting the same value again does nothing, so a caller may repeat it without
            // refreshing the marker.
            if (field == value) return;
            field = value;
            UpdateMarker();
        }
    }

    public bool Selected
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdateMarker();
            // The rim of a selected player beats in time with the selection ring; without this
            // source UpdateHighlight passes on to the weaker effects.
            _pulseSource = value ? selectionRotator : null;
            if (value) PulseAuraOutward();
        }
    }

    /// <summary>Lets the body's edge blink for half a second.</summary>
    public void FlashOutline() => _flashingRemainder = FlashLength * FlashCount;

    private void UpdateHighlight()
    {
        custController?.SetShown(!HidesPenalty());
        var powered = CurrentPowerupActive;
        // UpdateMarker stores the new state in _poweredMarker, so this branch runs once per
        // change.
        if (powered != _poweredMarker)
        {
            EngineLog.Info(powered ? "Powerup START" : "Powerup END");
            UpdateMarker();
        }

        // The first that applies wins: powerup, flash, selection, hover, highlight. For a selected
        // player a ring phase of -1 gives intensity 0 and 1 gives 1; a highlighted one swings
        // between 0.5 and 1.5.
        if (powered) ShowPower(Util.powerColor(App.Clock.RealTime));
        else if (_flashingRemainder > 0) Flash();
        else if (Selected && _pulseSource is { } ring) ShowRim(selectionColor, ring.lastScalePhase * 0.5f + 0.5f);
        else if (Hovered) ShowRim(hoverColor, 1);
        else if (Highlighted) ShowRim(s_cyan, MathF.Sin(5 * App.Clock.RealTime) * 0.5f + 1);
        else custController?.RestoreMaterial();
    }

    private void ShowPower(Color color)
    {
        ShowRim(color, 1);
        AuraRenderer.Enabled = GlowRenderer.Enabled = true;
        // These colours hold because UpdateMarker leaves them alone during a powerup; it sets the
        // usual ones again once that is over.
        AuraRenderer.Material.Color = GlowRenderer.Material.Color = color;
    }

    private void Flash()
    {
        _flashingRemainder -= App.Clock.Delta;
        // Lit in even slices of 0.05 seconds: 0.42 left is slice 8 and lit, 0.37 left is slice 7
        // and dark.
        if (_flashingRemainder > 0 && (int)(_flashingRemainder / FlashLength) % 2 == 0) ShowRim(hoverColor, 1);
        else custController?.RestoreMaterial();
    }

    private void ShowRim(Color color, float intensity)
    {
        // Colour before intensity, since setting the colour puts the intensity back to 1.
        custController?.SetHighlightMaterial(color);
        custController?.SetHighlightIntensity(intensity);
    }
}
