/*
 * Chooses the analytics event and its fields by launch mode, then by whether the match is only
 * watched, then by whether a bot plays. The start is logged directly, while end and abort each
 * pass a callback to PushLast, which decides whether it runs and logs what it returns. Both share
 * _sentEndAnalytics, so the first of them silences the other.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;

namespace Zendria.Client.MatchScene.Control;

// A match is reported when it starts, and once more when it ends or is given up.
public sealed partial class DoZiriVadeded
{
    private float _matchStartTime;
    private bool _sentEndAnalytics;

    public void PushMatchStartAnalytics()
    {
        if (netClient is not { } client) return;
        var report = new MatchReport().AddUser();
        switch (GameBootstrapper.launchMode)
        {
            case GameBootstrapper.LaunchMode.LocalPractice:
                Qovlytics.Log(QAEv.PracticeMatchStart, report.Data);
                break;
            // Must stand before the unconditional network case, which would otherwise take
            // spectators too.
            case GameBootstrapper.LaunchMode.InfrastructureNetwork when SpectatorMode:
                Qovlytics.Log(QAEv.SpectateStart, report.AddSides(client).AddStadium().Data);
                break;
            case GameBootstrapper.LaunchMode.InfrastructureNetwork:
                report.AddSides(client).Add("side", $"{MySide}").AddStadium();
                Qovlytics.Log(IsBotMatch(client) ? QAEv.BotMatchStart : QAEv.HumanMatchStart, report.Data);
                break;
        }
    }

    /// <summary>
    /// The later arms needn't test for a network match: PushLast calls this only for practice or
    /// network mode.
    /// </summary>
    public void PushMatchEndAnalytics() => PushLast(static (client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchEnd, report.AddPractice()),
        _ when SpectatorMode => (QAEv.SpectateEnd, report.AddSides(client).AddTime().AddEmotes().AddChats()),
        _ => (IsBotMatch(client) ? QAEv.BotMatchEnd : QAEv.HumanMatchEnd, report.AddMatchID(client).AddOwnResult()),
    });

    public void PushMatchAbortedAnalytics() => PushLast(static (client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchAbort, report.AddPractice()),
        _ when SpectatorMode => (QAEv.SpectateAbort, report.AddMatchID(client).AddSides(client).AddTime().AddReason(client).AddChats()),
        _ => (IsBotMatch(client) ? QAEv.BotMatchAbort : QAEv.HumanMatchAbort,
            report.AddMatchID(client).AddSides(client).AddTime().AddReason(client)),
    });

    /// <summary>
    /// Any other client type, or a client without a match, gives false and is logged as a human
    /// match.
    /// </summary>
    private static bool IsBotMatch(GenericNetworkClient client) => client is VorizaNetworkClient { vorizaMatch: { IsHomeBot: true } or { IsAwayBot: true } };

    /// <summary>
    /// Independent of the start and end reports: it looks only at the match descriptor, and logs on
    /// each call while that has an active bot.
    /// </summary>
    private static void PushBotAnalytics()
    {
        if (netClient is not VorizaNetworkClient { vorizaMatch.MatchDescriptor: { BotActive: true } setup }) return;
        Qovlytics.Log(QAEv.PlayingVsBot, new MatchReport().AddUser().Add("botSide", $"{setup.BotSide}").Add("botType", $"{setup.BotType}").Data);
    }

    private void PushLast(Func<GenericNetworkClient, MatchReport, (QAEv Event, MatchReport Report)> write)
    {
        if (_sentEndAnalytics) return;
        // Set before the checks below, so even a call that logs nothing, for want of a client or
        // in another launch mode, uses up the only report.
        _sentEndAnalytics = true;
        var isReported = GameBootstrapper.launchMode is GameBootstrapper.LaunchMode.LocalPractice or GameBootstrapper.LaunchMode.InfrastructureNetwork;
        if (!isReported || netClient is not { } client) return;
        var (ev, report) = write(client, new MatchReport());
        Qovlytics.Log(ev, report.Data);
    }
}
