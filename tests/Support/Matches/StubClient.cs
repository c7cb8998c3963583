/*
 * Gives tests a match client with a default match and no network: receiving, chatting and leaving
 * do nothing, and sending a turn only notes the state. Tests read what happened from Events and
 * Sent.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Customization;

namespace Zendria.Support.Matches;

/// <summary>A match client without a way to any match.</summary>
public sealed class StubClient : GenericNetworkClient
{
    public StubClient(TimeProvider clock, UserSide side = UserSide.Home)
        : base(clock)
    {
        ClientEvent += (_, args) => Events.Add(args.type);
        InitializeFromExisting(null, CreateMatch(), null, MatchState.NotStarted, StateStatus.WaitingForMyResponse, side, 1);
        // Drops what the initialization has raised, so that a test finds only events that came
        // after it.
        Events.Clear();
    }

    public List<ClientEventType> Events { get; } = [];

    public List<MatchState> Sent { get; } = [];

    public MatchSnapshot Match => CurrentMatch ?? throw new InvalidOperationException("No match.");

    /// <summary>
    /// Builds a new match on each call, so that no test changes another's. It sees to the
    /// registration itself and needs no setup before.
    /// </summary>
    public static MatchSnapshot CreateMatch()
    {
        CustomizationManager.EnsureRegistered();
        var rules = new GameRules();
        rules.SetAsDefault();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var home, out var homeFormation);
        UserTeam.CreateDefaultTeam(rules, "Blues", out var away, out var awayFormation);
        var match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        match.ResetToFormations();
        match.ResetBall(-1);
        return match;
    }

    public override void OnGameSuspend() { }

    public override void OnGameResume() { }

    protected override void CheckMessages() { }

    protected override bool SendSync(IReadOnlyList<PlayerAction> actions)
    {
        // Keeps the state as it is at the moment of sending, and drops the actions.
        Sent.Add(State);
        return true;
    }

    protected override void InternalSendChat(string message) { }

    protected override void InternalSendEmote(string tag) { }

    protected override void InternalRespondToPenaltyShootout(bool yes) { }

    protected override void InternalInitiateLeave(MatchState previousState) { }

    protected override void InternalStop() { }
}
