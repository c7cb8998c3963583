using System.Diagnostics.CodeAnalysis;

namespace Zendria.Engine.Hosting;

internal static class FailedWindow
{
    /// <summary>Tries it without the graphics card. If that has been tried, it tells the user, and ends the program.</summary>
    [DoesNotReturn]
    public static void End(WindowOptions options, string? reason)
    {
        Console.Error.WriteLine($"No window: {reason}");
        FreshStart.DrawWithoutGraphicsCard();
        options.TellFailure?.Invoke(reason);
        Environment.Exit(1);
    }
}
