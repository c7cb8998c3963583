using Zendria.Client.Backend;

namespace Zendria.Client.Metagame;

/// <summary>A part of a session's state, as the wallet or the friends. Made at the log-in, replaced by the next one.</summary>
public abstract class SessionComponent(IMetagameSession session)
{
    protected IMetagameSession Session { get; } = session;

    protected void Log(string text) => Session.Log(text);

    protected void LogError(string text) => Session.LogError(text);

    protected void Raise(MasterClient.ClientEventType type, string message = "") => Session.InvokeEvent(this, new(type, message));
}
