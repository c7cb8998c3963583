using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control;

// What the director tells everybody in the scene.
public sealed partial class MatchDirector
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

// The scene's parts may listen to these, too. Nothing raises them.
#pragma warning disable CS0067
    public event Action? gamePaused;

    public event Action? gameResumed;

    public event Action? turnSubmitted;

    /// <summary>Goals of the home and the away side.</summary>
    public event Action<int, int>? scoreChanged;

    public event Action<IReadOnlyList<SettingsManager.Preference>>? settingsChanged;
#pragma warning restore CS0067
}
