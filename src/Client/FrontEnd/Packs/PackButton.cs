/*
 * Builds a button for a pack and switches it between two looks. The constructor lays a glow
 * beneath the button and gives it a picture and two groups, one with the words for collecting, one
 * for what is missing. It chooses neither look, so the owner calls Show after building and again
 * when readiness changes, and fills Waiting and Text himself.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Packs;

/// <summary>A pack that comes again and again: golden when it can be collected, else it says what is still missing.</summary>
internal sealed class PackButton
{
    private const float PictureSize = 98, TextStart = 88;

    // Only what can be collected calls for the finger.
    private static readonly PanelStyle s_glass = Theme.Panels.Glass with { Shadow = 4 };
    /// <summary>
    /// Has to stay below s_glass and above s_ready, as static fields are set in the order of the
    /// text.
    /// </summary>
    private static readonly PanelStyle s_golden = s_glass with { Upper = Theme.Colors.Night, Lower = Theme.Colors.Ink, BorderColor = Theme.Colors.Sun, Border = 5 };
    private static readonly ButtonStyle s_ready = new(s_golden, s_golden) { Text = Theme.Texts.Caption };
    public static readonly ButtonStyle Quiet = new(s_glass, s_glass) { Text = Theme.Texts.Caption };

    private readonly CustomButton _button;
    private readonly SceneObject _glow;
    private readonly SceneObject _collect;
    private readonly Image _picture;

    public PackButton(SceneObject place, string name, Action onClick)
    {
        var golden = new PanelStyle(34, Theme.Colors.Sun.WithAlpha(0.55f), Theme.Colors.Sun.WithAlpha(0.55f));
        // Added before the button, so it lies beneath, and reaches 8 beyond it on each side, so
        // its rim shows.
        _glow = place.AddPanel("Glow", golden).Fill(-8, -8, -8, -8).Object;
        _glow.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale, pulse.speed) = (new(0.97f, 0.94f, 1), new(1.02f, 1.05f, 1), 4));
        _button = place.AddCustomButton("Button", Quiet, onClick);
        var content = _button.Content!.Object;
        _picture = content.AddImage("Pack", PackPictures.Plain).At(Anchor.Left, 0, 2, PictureSize, PictureSize);
        _picture.Object.AddComponent<ScalePulser>(static pulse =>
        {
            pulse.minScale = new(0.98f);
            pulse.maxScale = new(1.1f);
            pulse.speed = 6;
            pulse.animating = false;
        });
        _collect = content.AddGroup("Collect");
        _collect.AddLabel("Text", $"{LocMan.Get(name)}\n{LocMan.Get("PLAY_COLLECT")}", Theme.Texts.Caption with { Size = 25, MostLines = 2, Smallest = 13, Color = Theme.Colors.Sun }).Fill(PictureSize - 4, 0, 8, 0);
        Waiting = content.AddGroup("Waiting");
        // Starts at 88 where the picture ends at 98, so the words may reach 10 into its frame.
        Waiting.Rect.Stretch(TextStart, 0, 4, 0);
        Text = Waiting.AddLabel("Text", "", Theme.Texts.Caption with { Size = 23, MostLines = 3, Smallest = 13 });
    }

    /// <summary>Room for what is still missing.</summary>
    public SceneObject Waiting { get; }

    public Label Text { get; }

    /// <summary>
    /// Null goes to the image as it is: for a kind that PackPictures.Of doesn't know, the caller
    /// has to choose Plain.
    /// </summary>
    public Sprite? Picture { set => _picture.Sprite = value; }

    /// <summary>Something on top of the pack.</summary>
    public void Crown(Icon icon) => _picture.Object.AddIcon(icon).Centered(Anchor.Top, 0, 8, 50, 50);

    /// <returns>The same.</returns>
    public bool Show(bool ready)
    {
        _glow.SetActive(ready);
        // Only the style changes. A press calls onClick in both looks, so it is no proof that the
        // pack is ready.
        _button.Style = ready ? s_ready : Quiet;
        _collect.SetActive(ready);
        Waiting.SetActive(!ready);
        _picture.Object.GetComponent<ScalePulser>()?.animating = ready;
        return ready;
    }
}
