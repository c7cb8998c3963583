using Zendria.Client.Backend.Http;
using Zendria.Client.Backend.Requests.Matchmaking;
using Zendria.Core.Records;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.Backend;

// The search for an opponent lives as long as it is asked for again and again.
public sealed partial class MasterClient
{
    private const double SecondsBetweenSearches = 1;

    private Arena? _matchmakingArena;
    private string _matchmakingLeagueID = "";

    /// <summary>What will end the search. Its polls name it, as a line may bring the last one later.</summary>
    private LeaveMatchmaking _searchEnd = new();

    public bool MatchmakingActive { get; private set; }

    /// <summary>A friend wants to play now. Whoever was found meanwhile would come before him.</summary>
    public bool MatchmakingPaused
    {
        get;
        set
        {
            if (value && !field && MatchmakingActive) CallOffSearch();
            field = value;
        }
    }

    /// <summary>Ends with <see cref="ClientEventType.JoinServer"/>, or with <see cref="ClientEventType.MatchmakingPermanentFail"/>.</summary>
    public int EnterMatchmaking(Arena arena) => BeginSearch(arena, leagueID: "");

    public int EnterLeagueMatchmaking(string leagueID) => BeginSearch(arena: null, leagueID);

    public int LeaveMatchmaking()
    {
        MatchmakingActive = false;
        return CallOffSearch();
    }

    /// <param name="reply">Holds a match, or asks for patience.</param>
    /// <param name="leagueID">Where it was searched; empty for an arena.</param>
    /// <param name="arena">None for a league.</param>
    internal void TakeSearchReply(ServerResponse reply, string leagueID, Arena? arena)
    {
        // The user may have given up meanwhile, be asked by a friend, or look elsewhere.
        if (!MatchmakingActive || MatchmakingPaused || (leagueID, arena) != (_matchmakingLeagueID, _matchmakingArena)) return;
        if (reply.statusCode == ServerStatusCode.Wait)
        {
            Log("Matchmaking: wait");
            return;
        }
        Log("Matchmaking: success");
        var match = RecordJson.Read<VorizaMatch>(reply.Data.ObjectValue("match"));
        BeginMatch(match, arena is null ? new() { Origin = MatchMakingOrigin.PrivateLeague, Arena = Metagame.FriendlyArena } : InArena(arena), reply.Timestamp, leagueID);
    }

    private int BeginSearch(Arena? arena, string leagueID)
    {
        // A friend's match may have begun just before.
        (_matchmakingArena, _matchmakingLeagueID, MatchmakingActive) = (arena, leagueID, !HasLiveMatch);
        return 0;
    }

    private int CallOffSearch()
    {
        (var end, _searchEnd) = (_searchEnd, new());
        return Submit(end);
    }

    private void PollMatchmaking()
    {
        var (type, inLeague) = _matchmakingLeagueID.Length > 0 ? (RequestTypes.FindLeagueMatch, true) : (RequestTypes.MatchmakingPoll, false);
        // Whatever came after the match was found would end it: another search, and the end of the last one.
        if (Requests.IsRequestPending(type) || Requests.IsRequestPending(RequestTypes.LeaveMatchmaking) || Requests.GetSecondsSinceLast(type) < SecondsBetweenSearches) return;
        if (inLeague) Submit(new FindLeagueMatch(_matchmakingLeagueID, _searchEnd));
        else if (_matchmakingArena is { } arena) Submit(new MatchmakingPoll(arena, _searchEnd));
    }
}
