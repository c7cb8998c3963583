namespace Zendria.Client.Backend;

// Changes are booked here, without asking for the new balance. But replies may overtake each other, and then only the
// backend's time of a reply tells whether a balance knew of a change.
public sealed partial class MasterClient
{
    private DateTime _lastBooking;
    private DateTime _lastBalance;

    /// <summary>After a change to the user's money or items. One that a balance held already is in it twice now.</summary>
    internal void NoteBooking(DateTime moment)
    {
        if (moment > _lastBooking) _lastBooking = moment;
        if (moment > _lastBalance) return;
        RequestWalletReload();
        RequestItems();
    }

    /// <summary>After a change that only the backend can work out.</summary>
    internal void ReloadWalletAfter(DateTime moment)
    {
        // A balance that is on its way may not know of it, and then the new request is dropped.
        if (moment > _lastBooking) _lastBooking = moment;
        RequestWalletReload();
    }

    /// <summary>Before all of the user's money or items are replaced.</summary>
    /// <returns>False when the balance doesn't know of the last change, and has to be asked for again.</returns>
    internal bool NoteBalance(DateTime moment)
    {
        if (moment > _lastBalance) _lastBalance = moment;
        return KnowsLastBooking(moment);
    }

    private bool KnowsLastBooking(DateTime moment) => moment >= _lastBooking;
}
