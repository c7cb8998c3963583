/*
 * Lets files in the working folder or the data folder switch on debugging options, by their mere
 * existence. The public methods look for, create and delete such files, and all go by the same
 * file names. ApplyFlags turns some of the flags into preferences and analytics switches, while
 * others are asked for elsewhere by CheckFileFlag, as LogIn does.
 */
namespace Zendria.Client.FrontEnd.Boot;

public sealed partial class BootPanel
{
    private static string DataFolder => GameApp.Current.Platform.DataFolder;

    public static bool CheckFileFlag(DebugFlag flag) => FilesOf(flag).Any(File.Exists);

    public static void EnableFileFlag(DebugFlag flag)
    {
        // A flag that exists in any of the four places is left alone. A new one goes to the data
        // folder, without an extension.
        if (!CheckFileFlag(flag)) Try(() =>
        {
            Directory.CreateDirectory(DataFolder);
            File.WriteAllText(Path.Combine(DataFolder, $"{flag}"), "");
        });
    }

    public static void KillFileFlag(DebugFlag flag)
    {
        // Each file has a try of its own, so one that can't be deleted doesn't keep the others.
        foreach (var file in FilesOf(flag)) Try(() => File.Delete(file));
    }

    private static IEnumerable<string> FilesOf(DebugFlag flag) =>
        [$"{flag}", $"{flag}.txt", Path.Combine(DataFolder, $"{flag}"), Path.Combine(DataFolder, $"{flag}.txt")];

    // Developers see at once whether a flag took.
    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning(failure.Message);
        }
    }

    /// <summary>The second flag of a pair wins.</summary>
    private static void ApplyFlags()
    {
        // The order matters: with both console flags set, the second call overwrites true with
        // false.
        Apply(DebugFlag.ENABLE_CONSOLE, "debug.log-viewer", true, "force enable console");
        Apply(DebugFlag.DISABLE_CONSOLE, "debug.log-viewer", false, "force disable console");
        Apply(DebugFlag.SKIP_SOCIAL, "auth.skip-social", true, "won't use social plugins for login");
        Apply(DebugFlag.ENABLE_SOCIAL, "auth.skip-social", false, "will use social plugins for login");
        if (IsSet(DebugFlag.ANALYTICS_DEBUG)) Qovlytics.DebugMode = true;
        if (IsSet(DebugFlag.ANALYTICS_FORCE_ENABLE)) Qovlytics.ForceEnable();
    }

    private static bool IsSet(DebugFlag flag)
    {
        if (!CheckFileFlag(flag)) return false;
        EngineLog.Info($"{flag} is set.");
        return true;
    }

    private static void Apply(DebugFlag flag, string preference, bool value, string meaning)
    {
        // Without the file the preference stays as it is. Deleting a flag therefore doesn't bring
        // the former value back.
        if (!CheckFileFlag(flag)) return;
        EngineLog.Info($"{flag} override is set, {meaning}");
        Settings[preference].AsBool = value;
    }
}
