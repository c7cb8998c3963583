using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>A wide button with what it does at the left and the price at the right, and a line of text below.</summary>
internal sealed class BuyButtonView
{
    public const float Height = 172;

    private const float ButtonHeight = 126, PriceWidth = 292;

    public readonly CustomButton Button;
    public readonly ButtonSpinner Spinner;

    private readonly Label _text;
    private readonly Label _status;
    private readonly PriceTag _price;

    public BuyButtonView(SceneObject root, Action onClick)
    {
        Button = root.AddCustomButton("Buy", Theme.Buttons.Hero, onClick).Row(0, ButtonHeight);
        var content = Button.Content!.Object;
        _text = content.AddLabel("Text", "", Theme.Buttons.Hero.Text with { Size = 50, MostLines = 1, Smallest = 26 }).Fill(24, 4, PriceWidth + 36, 4);
        Spinner = Button.AddBusySign();
        (Spinner.buttonText, Spinner.buttonIcon) = (_text, null);
        Spinner.spinnerImage!.Object.Rect.AnchoredPosition = new Vector2(-(PriceWidth + 12) / 2, 0);
        _price = new PriceTag(content, 78, Theme.Colors.Night);
        _price.Ground.At(Anchor.Right, -20, 0, PriceWidth, 78);
        _status = root.AddLabel("Status", "", Theme.Texts.Caption with { Size = 28, MostLines = 1 }).Row(ButtonHeight + 6, 40);
    }

    public void ShowPrice(StorePrice? price)
    {
        if (price is { } cost) _price.Show(cost);
        else _price.ShowUnknown();
    }

    public void ShowTexts(string text, string status, Color color) => (_text.Text, _status.Text, _status.Color) = (text, status, color);
}
