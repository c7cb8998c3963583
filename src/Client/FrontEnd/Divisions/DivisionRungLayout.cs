/*
 * Builds the ladder's rows in code: AddLadder sets up the list and gives it Build as the template
 * of a rung. Build creates the parts of one rung and hands them to its DivisionController, which
 * later fills them with a division's name, colours and pictures. A rung has two shapes, a badge
 * and plate in a frame between rails, or a step on a pillar in a wide window, and the WhenTurned
 * callbacks switch between them.
 */
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Divisions;

internal static class DivisionRungLayout
{
    /// <summary>
    /// The list's padding and the crest's place are worked out from this as well, so a change here
    /// moves them too.
    /// </summary>
    public const float Height = 292;

    // A little more than the rails.
    private const float FrameWidth = 672;

    private const float PlateHeight = 84, PlateUp = 12, PillarHeight = 1200, NumberRoom = 76, BadgeSize = 236, BadgeUp = 26, WideBadgeUp = 62, Wreath = 249, WreathRadius = 127;

    // Where the stem's foot lies in the picture.
    private static readonly Vector2 s_foot = new(20 / 256f, 50 / 256f);

    private static readonly PanelStyle s_frame = new(40, Theme.Colors.Snow, Theme.Colors.Snow);
    private static readonly PanelStyle s_rail = new(14, Color.Hex(0xE9B777), Color.Hex(0xD39A58)) { Border = 5, BorderColor = Theme.Colors.Ink, Rim = 0.5f };

    private static readonly Curve s_scaling = new((0, 0), (0.45f, 0.92f), (0.7f, 1.06f), (1, 1));
    private static readonly Curve s_close = Curve.Ease();
    private static readonly Curve s_open = new((0, 0), (0.55f, 1.1f), (0.75f, 0.95f), (1, 1));
    /// <summary>
    /// Begins and ends at 0, so a rung that has swung hangs straight again.
    /// </summary>
    private static readonly Curve s_tilt = new((0, 0), (0.15f, 0.28f), (0.35f, -0.24f), (0.55f, 0.14f), (0.75f, -0.06f), (1, 0));

    public static DivisionsList AddLadder(this SceneObject parent, string name) => parent.AddList<DivisionsList, Division>(name, static list =>
    {
        (list.itemSize, list.paddingLeft, list.paddingRight) = (new Vector2(0, Height), 24, 24);
        (list.snapVertical, list.velocityCutoff, list.neverDestroy) = (true, 500, true);
        list.listItemTemplate = new Template("Rung", Build);
    });

    private static void Build(SceneObject row)
    {
        var rails = row.AddGroup("Rails");
        // A rail is 12 higher than its row and so reaches 6 beyond it at either end.
        foreach (var x in new[] { -268f, 268 }) rails.AddPanel("Rail", s_rail).Centered(Anchor.Center, x, 0, 36, Height + 12);
        row.AddComponent<DivisionController>(rung =>
        {
            // From here on row means an inner group. The rails stay outside RungPose and Body, so
            // what moves those leaves the rails where they are.
            row = row.AddGroup("Rung");
            row.AddComponent<RungPose>();
            row = row.AddGroup("Body");
            row.AddComponent<Pokable>(body => body.Poked += rung.OnPoked);
            row.AddCatcher("Area");
            rung.backgroundFrame = row.AddPanel("Frame", s_frame).Fill(0, 6, 0, 6);
            rung.backgroundFrame.Object.Rect.MostWidth = FrameWidth;
            // The top inset is 292 - 12 - 42 = 238, which puts the pillar's top 54 above the row's
            // foot, just at the middle of the plate (12 + 42). Its own foot hangs 1200 below the
            // row.
            rung.pillar = row.AddPanel("Pillar", s_frame).Fill(0, -PillarHeight, 0, Height - PlateUp - PlateHeight / 2);
            var badge = row.AddGroup("Badge");
            badge.WhenTurned(isWide => badge.Centered(Anchor.Center, 0, isWide ? WideBadgeUp : BadgeUp, BadgeSize, BadgeSize));
            rung.glowImage = badge.AddImage("Glow", new Sprite(EffectArt.Spark)).Centered(Anchor.Center, 0, 0, 540, 540);
            (rung.leftLaurel, rung.rightLaurel) = (AddWing(badge), AddWing(badge));
            rung.divisionIcon = badge.AddImage("Icon", null);
            rung.overlayImage = rung.divisionIcon.Object.AddImage("Overlay", null);
            AddMark(rung, badge);
            AddPlate(rung, row);
            rung.laurelScalingCurve = s_scaling;
            rung.laurelCloseCurve = s_close;
            rung.laurelOpenCurve = s_open;
            rung.tiltCurve = s_tilt;
            // Comes after AddPlate, because ShapeStep needs the plate and the title to exist.
            row.WhenTurned(isWide =>
            {
                rails.SetActive(!isWide);
                ShapeStep(rung, isWide);
            });
        });
    }

