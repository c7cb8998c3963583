/*
 * Builds a purse of two amounts and keeps them current by polling. AddTo creates the group, its
 * component and both glass panels; OnFrame then compares the session's wallet with the amounts
 * last written and rewrites a label when its number differs. Nobody has to tell the purse that
 * money was spent or received.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Shows both balances of the user's wallet, always as they are now.</summary>
public sealed class MoneyButtonController : Component
{
    public const float Width = 2 * AmountWidth + 22;

    private const float AmountWidth = 178, Height = 60;

    /// <summary>
    /// No balance of zero or more equals -1, so the first frame with a wallet replaces the "?" even
    /// if the balance is 0.
    /// </summary>
    private int _lastSoftAmount = -1;
    private int _lastHardAmount = -1;

    public Label lblSoft { get => Need(field); set; }

    /// <summary>Where coins fly to.</summary>
    public Image Coin { get => Need(field); private set; }

    public Label lblHard { get => Need(field); set; }

    /// <summary>At the right end of a heading.</summary>
    public static MoneyButtonController AddTo(SceneObject head)
    {
        var purse = head.AddGroup("Purse").At(Anchor.Right, 0, -2, Width, Height);
        purse.AddComponent<Pokable>();
        return purse.AddComponent<MoneyButtonController>(made =>
        {
            (made.lblSoft, made.Coin) = AddAmount(purse, IconSet.Coin, 0);
            (made.lblHard, _) = AddAmount(purse, IconSet.Bond, Width - AmountWidth);
        });
    }

    protected override void OnFrame()
    {
        // Without a wallet both labels keep what they showed last.
        if (IUserSession.Current?.Wallet is not { } wallet) return;
        // The assignment inside the text remembers the amount and also hands it on to be
        // formatted.
        if (wallet.Soft != _lastSoftAmount) lblSoft.Text = $"{_lastSoftAmount = wallet.Soft:#,##0}";
        if (wallet.Hard != _lastHardAmount) lblHard.Text = $"{_lastHardAmount = wallet.Hard:#,##0}";
    }

    private static (Label Amount, Image Icon) AddAmount(SceneObject purse, Icon icon, float left)
    {
        var glass = purse.AddPanel(icon.Name, Theme.Panels.Glass).At(Anchor.Left, left + 18, 0, AmountWidth - 18, Height).Object;
        var picture = glass.AddIcon(icon).At(Anchor.Left, -24, 0, 70, 70);
        return (glass.AddLabel("Amount", "?", Theme.Texts.Number with { Size = 32, MostLines = 1, Smallest = 18 }).Fill(44, 0, 10, 2), picture);
    }
}
