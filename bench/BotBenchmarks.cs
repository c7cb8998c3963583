using BenchmarkDotNet.Attributes;
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation.Bots;
using Zendria.LocalBackend.Bots;

namespace Zendria.Bench;

/// <summary>One planned turn. The player waits for it while he submits his own.</summary>
[MemoryDiagnoser]
public class BotBenchmarks
{
    private readonly MatchSnapshot _match = BotMatch.KickOff();
    private readonly PlayerAction[] _unknown = [.. Enumerable.Range(0, 5).Select(_ => new PlayerAction())];
    private readonly NormalAI _normal = new(NormalAI.PlayMode.Normal, null, new Random(1));
    private readonly DumbAI _simple = new(new Random(1));

    [Params(UserSide.Home, UserSide.Away)]
    public UserSide Holder { get; set; }

    [GlobalSetup]
    public void Join()
    {
        _match.ResetBall(Holder == UserSide.Home ? -1 : 1);
        _normal.Initialize(_match.HomeTeam, _match, UserSide.Home);
        _simple.Initialize(_match.HomeTeam, _match, UserSide.Home);
    }

    [Benchmark]
    public void NormalBot() => Plan(_normal);

    [Benchmark]
    public void SimpleBot() => Plan(_simple);

    /// <summary>At a kick-off, where bots think longest. A new one each time: of opponents who never move he expects nothing.</summary>
    [Benchmark]
    public void Bot()
    {
        var bot = BotSkills.Create(BotType.Crazy, 1, 0, new Random(1));
        bot.Initialize(_match.HomeTeam, _match, UserSide.Home);
        Plan(bot);
    }

    private void Plan(AIPlayer bot)
    {
        _match.ResetQueues();
        bot.PlayTurn(_unknown);
    }
}
