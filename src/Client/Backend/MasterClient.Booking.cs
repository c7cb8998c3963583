using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend;

// Changes are booked here, without asking for the new balance. But replies may overtake each other, and then only the
// backend's time tells whether a balance knew of a change.
public sealed partial class MasterClient
{
    private DateTime _lastBooking;
    private DateTime _lastBalance;

    /// <summary>After a change to the user's money or items. One that a balance held already is in it twice now.</summary>
    internal void NoteBooking(ServerResponse reply) => NoteBooking(reply.Timestamp);

    internal void NoteBooking(DateTime moment)
    {
        if (moment > _lastBooking) _lastBooking = moment;
        if (moment > _lastBalance) return;
        RequestWalletReload();
        RequestItems();
    }

    /// <summary>After a change that only the backend can work out.</summary>
    internal void ReloadWalletAfter(ServerResponse reply)
    {
        // A balance that is on its way may not know of it, and then the new request is dropped.
        if (reply.Timestamp > _lastBooking) _lastBooking = reply.Timestamp;
        RequestWalletReload();
    }

    /// <summary>Before all of the user's money or items are replaced.</summary>
    /// <returns>False when the reply doesn't know of the last change, and has to be asked for again.</returns>
    internal bool NoteBalance(ServerResponse reply)
    {
        if (reply.Timestamp > _lastBalance) _lastBalance = reply.Timestamp;
        return reply.Timestamp >= _lastBooking;
    }
}
