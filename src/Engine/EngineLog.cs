namespace Zendria.Engine;

/// <summary>The engine's log. Lines go to standard error and to <see cref="Hook"/>.</summary>
public static class EngineLog
{
    /// <summary>Servers send some of the texts, and the desktop may keep all that it reads here.</summary>
    private const int LongestText = 4000;

    [ThreadStatic] private static bool s_inHook;

    /// <summary>Called on the thread that logs, for every line. What a hook itself logs doesn't reach the hooks again.</summary>
    public static event Action<LogEntry>? Hook;

    public static void Info(string text) => Write(new LogEntry(LogKind.Info, text, ""));

    public static void Warning(string text) => Write(new LogEntry(LogKind.Warning, text, ""));

    public static void Error(string text) => Write(new LogEntry(LogKind.Error, text, Environment.StackTrace));

    public static void Exception(Exception exception) =>
        Write(new LogEntry(LogKind.Exception, $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? ""));

    private static void Write(LogEntry entry)
    {
        if (entry.Text.Length > LongestText) entry = entry with { Text = entry.Text[..LongestText] + "..." };
        Console.Error.WriteLine(entry.Kind == LogKind.Exception ? $"{entry.Text}\n{entry.StackTrace}" : entry.Text);
        if (s_inHook || Hook is not { } hook) return;
        s_inHook = true;
        try
        {
            hook(entry);
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine(failure);
        }
        finally
        {
            s_inHook = false;
        }
    }
}
