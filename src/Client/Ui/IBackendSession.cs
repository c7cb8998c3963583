namespace Zendria.Client.Ui;

/// <summary>What the hub needs of the session with the backend.</summary>
public interface IBackendSession
{
    /// <summary>Sends and receives; called once per frame.</summary>
    void Update();

    void Stop();
}
