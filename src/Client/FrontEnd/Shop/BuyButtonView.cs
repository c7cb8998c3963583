using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>
/// A wide button with what it does at the left and the price at the right, and a line of text: below it in a tall window,
/// above it in a wide one, where both lie on the card.
/// </summary>
internal sealed class BuyButtonView
{
    public const float Height = 172;

    private const float ButtonHeight = 126, StatusHeight = 40, PriceWidth = 292;

    private static readonly TextStyle s_status = Theme.Texts.Caption with { Size = 28, MostLines = 1 };
    private static readonly TextStyle s_statusOnCard = Theme.Texts.Strong with { Size = 28, MostLines = 1, Color = Theme.Colors.Bark };

    public readonly CustomButton Button;
    public readonly ButtonSpinner Spinner;

    private readonly Label _text;
    private readonly Label _status;
    private readonly PriceTag _price;
    private Color _statusColor;

    public BuyButtonView(SceneObject root, Action onClick)
    {
        Button = root.AddCustomButton("Buy", Theme.Buttons.Hero, onClick);
        var content = Button.Content!.Object;
        _text = content.AddLabel("Text", "", Theme.Buttons.Hero.Text with { Size = 50, MostLines = 1, Smallest = 26 }).Fill(24, 4, PriceWidth + 36, 4);
        Spinner = Button.AddBusySign();
        (Spinner.buttonText, Spinner.buttonIcon) = (_text, null);
        Spinner.spinnerImage!.Object.Rect.AnchoredPosition = new Vector2(-(PriceWidth + 12) / 2, 0);
        _price = new PriceTag(content, 78, Theme.Colors.Night);
        _price.Ground.At(Anchor.Right, -20, 0, PriceWidth, 78);
        _status = root.AddLabel("Status", "", s_status);
        root.WhenTurned(isWide =>
        {
            Button.Row(isWide ? Height - ButtonHeight : 0, ButtonHeight);
            _status.Row(isWide ? 0 : Height - StatusHeight, StatusHeight);
            _status.Style = isWide ? s_statusOnCard : s_status;
            if (!isWide) _status.Color = _statusColor;
        });
    }

    public void ShowPrice(StorePrice? price)
    {
        if (price is { } cost) _price.Show(cost);
        else _price.ShowUnknown();
    }

    /// <param name="text">On the button.</param>
    /// <param name="status">Why it can't be pressed, or what the user has.</param>
    /// <param name="color">Of the status before a dark ground.</param>
    public void ShowTexts(string text, string status, Color color)
    {
        (_text.Text, _status.Text, _statusColor) = (text, status, color);
        if (_status.Style == s_status) _status.Color = color;
    }
}
