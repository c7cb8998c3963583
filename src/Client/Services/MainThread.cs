namespace Zendria.Client.Services;

/// <summary>Tells the thread that draws and steps the game from all others.</summary>
public static class MainThread
{
    private static int? s_id;

    /// <summary>Before any thread was claimed the app is still starting, on its only thread.</summary>
    public static bool IsCurrent => s_id is null || s_id == Environment.CurrentManagedThreadId;

    /// <summary>Makes the calling thread the main one.</summary>
    public static void Claim() => s_id = Environment.CurrentManagedThreadId;
}
