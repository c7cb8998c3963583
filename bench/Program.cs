/*
 * Chooses a bench by the first argument and turns its verdict into the exit code: 0 when it passed
 * or only prints, 1 when it failed. The second argument is mostly a count, read once before the
 * switch, and many cases put a default of their own in its place when it is missing. What no case
 * matches goes to BenchmarkDotNet with its arguments unchanged.
 */
using System.Globalization;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Running;
using Zendria.Bench;
using Zendria.Bench.Backend;
using Zendria.Bench.Economy;
using Zendria.Bench.Lines;
using Zendria.Bench.LocalMatches;
using Zendria.Bench.Months;
using Zendria.Bench.OnlineMatches;
using Zendria.Bench.Pictures;
using Zendria.Bench.Scenes;
using Zendria.Bench.Stress;
using Zendria.Bench.Ui;
using Zendria.Core.Records.Matches;

// Cases with their own default ask for the argument's presence, not whether it is a number:
// "waits" takes 50, "waits 20" takes 20, and "waits x" takes the 200 from here.
var count = args.Length > 1 && int.TryParse(args[1], out var number) ? number : 200;
// A pattern with ".." accepts further arguments. One without needs exactly its number of them, and
// otherwise the default case gets the call.
switch (args)
{
    case ["matches", ..]:
        BotMatch.PrintStatistics(count);
        return 0;
    case ["bot-types", ..]:
        return BotTypeBench.Run(count) ? 0 : 1;
    case ["line-ups", ..]:
        BotTypeBench.PrintLineUps(count);
        return 0;
    case ["kick-offs", ..]:
        return KickOffBench.Run() ? 0 : 1;
    case ["shots", ..]:
        return ShotBench.Run() ? 0 : 1;
    case ["waits", ..]:
        return WaitBench.Run(args.Length > 1 ? count : 50) ? 0 : 1;
    case ["watch", ..]:
        BotMatchText.Print(count, BotType.Normal, BotType.Normal);
        return 0;
    case ["local-matches", ..]:
        return LocalMatchBench.Run(count) ? 0 : 1;
    case ["match-scenes", ..]:
        SceneBench.Run(args.Length > 1 ? count : 10);
        return 0;
    case ["taps", ..]:
        return TapBench.Run(args.Length > 1 ? count : 40) ? 0 : 1;
    case ["turn-films", ..]:
        return FilmBench.Run(count) ? 0 : 1;
    case ["backend", ..]:
        // At least 100: "backend 20" still measures 100, and "backend" alone 200.
        await BackendTimes.Print(Math.Max(count, 100));
        return 0;
    case ["server", ..]:
        return ServerBench.Run(args.Length > 1 ? count : 500) ? 0 : 1;
    case ["session", ..]:
        SessionTimes.Print(Math.Max(count, 100));
        return 0;
    case ["backend-kills", ..]:
        return await BackendKills.Run(args.Length > 1 ? count : 100) ? 0 : 1;
    case ["economy", ..]:
        return EconomyBench.Run(args.Length > 1 ? count : 30) ? 0 : 1;
    case ["months", ..]:
        return MonthsBench.Run(args.Length > 1 ? count : 210) ? 0 : 1;
    case ["opponents", ..]:
        return OpponentsBench.Run() ? 0 : 1;
    case ["match-kills", ..]:
        return await MatchKills.Run(args.Length > 1 ? count : 100) ? 0 : 1;
    case ["online-matches", ..]:
        return OnlineMatchBench.Run(count) ? 0 : 1;
    case ["session-matches", ..]:
        return SessionMatchBench.Run(count) ? 0 : 1;
    case ["lively-bots", ..]:
        return LivelyBotBench.Run(args.Length > 1 ? count : 100) ? 0 : 1;
    case ["client-processes", ..]:
        return await ClientProcesses.Run() ? 0 : 1;
    case ["client-process", var folder]:
        ClientProcesses.Play(folder);
        return 0;
    case ["stress", ..]:
        // Unlike the count, the third argument has to be a number when it is given, as int.Parse
        // throws otherwise.
        return await StressBench.Run(args.Length > 1 ? count : 60, args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 30) ? 0 : 1;
    case ["lines", ..]:
        return LinesBench.Run(args) ? 0 : 1;
    // A pattern needs a constant, so Command has to stay a const.
    case [LinesWorker.Command, var showsAll]:
        LinesWorker.Run(bool.Parse(showsAll));
        return 0;
    case ["start", ..]:
        await StartBench.Run(args.Length > 1 ? count : 3);
        return 0;
    // The second argument is required here and is no count. The number comes third, or is 5.
    case ["pictures", var earlier, ..]:
        PictureBench.Run(earlier, args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 5);
        return 0;
    case ["screen-costs"]:
        ScreenCosts.Run();
        return 0;
    case ["clicks", ..]:
        return ClickBench.Run(args.Length > 1 ? count : 300) ? 0 : 1;
    case ["rounds", ..]:
        return RoundBench.Run(args.Length > 1 ? count : 10) ? 0 : 1;
    // Exactly four values after the name. The seconds are read with a decimal point in any
    // language.
    case ["visit", var user, var backend, var isCurious, var seconds]:
        Visit.Run(user, backend, bool.Parse(isCurious), double.Parse(seconds, CultureInfo.InvariantCulture));
        return 0;
    default:
        // They are built first, which a busy machine needs more than the usual two minutes for.
        var config = ManualConfig.Create(DefaultConfig.Instance).WithBuildTimeout(TimeSpan.FromMinutes(20));
        var reports = BenchmarkSwitcher.FromAssembly(typeof(BotMatch).Assembly).Run(args, config).SelectMany(static summary => summary.Reports).ToList();
        // TrueForAll is true for an empty list, so a filter that matches no benchmark would pass
        // without the count.
        return reports.Count > 0 && reports.TrueForAll(static report => report.Success) ? 0 : 1;
}
