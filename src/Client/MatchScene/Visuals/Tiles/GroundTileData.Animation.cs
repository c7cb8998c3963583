namespace Zendria.Client.MatchScene.Visuals.Tiles;

public sealed partial class GroundTileData
{
    private const float HiddenPhase = 0.01f;
    private const float ShownPhase = 0.99f;
    private static readonly Color s_yellow = new(1, 0.92f, 0.016f);
    private static readonly Color s_magenta = new(1, 0, 1);

    // The main icon's size, clamped to 0..1. A delay puts it outside this range.
    private float _phase;
    private float _targetPhase;
    private bool _animating;
    private bool _lastRainbow;

    /// <summary>All main icons run through the colours: a power-up is armed.</summary>
    public static bool rainbow { get; set; }

    public void ShowAnim(float delay) => Animate(1, _phase < 1, -delay);

    /// <summary>Half-grown icons shrink from their full size.</summary>
    public void HideAnim(float delay) => Animate(0, _phase > 0, 1 + delay);

    protected override void OnFrame()
    {
        if (_animating) Resize();
        else if (Meaning == TileMeaning.Shot && _phase >= 1) Beat();
        if (App.Platform.IsPhone && _hoverIcon >= 0) FadeHover();
        if (rainbow) _main?.Color = RainbowColor();
        if (rainbow == _lastRainbow) return;
        _lastRainbow = rainbow;
        if (!rainbow) RestoreColors();
    }

    private void Animate(float target, bool isNeeded, float from)
    {
        var isChanged = _targetPhase != target;
        _targetPhase = target;
        if (isChanged) DressHover();
        if (!isNeeded) return;
        (_phase, _animating) = (from, true);
        _main?.IsShown = true;
    }

    private void Resize()
    {
        _phase += App.Clock.Delta * (_targetPhase - _phase) * 20;
        if (_targetPhase >= 1 && _phase >= ShownPhase) (_phase, _animating) = (1, false);
        if (_targetPhase <= 0 && _phase <= HiddenPhase)
        {
            (_phase, _animating) = (0, false);
            _main?.IsShown = false;
        }
        tilePlane?.Transform.LocalScale = new Vector3(Math.Clamp(_phase, 0, 1));
    }

    // From the middle of the goal outwards.
    private void Beat() => tilePlane?.Transform.LocalScale =
        new Vector3(1 + 0.09f * MathF.Max(0, MathF.Sin(6 * App.Clock.RealTime - MathF.Abs(Transform.Position.X))));

    // There is no pointer that could leave the player.
    private void FadeHover()
    {
        var color = _curHoverColor.WithAlpha(_curHoverColor.A - 0.075f * App.Clock.Delta);
        if (color.A <= 0) SetHoverIcon(TileIcon.None);
        else ColorHover(color);
    }

    // Sweeps across the pitch from the upper left corner.
    private Color RainbowColor()
    {
        var t = 2 * App.Clock.RealTime - 0.15f * (posX + posY);
        var share = t - MathF.Floor(t);
        var (from, to) = (int)t % 2 != 0 ? (s_yellow, s_magenta) : (s_magenta, s_yellow);
        return Color.Lerp(Color.Lerp(from, to, share), Color.White, 0.5f);
    }
}
