/*
 * Tells listeners what happened and how to read the text beside it: a side's name for
 * TurnSubmitted, the turn's id for TurnProcessed.
 */
namespace Zendria.Client.MatchNetwork.Server;

public enum ServerEventType
{
    None = 0,
    ClientConnected = 1,
    ClientTeamValidated = 2,
    ClientTeamRejected = 3,
    ClientDisconnected = 4,
    ClientRejected = 5,
    TurnSubmitted = 6,
    TurnProcessed = 7,
    TurnRejected = 8,
    LogMessage = 9,
    ServerClosed = 10,
    GameStopped = 11,
}
