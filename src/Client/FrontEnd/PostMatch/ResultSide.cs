using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>
/// What one team has got out of the match, below each other: its captain, its rating, coins and a card pack. A wide window has
/// room for larger ones, and for what both have in common between them.
/// </summary>
internal sealed class ResultSide
{
    public const float Width = 328;

    /// <summary>In a wide window: how far from the middle, and how much larger.</summary>
    public const float WidePlace = 640, WideScale = 1.3f;

    private static readonly PanelStyle s_gain = Theme.Panels.Glass with { Radius = 36 };

    private static readonly PanelStyle s_up = new(27, Color.Hex(0x4CD964), Color.Hex(0x1E9E3E)) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 6 };
    private static readonly PanelStyle s_down = s_up with { Upper = Theme.Colors.Berry, Lower = Theme.Colors.BerryDeep };

    public readonly Shutter Spotlight;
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
        var place = screen.AddGroup(name);
        Spotlight = Results.AddShutter(Results.AddBeam(place));
        _light = Spotlight.Object.GetComponent<RawImage>()!;
        BackConfetti = place.AddConfetti("Back confetti", Shower);
        // Nothing covers a face: whoever jumps for joy does so before the letters.
        (Title, TitleText) = _isOwn ? Results.AddTitle(place, "Title", 0, 690, 116) : Results.AddTitle(place, "Title", -254, Width, 44);
        if (_isOwn) (Comfort, ComfortText) = Results.AddTitle(place, "Comfort", -250, Width + 10, 64);
        _captain = CaptainFilm.Add(place, side);
        var captain = _captain.Object.At(Anchor.Top, 0, 0, 400, 500).Rect;
        // He grows from his feet.
        (captain.Pivot, captain.AnchoredPosition) = (Anchor.Bottom, new Vector2(-20 * side, -696));
        captain.Object.AddCatcher("Body").At(Anchor.Bottom, 0, 20, 170, 380);
        FrontConfetti = place.AddConfetti("Front confetti", Shower);
        place.WhenTurned(isWide =>
        {
            var (aside, scale) = isWide ? (WidePlace, WideScale) : (Width / 2 + 6, 1);
            place.At(Anchor.Top, side * aside, 0, Width, 900).Rect.LocalScale = new Vector3(scale);
            if (!_isOwn) return;
            // The user's own victory has the middle of the screen.
            Title.Object.Rect.AnchoredPosition = new Vector2(aside / scale, isWide ? -250 : -296.5f);
            foreach (var confetti in new[] { BackConfetti, FrontConfetti })
                (confetti.emissionCenter, confetti.emissionArea) = (new Vector2(aside / scale, 460), new Vector2(isWide ? 800 : Width + 20, 20));
        });

        var team = place.AddPanel("Team", Theme.Panels.Card with { Radius = 30 }).At(Anchor.Top, 0, -676, Width, 158).Object;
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

        var sticker = place.AddGroup("Pack").Centered(Anchor.Top, side * 122, -548, 130, 130);
        sticker.AddLight("Light", Theme.Colors.Sun).Fill(-50, -50, -50, -50);
        StickerImage = sticker.AddImage("Image", null);
        StickerImage.CatchesPointer = true;
        StickerImage.Object.AddComponent<Pokable>(pack => pack.Poked += TellOfPack);
        Sticker = Results.AddShutter(sticker);
        Sticker.periodicPulse = true;
        Sticker.pulsePeriod = 1.9f;
        Sticker.pulseScale = 1.14f;
        Sticker.pulseRotate = 6;
        var hint = place.AddPanel("Hint", Theme.Panels.Pill).Centered(Anchor.Top, side * 22, -462, 300, 66).Object;
        hint.AddLabel("Text", LocMan.Get("POST_PACK"), Theme.Texts.Strong with { Size = 31, MostLines = 1, Smallest = 18 }).Fill(18, 4, 18, 6);
        _packHint = hint.AddShutter();
        _packHint.InstantHide();
        Coins = screen.AddCoinTransfer(name + " coins");
    }

    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void Show(UserTeam team, TeamFormation formation, int rating, int outcome)
    {
        Ribbon.SetTeam(team, hideRating: true);
        Ribbon.SetRating(rating);
        _light.Color = Theme.Colors.Sun.WithAlpha(_isOwn && outcome > 0 ? 1 : 0.45f);
        if (formation.GetPlayerPosition(0)?.Player is { } captain) _captain.Show(captain, team, outcome);
    }

    /// <summary>The captain learns how it ended. Nobody is greater than a user who has won.</summary>
    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void React(int outcome) =>
        _captain.React(outcome, (_isOwn, outcome) switch { (true, 1) => 1.04f, (false, -1) => 0.84f, (false, 1) => 0.94f, _ => 1 });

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
        BackConfetti.RestartEmission();
        FrontConfetti.RestartEmission();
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
        (confetti.emissionCenter, confetti.emissionArea) = (new Vector2(0, 460), new Vector2(Width / 2, 20));
    }
}
