using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.Services;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>The scene is set up.</summary>
    public event Action? gameInit;

    /// <summary>From the old state to the new one.</summary>
    public event Action<MatchState, MatchState>? gamestateChanged;

    /// <summary>Seconds of the match left.</summary>
    public event Action<int>? matchTimeChanged;

    /// <summary>Seconds of the state left.</summary>
    public event Action<int>? turnTimeChanged;

    public event Action<PlayerManager?>? playerSelectionChanged;

    public event Action<PlayerManager?>? playerHoverChanged;

    /// <summary>A player's queued order has changed.</summary>
    public event Action<PlayerManager?>? playerActionUpdated;

    public event Action<CameraMode>? cameraChanged;

    public event Action<UserSide>? sideChanged;

    /// <summary>Every event of the match client, after the scene's own reaction.</summary>
    public event Action<GenericNetworkClient.ClientEventArgs>? gameClientEvent;

// Offered to the scene's parts, but nothing raises them yet.
#pragma warning disable CS0067
    public event Action? gamePaused;

    public event Action? gameResumed;

    public event Action? turnSubmitted;

    /// <summary>Goals of the home and the away side.</summary>
    public event Action<int, int>? scoreChanged;

    public event Action<IReadOnlyList<SettingsManager.Preference>>? settingsChanged;
#pragma warning restore CS0067

    // One panel that fails must not keep the news from the others, nor stop the match.
    private static void Tell(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(listener);
    }

    private static void Tell<T>(Action<T>? listeners, T news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(news));
    }

    private static void Tell<T1, T2>(Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Try(() => listener(first, second));
    }

    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}
