namespace Zendria.Engine.Hosting;

internal static class FailedWindow
{
    /// <summary>Tries it without the graphics card. If that has been tried, it tells the user, and ends the program.</summary>
    public static void End(Action<string> tell, string? reason)
    {
        Console.Error.WriteLine($"No window: {reason}");
        FreshStart.DrawWithoutGraphicsCard();
        tell("""
            No window can be opened: there is no screen, or its driver lacks OpenGL 3.3. A newer driver for the graphics card may help. Over a remote desktop the game can't be played.

            Nie można otworzyć okna: nie ma ekranu albo jego sterownik nie obsługuje OpenGL 3.3. Może pomóc nowszy sterownik karty graficznej. Przez pulpit zdalny nie da się grać.
            """);
        Environment.Exit(1);
    }
}