    /// <summary>In a wide window the plate is a step on a pillar.</summary>
    private static void ShapeStep(DivisionController rung, bool isWide)
    {
        rung.pillar.Object.SetActive(isWide);
        // The frame is switched off but kept, since the flash of a climb reads its colour for the
        // glow in either shape.
        rung.backgroundFrame.Object.SetActive(!isWide);
        // Equal room on both sides centres the name on a wide step. The narrow plate of 420 keeps
        // 76 free at the number's side only, which leaves 420 - 76 - 30 = 314 for the name.
        rung.title.Fill(NumberRoom, 4, isWide ? NumberRoom : 30, 8);
        if (isWide) rung.plate.Fill(0, PlateUp, 0, Height - PlateUp - PlateHeight);
        else rung.plate.Centered(Anchor.Bottom, 0, PlateUp, 420, PlateHeight);
    }

    /// <summary>
    /// The pivot is the stem's foot, 127 below the badge's middle, so a turned wing swings around
    /// its foot and not around the picture's centre. Both wings come out alike, and ShowLaurels
    /// places them.
    /// </summary>
    private static Image AddWing(SceneObject badge)
    {
        var wing = badge.AddImage("Laurel", DataWrangler.GetSprite("Pictures/ladder/laurel")).At(Anchor.Center, 0, 0, Wreath, Wreath);
        (wing.Object.Rect.Pivot, wing.Object.Rect.AnchoredPosition) = (s_foot, new Vector2(0, -WreathRadius));
        return wing;
    }

    private static void AddMark(DivisionController rung, SceneObject badge)
    {
        var mark = badge.AddGroup("Mark").Centered(Anchor.Center, 96, -52, 84, 84);
        rung.divisionCheck = mark.AddImage("Picture", null);
        (rung.checkBelow, rung.checkAbove) = (IconSet.Check.Sprite, IconSet.Lock.Sprite);
        // Starts shown, but ShowRank sets it at once when the rung gets its data, hiding it on the
        // user's own rung.
        rung.checkShutter = mark.AddShutter(speed: 3, isShown: true);
    }

    private static void AddPlate(DivisionController rung, SceneObject row)
    {
        rung.plate = row.AddPanel("Plate", Theme.Panels.Ribbon);
        var plate = rung.plate.Object;
        rung.title = plate.AddLabel("Title", "", Theme.Texts.Heading with { Size = 44, MostLines = 1, Smallest = 20 });
        var number = plate.AddPanel("Number", Theme.Panels.Pill).Centered(Anchor.Left, -16, 2, 88, 88).Object;
        rung.idText = number.AddLabel("Text", "", Theme.Texts.Number with { Size = 42 }).Fill(4, 4, 4, 8);
        var info = row.AddPanel("Info", Theme.Panels.Pill).Centered(Anchor.Center, 0, 10, 600, 78).Object;
        rung.infoText = info.AddLabel("Text", "", Theme.Texts.Strong with { Size = 33, MostLines = 1, Smallest = 18 }).Fill(22, 4, 22, 6);
        rung.InfoShutter = info.AddShutter();
        // Stays hidden until OnPoked has a text for it.
        rung.InfoShutter.InstantHide();
    }
}
