namespace Zendria.Engine.Platform;

/// <summary>Messages that the backend pushes to the device. Events arrive on the main thread, once the service is ready.</summary>
public interface IPushService
{
    event Action<string>? TokenReceived;

    event Action<IReadOnlyDictionary<string, string>>? MessageReceived;

    event Action<string>? LinkReceived;

    /// <summary>Makes the service ready, and tells whether it can be used.</summary>
    void Start(Action<bool> completed);

    void Subscribe(string topic);
}
