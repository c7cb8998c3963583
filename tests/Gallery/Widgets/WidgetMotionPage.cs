/*
 * Shows four store tiles that drop into place, each with a different motion on its icon, and a
 * locked button that gives a hint. AddTile puts a Dropper on the tile and returns the icon, so
 * that the effects are added there. The droppers are collected in _tiles, which Delivery uses for
 * the first entrance, one by one, and the button AGAIN for dropping them together.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>Store tiles that drop into place, and everything that can move on them.</summary>
internal sealed class WidgetMotionPage : IGalleryScene
{
    private readonly List<Dropper> _tiles = [];
    private SecurityBouncer? _hint;
    private CustomButton? _locked;
    private AlphaPulser? _flash;

    public string Name => "Widgets/Motion";

    public void Build(Scene scene) => HubPage.Build(scene, "On offer", (body, _) =>
    {
        // Emptied first, or a second build would keep the droppers of the page before.
        _tiles.Clear();
        body.AddConfetti("Idle", ConfettiLooks.Idle);
        Sway(AddTile(body, 0, "Sways", IconSet.Crown, Theme.Panels.Ribbon));
        Pulse(AddTile(body, 1, "Pulses", IconSet.Gift, Dye(Theme.Colors.Sun, Theme.Colors.SunDeep)));
        AddTile(body, 2, "Spins", IconSet.Ball, Dye(Theme.Colors.Grass, Theme.Colors.GrassDeep)).AddComponent<RectSpinner>();
        _flash = AddTile(body, 3, "Glows", IconSet.Bond, Dye(Theme.Colors.Grape, Theme.Colors.GrapeDeep))
            .AddComponent<AlphaPulser>(pulser => (pulser.minAlpha, pulser.speed) = (0.35f, 0.8f));
        AddLocked(body);
        body.AddCustomButton("Again", "AGAIN", Theme.Buttons.Play, Drop, IconSet.Replay).At(Anchor.BottomRight, -10, 20, 320, 112);
        // Added after the tiles, and given the list itself and not a copy.
        body.AddComponent<Delivery>(delivery => delivery.Tiles = _tiles);
    });

    public void Script(GalleryScript script)
    {
        // The upper tiles rest at -10, so while they are 1300 away they fail the test of height. A
        // dropper that is still enabled counts as not landed either.
        script.Until("the tiles have landed", () => _tiles.TrueForAll(tile => Math.Abs(tile.Object.Rect.AnchoredPosition.Y) < 900 && !tile.Enabled));
        script.Click("try the locked one", () => _locked!.Object);
        // The hint rests at 40, so being above 60 shows that it has really moved.
        script.Until("the hint slides out", () => _hint!.Object is { ActiveSelf: true, Rect.AnchoredPosition.Y: > 60 });
        script.Do("flash", () => _flash!.SinglePulse());
    }

    private static void Sway(SceneObject target) => target.AddComponent<SwayRunner>(sway =>
        (sway.rotationFrom, sway.rotationTo, sway.periodLength) = (new Vector3(0, -50, 0), new Vector3(0, 50, 0), 2.4f));

    private static void Pulse(SceneObject target) => target.AddComponent<ScalePulser>(pulser =>
        (pulser.minScale, pulser.maxScale) = (new Vector3(0.9f), new Vector3(1.12f)));

    /// <summary>Returns the icon's object.</summary>
    private SceneObject AddTile(SceneObject body, int index, string name, Icon icon, PanelStyle face)
    {
        // Two tiles to a row. Index 3 comes to 8 + 336 = 344 across and -10 - 420 = -430 down; 16
        // remains between columns and 20 between rows.
        var tile = body.AddPanel(name, face).At(Anchor.TopLeft, 8 + index % 2 * 336, -10 - index / 2 * 420, 320, 400).Object;
        tile.AddLabel("Name", name, Theme.Texts.Heading).At(Anchor.Bottom, 0, 26, 300, 70);
        // The drop moves the tile and the effects move its icon, so neither disturbs the other's
        // position, turn or scale.
        _tiles.Add(tile.AddComponent<Dropper>(dropper => (dropper.initialOffset, dropper.dropTime) = (1300, 0.42f)));
        return tile.AddIcon(icon).Centered(Anchor.Center, 0, 50, 200, 200).Object;
    }

    private void AddLocked(SceneObject body)
    {
        var hint = body.AddPanel("Hint", Theme.Panels.Pill).At(Anchor.BottomLeft, 10, 40, 320, 76).Object;
        hint.AddLabel("Text", "Win three more", Theme.Texts.Strong);
        _hint = hint.AddComponent<SecurityBouncer>(bouncer => bouncer.animationLength = 1.6f);
        hint.SetActive(false);
        // Made after the hint, whose Bounce it calls. The hint's 40 to 116 lies within the
        // button's 20 to 132, so at rest it takes no room of its own.
        _locked = body.AddCustomButton("Locked", "LOCKED", Theme.Buttons.Normal, _hint.Bounce, IconSet.Lock).At(Anchor.BottomLeft, 10, 20, 320, 112);
    }

    private void Drop()
    {
        // Two passes, so that the whole set is lifted before the first tile falls.
        foreach (var tile in _tiles) tile.Lift();
        foreach (var tile in _tiles) tile.Drop();
    }

    /// <summary>Drops one tile after the other.</summary>
    private sealed class Delivery : Component
    {
        public List<Dropper> Tiles { get; set; } = [];

        protected override void OnFirstFrame() => StartRoutine(DropAll());

        private IEnumerator<Wait> DropAll()
        {
            foreach (var tile in Tiles)
            {
                // The wait comes before each drop: the first tile starts after 0.12 seconds and
                // the fourth after about 0.48.
                yield return Wait.Seconds(0.12f);
                tile.Drop();
            }
        }
    }

    /// <summary>
    /// Keeps the ribbon's other traits and derives the lip from the lower colour, four tenths of
    /// the way to ink.
    /// </summary>
    private static PanelStyle Dye(Color upper, Color lower) => Theme.Panels.Ribbon with
    {
        Upper = upper, Lower = lower, LipColor = Color.Lerp(lower, Theme.Colors.Ink, 0.4f),
    };
}
