/*
 * Holds a client in the state it was created with. The constructor loads the snapshot and, for an
 * ended match, the way it ended; the overrides then neither read messages nor send any.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records.People;
using Zendria.Core.Simulation.Results;

namespace Zendria.Gallery.Match;

/// <summary>A match that stands still in one state.</summary>
internal sealed class ShownClient : GenericNetworkClient
{
    public ShownClient(TimeProvider clock, MatchSnapshot match, MatchState state)
        : base(clock)
    {
        var users = (CreateUser("marta_k", "1"), CreateUser("big_ben", "2"));
        InitializeFromExisting(match.Rules, match, users, state, StateStatus.WaitingForMyResponse, SampleFixture.Side, 4);
        // Runs after InitializeFromExisting, which receives the side. The abort is put down to the
        // opponent: a home user sees AwayDisconnected.
        if (state == MatchState.MatchAborted) SetMatchAborted(IsHome ? AbortReason.AwayDisconnected : AbortReason.HomeDisconnected);
        else if (state == MatchState.MatchOver) SetMatchOver(match.HomeScore == match.AwayScore ? EndStateType.Draw : match.HomeScore > match.AwayScore ? EndStateType.HomeWon : EndStateType.AwayWon);
    }

    public override void OnGameSuspend() { }

    public override void OnGameResume() { }

    protected override void CheckMessages() { }

    /// <summary>
    /// Reports success although nothing is sent.
    /// </summary>
    protected override bool SendSync(IReadOnlyList<PlayerAction> actions) => true;

    protected override void InternalSendChat(string message) { }

    protected override void InternalSendEmote(string tag) { }

    protected override void InternalRespondToPenaltyShootout(bool yes) { }

    /// <summary>
    /// Marks the request as answered by the user without leaving the match.
    /// </summary>
    protected override void InternalInitiateLeave(MatchState previousState) => CurrentStateStatus = StateStatus.ResponseSent;

    protected override void InternalStop() { }

    private static SimpleUser CreateUser(string name, string id) => new() { Name = name, UserID = id, Rating = 1200 };
}
