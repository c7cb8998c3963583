/*
 * Builds the fill, glow, labels and slider on a track, and adds the FlashyBar that drives them.
 */
namespace Zendria.Client.Ui;

/// <summary>The look of a <see cref="FlashyBar"/>, on any track.</summary>
public static class ValueBarLayout
{
    private static readonly PanelStyle s_fill =
        new(14, Theme.Colors.Snow, Color.Hex(0xD9D9DE)) { Gloss = 0.3f, Rim = 0.5f };

    private static readonly PanelStyle s_glow = new(20, Theme.Colors.Snow, Theme.Colors.Snow);

    public static FlashyBar Fill(SceneObject track)
    {
        var way = track.AddGroup("Way");
        way.Rect.Stretch(5, 5, 5, 5);
        var fill = way.AddPanel("Fill", s_fill).Object;
        // FlashyBar finds the glow by this name, below the fill. It stays transparent until the
        // first run paints it.
        fill.AddPanel("Glow", s_glow).Fill(4, 4, 4, 4).Color = default;
        track.AddLabel("Change", "", Theme.Texts.Heading).Centered(Anchor.Right, -70, 46, 160, 70);
        var points = track.AddLabel("Points", "", Theme.Texts.Number).Fill();
        // The slider has to be there before the bar's Reinit, which looks for it only once.
        track.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Rect, false));
        return track.AddComponent<FlashyBar>(bar => (bar.ptsDisplayText, bar.baseAlpha) = (points, 1));
    }
}
