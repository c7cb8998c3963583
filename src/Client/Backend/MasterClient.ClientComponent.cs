namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    /// <summary>A part of a session's state, as the wallet or the friends.</summary>
    public abstract class ClientComponent(MasterClient client)
    {
        protected MasterClient Client { get; } = client;

        protected void Log(string text) => Client.Log(text);

        protected void LogWarning(string text) => Client.LogWarning(text);

        protected void LogError(string text) => Client.LogError(text);
    }
}
