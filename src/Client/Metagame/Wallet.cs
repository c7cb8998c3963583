using Newtonsoft.Json.Linq;
using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>
/// The signed-in user's balances. Rewards and purchases are booked here at once, without waiting for the backend,
/// so a balance can become negative until the next refresh.
/// </summary>
public sealed partial class Wallet : SessionComponent
{
    private static readonly CurrencyType[] s_types = Enum.GetValues<CurrencyType>();

    private readonly int[] _amounts = new int[s_types.Length];
    private readonly Currency[] _currencies;

    public Wallet(IMetagameSession session, JToken walletData) : base(session)
    {
        Timestamp = session.Moment;
        var wallet = Take(walletData);
        _currencies = [.. s_types.Select(type => wallet.Money[type.ToString()].Currency)];
    }

    public static int CurrencyTypesCount => s_types.Length;
    public int Soft => this[CurrencyType.COIN];
    public int Hard => this[CurrencyType.BOND];
    public int this[CurrencyType type] => _amounts[(int)type];

    /// <summary>Of the last booking or refresh.</summary>
    public DateTime Timestamp { get; private set; }

    public bool Has(int soft, int hard) => Soft >= soft && Hard >= hard;

    public bool Has(IMoneyValue? amount) => amount is null || TypeOf(amount.Currency.CurrencyKey) is { } type && amount.Value <= this[type];

    public bool Has(IEnumerable<IMoneyValue>? price) => price is null || price.All(amount => Has(amount));

    public void Add(CurrencyType type, int amount)
    {
        _amounts[(int)type] += amount;
        Timestamp = Session.Moment;
        Raise(MasterClient.ClientEventType.WalletRefresh);
    }

    /// <returns>False for an unknown currency, which changes nothing.</returns>
    public bool Add(string currencyKey, int amount)
    {
        if (TypeOf(currencyKey) is not { } type) return false;
        Add(type, amount);
        return true;
    }

    public bool Add(IMoneyValue? money) => money is not null && Add(money.Currency.CurrencyKey, (int)money.Value);

    /// <summary>Books one after the other and stops at the first unknown currency; what was booked before stays.</summary>
    public bool Add(IEnumerable<IMoneyValue>? money) => money is not null && money.All(value => Add(value));

    public void Subtract(CurrencyType type, int amount) => Add(type, -amount);

    public bool Subtract(string currencyKey, int amount) => Add(currencyKey, -amount);

    public bool Subtract(IMoneyValue money) => Subtract(money.Currency.CurrencyKey, (int)money.Value);

    public bool Subtract(IEnumerable<IMoneyValue>? money) => money is not null && money.All(Subtract);

    /// <summary>The balances as they are now; later bookings don't change them.</summary>
    public List<IMoneyValue> CopyFunds() =>
        [.. s_types.Select(type => new VorizaMoneyValue { Currency = _currencies[(int)type], Value = this[type] })];

    /// <summary>Takes the backend's balances, unless a booking is newer than them.</summary>
    public void RefreshWith(JToken walletData, DateTime timestamp, bool force)
    {
        if (!force && timestamp < Timestamp) return;
        Take(walletData);
        Timestamp = timestamp;
        Raise(MasterClient.ClientEventType.WalletRefresh);
    }

    private VorizaUserWallet Take(JToken walletData)
    {
        var wallet = RecordJson.Read<VorizaUserWallet>(walletData);
        Log("Got a wallet!");
        foreach (var type in s_types)
        {
            _amounts[(int)type] = (int)wallet.GetAmount(type.ToString());
            Log($"Got {this[type]} {type} currency, yay!");
        }
        return wallet;
    }

    private static CurrencyType? TypeOf(string currencyKey) =>
        Array.FindIndex(s_types, type => type.ToString() == currencyKey) is var index and >= 0 ? s_types[index] : null;
}
