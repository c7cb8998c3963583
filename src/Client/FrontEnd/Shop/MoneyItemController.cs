/*
 * Fills a store tile with money for sale: picture, title, the amount received and the price.
 * pullData lets the base class go first, then reads MarketItem and SingleItem and writes them into
 * Parts, which holds the controls. A press on the face ends in onClick, which opens the offer if
 * there is one.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A tile that gives money of one kind for money of the other.</summary>
public sealed class MoneyItemController : StoreTile
{
    public const float Width = 214, Height = 258;

    private static readonly Color s_bonds = new(0.9765f, 0.4039f, 0.9157f), s_coins = new(1, 0.9333f, 0.0706f);

    public static Template Template { get; } = new("Money", static tile => tile.AddComponent<MoneyItemController>());

    /// <summary>
    /// The first access builds the controls; later ones reuse them.
    /// </summary>
    private Parts View => field ??= new(Object, onClick);

    public void onClick()
    {
        if (MarketItem is { } offer) OpenOffer(offer);
    }

    protected override void pullData()
    {
        base.pullData();
        // The offer's own title wins; if it is null or empty, the item's name takes its place.
        View.Title.Text = LocMan.Translate(MarketItem?.Title is { Length: > 0 } title ? title : SingleItem?.Name);
        View.Main.Sprite = MoneyPictures.Find(SingleItem);
        ShowPrice(MarketItem is { } offer ? StorePrice.Of(offer) : null);
    }

    private void ShowPrice(StorePrice? price)
    {
        View.Amount.Text = price is { Received: > 0 and var received } ? $"{received:#,##0}" : "";
        // One bond in the price is enough for the bonds' colour, even if coins are asked as well.
        if (price is { } cost) View.Price.Show(cost, cost.Hard >= 1 ? s_bonds : s_coins);
        else View.Price.ShowUnknown();
    }

    private sealed class Parts
    {
        public readonly Image Main;
        public readonly Label Title;
        public readonly Label Amount;
        public readonly PriceTag Price;

        public Parts(SceneObject tile, Action onClick)
        {
            var face = tile.AddCustomButton("Face", Theme.Buttons.Row, onClick).Content!.Object;
            var ground = BeamGround.Gold.AddTo(face).Row(8, 146, 8, 8);
            Main = ground.Object.AddImage("Picture", null).Fill(6, 16, 6, 2);
            Amount = ground.Object.AddLabel("Amount", "", Theme.Texts.Number with { Size = 40 }).Row(104, 44, 4, 4);
            Title = face.AddLabel("Title", "", Theme.Texts.Strong with { Size = 23, Smallest = 15, MostLines = 1 }).Row(156, 32, 8, 8);
            // With a fixed colour the tag gets no shade and doesn't tell whether the user can pay.
            Price = new PriceTag(face, 54, Theme.Colors.Night);
            Price.Ground.At(Anchor.Bottom, 0, 8, Width - 20, 54);
        }
    }
}
