using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>
/// What one team has got out of the match: its captain, and below him its rating, coins and a card pack. In a wide window the captains
/// stand outside, as large as there is room, and all that was won in the middle.
/// </summary>
internal sealed class ResultSide
{
    private const float Width = 328, Height = 900, Gap = 12;

    // In a wide window: how much larger and higher the gains are, and how much higher the captain.
    private const float GainScale = 1.3f, GainRise = 364, CaptainRise = 172;

    // From the middle to the outer edge of the gains, and what a captain needs there.
    private const float Reach = Gap + Width * GainScale;
    private static readonly Vector2 s_captainSize = new(310, 674);

    // How much lower a tall window shows the gains as long as nothing is below them, and where their upper edge is. The captain grows by as much.
    private const float Drop = 130, GainTop = 676;

    private static readonly Sprite? s_rays = DataWrangler.GetSprite("Pictures/ladder/flare");

    private static readonly PanelStyle s_gain = Theme.Panels.Glass with { Radius = 36 };

    private static readonly PanelStyle s_up = new(27, Color.Hex(0x4CD964), Color.Hex(0x1E9E3E)) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 6 };
    private static readonly PanelStyle s_down = s_up with { Upper = Theme.Colors.Berry, Lower = Theme.Colors.BerryDeep };

    public readonly Shutter Spotlight;

    /// <summary>Rays behind a user who has won. Only his side has them.</summary>
    public readonly Shutter? Triumph;
    public readonly Confetti BackConfetti;
    public readonly Confetti FrontConfetti;
    public readonly TeamRibbonController Ribbon;
    public readonly SceneObject RatingPanel;
    public readonly RawImage RatingGlow;
    public readonly RawImage Hammer;
    public readonly AudioSource TrophySound;

    /// <summary>What the match does to the rating.</summary>
    public readonly Shutter RatingChange;
    public readonly Shutter Title;
    public readonly Label TitleText;

    /// <summary>For a team that has lost. Only the user's has it.</summary>
    public readonly Shutter? Comfort;
    public readonly Label? ComfortText;
    public readonly Shutter Money;
    public readonly Label MoneyLabel;

    /// <summary>What of the money comes from this match.</summary>
    public readonly Shutter Gain;
    public readonly Image Coin;
    public readonly Shutter Sticker;
    public readonly Image StickerImage;
    public readonly DezozTransfer Coins;

    private readonly bool _isOwn;
    private readonly SceneObject[] _stages;
    private readonly SceneObject _gains;
    private readonly RawImage _light;
    private readonly CaptainFilm _captain;
    private readonly Panel _change;
    private readonly Label _changeText;
    private readonly Label _gainText;
    private readonly Shutter _packHint;

    /// <param name="screen">The screen.</param>
    /// <param name="name">The side's name.</param>
    /// <param name="side">-1 for the left one, which is the user's, 1 for the right one.</param>
    public ResultSide(SceneObject screen, string name, int side)
    {
        _isOwn = side < 0;
        var ground = AddStage(screen, name + " ground", side);
        if (_isOwn) Triumph = AddRays(ground);
        Spotlight = Results.AddShutter(Results.AddBeam(ground));
        _light = Spotlight.Object.GetComponent<RawImage>()!;
        // The user's own victory has the whole screen.
        var party = _isOwn ? screen.AddGroup(name + " party") : ground;
        BackConfetti = party.AddConfetti("Back confetti", Shower);
        // Nothing covers a face: whoever jumps for joy does so before the letters and the paper.
        (Title, TitleText) = _isOwn ? Results.AddTitle(party.AddHeading(1.3f, 59), "Title", -224, 690, 116) : Results.AddTitle(party, "Title", -254, Width, 44);
        FrontConfetti = party.AddConfetti("Front confetti", Shower);
        var stage = AddStage(screen, name, side);
        if (_isOwn) (Comfort, ComfortText) = Results.AddTitle(stage.AddHeading(0.8f, -66), "Comfort", -250, Width + 10, 64);
        Results.AddShadow(stage);
        _captain = CaptainFilm.Add(stage, side);
        var captain = _captain.Object.At(Anchor.Top, 0, 0, 400, 500).Rect;
        // He grows from his feet.
        (captain.Pivot, captain.AnchoredPosition) = (Anchor.Bottom, new Vector2(-20 * side, -GainTop));
        captain.Object.AddCatcher("Body").At(Anchor.Bottom, 0, 20, 170, 380);

        _stages = [ground, stage];
        // They fly behind the numbers.
        Coins = screen.AddCoinTransfer(name + " coins");
        var place = _gains = screen.AddGroup(name + " gains");
        place.WhenTurned(isWide =>
        {
            var scale = isWide ? GainScale : 1;
            place.At(Anchor.Top, side * (Width * scale + Gap) / 2, isWide ? GainRise : 0, Width, Height).Rect.LocalScale = new Vector3(scale);
        });
        var team = place.AddPanel("Team", Theme.Panels.Card with { Radius = 30 }).At(Anchor.Top, 0, -GainTop, Width, 158).Object;
        team.AddComponent<Pokable>();
        RatingPanel = team.AddGroup("Rating").Centered(Anchor.BottomRight, -18, 22, 190, 66);
        RatingGlow = RatingPanel.AddLight("Glow", Color.Clear).Fill(-30, -50, -30, -50);
        Ribbon = team.AddComponent<TeamRibbonController>(ribbon =>
        {
            ribbon.ribbonBackground = team.GetComponent<Panel>()!;
            ribbon.crestDisplay = team.AddCrest("Crest", hiRes: true).At(Anchor.Left, 12, 4, 106, 106);
            ribbon.teamName = team.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 29, Smallest = 18 }).Fill(122, 84, 16, 12);
            ribbon.ratingIcon = RatingPanel.AddIcon(IconSet.Trophy).At(Anchor.Left, 20, 0, 62, 62);
            ribbon.userRating = RatingPanel.AddLabel("Rating", "", Theme.Texts.CardNumber with { Size = 40, MostLines = 1, Smallest = 22 }, TextAlign.Left).Fill(90, 0, 4, 0);
        });
        // Its own place, so that it strikes at the origin.
        Hammer = RatingPanel.AddGroup("Anvil").At(Anchor.Left, 20, 0, 62, 62).AddLight("Hammer", Theme.Colors.Snow).Centered(Anchor.Center, 0, 0, 110, 110);
        Hammer.Enabled = false;
        TrophySound = RatingPanel.AddComponent<AudioSource>(source => (source.Group, source.Pan) = ("UI", side * 0.5f));

        _change = team.AddPanel("Change", s_up).Centered(_isOwn ? Anchor.TopRight : Anchor.TopLeft, side * 4, 48, 108, 54);
        _changeText = _change.Object.AddLabel("Text", "", Theme.Texts.Number with { Size = 34, MostLines = 1, Smallest = 18 }).Fill(8, 2, 8, 4);
        RatingChange = Results.AddShutter(_change.Object);

        var money = place.AddPanel("Money", s_gain).Centered(Anchor.Top, -32, -848, 214, 70).Object;
        money.AddComponent<Pokable>();
        Coin = money.AddIcon(IconSet.Coin).Centered(Anchor.Left, -36, 0, 92, 92);
        MoneyLabel = money.AddLabel("Amount", "", Theme.Texts.Number with { Size = 40, MostLines = 1, Smallest = 22 }).Fill(54, 2, 14, 4);
        Money = Results.AddShutter(money);
        var gain = place.AddPanel("Gain", s_up).Centered(Anchor.Top, 118, -856, 96, 54).Object;
        _gainText = gain.AddLabel("Text", "", Theme.Texts.Number with { Size = 32, MostLines = 1, Smallest = 16 }).Fill(8, 2, 8, 4);
        Gain = Results.AddShutter(gain);

        var sticker = stage.AddGroup("Pack");
        // In a wide window between his feet and the rest that he has won.
        sticker.WhenTurned(isWide => sticker.Centered(Anchor.Top, side * (isWide ? -120 : 122), isWide ? -566 : -548, isWide ? 116 : 130, isWide ? 116 : 130));
        sticker.AddLight("Light", Theme.Colors.Sun).Fill(-50, -50, -50, -50);
        StickerImage = sticker.AddImage("Image", null);
        StickerImage.CatchesPointer = true;
        StickerImage.Object.AddComponent<Pokable>(pack => pack.Poked += TellOfPack);
        Sticker = Results.AddShutter(sticker);
        Sticker.periodicPulse = true;
        Sticker.pulsePeriod = 1.9f;
        Sticker.pulseScale = 1.14f;
        Sticker.pulseRotate = 6;
        var hint = place.AddPanel("Hint", Theme.Panels.Pill).Object;
        hint.WhenTurned(isWide => hint.Centered(Anchor.Top, side * (isWide ? 259 : 22), isWide ? -1149 : -462, 300, 66));
        hint.AddLabel("Text", LocMan.Get("POST_PACK"), Theme.Texts.Strong with { Size = 31, MostLines = 1, Smallest = 18 }).Fill(18, 4, 18, 6);
        _packHint = hint.AddShutter();
        _packHint.InstantHide();
        // The coin that they fly to stays in front.
        Coins.destImposter.SetParent(place);
    }

    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void Show(UserTeam team, TeamFormation formation, int rating, int outcome)
    {
        Ribbon.SetTeam(team, hideRating: true);
        Ribbon.SetRating(rating);
        // By day a beam is hardly seen.
        _light.Color = Color.White.WithAlpha(_isOwn && outcome > 0 ? 0.3f : 1);
        if (formation.GetPlayerPosition(0)?.Player is { } captain) _captain.Show(captain, team, outcome);
    }

    /// <summary>The captain learns how it ended. Nobody is greater than a user who has won.</summary>
    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void React(int outcome) =>
        _captain.React(outcome, (_isOwn, outcome) switch { (true, 1) => 1.04f, (false, -1) => 0.84f, (false, 1) => 0.94f, _ => 1 });

    /// <summary>In a tall window the team takes the room of the buttons as long as they aren't there.</summary>
    /// <param name="share">Of that room.</param>
    public void Spread(float share)
    {
        if (_gains.Scene.App.Graphics.IsWide) return;
        _gains.Rect.AnchoredPosition = _gains.Rect.AnchoredPosition with { Y = -Drop * share };
        foreach (var stage in _stages) stage.Rect.LocalScale = new Vector3(1 + Drop / GainTop * share);
    }

    public void ShowGain(int coins)
    {
        _gainText.Text = $"{coins:+#,##0}";
        Gain.Show();
    }

    public void ShowChange(int trophies)
    {
        if (trophies == 0) return;
        _change.Style = trophies > 0 ? s_up : s_down;
        _changeText.Text = $"{trophies:+0;-0}";
        RatingChange.Show();
    }

    /// <param name="strength">From 0 to 1.</param>
    public void ShowRatingPulse(float strength, Color color)
    {
        RatingGlow.Color = color.WithAlpha(strength);
        RatingPanel.Rect.LocalScale = new Vector3(1 + 0.3f * strength);
    }

    public void Celebrate()
    {
        Spotlight.Show();
        Triumph?.Show();
        BackConfetti.RestartEmission();
        FrontConfetti.RestartEmission();
    }

    /// <summary>Where a captain stands. In a wide window that is between the gains and the edge.</summary>
    private static SceneObject AddStage(SceneObject screen, string name, int side)
    {
        var room = screen.AddGroup(name + " room");
        var stage = room.AddGroup(name);
        var grower = stage.AddComponent<GrowToRoom>();
        stage.WhenTurned(isWide =>
        {
            (grower.Size, grower.Enabled) = (s_captainSize, isWide);
            room.Rect.Stretch();
            if (isWide)
            {
                (room.Rect.AnchorMin, room.Rect.AnchorMax) = side < 0 ? (Anchor.BottomLeft, Anchor.Top) : (Anchor.Bottom, Anchor.TopRight);
                (room.Rect.OffsetMin, room.Rect.OffsetMax) = (new Vector2(side < 0 ? 0 : Reach, CaptainRise), new Vector2(side < 0 ? -Reach : 0, CaptainRise));
                stage.Centered(Anchor.Center, 0, 0, s_captainSize.X, s_captainSize.Y);
            }
            else stage.At(Anchor.Top, side * (Width + Gap) / 2, 0, Width, Height);
        });
        return stage;
    }

    // Nearly white: a yellow light would turn green over what is blue.
    private static Shutter AddRays(SceneObject ground)
    {
        var rays = ground.AddImage("Triumph", s_rays);
        ground.WhenTurned(isWide => rays.Centered(Anchor.Top, 0, isWide ? -40 : 130, isWide ? 900 : 1240, isWide ? 900 : 1240));
        rays.Color = Color.Lerp(Color.White, Theme.Colors.Sun, 0.45f).WithAlpha(0.9f);
        var shutter = Results.AddShutter(rays.Object);
        shutter.periodicPulse = true;
        (shutter.pulsePeriod, shutter.pulseLength) = (2.6f, 1.2f);
        (shutter.pulseScale, shutter.pulseRotate) = (1.08f, 4);
        return shutter;
    }

    private void TellOfPack()
    {
        if (!_isOwn) return;
        _packHint.Show();
        _packHint.HideIn(2);
    }

    // On the user's own party it falls everywhere, on another's are a few pieces.
    private void Shower(Confetti confetti)
    {
        ConfettiLooks.Shower(confetti);
        (confetti.maxParticles, confetti.emissionEnabled, confetti.emissionInterval) = _isOwn ? (150, false, 0.03f) : (6, false, 0.7f);
        confetti.Object.WhenTurned(isWide => (confetti.emissionCenter, confetti.emissionArea) =
            _isOwn ? (new Vector2(0, 680), new Vector2(isWide ? 1100 : 380, 20)) : (new Vector2(0, 460), new Vector2(Width / 2, 20)));
    }
}
