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

    private const float Margin = 16, Gap = 22;

    // Beside each other, cards are small enough to let the prize be seen above them, and large enough to be read.
    private const float LeastScale = 0.42f, MostScale = 0.8f;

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
    private readonly SceneObject _lights;

    public RewardsView(SceneObject screen, Action next, Action goOn)
    {
        _screen = screen;
        screen.AddCatcher("Anywhere");
        var place = _place = screen.AddGroup("Cards");
        _lights = place.AddGroup("Lights");
        Halo = AddHalo(_lights);
        Fanfare = _lights.AddConfetti("Fanfare", RewardSprays.Fanfare);
        SlideDownSpray = _lights.AddConfetti("Trail", RewardSprays.Trail);
        BottomSpray = _lights.AddConfetti("Landing", RewardSprays.Landing);
        Cards = place.AddComponent<CanvasGroup>();
        List = place.AddStrip<RewardsList, MarketItemWrapper>("List", static list =>
        {
            list.listItemTemplate = new Template("Card", static card => card.AddComponent<RewardCard>());
        });
        // Cards come from far above, and one after the other.
        List.myScroller!.Edges!.Enabled = List.myScroller.Horizontal = false;

        // Above the cards, which come from behind it.
        Title = screen.AddPanel("Title", Theme.Panels.Ribbon).Centered(Anchor.Top, 0, -34, 600, 104).Object
            .AddLabel("Text", "", Theme.Texts.Title with { Size = 50, MostLines = 1, Smallest = 28 }).Fill(24, 8, 24, 14);

        var box = screen.AddPanel("Description", Theme.Panels.Card).At(Anchor.Bottom, 0, TextPlace, 640, TextHeight);
        Description = box.Object.AddLabel("Text", "", Theme.Texts.Strong with { Size = 31, MostLines = 2, Smallest = 18 }).Fill(34, 12, 34, 10);
        DescriptionBox = box.Object.AddShutter(speed: 5);
        Next = AddButton(screen, "Next", "REWARDS_NEXT", Theme.Buttons.Hero, next);
        Continue = AddButton(screen, "Continue", "REWARDS_CONTINUE", Theme.Buttons.Hero, goOn);
    }

    /// <summary>What all cards together may take.</summary>
    public Vector2 Room => new(Width - 2 * Margin, Canvas.DesignSize.Y - CardPlace - 176);

    /// <summary>How many cards lie side by side while they come.</summary>
    public int CardsInView => Math.Max(1, (int)((Width - 2 * Margin) / Step + 0.01f));

    /// <summary>From one card to the next.</summary>
    public float Step => List.itemSize.X * List.scale;

    private float Width => List.App.Graphics.IsWide ? _screen.Rect.Rect.Width : Canvas.DesignSize.X;

    /// <summary>In a tall window a card has the screen for itself, in a wide one it lies beside the others.</summary>
    public void MakeRoomForCards(int count)
    {
        var (width, isWide) = (Width, List.App.Graphics.IsWide);
        List.itemSize = RewardCard.Size with { X = isWide ? RewardCard.Size.X + Gap : width };
        List.scale = isWide ? Math.Clamp((width - 2 * Margin) / (Math.Max(1, count) * List.itemSize.X), LeastScale, MostScale) : 1;
        List.paddingLeft = List.paddingRight = (width - Step) / 2;
        _place.At(Anchor.Bottom, 0, CardPlace, width, RewardCard.Size.Y * List.scale);
    }

    /// <summary>Light and sparks belong to the card that comes now.</summary>
    /// <param name="aside">How far from the middle its place is.</param>
    public void MoveLights(float aside) => _lights.Rect.AnchoredPosition = new Vector2(aside, 0);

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
