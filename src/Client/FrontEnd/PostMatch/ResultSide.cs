using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>
/// What one team has got out of the match: below its captain its rating, coins and a card pack. In a wide window all that was won
/// is in the middle, and the captains stand outside.
/// </summary>
internal sealed class ResultSide
{
    public const float Width = 328, Height = 900, Gap = 12;

    /// <summary>The upper edge of the gains.</summary>
    public const float GainTop = 676;

    /// <summary>Of a wide window's width: from its middle to the outer edge of the gains.</summary>
    public const float Share = 0.224f;

    // Where the gains begin there, and what lets them grow no higher than there is room.
    private const float WideTop = 520, WideHeight = 856;

    // How much lower a tall window shows them as long as nothing is below them. The captain grows by as much.
    private const float Drop = 130;

    private static readonly PanelStyle s_gain = Theme.Panels.Glass with { Radius = 36 };

    private static readonly PanelStyle s_up = new(27, Color.Hex(0x4CD964), Color.Hex(0x1E9E3E)) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 6 };
    private static readonly PanelStyle s_down = s_up with { Upper = Theme.Colors.Berry, Lower = Theme.Colors.BerryDeep };

    public readonly CaptainStage Stage;
    public readonly TeamRibbonController Ribbon;
    public readonly SceneObject RatingPanel;
    public readonly RawImage RatingGlow;
    public readonly RawImage Hammer;
    public readonly AudioSource TrophySound;

    /// <summary>What the match does to the rating.</summary>
    public readonly Shutter RatingChange;
    public readonly Shutter Money;
    public readonly Label MoneyLabel;

    /// <summary>What of the money comes from this match.</summary>
    public readonly Shutter Gain;
    public readonly Image Coin;
    public readonly Shutter Sticker;
    public readonly Image StickerImage;
    public readonly DezozTransfer Coins;

    private readonly bool _isOwn;
    private readonly SceneObject _gains;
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
        Stage = new CaptainStage(screen, name, side);
        // They fly behind the numbers.
        Coins = screen.AddCoinTransfer(name + " coins");
        var place = _gains = AddPlace(screen.AddGroup(name + " gains"), side);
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

        var sticker = place.AddGroup("Pack");
        sticker.WhenTurned(isWide =>
        {
            // In a wide window between his feet and the rest that he has won. In a tall one it doesn't grow with him: it would be cut at the edge.
            sticker.SetParent(isWide ? Stage.Floor : place, keepWorld: false);
            sticker.Centered(Anchor.Top, side * (isWide ? -120 : 112), isWide ? -566 : -548, isWide ? 116 : 130, isWide ? 116 : 130);
        });
        sticker.AddLight("Light", Theme.Colors.Sun).Fill(-50, -50, -50, -50);
        StickerImage = sticker.AddImage("Image", null);
        StickerImage.CatchesPointer = true;
        StickerImage.Object.AddComponent<Pokable>(pack => pack.Poked += TellOfPack);
        Sticker = Results.AddShutter(sticker);
        Sticker.periodicPulse = true;
        Sticker.pulsePeriod = 1.9f;
        Sticker.pulseScale = 1.14f;
        Sticker.pulseRotate = 6;
        _packHint = AddPackHint(side);
        // The coin that they fly to stays in front.
        Coins.destImposter.SetParent(place);
    }

    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void Show(UserTeam team, TeamFormation formation, int rating, int outcome)
    {
        Ribbon.SetTeam(team, hideRating: true);
        Ribbon.SetRating(rating);
        if (formation.GetPlayerPosition(0)?.Player is { } captain) Stage.Show(captain, team, outcome);
    }

    /// <summary>In a tall window the team takes the room of the buttons as long as they aren't there.</summary>
    /// <param name="share">Of that room.</param>
    public void Spread(float share)
    {
        if (_gains.Scene.App.Graphics.IsWide) return;
        _gains.Rect.AnchoredPosition = _gains.Rect.AnchoredPosition with { Y = -Drop * share };
        Stage.Scale(1 + Drop / GainTop * share);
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

    private static SceneObject AddPlace(SceneObject room, int side)
    {
        var place = room.AddGroup("Gains");
        var grower = place.AddComponent<GrowToRoom>();
        place.WhenTurned(isWide =>
        {
            grower.Size = isWide ? new Vector2(Width + Gap, WideHeight) : new Vector2(float.PositiveInfinity);
            room.Rect.Stretch();
            if (isWide)
            {
                room.Rect.AnchorMin = new Vector2(side < 0 ? 0.5f - Share : 0.5f, 0);
                room.Rect.AnchorMax = new Vector2(side < 0 ? 0.5f : 0.5f + Share, 1);
                place.At(side < 0 ? Anchor.TopRight : Anchor.TopLeft, side * Gap / 2, -WideTop, Width, Height);
                // They grow from their own upper edge, and from the middle.
                place.Rect.Pivot = place.Rect.Pivot with { Y = 1 - GainTop / Height };
            }
            else place.At(Anchor.Top, side * (Width + Gap) / 2, 0, Width, Height);
        });
        return place;
    }

    /// <summary>Above the pack, or below it in a wide window.</summary>
    private Shutter AddPackHint(int side)
    {
        var hint = _gains.AddGroup("Hint");
        hint.WhenTurned(isWide =>
        {
            hint.SetParent(isWide ? Stage.Floor : _gains, keepWorld: false);
            hint.Centered(Anchor.Top, side * (isWide ? -110 : 22), isWide ? -674 : -462, 300, 66).Rect.LocalScale = new Vector3(isWide ? 0.55f : 1);
        });
        var words = hint.AddPanel("Words", Theme.Panels.Pill).Object;
        words.AddLabel("Text", LocMan.Get("POST_PACK"), Theme.Texts.Strong with { Size = 31, MostLines = 1, Smallest = 18 }).Fill(18, 4, 18, 6);
        var shutter = words.AddShutter();
        shutter.InstantHide();
        return shutter;
    }

    private void TellOfPack()
    {
        if (!_isOwn) return;
        _packHint.Show();
        _packHint.HideIn(2);
    }
}
