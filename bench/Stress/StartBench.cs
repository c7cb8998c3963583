using System.Diagnostics;

namespace Zendria.Bench.Stress;

/// <summary>Builds the game as ./play does, starts it as a user does, and tells how long he waits for his first screen.</summary>
internal static class StartBench
{
    private const string ScreensAreReady = "[LOAD] Done.";

    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(2);

    private static readonly string s_client = Path.GetFullPath("../src/Client", AssetFolder.Find()), s_build = Path.Combine(s_client, "bin/play");

    public static async Task Run(int starts)
    {
        await Build();
        for (var i = 0; i < starts; i++)
        {
            var folder = Directory.CreateTempSubdirectory("zs").FullName;
            var first = await Start(folder);
            // From now on nobody asks for the first match.
            await File.WriteAllTextAsync(Path.Combine(folder, "Zendria", "NO_TUTORIAL"), "");
            await Start(folder);
            var later = await Start(folder);
            Console.WriteLine($"first start {first}, a later one {later}");
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task Build()
    {
        using var build = Process.Start("dotnet", ["publish", s_client, "-c", "Release", "-o", s_build, "-v", "quiet", "-nologo"]);
        await build.WaitForExitAsync();
        if (build.ExitCode != 0) throw new InvalidOperationException("The game can't be built.");
    }

    private static async Task<string> Start(string folder)
    {
        var known = Logs(folder);
        var start = new ProcessStartInfo("dotnet", [Path.Combine(s_build, "game/Zendria.dll")]) { RedirectStandardError = true, RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = folder;
        // Or it would save a picture and end.
        if (!WindowHost.HasScreen) start.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(start)!;
        game.ErrorDataReceived += static (_, _) => { };
        game.OutputDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        game.BeginOutputReadLine();
        while (!Logs(folder).Except(known).Any(static log => File.ReadAllText(log).Contains(ScreensAreReady)))
        {
            if (game.HasExited || watch.Elapsed > s_patience) throw new TimeoutException("The game has never come to its first screen.");
            await Task.Delay(20);
        }
        var result = $"{watch.Elapsed.TotalSeconds:0.0} s, {game.TotalProcessorTime.TotalSeconds:0.0} s of processor time";
        // It still saves what it has learnt.
        await Task.Delay(1000);
        game.Kill();
        await game.WaitForExitAsync();
        // The backend ends by itself, and then the folder is free.
        await Task.Delay(1500);
        return result;
    }

    private static string[] Logs(string folder) =>
        Directory.Exists(Path.Combine(folder, "Zendria")) ? Directory.GetFiles(Path.Combine(folder, "Zendria"), "ZD_LOG_*") : [];
}
