/*
 * Passes what happens in the client on to its subscribers. Raise wraps an event and InvokeEvent
 * delivers it, which for a submission also updates the sync flags and may trigger this side's own
 * response.
 */
namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    public delegate void ClientEventHandler(GenericNetworkClient sender, ClientEventArgs args);

    /// <summary>Raised inside the client's own work: a handler that needs more than a note should queue it.</summary>
    public event ClientEventHandler? ClientEvent;

    public void InvokeEvent(ClientEventArgs args)
    {
        var isSubmission = args.type == ClientEventType.PlayerSubmissionNotify;
        // Marked before the handlers run, so that they read HomeSubmitted and AwaySubmitted up to
        // date.
        if (isSubmission)
            MarkSynced((UserSide)(args.data ?? throw new ArgumentException("Who submitted?", nameof(args))), true);
        ClientEvent?.Invoke(this, args);
        // A handler may have submitted already, hence the check.
        if (isSubmission && SubmitsAfterOther && CanStillSubmit) Submit();
    }

    public void SetSpectatorsCount(int count)
    {
        if (count != SpectatorsCount)
        {
            SpectatorsCount = count;
            Raise(ClientEventType.SpectatorsCountChanged);
        }
    }

    protected void Raise(ClientEventType type, string message = "", object? data = null) =>
        InvokeEvent(new ClientEventArgs(type, message, data));
}
