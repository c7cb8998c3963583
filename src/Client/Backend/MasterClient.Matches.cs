using Zendria.Client.Backend.Http;
using Zendria.Client.Backend.Requests.Matchmaking;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Backend;

// An online match from its beginning to its booking.
public sealed partial class MasterClient
{
    private VorizaNetworkClient? _nextMatchClient;

    /// <summary>The match that the user has left while the backend couldn't be told. It goes on there, and has no result yet.</summary>
    private string? _untoldLeave;

    /// <summary>Both want it, but it hasn't come yet.</summary>
    private string? _awaitedRematch;

    private string _knownEnd = "";

    /// <summary>The client of the match that is joined, played, watched, or over but not yet left behind.</summary>
    public VorizaNetworkClient? CurrentMatchClient
    {
        get;
        private set
        {
            // What the last match has changed isn't known yet. Once the backend has heard that he has left it, all of that is asked for.
            if (value is not null && field is { MatchID: var last, matchInfo: { Origin: MatchMakingOrigin.Arena, Processed: false } }) _untoldLeave = last;
            _knownEnd = KnownEnd;
            field = value;
        }
    }

    /// <summary>The last match of which the user knows how it has ended. Of any other one the next start tells him.</summary>
    private string KnownEnd => CurrentMatchClient is { IsEndKnown: true, MatchID: { } match } ? match : _knownEnd;

    public bool HasActiveMatchClient => CurrentMatchClient != null;

    /// <summary>A match that can still be joined. One that was given up waits for its farewell, and is none.</summary>
    public bool HasLiveMatch => CurrentMatchClient is { State: <= MatchState.PostGoal, IsRunning: true, ZombieMode: false, LeaveInitiated: false };

    /// <summary>A rematch waits for <see cref="SwitchToNextClient"/>.</summary>
    public bool HasNextClient => _nextMatchClient != null;

    /// <summary>The user's own matches since the log-in, the newest last.</summary>
    public HashList<MatchInfo> PlayedMatches { get; } = new();

    /// <summary>What others play, as of the last <see cref="RequestMatchesInProgressReload"/>.</summary>
    public HashList<MatchInProgress> ActiveMatches { get; } = new();

    /// <summary>Begins a friendly match that both sides have agreed on, or goes on with one that the user's last game has died in.</summary>
    public void StartMatchFromConfirm(string matchID)
    {
        // The backend calls until the match's client has asked for its state. It may not know yet that he has left.
        if (matchID == CurrentMatchClient?.MatchID || matchID == _untoldLeave || Requests.IsAnswerExpected(RequestTypes.MatchStartFromConfirm)) return;
        Log("Trying to start match...");
        Submit(new MatchStartFromConfirm(matchID));
    }

    /// <summary>The rematch takes the place of the match before it.</summary>
    public void SwitchToNextClient()
    {
        if (_nextMatchClient is not { } next) return;
        _nextMatchClient = null;
        if (next == CurrentMatchClient) return;
        CurrentMatchClient?.Terminate();
        CurrentMatchClient = next;
        // Since it was made, one may have been shown in the match before.
        next.SetStickerCounts(Inventory.GetAvailableStickers());
        InvokeEvent(this, new(ClientEventType.JoinServer));
    }

    /// <summary>The user is at home. A match that goes on calls him back: only he himself gives it up.</summary>
    public void StopOldMatch()
    {
        if (!HasLiveMatch) CurrentMatchClient?.Stop();
    }

    /// <summary>Drops the match at once; whatever it has cost or paid is asked from the backend.</summary>
    public void ForceKillMatchClient()
    {
        if (CurrentMatchClient is not { } client) return;
        client.Stop();
        client.Terminate();
        CurrentMatchClient = null;
    }

    /// <summary>Both sides want to play again.</summary>
    internal void NotifyRematch(string newMatchID)
    {
        Log($"REMATCH, ID = '{newMatchID}'");
        _awaitedRematch = newMatchID;
        Submit(new StartRematch(newMatchID));
    }

