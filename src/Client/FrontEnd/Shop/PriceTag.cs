using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A price on a ground whose colour says whether it can be paid: coins, bonds, or both side by side.</summary>
internal sealed class PriceTag
{
    private static readonly PanelStyle s_ground = new(18, Color.White, Color.White) { Border = 4, BorderColor = Theme.Colors.Ink };

    // Over the ground: pure green and red side by side belong to no palette.
    private static readonly PanelStyle s_shade = new(14, new Color(0.42f, 0.44f, 0.46f, 0.55f), new Color(0.36f, 0.38f, 0.42f, 0.55f));

    private readonly Label _soft;
    private readonly Label _hard;
    private readonly Image _coin;
    private readonly Image _bond;
    private readonly float _height;

    /// <param name="parent">What is for sale.</param>
    /// <param name="height">Everything in the tag follows it.</param>
    /// <param name="color">Of the ground, if it never says whether the price can be paid.</param>
    public PriceTag(SceneObject parent, float height, Color? color = null)
    {
        _height = height;
        Ground = parent.AddPanel("Price", s_ground);
        Ground.CatchesPointer = false;
        if (color is { } lasting) Ground.Color = lasting;
        else (Shade = Ground.Object.AddPanel("Shade", s_shade).Fill(4, 4, 4, 4)).CatchesPointer = false;
        Ground.AddGlaze();
        (_coin, _bond) = (Ground.Object.AddIcon(IconSet.Coin), Ground.Object.AddIcon(IconSet.Bond));
        (_soft, _hard) = (AddAmount(), AddAmount());
    }

    public Panel Ground { get; }

    /// <summary>Dulls the ground.</summary>
    public Panel? Shade { get; }

    public void Show(StorePrice price) => Show(price, Theme.Colors.Snow);

    public void Show(StorePrice price, Color color)
    {
        (_soft.Color, _hard.Color) = (color, color);
        var (showsSoft, showsHard) = (price.Hard < 1 || price.Soft >= 1, price.Hard >= 1);
        Set(_coin, _soft, showsSoft, price.Soft);
        Set(_bond, _hard, showsHard, price.Hard);
        var (soft, hard) = (showsSoft ? WidthOf(_soft) : 0, showsHard ? WidthOf(_hard) : 0);
        // Two prices need every bit of room.
        var size = showsSoft && showsHard ? 0.82f : 1;
        var left = -(soft + hard) * size / 2;
        Place(_coin, _soft, left, size);
        Place(_bond, _hard, left + soft * size, size);
    }

    /// <summary>Says that there is no price.</summary>
    public void ShowUnknown()
    {
        Set(_coin, _soft, true, 0);
        Set(_bond, _hard, false, 0);
        (_coin.Enabled, _soft.Text) = (false, "???");
        _soft.Centered(Anchor.Center, 0, 0, _height * 2.4f, _height);
    }

    private static void Set(Image icon, Label amount, bool isShown, int value) =>
        (icon.Enabled, amount.Enabled, amount.Text) = (isShown, isShown, $"{value:#,##0}");

    private Label AddAmount()
    {
        var label = Ground.Object.AddLabel("Amount", "", Theme.Texts.Number with { Size = _height * 0.62f }, TextAlign.Left);
        label.Wraps = false;
        return label;
    }

    private float WidthOf(Label amount) => _height * 1.1f + amount.PreferredWidth;

    private void Place(Image icon, Label amount, float left, float size)
    {
        var picture = _height * 0.84f * size;
        icon.Centered(Anchor.Center, left + picture / 2, 0, picture, picture);
        var text = amount.PreferredWidth + 12;
        amount.Centered(Anchor.Center, left + picture + text * size / 2 + 3, 0, text, _height);
        amount.Object.Rect.LocalScale = new Vector3(size);
    }
}
