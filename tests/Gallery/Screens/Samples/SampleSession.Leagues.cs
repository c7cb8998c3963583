/*
 * Writes league requests down through Note, which adds a line to SocialCalls and queues the
 * handler. No league is changed here: the test decides on success and data when it calls
 * AnswerSocial. Questions about friends wait in the same queue, so the answers must follow the
 * order of both.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Gallery.Screens.Samples;

// Notes what is asked about leagues like what is asked about other users.
public sealed partial class SampleSession
{
    public PrivateLeaguesManager PrivateLeagues => field ??= new(this, new());

    public bool IsLeaguesReady => PrivateLeagues.LeaguesLoaded;

    /// <summary>
    /// With nothing after the colon, the entry is trimmed to "leagues".
    /// </summary>
    public int RequestPrivateLeaguesReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("leagues", "", handler, fwData);

    /// <summary>The last one that was to be created.</summary>
    public VorizaPrivateLeague? LeagueWish { get; private set; }

    public int CreateLeague(VorizaPrivateLeague league, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // Kept whole, since the entry in SocialCalls holds just the name.
        LeagueWish = league;
        return Note("create", league.LeagueName, handler, fwData);
    }

    public int GetLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Note("league", leagueID, handler, fwData);

    public int GetLeagueScoreboard(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Note("scores", leagueID, handler, fwData);

    public int JoinLeague(string leagueID, string password, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Note("join", $"{leagueID} {password}", handler, fwData);

    /// <summary>
    /// The condition is written down and not checked: league "7" gives "leave: 7 if it is over" or
    /// plain "leave: 7".
    /// </summary>
    public int LeaveLeague(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null, bool onlyIfOver = false) =>
        Note("leave", onlyIfOver ? $"{leagueID} if it is over" : leagueID, handler, fwData);

    public int CollectLeagueRewards(string leagueID, VorizaRequest.ResponseHandler? handler = null, object? fwData = null) =>
        Note("collect", leagueID, handler, fwData);
}
