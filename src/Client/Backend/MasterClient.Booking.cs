using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend;

// Changes are booked here, without asking for the new balance. But replies may overtake each other, and then only the
// backend's time of a reply tells whether a balance knew of a change.
public sealed partial class MasterClient
{
    private DateTime _lastBooking;
    private DateTime _lastBalance;
    private string _run = "";
    private TimeSpan _lead;

    /// <summary>The backend's time of its last reply. Clocks are put right now and then, so what replies bring is never compared with ours.</summary>
    public DateTime Moment { get; private set; }

    /// <summary>Comes before all that is done with a reply.</summary>
    internal void NoteTime(ServerResponse reply)
    {
        if (reply.Run != _run && reply.Run.Length > 0) NoteRun(reply);
        // One that never came is as old as the last one that did.
        reply.Timestamp = reply.Valid ? reply.Timestamp + _lead : Moment;
        if (reply.Timestamp > Moment) Moment = reply.Timestamp;
    }

    /// <summary>After a change to the user's money or items. One that a balance held already is in it twice now.</summary>
    internal void NoteBooking(DateTime moment)
    {
        if (moment > _lastBooking) _lastBooking = moment;
        if (moment > _lastBalance) return;
        RequestWalletReload();
        RequestItems();
        RequestPacks();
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

    /// <summary>A backend that starts anew may have an earlier clock than before, and a copy of its store that doesn't know the last changes.</summary>
    private void NoteRun(ServerResponse reply)
    {
        var isFirst = _run.Length == 0;
        _run = reply.Run;
        if (reply.Timestamp + _lead <= Moment) _lead = Moment - reply.Timestamp + TimeSpan.FromTicks(1);
        if (!isFirst && IsConnected) ReloadPossessions();
    }

    private bool KnowsLastBooking(DateTime moment) => moment >= _lastBooking;
}