    /// <returns>False when he doesn't wait for it any more: he plays, or looks for another match.</returns>
    internal bool TakeRematch(string matchID)
    {
        var isAwaited = matchID == _awaitedRematch && !HasLiveMatch && !MatchmakingActive;
        _awaitedRematch = null;
        return isAwaited;
    }

    /// <summary>Begins a match that was found. It costs its fee.</summary>
    internal void BeginMatch(VorizaMatch match, MatchInfo info, DateTime moment, string leagueID)
    {
        var client = CreateMatchClient(match, info);
        PayFee(info, moment);
        Join(client, leagueID);
    }

    /// <summary>Begins a friendly match, or goes on with any other. Whatever that costs was paid before the log-in.</summary>
    internal void ResumeMatch(VorizaMatch match)
    {
        // He may have been called twice.
        if (match.Id == CurrentMatchClient?.MatchID) return;
        var setup = match.MatchDescriptor;
        var arena = setup.Origin == MatchMakingOrigin.Arena ? Metagame.Arenas.Find(arena => $"{arena.ArenaId}" == setup.HomeOriginId) : null;
        var info = arena is null ? new() { Origin = setup.Origin, Arena = Metagame.FriendlyArena } : InArena(arena);
        info.PreMatchRating = RatingsOf(match);
        var client = CreateMatchClient(match, info);
        // Nobody can answer before the scene is there.
        if (client.State < MatchState.MatchOver) client.SyncMode = GenericNetworkClient.AutosyncMode.AtStateEnd;
        TakeKnownResult(client, info);
        Join(client, setup.Origin == MatchMakingOrigin.PrivateLeague ? setup.HomeOriginId : "");
    }

    internal void EnqueueRematch(VorizaMatch match, DateTime moment)
    {
        // The last match is still the current one, unless the user has left it already.
        var last = CurrentMatchClient?.matchInfo ?? (PlayedMatches.Count > 0 ? PlayedMatches.Last : null);
        var info = last is { Origin: MatchMakingOrigin.Arena, Arena: { } arena }
            ? InArena(arena)
            : new() { Origin = last?.Origin ?? MatchMakingOrigin.FriendlyMatch, Arena = last?.Arena ?? Metagame.FriendlyArena };
        info.PreMatchRating = RatingsOf(match);
        // Bots play away. The user was shown another number than the bot's own, and the last match has changed it.
        if (match.IsAwayBot && last is { Origin: MatchMakingOrigin.Arena, PreMatchRating: [_, var shown] })
            info.PreMatchRating[1] = (int)Math.Max(0, shown + (last.Rewards?[1]?.RewardExp ?? 0));
        _nextMatchClient = CreateMatchClient(match, info);
        PayFee(info, moment);
        InvokeEvent(this, new(ClientEventType.EnqueueJoin, "", 0, _nextMatchClient));
    }

    internal void Watch(VorizaMatch match)
    {
        try
        {
            CurrentMatchClient = new VorizaNetworkClient(this, match, ServerRules, null);
            InvokeEvent(this, new(ClientEventType.JoinServer));
        }
        catch (Exception failure)
        {
            LogError($"Couldn't start spectating, client initialization failed : {failure.Message}\n{failure.StackTrace}");
            InvokeEvent(this, new(ClientEventType.AbortJoin, failure.Message));
        }
    }

    /// <summary>Completes the record of a match as soon as the match is known.</summary>
    internal void RegisterMatch(VorizaNetworkClient client)
    {
        var info = client.matchInfo ??= new() { Origin = MatchMakingOrigin.Unknown, StartTime = CoreClock.UtcNow, EndTime = DateTime.MaxValue };
        client.WriteProgress(info);
        (info.ID, info.MySide) = (client.vorizaMatch.Id, client.Side);
        info.PreMatchScores ??= new VorizaUserScore?[2];
        info.PreMatchScores[0] ??= Users.GetUserGlobalScore(client.HomeGID);
        info.PreMatchScores[1] ??= Users.GetUserGlobalScore(client.AwayGID);
        info.PreMatchRating ??= [-1, -1];
        for (var side = 0; side < 2; side++)
            if (info.PreMatchRating[side] < 0) info.PreMatchRating[side] = info.PreMatchScores[side]?.Rating ?? -1;
        info.PreMatchWallet ??= Wallet.CopyFunds();
        if (!PlayedMatches.ContainsKey(info.ID)) PlayedMatches.Add(info);
    }

