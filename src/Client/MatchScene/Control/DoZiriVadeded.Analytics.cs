using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchNetwork;

namespace Zendria.Client.MatchScene.Control;

// A match is reported when it starts, and once more when it ends or is given up.
public sealed partial class DoZiriVadeded
{
    private float _matchStartTime;
    private bool _sentEndAnalytics;

    /// <summary>None as long as nobody wants to know.</summary>
    public static IMatchAnalytics? analytics { get; set; }

    public void PushMatchStartAnalytics()
    {
        if (analytics is not { } service || netClient is not { } client) return;
        var report = new MatchReport().AddUser(service);
        switch (GameBootstrapper.launchMode)
        {
            case GameBootstrapper.LaunchMode.LocalPractice:
                service.Log(QAEv.PracticeMatchStart, report.Data);
                break;
            case GameBootstrapper.LaunchMode.InfrastructureNetwork when SpectatorMode:
                service.Log(QAEv.SpectateStart, report.AddSides(client).AddStadium().Data);
                break;
            case GameBootstrapper.LaunchMode.InfrastructureNetwork:
                report.AddSides(client).Add("side", $"{MySide}").AddStadium();
                service.Log(service.IsBotMatch(client) ? QAEv.BotMatchStart : QAEv.HumanMatchStart, report.Data);
                break;
        }
    }

    public void PushMatchEndAnalytics() => PushLast(static (service, client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchEnd, report.AddPractice()),
        _ when SpectatorMode => (QAEv.SpectateEnd, report.AddSides(client).AddTime().AddEmotes().AddChats()),
        _ => (service.IsBotMatch(client) ? QAEv.BotMatchEnd : QAEv.HumanMatchEnd, report.AddMatchID(client).AddOwnResult()),
    });

    public void PushMatchAbortedAnalytics() => PushLast(static (service, client, report) => GameBootstrapper.launchMode switch
    {
        GameBootstrapper.LaunchMode.LocalPractice => (QAEv.PracticeMatchAbort, report.AddPractice()),
        _ when SpectatorMode => (QAEv.SpectateAbort, report.AddMatchID(client).AddSides(client).AddTime().AddReason(client).AddChats()),
        _ => (service.IsBotMatch(client) ? QAEv.BotMatchAbort : QAEv.HumanMatchAbort,
            report.AddMatchID(client).AddSides(client).AddTime().AddReason(client)),
    });

    private void PushLast(Func<IMatchAnalytics, GenericNetworkClient, MatchReport, (QAEv Event, MatchReport Report)> write)
    {
        if (_sentEndAnalytics) return;
        _sentEndAnalytics = true;
        var isReported = GameBootstrapper.launchMode is GameBootstrapper.LaunchMode.LocalPractice or GameBootstrapper.LaunchMode.InfrastructureNetwork;
        if (!isReported || analytics is not { } service || netClient is not { } client) return;
        var (ev, report) = write(service, client, new MatchReport());
        service.Log(ev, report.Data);
    }
}
