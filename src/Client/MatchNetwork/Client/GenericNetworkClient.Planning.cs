using Newtonsoft.Json.Linq;
using Zendria.Core.Simulation.Bots;

namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    /// <summary>This side's turn, by player. Empty until the rules are known.</summary>
    private PlayerAction[] _playerActions = [];

    private PlayerAction[]? _opponentsActions;

    /// <summary>Another client in this app that gets to see the submitted turns: the bot.</summary>
    public GenericNetworkClient? LocalSpy { get; set; }

    /// <summary>Plans this side's turns while <see cref="AIEnabled"/>.</summary>
    public AIPlayer? AIThinker
    {
        get;
        set
        {
            field = value;
            InitializeThinker();
        }
    }

    /// <summary>Switching it on lets the client submit on its own, too.</summary>
    public bool AIEnabled
    {
        get;
        set
        {
            if (value && !field) SyncMode = AutosyncMode.AIMode;
            field = value;
        }
    }

    public void ResetActions()
    {
        _opponentsActions = null;
        EnsureActions();
        foreach (var action in _playerActions) action.Reset();
    }

    /// <summary>Takes one changed plan over from the scene.</summary>
    public void UpdateActionPreview(PlayerInstance player)
    {
        if (!ActiveParticipant) return;
        EnsureActions();
        if (player.MatchTeamID == (int)Side) _playerActions[player.MatchPlayerID].CopyFrom(player.Action);
        CurrentMatch?.GetPlayer(player.MatchCode)?.ApplyAction(player.Action);
        SetActionPreview(player.MatchCode, player.Action);
    }

    /// <summary>This side's turn in the form that a server takes; empty for a spectator.</summary>
    public JArray SerializeMyActions() => ActiveParticipant
        ? [.. _playerActions.Select((action, i) => new JObject
        {
            ["mid"] = new MatchCode((int)Side, i).ToString(),
            ["action"] = action.SerializeToJSON(),
        })]
        : [];

    public void SetAIThinker(AIPlayer? thinker) => AIThinker = thinker;

    public void SetAIEnabled(bool enabled) => AIEnabled = enabled;

    /// <summary>Shows the coming turn before the authority has resolved it, if that can be done.</summary>
    public virtual bool PredictStaging() => false;

    public void PutOpponentsActions(PlayerAction[]? actions)
    {
        var count = _rules?.PlayerCount ?? 0;
        if (actions != null && actions.Length != count)
        {
            InternalLogError($"Opponent's actions array must be of length {count}, got {actions.Length}");
            return;
        }

        _opponentsActions = actions;
    }

    private void EnsureActions()
    {
        if (_playerActions.Length == 0 && _rules != null)
            _playerActions = [.. Enumerable.Range(0, _rules.PlayerCount).Select(_ => new PlayerAction())];
    }

    private void InitializeThinker()
    {
        if (ActiveParticipant) AIThinker?.Initialize(MyTeam, CurrentMatch, Side);
    }

    /// <summary>Lets the thinker plan on the players of the match, and copies what they are told.</summary>
    private void PlanTurn()
    {
        if (!AIEnabled || AIThinker is not { } thinker || CurrentMatch is not { } match) return;
        if (!thinker.IsInitialized)
        {
            InternalLog($"AI init, Side = {Side}, home team = {HomeTeam != null}, away team = {AwayTeam != null}, match = {match}");
            InitializeThinker();
        }

        try
        {
            // When the time runs out, the opponents may have told nothing yet.
            thinker.PlayTurn(_opponentsActions ?? [.. _playerActions.Select(static _ => new PlayerAction())]);
        }
        catch (Exception e)
        {
            InternalLogError($"Bot crapped the bed: {e.Message}\n{e.StackTrace}");
        }

        for (var i = 0; i < _playerActions.Length; i++)
        {
            if (match.GetPlayer((int)Side, i) is { } player) _playerActions[i].CopyFrom(player.Action);
        }
    }
}