    /// <summary>The match is over for this user.</summary>
    internal void NotifyClientTerminated(VorizaNetworkClient client)
    {
        if (client.matchInfo is { } info)
        {
            client.WriteProgress(info);
            info.EndTime = CoreClock.UtcNow;
        }
        // With a rematch it stays until the next client comes.
        if (client != CurrentMatchClient || client.HasRematch) return;
        Log("Current match server destroyed");
        CurrentMatchClient = null;
        InvokeEvent(this, new(ClientEventType.MatchClientDestroyed, data: client));
    }

    /// <summary>A leave that the backend hasn't heard is told again until it has.</summary>
    internal void NoteLeave(string matchID, ServerResponse reply)
    {
        if (!reply.IsJudged) _untoldLeave = matchID;
        else if (_untoldLeave == matchID)
        {
            _untoldLeave = null;
            ReloadPossessions();
        }
    }

    /// <summary>Books what both sides have earned, once.</summary>
    internal void ProcessMatchEnd(VorizaNetworkClient client, DateTime moment)
    {
        // A draw may be left before it is decided: then the rewards come later.
        if (client.matchInfo is not { Processed: false, Rewards: { } rewards } info || !client.ActiveParticipant) return;
        info.Processed = true;
        ProcessRewards(client.HomeGID, rewards[0], info.Origin, moment, tutorial: false);
        ProcessRewards(client.AwayGID, rewards[1], info.Origin, moment, tutorial: false);
        NoteBooking(moment);
        // He may be at home already.
        InvokeEvent(this, new(ClientEventType.ScoreboardReload));
    }

    /// <summary>Makes a match the current one and tells the hub to join it.</summary>
    private void Join(VorizaNetworkClient client, string leagueID)
    {
        // Whoever has just closed the game never sees it.
        if (StaticData.killingTime) return;
        CurrentMatchClient = client;
        MatchmakingActive = false;
        if (client is { State: MatchState.NotStarted, CanStillSubmit: true }) client.Submit();
        InvokeEvent(this, new(ClientEventType.JoinServer, leagueID));
    }

    /// <summary>Who comes back only for the end of a match may have been paid for it already.</summary>
    private void TakeKnownResult(VorizaNetworkClient client, MatchInfo info)
    {
        client.TakeRewards(client.vorizaMatch.MatchState);
        if (info.Rewards is not { } rewards) return;
        info.Processed = true;
        if (info.PreMatchWallet is { } funds) VorizaMoneyValue.Subtract(funds, rewards[(int)client.Side]?.RewardMoney ?? []);
        // Perhaps only since the log-in.
        ReloadPossessions();
    }

    private static int[] RatingsOf(VorizaMatch match) => [match.HomeUser?.Rating ?? -1, match.AwayUser?.Rating ?? -1];

    private static MatchInfo InArena(Arena arena) => new() { Origin = MatchMakingOrigin.Arena, Arena = arena, StartingPrizePool = Prize(arena) };

    private VorizaNetworkClient CreateMatchClient(VorizaMatch match, MatchInfo info)
    {
        Log($"Match : {match.HomeUser?.Name} VS {match.AwayUser?.Name} [{match.Id}]");
        info.StartTime = CoreClock.UtcNow;
        return new VorizaNetworkClient(this, match, ServerRules, info);
    }

    private void PayFee(MatchInfo info, DateTime moment)
    {
        if (info is not { Origin: MatchMakingOrigin.Arena, Arena: { } arena }) return;
        if (Wallet.Timestamp < moment)
        {
            Log("Wallet update, paying the match fee client-side.");
            Wallet.Subtract(arena.MatchPrice);
            NoteBooking(moment);
            return;
        }
        Log("Wallet is already up to date, not subtracting the fee.");
        // It may be newer for another reason.
        RequestWalletReload();
    }
}
