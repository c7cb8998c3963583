/*
 * Builds the curtain from two halves and a loading panel with a spinning ball, the logo and a line
 * of text. Colour, width and image changes go to both halves alike, which keeps them symmetrical.
 * The panel shows and hides through a shutter of its own, and its text is set from outside through
 * the label.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>The two halves of the curtain, and the loading panel in front of them.</summary>
internal sealed class FaderView
{
    /// <summary>
    /// 240 degrees in the radians that RectSpinner takes, about 4.19 per second: one turn in 1.5
    /// seconds.
    /// </summary>
    private const float SpinSpeed = 240 * MathF.PI / 180;

    private readonly FaderHalf _left;
    private readonly FaderHalf _right;

    public FaderView(SceneObject parent)
    {
        (_left, _right) = (new FaderHalf(parent, isLeft: true), new FaderHalf(parent, isLeft: false));
        // Added after the halves, so that it lies in front of them.
        var panel = parent.AddPanel("Loading", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 560, 250).Object;
        panel.AddIcon(IconSet.Ball).Centered(Anchor.Top, 0, 50, 170, 170).Object.AddComponent<RectSpinner>(static ball => ball.speed = SpinSpeed);
        GameLogo.Add(panel, LocMan.Get("GAME_NAME")).At(Anchor.Top, 0, 390, 680, 200);
        Line = panel.AddLabel("Line", "", Theme.Texts.Strong with { Size = 32 }).Fill(36, 34, 36, 100);
        Loading = panel.AddShutter(speed: 5);
        panel.SetActive(false);
    }

    public Shutter Loading { get; }

    public Label Line { get; }

    /// <summary>On the closed curtain, behind the loading line. It stays until the curtain is out of the way.</summary>
    public Shutter AddPicture(string file)
    {
        var picture = Loading.Object.Parent!.AddGroup("Picture");
        // Taking the panel's own place puts the picture between the halves and the panel.
        picture.SiblingIndex = Loading.Object.SiblingIndex;
        picture.AddComponent<CoverPicture>(cover => (cover.File, cover.CatchesPointer) = (file, false));
        return picture.AddShutter(speed: 1.2f, grows: false, isShown: true);
    }

    public void SetColor(Color color)
    {
        _left.SetColor(color);
        _right.SetColor(color);
    }

    public void ClearImage()
    {
        _left.ClearImage();
        _right.ClearImage();
    }

    public void SetWidth(float width, float scale)
    {
        _left.SetWidth(width, scale);
        _right.SetWidth(width, scale);
    }
}
