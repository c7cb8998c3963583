/*
 * Checks balances, bookings and refreshes on the wallet of a fake session, which opens with 100
 * COIN and 20 BOND. xUnit builds the class anew for each test, so a booking in one test can't
 * reach another. The tests act on the wallet and then read its balances and the events that the
 * session has recorded.
 */
using Zendria.Core.Records.Possessions;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Tests.Metagame;

public sealed class WalletTests : IDisposable
{
    private readonly FakeSession _session = new();

    public void Dispose() => _session.Dispose();

    [Fact]
    public void Balances_are_whole_and_prices_are_not()
    {
        var wallet = _session.Wallet;
        Assert.Equal((100, 20), (wallet.Soft, wallet.Hard));
        Assert.False(wallet.Has(new VorizaMoneyValue("COIN", 100.5)));
        Assert.False(wallet.Has(new VorizaMoneyValue("coin", 1)));
        Assert.True(wallet.Has([new VorizaMoneyValue("COIN", 100), new VorizaMoneyValue("BOND", 20)]));
        Assert.True(wallet.Has([]));
    }

    [Fact]
    public void Booking_stops_at_an_unknown_currency_and_keeps_what_was_booked()
    {
        var wallet = _session.Wallet;
        var before = wallet.CopyFunds();
        // Entries are booked in order: 10.9 COIN adds 10, GOLD ends the run with false, and the 2
        // BOND are never reached. The refresh is still announced once.
        Assert.False(wallet.Add([new VorizaMoneyValue("COIN", 10.9), new VorizaMoneyValue("GOLD", 1), new VorizaMoneyValue("BOND", 2)]));
        Assert.Equal((110, 20), (wallet.Soft, wallet.Hard));
        Assert.Equal([WalletRefresh], _session.Events);
        Assert.Equal([100.0, 20], before.Select(money => money.Value));

        // Subtracting knows no floor: 110 - 150 leaves -40 and still returns true.
        Assert.True(wallet.Subtract("COIN", 150));
        Assert.Equal(-40, wallet.Soft);
    }

    [Fact]
    public void An_older_refresh_counts_only_when_forced()
    {
        var (wallet, older) = (_session.Wallet, _session.Now.AddSeconds(-1));
        wallet.RefreshWith(FakeSession.WalletOf(7, 1e12), older, false);
        Assert.Equal((100, 0), (wallet.Soft, _session.Events.Count));
        // Force also takes over the older timestamp, and 1e12 is capped at int.MaxValue.
        wallet.RefreshWith(FakeSession.WalletOf(7, 1e12), older, true);
        Assert.Equal((7, int.MaxValue, older), (wallet.Soft, wallet.Hard, wallet.Timestamp));
        Assert.Equal([WalletRefresh], _session.Events);
    }
}
