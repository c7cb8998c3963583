/*
 * Builds the label's widgets once, when the template adds the controller; the rest of the class
 * then only fills, resizes and moves them. Three things hang side by side on the label's object:
 * the scaled plate with band, name, ball and power-up, the check mark, and the caption. Thus the
 * plate can fade or change its width without touching the other two. The widths given here are
 * only a start, as ShowBall, ShowName and FitPlate replace them.
 */
using SkiaSharp;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Visuals.Labels;

public sealed partial class PlayerNameLabelController
{
    /// <summary>
    /// Size and Stand multiply by PlateScale as well, so it must stay the scale that Build gives
    /// the plate: 32 high becomes 56 before the label's own scale.
    /// </summary>
    private const float Height = 32, PlateScale = 1.75f;
    private static readonly PanelStyle s_back = new(11, Color.White, Color.Hex(0xC4C8DC)) { Border = 2.5f, BorderColor = Theme.Colors.Ink, Shadow = 3 };
    private static readonly PanelStyle s_tag = new(8, Color.White, Color.White);
    private static readonly TextStyle s_text = Theme.Texts.Caption with { Size = 20, Drop = 0 };

    /// <summary>
    /// The caption lies outside the plate and misses its scale: 40 here compares with 20 * 1.75 =
    /// 35 for the name.
    /// </summary>
    private static readonly TextStyle s_caption = Theme.Texts.Caption with { Size = 40 };

    /// <summary>A label without a player. Its place is the middle of its lower edge.</summary>
    public static Template Template { get; } = new("Name label", static label =>
    {
        label.AddComponent<PlayerNameLabelController>(static controller => controller.Build()).At(Anchor.Center, 0, 0, 0, 0);
    });

    public Panel backgroundPanel { get => Need(field); private set; }

    public Panel tagBackground { get => Need(field); private set; }

    public Label txtTypeTag { get => Need(field); private set; }

    public Label txtPlayerName { get => Need(field); private set; }

    public Image icoBall { get => Need(field); private set; }

    /// <summary>The user has given this player an order.</summary>
    public Image icoCheck { get => Need(field); private set; }

    public Image icoPowerup { get => Need(field); private set; }

    /// <summary>
    /// Whether it is active also counts for the layout: PowerupRoom reads it and adds 28 to the
    /// plate's width.
    /// </summary>
    public SceneObject powerupPanel { get => Need(field); private set; }

    public Label powerupActiveText { get => Need(field); private set; }

    public Shutter powerupActiveShutter { get => Need(field); private set; }

    private void Build()
    {
        var plate = Object.AddGroup("Plate");
        plate.Transform.LocalScale = new Vector3(PlateScale);
        // 95 + 40 = 135 is what WidthIn gives for a full name without ball or power-up.
        backgroundPanel = plate.AddPanel("Back", s_back).At(Anchor.Bottom, 0, 0, nameWidth + 40, Height);
        backgroundPanel.Color = Theme.Colors.Night;
        var back = backgroundPanel.Object;
        // 25 high on a plate of 32 leaves 3.5 above and below, like the inset at the left.
        // ShowBall widens it from 35 to 55 for the ball.
        tagBackground = back.AddPanel("Band", s_tag).At(Anchor.Left, 3.5f, 0, 35, Height - 7);
        tagBackground.AddGlaze();
        // Held at the right end of the band, so the type moves over when the band grows and the
        // ball gets the left end.
        txtTypeTag = tagBackground.Object.AddLabel("Type", "", s_text with { Size = 16 }).At(Anchor.Right, -1, 0, 33, Height);
        txtPlayerName = back.AddLabel("Name", "", s_text).At(Anchor.Right, -4, 0, nameWidth - 4, Height);
        // ShowName stops at a width of 95, and a longer name must not break into a second line on
        // so low a plate.
        txtPlayerName.Wraps = false;
        // Opacity works through this group, so it fades the plate but neither check mark nor
        // caption.
        _group = back.AddComponent<CanvasGroup>(static group => group.CatchesPointer = false);
        // Beside his head, wherever the plate is: an order that has been given stays plain to see.
        icoCheck = Object.AddImage("Check", s_done).At(Anchor.Center, 0, 0, 52, 52);
        icoBall = back.AddIcon(IconSet.Ball).Centered(Anchor.Left, 5, 0, 21, 21);
        BuildPowerup(back);
        BuildCaption();
        // Has to come last to reach all that was built above, and must include inactive objects
        // because BuildCaption leaves its block switched off.
        foreach (var graphic in Object.GetComponentsInChildren<Graphic>(includeInactive: true)) graphic.CatchesPointer = false;
    }

    /// <summary>
    /// White, so that each image can give it a colour; ShowPowerup does so for the ring.
    /// </summary>
    private static readonly Sprite s_disc = new(PaintDisc());

    private static PaintedTexture PaintDisc()
    {
        var picture = new PaintedTexture(72, 72) { Name = "Disc" };
        picture.Paint(static canvas =>
        {
            using var disc = Brush.Fill(SKColors.White);
            canvas.DrawCircle(36, 36, 35, disc);
        });
        return picture;
    }

    // A thin tick alone is lost on the grass.
    private static readonly Sprite s_done = new(PaintDone());

    /// <summary>
    /// Painted from back to front: the white circle of radius 46 shows as an edge of 7 around the
    /// green one of 39, and the tick lies on top.
    /// </summary>
    private static PaintedTexture PaintDone()
    {
        var picture = new PaintedTexture(96, 96) { Name = "Order given" };
        picture.Paint(static canvas =>
        {
            using var edge = Brush.Fill(SKColors.White);
            using var disc = Brush.Fill(new SKColor(0xFF1F9A3A));
            using var line = new SKPaint { Color = SKColors.White, IsStroke = true, StrokeWidth = 12, IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
            using var tick = SKPath.ParseSvgPathData("M28 50 L43 65 L69 35");
            canvas.DrawCircle(48, 48, 46, edge);
            canvas.DrawCircle(48, 48, 39, disc);
            canvas.DrawPath(tick, line);
        });
        return picture;
    }

    private void BuildPowerup(SceneObject back)
    {
        // The insets differ by 3, half of 27 - 21, so ring and ground share a centre and a rim of
        // 3 stays visible.
        powerupPanel = back.AddGroup("Power-up");
        _powerupRing = powerupPanel.AddImage("Ring", s_disc).Centered(Anchor.Right, -3, 0, 27, 27);
        // Half transparent, the icon would be lost on the dark plate.
        powerupPanel.AddImage("Ground", s_disc).Centered(Anchor.Right, -6, 0, 21, 21);
        // Has no sprite until PullPowerup finds a power-up that is allowed.
        icoPowerup = powerupPanel.AddImage("Icon", null).Centered(Anchor.Right, -6, 0, 21, 21);
    }

    // Apart from the plate: it is also there while that is hidden.
    private void BuildCaption()
    {
        // HoldCaption gives this holder its size and place while a caption is shown; the shutter
        // works on the block inside it.
        _captionPlace = Object.AddGroup("Caption").Centered(Anchor.Center, 0, 0, 0, 0).Rect;
        var caption = _captionPlace.Object.AddGroup("Block");
        caption.AddPanel("Back", Theme.Panels.Glass);
        powerupActiveText = caption.AddLabel("Text", "", s_caption);
        powerupActiveShutter = caption.AddShutter();
        caption.SetActive(false);
    }
}
