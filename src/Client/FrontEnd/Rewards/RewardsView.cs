using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>The title above the prize; below it the cards, what the present one is, and the way on.</summary>
internal sealed class RewardsView
{
    // From the lower edge up.
    private const float ButtonPlace = 44, ButtonHeight = 124, TextPlace = 186, TextHeight = 104, CardPlace = 314;

    private const float Margin = 16;

    // In a wide window the cards come to lie beside the prize, each on those before it, whose edges are still seen.
    private const float CardAside = 370, PrizeAside = 400, WideScale = 1.2f, Edge = 36, MostEdges = 240;

    // The prize, and with it its mouth, stands lower beside the cards than above them.
    private const float WideRise = 0.7f;

    public readonly Label Title;
    public readonly Label Description;
    public readonly Shutter DescriptionBox;
    public readonly Shutter Next;
    public readonly Shutter Continue;
    public readonly RewardsList List;
    public readonly CanvasGroup Cards;
    /// <summary>Light behind the card that has landed.</summary>
    public readonly Shutter Halo;

    public readonly Confetti SlideDownSpray;
    public readonly Confetti BottomSpray;
    /// <summary>For the most precious things.</summary>
    public readonly Confetti Fanfare;

    private readonly SceneObject _screen;
    private readonly SceneObject _place;
    private readonly SceneObject _prize;
    private float _gathered;

    public RewardsView(SceneObject screen, Action next, Action goOn)
    {
        _screen = screen;
        screen.AddCatcher("Anywhere");
        var place = _place = screen.AddGroup("Cards");
        _prize = screen.AddGroup("Prize").Centered(Anchor.Center, -PrizeAside, 0, 0, 0);
        Halo = AddHalo(place);
        Fanfare = place.AddConfetti("Fanfare", RewardSprays.Fanfare);
        SlideDownSpray = place.AddConfetti("Trail", RewardSprays.Trail);
        BottomSpray = place.AddConfetti("Landing", RewardSprays.Landing);
        Cards = place.AddComponent<CanvasGroup>();
        List = place.AddStrip<RewardsList, MarketItemWrapper>("List", static list =>
        {
            list.listItemTemplate = new Template("Card", static card => card.AddComponent<RewardCard>());
        });
        // Cards come from far above, and one after the other.
        List.myScroller!.Edges!.Enabled = List.myScroller.Horizontal = false;

        // Above the cards, which come from behind it.
        var title = screen.AddGroup("Title");
        Title = title.AddHeadline(50, 104);

        var box = screen.AddPanel("Description", Theme.Panels.Card).At(Anchor.Bottom, 0, TextPlace, 640, TextHeight);
        Description = box.Object.AddLabel("Text", "", Theme.Texts.Strong with { Size = 31, MostLines = 2, Smallest = 18 }).Fill(34, 12, 34, 10);
        DescriptionBox = box.Object.AddShutter(speed: 5);
        screen.WhenTurned(isWide =>
        {
            title.Centered(Anchor.Top, 0, -34, isWide ? 1200 : 600, isWide ? 150 : 104);
            box.At(Anchor.Bottom, isWide ? CardAside : 0, TextPlace, 640, TextHeight);
            Gather(_gathered);
        });
        Next = AddButton(screen, "Next", "REWARDS_NEXT", Theme.Buttons.Hero, next);
        Continue = AddButton(screen, "Continue", "REWARDS_CONTINUE", Theme.Buttons.Hero, goOn);
    }

    /// <summary>What all cards together may take.</summary>
    public Vector2 Room => new(Width - 2 * Margin, Canvas.DesignSize.Y - CardPlace - 176);

    /// <summary>Where the camera shows the prize while cards come out of it: above them, or beside them in a wide window.</summary>
    public Vector2 PrizeShift => IsWide ? _prize.FindLensShift() : new Vector2(0, 0.27f);

    /// <summary>From one card to the next.</summary>
    public float Step => List.itemSize.X * List.scale;

    private bool IsWide => List.App.Graphics.IsWide;

    private float Width => IsWide ? _screen.Rect.Rect.Width : Canvas.DesignSize.X;

    /// <summary>In a tall window a card has the screen for itself, in a wide one it hides most of those before it.</summary>
    public void MakeRoomForCards(int count)
    {
        var width = Width;
        List.itemSize = RewardCard.Size with { X = IsWide ? Math.Min(Edge, MostEdges / Math.Max(1, count)) : width };
        List.scale = IsWide ? WideScale : 1;
        List.paddingLeft = List.paddingRight = (width - Step) / 2;
        _place.At(Anchor.Bottom, 0, CardPlace, width, RewardCard.Size.Y * List.scale);
        Gather(0);
    }

    /// <param name="way">0 where the cards land, 1 in the middle of the screen.</param>
    public void Gather(float way)
    {
        _gathered = way;
        _place.Rect.AnchoredPosition = new Vector2(IsWide ? CardAside * (1 - way) : 0, CardPlace);
    }

    /// <summary>The way from a card's place back into the prize.</summary>
    /// <param name="shift">Of the camera's lens, which has the prize in its middle.</param>
    /// <param name="height">In a tall window.</param>
    public Vector2 FindMouth(float shift, float height) =>
        new(shift * Width - _place.Rect.AnchoredPosition.X, IsWide ? WideRise * height : height);

    public void ShowHalo(CardRank rank)
    {
        Halo.Object.GetComponentInChildren<RawImage>(includeInactive: true)?.Color = rank.Light;
        Halo.Show();
    }

    /// <summary>Only the title stays.</summary>
    public void HideAll()
    {
        foreach (var shown in (ReadOnlySpan<Shutter>)[DescriptionBox, Halo, Next, Continue]) shown.InstantHide();
        SlideDownSpray.Kill();
        BottomSpray.Kill();
        Fanfare.Kill();
    }

    private static Shutter AddHalo(SceneObject place)
    {
        var halo = place.AddGroup("Halo").Centered(Anchor.Center, 0, 0, 1250, 1250);
        var rays = halo.AddGroup("Rays");
        rays.AddComponent<RawImage>(static image =>
        {
            image.Texture = RewardArt.Halo;
            image.Color = Theme.Colors.Cream;
            image.Material = new Material(FlatShaders.Glow);
            image.CatchesPointer = false;
        });
        rays.AddComponent<RectSpinner>(static spinner => spinner.speed = 0.4f);
        return halo.AddShutter(speed: 5);
    }

    private static Shutter AddButton(SceneObject screen, string name, string text, ButtonStyle style, Action act)
    {
        var place = screen.AddGroup(name).Centered(Anchor.Bottom, 0, ButtonPlace, 430, ButtonHeight);
        place.AddCustomButton("Button", LocMan.Get(text), style, act);
        return place.AddShutter(speed: 5);
    }
}
