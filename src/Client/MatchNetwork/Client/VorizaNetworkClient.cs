using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.MatchNetwork.Client;

/// <summary>Plays or watches a match through the backend's requests. The session makes it, and drives it every frame.</summary>
public sealed partial class VorizaNetworkClient : GenericNetworkClient
{
    private readonly MasterClient _session;

    /// <param name="session">Whose user plays.</param>
    /// <param name="match">As the backend has it; without a snapshot until this side is ready to start.</param>
    /// <param name="rules">The backend's.</param>
    /// <param name="info">The session's record of the match; none for one that is only watched.</param>
    public VorizaNetworkClient(MasterClient session, VorizaMatch match, GameRules rules, MatchInfo? info) : base(Countdown, rules)
    {
        _session = session;
        vorizaMatch = match;
        matchInfo = info;
        MatchID = match.Id;
        (HomeUser, AwayUser, MyUser) = (match.HomeUser, match.AwayUser, session.MySimpleAccount);
        Side = session.UserID == HomeGID ? UserSide.Home : session.UserID == AwayGID ? UserSide.Away : UserSide.Spectator;
        SetStickerCounts(session.Inventory.GetAvailableStickers());
        AddBot();
        session.InvokeEvent(this, new(MasterClient.ClientEventType.MatchClientCreated, data: this));
        CheckAndInitialize();
        // A match that runs already has a turn, a clock and a last result.
        if (Initialized) HandleStateReceive();
        Accepted = IsRunning = true;
    }

    /// <summary>The backend's record. Every reply that brings one is merged into it.</summary>
    public VorizaMatch vorizaMatch { get; }

    public MatchInfo? matchInfo { get; internal set; }

    /// <summary>While this computer sleeps, so does the backend on it. A friend's server goes on counting.</summary>
    private static TimeProvider Countdown => NamedServer.Address is null or { IsLoopback: true } ? new WakingTime(CoreClock.Provider) : CoreClock.Provider;

    private void AddBot()
    {
        if (vorizaMatch.MatchDescriptor is not { BotActive: true } setup)
        {
            Log("No server-side bot in this match");
            return;
        }
        BotSide = setup.BotHome ? UserSide.Home : UserSide.Away;
        Log($"Server-side bot plays for {BotSide}");
        BotBehaviour = new BasicBotBehaviour();
        BotBehaviour.Init(this, BotSide);
    }

    internal void Log(string text) => InternalLog(text);

    internal void LogError(string text) => InternalLogError(text);
}
