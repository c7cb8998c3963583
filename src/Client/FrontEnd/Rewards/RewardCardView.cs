/*
 * Builds both sides of a reward card once and then only switches and fills them. Front, back and
 * the "New" sign all hang from Whole, so RewardCard can squash, tilt and move the card by that one
 * transform. ShowRank supplies the back, frame and stars, which have no picture of a rank before
 * it, and Show passes the item to the store tile. TurnOver then decides which side is visible.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>A tile of the store without a price, in a frame of bronze, silver or gold; and the back of the same card.</summary>
internal sealed class RewardCardView
{
    private const float Enlarged = 2, Edge = 15, Head = 62;

    /// <summary>
    /// The tile at double size, an edge on both sides, the head above and Edge + 8 below, which is
    /// also the tile's offset from the bottom.
    /// </summary>
    public const float Width = StoreItemView.Width * Enlarged + 2 * Edge, Height = StoreItemView.BareHeight * Enlarged + Head + Edge + 8;

    private readonly RawImage _back;
    private readonly SceneObject _front;
    private readonly Panel _frame;
    private readonly Image _stars;
    private readonly StoreItemController _tile;
    private readonly Shutter _new;
    private readonly SceneObject _glitter;
    private readonly CardBar _cards;

    public RewardCardView(SceneObject row)
    {
        Whole = row.AddGroup("Whole").At(Anchor.Bottom, 0, 0, Width, Height).Rect;
        _back = Whole.Object.AddGroup("Back").AddComponent<RawImage>(static back => back.CatchesPointer = false);
        _front = Whole.Object.AddGroup("Front");
        _frame = _front.AddPanel("Frame", Theme.Panels.Card);
        _stars = _front.AddImage("Stars", null).Row(6, Head - 2, 20, 20);
        _tile = _front.AddChild("Tile").At(Anchor.Bottom, 0, Edge + 8, StoreItemView.Width, StoreItemView.BareHeight)
            .AddComponent<StoreItemController>(static tile => tile.marksOwned = false);
        // Enlarged by scale, so the tile is still laid out at the store's own size.
        _tile.Object.Rect.LocalScale = new Vector3(Enlarged, Enlarged, 1);
        // Beside the player's type.
        _cards = new CardBar(_front);
        _cards.Track.At(Anchor.TopRight, -Edge - 24, -Head - 14, 252, 58).Object.SetActive(false);
        _glitter = _front.AddConfetti("Glitter", static glitter =>
        {
            // The preset comes first, so that the area and size set after it hold.
            ConfettiLooks.Glitter(glitter);
            (glitter.emissionArea, glitter.maxSize) = (new Vector2(Width, Height) / 2, 64);
        }).Object;
        // A child of Whole and not of the front, so switching the front leaves it alone; only its
        // shutter shows or hides it.
        var sign = Whole.Object.AddGroup("New").Centered(Anchor.TopRight, 26, 20, 156, 74);
        sign.AddPanel("Ground", Theme.Panels.Badge).Object.AddLabel("Text", LocMan.Get("REWARDS_NEW"), Theme.Texts.Caption with { Size = 38, MostLines = 1 }).Fill(8, 2, 8, 4);
        sign.Rect.LocalAngles = new Vector3(0, 0, -9);
        _new = sign.AddShutter(speed: 8);
        _new.InstantHide();
    }

    /// <summary>All of the card. It stands on its lower edge.</summary>
    public RectTransform Whole { get; }

    public void Show(MarketItemWrapper shown) => _tile.MyItem = shown;

    public void ShowRank(CardRank rank)
    {
        (_frame.Style, _back.Texture, _stars.Sprite) = (rank.Frame, rank.Back, rank.StarRow);
        // The glitter belongs to the front, so even a treasure doesn't glitter while it lies face
        // down.
        _glitter.SetActive(rank.IsTreasure);
    }

    /// <param name="progress">None for what isn't a player's card.</param>
    public void ShowProgress(CardProgress? progress)
    {
        _cards.Track.Object.SetActive(progress is not null);
        if (progress is not null) _cards.Show(progress);
    }

    /// <summary>
    /// RewardCard calls this on each frame, so the front and the sign are touched only when their
    /// state changes. The sign opens through its shutter but vanishes at once.
    /// </summary>
    public void TurnOver(bool isUp, bool isNew)
    {
        if (_front.ActiveSelf != isUp) _front.SetActive(isUp);
        _back.Enabled = !isUp;
        if (isNew && !_new.IsOpen) _new.Show();
        else if (!isNew && _new.IsOpen) _new.InstantHide();
    }
}
