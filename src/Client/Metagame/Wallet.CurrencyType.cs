namespace Zendria.Client.Metagame;

public sealed partial class Wallet
{
    /// <summary>The names are the currencies' keys.</summary>
    public enum CurrencyType
    {
        COIN,
        BOND,
    }
}
