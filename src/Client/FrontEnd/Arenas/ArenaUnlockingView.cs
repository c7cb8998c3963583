/*
 * Builds and lays out all that the unlocking scene shows, while ArenaUnlockingPanel decides when
 * each part appears. The constructor adds the layers from back to front: night, evening stadium,
 * rays, bright background, card with its effects, title and button. Shutters and confetti are
 * handed out as fields for the animation to open and start. Callbacks on turning the window switch
 * between a narrow layout, with the card in the middle, and a wide one, with the team on the left
 * and the card on the right. Reset has to run before each showing.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>
/// The card in the dark, before beams of light, and at last in the stadium. A wide window shows the new arena itself behind it, and the
/// user's team beside it.
/// </summary>
internal sealed class ArenaUnlockingView
{
    private const float ArenaWidth = 600, WideArenaWidth = 760;

    // Of an arena's picture: its frame and the ball before the pitch come to lie outside the window.
    private const float Inside = 740, Foreground = 0.242f, SmallestStadium = 3.2f;

    /// <summary>
    /// The card's place and width go together: 600 wide at the first place, 760 at the second.
    /// FitArena picks the pair.
    /// </summary>
    private static readonly Vector2 s_arenaPlace = new(0, 10), s_wideArenaPlace = new(0, 76);
    private static readonly Color s_evening = new(0.3f, 0.34f, 0.62f);
    private static readonly PanelStyle s_night = new(0, Color.Hex(0x2B3A86), Color.Hex(0x141A3C));

    public readonly ArenaItem Arena;
    public readonly Shutter Title;
    public readonly Shutter Background;
    public readonly Shutter LightRays;
    public readonly Shutter Continue;
    public readonly Confetti Sparks;
    public readonly Confetti StrongFireflies;
    public readonly Confetti Beams;
    public readonly Confetti Confetti;
    public readonly Confetti[] IdleConfetti;

    /// <summary>
    /// The evening stadium and the bright one. Both show the same picture, so Reset sets them
    /// together.
    /// </summary>
    private readonly Image[] _stadiums;
    private readonly TeamGroup _team;

    public ArenaUnlockingView(SceneObject screen, Action goOn)
    {
        screen.AddPanel("Night", s_night);
        // This one lies outside the Background shutter, so in a wide window it is there from the
        // start, in a dim blue. The white one inside the shutter covers it when Background opens.
        var evening = AddStadium(screen, s_evening);
        LightRays = screen.AddGroup("Light rays").AddShutter(speed: 3, grows: false);
        // The rays get a card place of their own, since they lie in a layer further back but must
        // move to the right half with the card.
        AddRays(AddCardPlace(LightRays.Object));
        Background = screen.AddGroup("Background").AddShutter(speed: 3, grows: false);
        var background = Background.Object;
        TitlePicture.Add(background, hasHeroes: false);
        _stadiums = [evening, AddStadium(background, Color.White)];
        _team = AddTeam(background);
        screen.AddConfetti("Fireflies", ConfettiLooks.Fireflies);
        var back = screen.AddConfetti("Paper behind", ConfettiLooks.Shower);
        // Beams and sparks are added to this place before the card and the confetti after it, so
        // the card lies between them.
        var place = AddCardPlace(screen);
        Beams = place.AddConfetti("Beams", static beams =>
        {
            // The ready-made look comes first and the values after it, or the look would overwrite
            // them. The other effects here keep to the same order.
            ConfettiLooks.Rays(beams);
            (beams.emissionArea, beams.maxSize, beams.initalSpeed) = (new Vector2(250), 330, 110);
        });
        Sparks = place.AddConfetti("Sparks", static sparks =>
        {
            ConfettiLooks.Sparks(sparks);
            sparks.emissionArea = new Vector2(260, 330);
            sparks.initalSpeed = 420;
            sparks.maxParticles = 120;
            sparks.emissionInterval = 0.01f;
        });
        StrongFireflies = screen.AddConfetti("Strong fireflies", static lights =>
        {
            ConfettiLooks.Fireflies(lights);
            (lights.maxSize, lights.emissionInterval, lights.maxLifetime) = (46, 0.05f, 2.4f);
        });

        Arena = place.AddArenaCard("Arena").At(Anchor.Center, 0, 0, ArenaCardLayout.Size.X, ArenaCardLayout.Size.Y);
        // The card is a picture here and not something to choose.
        Arena.justForShow = true;
        Confetti = place.AddConfetti("Confetti", static paper =>
        {
            ConfettiLooks.Cannon(paper, 90);
            (paper.angleRangeStart, paper.angleRangeEnd, paper.angleMidpointWeight) = (0, 360, 0);
            (paper.initalSpeed, paper.maxSize) = (2300, 38);
        });
        // One shower was added before the card and one after it, so paper falls both behind and in
        // front.
        IdleConfetti = [back, screen.AddConfetti("Paper", ConfettiLooks.Idle)];

        var title = screen.AddGroup("Title");
        title.AddHeadline(62, 150).Text = LocMan.Get("ARENA_UNLOCKED");
        Title = title.AddShutter(speed: 3);
        var button = AddCardPlace(screen).AddGroup("Continue");
        // The callback uses IdleConfetti, Arena and _team, so it is registered only after they are
        // set. Moving it up would let it meet null.
        screen.WhenTurned(isWide =>
        {
            title.Centered(Anchor.Top, 0, isWide ? -30 : -56, isWide ? 840 : 600, isWide ? 210 : 120);
            // A quarter of the width is the middle of the left half, above the team. This has to
            // follow Centered, which sets the anchors itself.
            if (isWide) title.Rect.AnchorMin = title.Rect.AnchorMax = new Vector2(0.25f, 1);
            foreach (var paper in IdleConfetti) paper.emissionArea = new Vector2(isWide ? 1100 : 380, 20);
            button.Centered(Anchor.Bottom, 0, isWide ? 24 : 56, 430, 124);
            // The card is fitted to its own rectangle here, to change place and width with the
            // window. Open passes the rectangle of the card on Home instead.
            FitArena(Arena.Object.Rect);
            ShowTeam();
        });
        button.AddCustomButton("Button", LocMan.Get("ARENA_UNLOCK_CONTINUE"), Theme.Buttons.Hero, goOn);
        Continue = button.AddShutter(speed: 3);
    }

    /// <summary>All that shines.</summary>
    public Confetti[] Lights => [Sparks, StrongFireflies, Beams];

    /// <summary>Only the card in the dark.</summary>
    public void Reset()
    {
        // The picture is taken from the card's icon, so the card must have its arena before Reset.
        // Open sees to that.
        foreach (var stadium in _stadiums) stadium.Sprite = Arena.arenaIcon.Sprite;
        ShowTeam();
        // Hidden at once and without animation, or the end of an earlier showing would be seen
        // fading out.
        foreach (var shown in (ReadOnlySpan<Shutter>)[Continue, Title, Background, LightRays]) shown.InstantHide();
        // The plain fireflies are not among these effects and keep flying in the dark.
        foreach (var effect in (ReadOnlySpan<Confetti>)[.. Lights, Confetti, .. IdleConfetti]) effect.Kill();
    }

    /// <summary>
    /// Lays the card like the given one, but at the place and width of the present layout. It is
    /// called before the flight and again at each turn of the window.
    /// </summary>
    public void FitArena(RectTransform card)
    {
        if (IsWide) Arena.LieLike(card, s_wideArenaPlace, WideArenaWidth);
        else Arena.LieLike(card, s_arenaPlace, ArenaWidth);
    }

    private bool IsWide => Arena.App.Graphics.IsWide;

    // Only where it is seen: it wants photographs of everybody.
    private void ShowTeam()
    {
        // A narrow window skips this. When it turns wide, the callback in the constructor calls
        // again and makes up for it. Without a session the team gets null.
        if (IsWide) _team.Show(IUserSession.Current?.TeamManager.DefaultFormation);
    }

    /// <summary>
    /// Adds a picture without a sprite, which Reset fills in. It is seen only while the window is
    /// wide.
    /// </summary>
    private static Image AddStadium(SceneObject parent, Color light)
    {
        var stadium = parent.AddImage("Stadium", null).At(Anchor.Bottom, 0, 0, 800, 560);
        stadium.Color = light;
        // The pivot sits on the lower edge of the parent, so 0.242 of the height hangs below it:
        // about 136 of the 560 units before growing.
        stadium.Object.Rect.Pivot = new Vector2(0.5f, Foreground);
        // Of the 800 units of width only the inner 740 count, which leaves 30 on either side for
        // the frame.
        stadium.Object.AddComponent<GrowToRoom>(static grow => (grow.Size, grow.Smallest) = (new Vector2(Inside, 1), SmallestStadium));
        parent.WhenTurned(stadium.Object.SetActive);
        return stadium;
    }

    private static TeamGroup AddTeam(SceneObject parent)
    {
        var place = parent.AddGroup("Team");
        // Stretched over the parent first and then cut to its left half, the half that
        // AddCardPlace leaves free in a wide window.
        place.Rect.Stretch(0, 40, 0, 210);
        place.Rect.AnchorMax = new Vector2(0.5f, 1);
        parent.WhenTurned(place.SetActive);
        return TeamGroup.Fill(place, TeamPose.Crowding);
    }

    /// <summary>The whole screen, or the half of a wide one that is the card's.</summary>
    private static SceneObject AddCardPlace(SceneObject parent)
    {
        var place = parent.AddGroup("Card's place");
        // Only the left anchor moves. At 0.5 the place is the right half, and whatever is centred
        // in it follows without a layout of its own.
        parent.WhenTurned(isWide => place.Rect.AnchorMin = new Vector2(isWide ? 0.5f : 0, 0));
        return place;
    }

    private static void AddRays(SceneObject layer)
    {
        // Two halos of different size turn against each other at different speeds, so the pattern
        // of rays keeps changing.
        foreach (var (texture, speed, size) in new[] { (RewardArt.Halo, 0.25f, 1900f), (RewardArt.Halo, -0.35f, 1300f) })
        {
            var rays = layer.AddGroup("Rays").Centered(Anchor.Center, s_arenaPlace.X, s_arenaPlace.Y, size, size);
            rays.AddComponent<RawImage>(image =>
            {
                image.Texture = texture;
                image.Color = Theme.Colors.Sun;
                image.Material = new Material(FlatShaders.Glow);
                image.CatchesPointer = false;
            });
            rays.AddComponent<RectSpinner>(spinner => spinner.speed = speed);
        }
    }
}
