namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>Shows a squad player's photograph on the image beside it as soon as it is taken.</summary>
public sealed class PortraitImage : Component
{
    private const float FadeTime = 0.2f;

    /// <summary>Seconds after which the picture of his body has to do: without a graphics card there are no photographs.</summary>
    private const float Patience = 3;

    private PlayerPortrait? _portrait;
    private Sprite? _photograph;
    private Sprite? _instead;
    private float _waited;

    internal bool ShowsOldKit => _portrait is { ShowsOldKit: true };

    private Image Picture => field ??= Need(Object.GetComponent<Image>());

    internal void Show(PlayerPortrait portrait, Sprite photograph, Sprite? instead)
    {
        if (_portrait == portrait && Picture.Sprite == photograph) return;
        _portrait = portrait;
        _photograph = photograph;
        _instead = instead;
        _waited = 0;
        Picture.Sprite = photograph;
        Fade(portrait.IsTaken ? 1 : 0);
        Enabled = !portrait.IsTaken;
    }

    internal void Show(Sprite? picture)
    {
        (_portrait, Picture.Sprite, Enabled) = (null, picture, false);
        Fade(1);
    }

    protected override void OnFrame()
    {
        _waited += App.Clock.Delta;
        if (_portrait is not { IsTaken: true })
        {
            if (_waited < Patience) return;
            Picture.Sprite = _instead;
        }
        else
        {
            Picture.Sprite = _photograph;
        }
        Fade(Picture.Color.A + App.Clock.Delta / FadeTime);
        if (Picture.Color.A >= 1 && _portrait is { IsTaken: true }) Enabled = false;
    }

    private void Fade(float alpha) => Picture.Color = Picture.Color.WithAlpha(Math.Min(1, alpha));
}
