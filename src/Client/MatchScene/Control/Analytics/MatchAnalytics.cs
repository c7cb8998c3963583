/*
 * Logs a match's start and its single last report, with event and contents chosen by launch mode,
 * spectating and whether a bot plays. Begin stores the start time, from which PushLast later works
 * out the seconds played, so it has to run before PushEnd or PushAborted. Both of those only
 * supply a function that picks the event and fills the report; PushLast decides whether it runs,
 * and shares one flag between them. Launch modes other than local practice and infrastructure
 * network log neither start nor end.
 */
using Zendria.Engine.Time;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork;

namespace Zendria.Client.MatchScene.Control.Analytics;

/// <summary>A match is reported when it starts, and once more when it ends or is given up.</summary>
internal sealed class MatchAnalytics(GameClock clock)
{
    private float _startTime;
    /// <summary>
    /// Set by whichever of PushEnd and PushAborted comes first, and not reset by Begin: one object
    /// serves one match.
    /// </summary>
    private bool _isEndSent;

    /// <summary>Since the match began.</summary>
    private float SecondsPlayed => clock.RealTime - _startTime;

    /// <summary>The match begins now.</summary>
    public void Begin(GenericNetworkClient client)
    {
        _startTime = clock.RealTime;
        PushStart(client);
        PushBot(client);
    }

    /// <summary>
    /// Static, since a start report holds no played time and so needs no Begin before it.
    /// </summary>
    public static void PushStart(GenericNetworkClient? client)
    {
        if (client == null) return;
        var report = new MatchReport(0).AddUser();
        switch (GameBootstrapper.launchMode)
        {
            case GameBootstrapper.LaunchMode.LocalPractice:
                Qovlytics.Log(QAEv.PracticeMatchStart, report.Data);
                break;
            // Spectators share the launch mode with players, so this guarded case must stay above
            // the general one, which reports an own side.
            case GameBootstrapper.LaunchMode.InfrastructureNetwork when MatchDirector.SpectatorMode:
                Qovlytics.Log(QAEv.SpectateStart, report.AddSides(client).AddStadium().Data);
                break;
            case GameBootstrapper.LaunchMode.InfrastructureNetwork:
                report.AddSides(client).Add("side", $"{MatchDirector.MySide}").AddStadium();
                Qovlytics.Log(IsBotMatch(client) ? QAEv.BotMatchStart : QAEv.HumanMatchStart, report.Data);
                break;
        }
    }

    /// <summary>
    /// PushLast lets only two launch modes through, so the last arm means a player in a network
    /// match.
    /// </summary>
    public void PushEnd(GenericNetworkClient? client) => PushLast(client, static (client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchEnd, report.AddPractice()),
        _ when MatchDirector.SpectatorMode => (QAEv.SpectateEnd, report.AddSides(client).AddTime().AddEmotes().AddChats()),
        _ => (IsBotMatch(client) ? QAEv.BotMatchEnd : QAEv.HumanMatchEnd, report.AddMatchID(client).AddOwnResult()),
    });

    public void PushAborted(GenericNetworkClient? client) => PushLast(client, static (client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchAbort, report.AddPractice()),
        _ when MatchDirector.SpectatorMode => (QAEv.SpectateAbort, report.AddMatchID(client).AddSides(client).AddTime().AddReason(client).AddChats()),
        _ => (IsBotMatch(client) ? QAEv.BotMatchAbort : QAEv.HumanMatchAbort,
            report.AddMatchID(client).AddSides(client).AddTime().AddReason(client)),
    });

    /// <summary>
    /// False for another kind of client, and also while vorizaMatch is null, because the pattern
    /// then fails instead of throwing.
    /// </summary>
    private static bool IsBotMatch(GenericNetworkClient client) => client is VorizaNetworkClient { vorizaMatch: { IsHomeBot: true } or { IsAwayBot: true } };

    private static void PushBot(GenericNetworkClient client)
    {
        if (client is not VorizaNetworkClient { vorizaMatch.MatchDescriptor: { BotActive: true } setup }) return;
        Qovlytics.Log(QAEv.PlayingVsBot, new MatchReport(0).AddUser().Add("botSide", $"{setup.BotSide}").Add("botType", $"{setup.BotType}").Data);
    }

    private void PushLast(GenericNetworkClient? client, Func<GenericNetworkClient, MatchReport, (QAEv Event, MatchReport Report)> write)
    {
        if (_isEndSent) return;
        // Set before the checks below, so a call without a client, or in an unreported mode, also
        // counts as the last one.
        _isEndSent = true;
        var isReported = GameBootstrapper.launchMode is GameBootstrapper.LaunchMode.LocalPractice or GameBootstrapper.LaunchMode.InfrastructureNetwork;
        if (!isReported || client == null) return;
        // The time is taken here: begun at 12.5 and ended at 100 on the clock, the report says
        // 87.5.
        var (ev, report) = write(client, new MatchReport(SecondsPlayed));
        Qovlytics.Log(ev, report.Data);
    }
}
