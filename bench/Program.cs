using BenchmarkDotNet.Running;
using Zendria.Bench;

if (args is ["matches", ..])
    BotMatch.PrintStatistics(args.Length > 1 ? int.Parse(args[1]) : 200);
else
    BenchmarkSwitcher.FromAssembly(typeof(BotMatch).Assembly).Run(args);
