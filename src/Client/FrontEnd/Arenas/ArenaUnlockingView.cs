using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>The card in the dark, before beams of light, and at last in the stadium.</summary>
internal sealed class ArenaUnlockingView
{
    private const float ArenaWidth = 600, WideArenaWidth = 720;

    private static readonly Vector2 s_arenaPlace = new(0, 10);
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

    public ArenaUnlockingView(SceneObject screen, Action goOn)
    {
        screen.AddPanel("Night", s_night);
        LightRays = screen.AddGroup("Light rays").AddShutter(speed: 3, grows: false);
        AddRays(LightRays.Object);
        Background = screen.AddGroup("Background").AddShutter(speed: 3, grows: false);
        TitlePicture.Add(Background.Object, hasHeroes: false);
        screen.AddConfetti("Fireflies", ConfettiLooks.Fireflies);
        var back = screen.AddConfetti("Paper behind", ConfettiLooks.Shower);
        Beams = screen.AddConfetti("Beams", static beams =>
        {
            ConfettiLooks.Rays(beams);
            (beams.emissionArea, beams.maxSize, beams.initalSpeed) = (new Vector2(250), 330, 110);
        });
        Sparks = screen.AddConfetti("Sparks", static sparks =>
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

        Arena = screen.AddArenaCard("Arena");
        Arena.justForShow = true;
        Confetti = screen.AddConfetti("Confetti", static paper =>
        {
            ConfettiLooks.Cannon(paper, 90);
            (paper.angleRangeStart, paper.angleRangeEnd, paper.angleMidpointWeight) = (0, 360, 0);
            (paper.initalSpeed, paper.maxSize) = (2300, 38);
        });
        IdleConfetti = [back, screen.AddConfetti("Paper", ConfettiLooks.Idle)];

        var title = screen.AddPanel("Title", Theme.Panels.Ribbon).Object;
        title.AddLabel("Text", LocMan.Get("ARENA_UNLOCKED"), Theme.Texts.Title).Fill(24, 8, 24, 14);
        Title = title.AddShutter(speed: 3);
        var button = screen.AddGroup("Continue");
        screen.WhenTurned(isWide =>
        {
            var margin = isWide ? 24 : 56;
            title.Centered(Anchor.Top, 0, -margin, 600, 120);
            button.Centered(Anchor.Bottom, 0, margin, 430, 124);
        });
        button.AddCustomButton("Button", LocMan.Get("ARENA_UNLOCK_CONTINUE"), Theme.Buttons.Hero, goOn);
        Continue = button.AddShutter(speed: 3);
    }

    /// <summary>All that shines.</summary>
    public Confetti[] Lights => [Sparks, StrongFireflies, Beams];

    /// <summary>Only the card in the dark.</summary>
    public void Reset()
    {
        foreach (var shown in (ReadOnlySpan<Shutter>)[Continue, Title, Background, LightRays]) shown.InstantHide();
        foreach (var effect in (ReadOnlySpan<Confetti>)[.. Lights, Confetti, .. IdleConfetti]) effect.Kill();
    }

    public void FitArena(RectTransform card) => Arena.LieLike(card, s_arenaPlace, card.Object.Scene.App.Graphics.IsWide ? WideArenaWidth : ArenaWidth);

    private static void AddRays(SceneObject layer)
    {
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
