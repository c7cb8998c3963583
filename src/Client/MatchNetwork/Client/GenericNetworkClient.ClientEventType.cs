/*
 * Names what a client event reports, so that handlers of ClientEvent can tell by type how to read
 * message and data.
 */
namespace Zendria.Client.MatchNetwork.Client;

public abstract partial class GenericNetworkClient
{
    public enum ClientEventType
    {
        None = 0,
        Initialized = 1,
        StateChanged = 2,
        SubmissionSent = 3,
        SubmissionAccepted = 4,
        /// <summary>
        /// Raised for a refused and for a lost response alike; by then the side may submit again.
        /// </summary>
        SubmissionFailed = 5,
        GamestateReset = 6,
        TurnPreviewReceived = 7,
        /// <summary>
        /// Needs a UserSide as data.
        /// </summary>
        PlayerSubmissionNotify = 8,
        ConnectionLost = 9,
        EmoteReceived = 10,
        ChatReceived = 11,
        TimersPaused = 12,
        TimersResumed = 13,
        PenaltyShootoutResponse = 14,
        RematchResponse = 15,
        StateTimeExpired = 16,
        GameTimeExpired = 17,
        StateTimeUpdated = 18,
        GameTimeUpdated = 19,
        SpectatorsCountChanged = 20,
        MatchSnapshotUpdated = 21,
        MatchAborted = 22,
        MatchEnded = 23,
        GoToRematch = 24,
        CriticalCommunicationFailed = 25,
        LeaveGameplay = 26,
        MatchTerminated = 27,
    }
}
