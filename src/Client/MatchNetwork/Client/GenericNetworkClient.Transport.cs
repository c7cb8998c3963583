namespace Zendria.Client.MatchNetwork.Client;

// What a way to the match has to bring.
public abstract partial class GenericNetworkClient
{
    /// <summary>The app went to the background.</summary>
    public abstract void OnGameSuspend();

    public abstract void OnGameResume();

    /// <summary>Asks the backend to let its bot submit.</summary>
    protected internal virtual void BotSync()
    {
    }

    /// <summary>Takes in everything received since the last frame.</summary>
    protected abstract void CheckMessages();

    /// <summary>Sends this side's response to the current state.</summary>
    /// <param name="actions">The turn; has a meaning only while one is planned.</param>
    /// <returns>False when nothing was sent.</returns>
    protected abstract bool SendSync(IReadOnlyList<PlayerAction> actions);

    /// <summary>Shares one changed plan.</summary>
    protected virtual void SetActionPreview(MatchCode matchCode, PlayerAction action)
    {
    }

    protected abstract void InternalSendChat(string message);

    protected abstract void InternalSendEmote(string tag);

    protected abstract void InternalRespondToPenaltyShootout(bool yes);

    protected virtual void InternalRespondToRematch(bool yes)
    {
    }

    protected virtual void InternalStateTimeEnded()
    {
    }

    protected virtual void InternalGameTimeEnded()
    {
    }

    protected abstract void InternalInitiateLeave(MatchState previousState);

    protected abstract void InternalStop();

    /// <summary>The match was aborted; nobody has been told yet.</summary>
    protected virtual void InternalHandleAbort()
    {
    }

    protected virtual void InternalLog(string message) => EngineLog.Info(Tag + message);

    protected virtual void InternalLogError(string message) => EngineLog.Error(Tag + message);

    private string Tag => $"[CL {Side}|{MatchID}] ";
}
