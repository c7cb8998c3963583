using Zendria.Engine.Audio;

namespace Zendria.Client.Ui;

/// <summary>
/// The curtain in front of changes of scenes and long loads: two halves that meet in the middle, while the sound
/// falls silent. Closed, it can show a loading line.
/// </summary>
public sealed partial class FaderPanelController : Component
{
    // While closing, the phase runs on this far: the curtain stays closed for a moment before the next thing begins.
    private const float ClosedPhase = 1.1f;

    private bool _opening;
    private bool _firstFrame;
    private float _phase = 1;
    private int _loadingHideDelay;
    private Color _faderColor = Color.Black;

    /// <summary>One over the seconds that the curtain takes.</summary>
    public float speed { get; set; } = 0.1f;

    public Color initialColor { get; set; } = Color.Black;

    /// <summary>File of a picture for the first curtain of the game, which then forgets it.</summary>
    public static string? OpeningPicture { get; set; }

    /// <summary>Hidden when the curtain opens.</summary>
    public Shutter? additionalUI { get; set; }

    public AudioMixer? audioFadingMixer { get; set; }

    public Shutter loadingPanel => View.Loading;

    public bool IsAnimating { get; private set; }

    /// <summary>Nothing of the scene is hidden.</summary>
    public bool IsOpen => _opening && !IsAnimating;

    private float CanvasScale => Object.GetComponentInParent<Canvas>()?.ScaleFactor ?? 1;

    private FaderView View => field ??= new FaderView(Object);

    // Whoever opens the curtain may choose a colour before its first frame.
    protected override void OnCreated()
    {
        SetColor(initialColor);
        // A new scene is drawn once before its first frame.
        SetWidth(ClosedPhase);
        if (OpeningPicture is { } picture) (additionalUI, OpeningPicture) = (View.AddPicture(picture), null);
    }

    protected override void OnFirstFrame()
    {
        App.Graphics.TargetFrameRate = 60;
        if (!loadingPanel.Object.ActiveInHierarchy) return;
        EngineLog.Info("Fader: loading panel is initally shown");
        View.Line.Text = LoadingLulz.GetOne();
    }

    protected override void OnFrame()
    {
        if (IsAnimating)
        {
            if (_firstFrame) _firstFrame = false;
            else _phase += (_opening ? -speed : speed) * App.Clock.Delta;
            if (_opening ? _phase <= 0 : _phase >= ClosedPhase) End();
            FadeSound();
            Paint();
        }
        // The window may still find its size behind a closed curtain.
        else if (_phase >= 1) SetWidth(ClosedPhase);
        if (_loadingHideDelay <= 0 || --_loadingHideDelay > 0) return;
        EngineLog.Info("loadingPanel.Hide (loadingHideDelay)");
        loadingPanel.Hide();
    }

    // Begun after this frame's step: the curtain must not show an old state for a frame.
    protected override void OnAfterFrame()
    {
        if (IsAnimating && _firstFrame) Paint();
    }

    private void End()
    {
        _phase = _opening ? 0 : 1;
        IsAnimating = false;
        if (_opening) Run(ref _openCallback);
        else Run(ref _closeCallback);
    }

    private void FadeSound()
    {
        if (audioFadingMixer is not { } mixer) return;
        var volume = Math.Clamp((1 - _phase) * GamePrefs.masterVolume * GamePrefs.muteMultiplier, 0, 1);
        var share = Math.Clamp(MathF.Log10(volume) + 1, 0, 1);
        mixer.SetLevel("MasterVolume", AudioMixer.Silence * (1 - share));
    }

    private void Paint()
    {
        var closed = ClosedPhase * Theme.Motions.Smooth(_phase);
        SetWidth(closed);
        View.SetColor(_faderColor.WithAlpha(closed));
    }

    private void SetWidth(float closed) => View.SetWidth(closed * Object.Rect.GetWidth() / 2, CanvasScale);
}
