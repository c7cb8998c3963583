/*
 * Creates everything on the ladder screen and keeps the parts that DivisionsPanel plays with: the
 * list, the crest, lights, confetti, rain, sounds and the banner. The constructor builds them
 * once, and ClearStage, its last step, brings the effects to rest, as it does again before each
 * showing. Announce, Darken and Tremble are called by the climb, and FitRungs is called when the
 * list is filled and on each frame to follow the window's height.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>The ladder with a stage around it, for those who go up.</summary>
internal sealed class DivisionsView
{
    /// <summary>Where the ladder's middle lies on the screen, from the bottom up.</summary>
    public const float Middle = 0.5f - HeadHeight / 2 / 1280;

    /// <summary>
    /// The head takes 116 off the top, so the ladder's middle lies 58 below the screen's: 0.5 - 58
    /// / 1280 is about 0.455.
    /// </summary>
    private const float HeadHeight = 116, ShadeHeight = 240, PastEdges = 125;

    private static readonly PanelStyle s_good = new(44, Theme.Colors.Sun, Theme.Colors.SunDeep) { Border = 6, BorderColor = Theme.Colors.Ink, Lip = 10, LipColor = Color.Lerp(Theme.Colors.SunDeep, Theme.Colors.Ink, 0.4f), Gloss = 0.2f, Rim = 0.6f, Shadow = 14 };
    private static readonly PanelStyle s_bad = Theme.Panels.Glass with { Radius = 44, Shadow = 14 };

    /// <summary>
    /// Clear at the top and nearly opaque at the foot, so the ladder fades out behind the button.
    /// </summary>
    private static readonly PanelStyle s_shade = new(0, Theme.Colors.Ink.WithAlpha(0), Theme.Colors.Ink.WithAlpha(0.9f));

    public readonly Label Title;
    public readonly Button Back;
    public readonly DivisionsList Divisions;
    public readonly LadderCrest Crest;
    public readonly Shutter Continue;
    public readonly Button ContinueButton;
    public readonly Shutter LeftLight;
    public readonly Shutter RightLight;
    public readonly Confetti LeftSpray;
    public readonly Confetti RightSpray;
    public readonly Confetti StartSpray;
    public readonly Image BackFlare;

    /// <summary>Bad weather for those who go down.</summary>
    public readonly Shutter Gloom;
    public readonly Confetti Rain;

    public readonly Shutter Announcer;
    public readonly AudioSource Rise;
    public readonly AudioSource Fall;

    private readonly Panel _announcement;
    private readonly Label _announcerText;
    private readonly SceneObject _reason;
    private readonly Label _reasonText;
    private readonly Image[] _cups;

    public DivisionsView(SceneObject screen)
    {
        var stage = screen.AddGroup("Stage");
        // The stage ends below the head, and what is placed in it is measured from there.
        stage.Rect.Stretch(0, 0, 0, HeadHeight);
        BackFlare = stage.AddImage("Flare", DataWrangler.GetSprite("Pictures/ladder/flare")).Centered(Anchor.Center, 0, 26, 1300, 1300);
        BackFlare.Color = Theme.Colors.Sun;
        (LeftLight, RightLight) = (AddLight(stage, -1), AddLight(stage, 1));
        Divisions = stage.AddLargeColumn().Widen().AddLadder("Divisions");
        Divisions.myScroller?.HideBar();
        // A wide window's pillars go on past its edges.
        stage.WhenTurned(isWide => Divisions.Fill(0, isWide ? -PastEdges : 0, 0, isWide ? -PastEdges : 0));
        // The crest hangs itself into the list's content, so the list has to exist first.
        Crest = new LadderCrest(Divisions);
        Gloom = stage.AddPanel("Gloom", new PanelStyle(0, Theme.Colors.Ink.WithAlpha(0.72f), Theme.Colors.Night.WithAlpha(0.45f))).Object.AddShutter(speed: 1.2f, grows: false);
        // First among the stage's children, so the gloom lies behind the ladder and does not cover
        // it.
        Gloom.Object.SiblingIndex = 0;
        // The negative inset takes back the room that the stage leaves for the head, so the gloom
        // reaches the top of the screen.
        Gloom.Object.Rect.Stretch(0, 0, 0, -HeadHeight);
        LadderSky.Add(screen, Divisions.myScroller);
        StartSpray = stage.AddConfetti("Stars", ConfettiLooks.Sparks);
        Rain = stage.AddConfetti("Rain", ConfettiLooks.Rain);
        // Three times as often over 3.3 times the width, which keeps the rain about equally dense
        // in both shapes.
        stage.WhenTurned(isWide => (Rain.emissionArea, Rain.emissionInterval) = isWide ? (new Vector2(1600, 30), 0.004f) : (new Vector2(480, 30), 0.012f));
        (LeftSpray, RightSpray) = (AddSpray(stage, -1), AddSpray(stage, 1));

        var frame = screen.AddFrame(LocMan.Get("DIVISIONS_TITLE")).Widen();
        (Title, Back) = (frame.Title, frame.Back);
        var announcer = screen.AddGroup("Announcer").Centered(Anchor.Top, 0, -134, 600, 150);
        Announcer = announcer.AddShutter();
        _announcement = announcer.AddPanel("Ground", s_good);
        // Leaves 118 free at either side for the cups.
        _announcerText = _announcement.Object.AddLabel("Announcement", "", Theme.Texts.Title with { Size = 76, MostLines = 1 }).Fill(118, 30, 118, 6);
        // The offset changes its sign with the side, so both cups stand 22 inwards from their
        // edge.
        _cups = [.. new[] { Anchor.Left, Anchor.Right }.Select(side => _announcement.Object.AddIcon(IconSet.Trophy).Centered(side, side.X == 0 ? 22 : -22, 6, 92, 92))];
        _reason = announcer.AddPanel("Reason", Theme.Panels.Glass with { Radius = 30 }).Centered(Anchor.Bottom, 0, -46, 520, 62).Object;
        _reasonText = _reason.AddLabel("Text", "", Theme.Texts.Caption with { Size = 28, MostLines = 1, Smallest = 18 }).Fill(24, 2, 24, 6);
        var next = screen.AddGroup("Next");
        (next.Rect.AnchorMax, next.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(0, ShadeHeight));
        var shade = next.AddPanel("Shade", s_shade).Object;
        // Beside the button there are steps in a wide window.
        next.WhenTurned(isWide => shade.SetActive(!isWide));
        ContinueButton = next.AddCustomButton("Continue", LocMan.Get("POST_CONTINUE"), Theme.Buttons.Hero).Centered(Anchor.Bottom, 0, 36, 480, 128);
        // The shutter holds the whole strip, so the shade comes and goes with the button, while
        // only the button grows.
        Continue = next.AddShutter(growingPart: ContinueButton.Object);
        (Rise, Fall) = (screen.AddSound("division-rise"), screen.AddSound("division-fall"));
        // Needs all the parts above. The lights are built as shown, and this is what first hides
        // them.
        ClearStage();
    }

    /// <summary>Every rung can stand in the middle, also the first and the last one.</summary>
    /// <returns>Whether the rungs have moved for it.</returns>
    public bool FitRungs()
    {
        // Half of what the rung leaves free: a list 1164 high gives (1164 - 292) / 2 = 436. A list
        // lower than one rung gets 0.
        var padding = Math.Max(0, (Divisions.Object.Rect.Rect.Height - DivisionRungLayout.Height) / 2);
        // The same height gives exactly the same number, so a frame without a change moves nothing
        // and causes no scroll.
        if (padding == Divisions.paddingTop) return false;
        Divisions.paddingTop = Divisions.paddingBottom = padding;
        return true;
    }

    /// <summary>
    /// Continue is not touched here, since PrepareChecks decides whether it shows.
    /// </summary>
    public void ClearStage()
    {
        foreach (var spray in new[] { LeftSpray, RightSpray, StartSpray, Rain }) spray.Kill();
        foreach (var shutter in new[] { LeftLight, RightLight, Announcer, Gloom }) shutter.InstantHide();
        BackFlare.Object.SetActive(false);
        // A fall that was cut short may have left the ladder out of its place.
        Tremble(0);
    }

    /// <param name="strength">From 0 to 1.</param>
    public void Tremble(float strength) =>
        Divisions.Object.Rect.AnchoredPosition = new Vector2(MathF.Sin(strength * 43), MathF.Sin(strength * 31)) * 22 * strength * strength;

    /// <param name="reason">Empty where there is none to tell.</param>
    public void Announce(bool rises, string reason)
    {
        // The banner is used again for each change, so everything that depends on the direction is
        // set before it shows.
        _reason.SetActive(reason.Length > 0);
        _reasonText.Text = reason;
        _announcement.Style = rises ? s_good : s_bad;
        foreach (var cup in _cups) cup.Enabled = rises;
        _announcerText.Text = LocMan.Get(rises ? "DIVISIONS_PROMOTED_TITLE" : "DIVISIONS_DEMOTED_TITLE");
        Announcer.Show();
    }

    /// <summary>
    /// Nothing in the fall ends the gloom or the rain. They last until ClearStage.
    /// </summary>
    public void Darken()
    {
        Gloom.Show();
        Rain.RestartEmission();
    }

    private static Shutter AddLight(SceneObject stage, int side)
    {
        var light = stage.AddGroup("Light").At(side < 0 ? Anchor.BottomLeft : Anchor.BottomRight, 0, 0, 640, 1150);
        var beam = light.AddImage("Beam", DataWrangler.GetSprite("Pictures/ladder/beam"));
        (beam.KeepsAspect, beam.Color) = (false, Theme.Colors.Cream);
        // The right beam is the left one mirrored: side 1 gives a scale of -1.
        beam.Transform.LocalScale = new Vector3(-side, 1, 1);
        return light.AddShutter(speed: 5, grows: false, isShown: true);
    }

    private static Confetti AddSpray(SceneObject stage, int side) => stage.AddConfetti("Spray", spray =>
    {
        // 68 and 112 both lie 22 from upright, so the two cannons, 340 to either side of the
        // middle, lean towards each other.
        ConfettiLooks.Cannon(spray, side < 0 ? 68 : 112);
        (spray.emissionCenter, spray.emissionInterval) = (new Vector2(side * 340, -600), 0.012f);
    });
}
