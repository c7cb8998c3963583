namespace Zendria.Client.Services;

/// <summary>Takes the reports of what users do.</summary>
public static class Qovlytics
{
    /// <summary>Nobody needs to listen.</summary>
    public static event Action<QAEv, IReadOnlyDictionary<string, object>>? Logged;

    /// <param name="ev">What happened.</param>
    /// <param name="data">Texts and numbers by key.</param>
    public static void Log(QAEv ev, IReadOnlyDictionary<string, object> data) => Logged?.Invoke(ev, data);
}
