using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>Takes over the window library's log.</summary>
internal static unsafe class WindowLog
{
    // What the library says when no window will come of it: no screen, no OpenGL, too old a version, no fitting format.
    private static readonly string[] s_fatal =
    [
        "GLFW: Failed to initialize", "GLFW: Error: 65542 ", "GLFW: Error: 65543 ", "GLFW: Error: 65545 ",
        "GLFW: Error: 65544 Description: WGL", "GLFW: Error: 65544 Description: GLX",
    ];

    /// <summary>Whom to tell that no window opens, while one should. Afterwards the same errors may mean little.</summary>
    public static Action<string>? Opening { get; set; }

    public static void TakeOver()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    // The library goes on without a window and crashes. It can't be stopped in any other way than this.
    private static void End(Action<string> tell, string message)
    {
        Console.Error.WriteLine(message);
        FreshStart.DrawWithoutGraphicsCard();
        tell("""
            No window can be opened: there is no screen, or its driver lacks OpenGL 3.3. A newer driver for the graphics card may help. Over a remote desktop the game can't be played.

            Nie można otworzyć okna: nie ma ekranu albo jego sterownik nie obsługuje OpenGL 3.3. Może pomóc nowszy sterownik karty graficznej. Przez pulpit zdalny nie da się grać.
            """);
        Environment.Exit(1);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* text, sbyte* arguments)
    {
        try
        {
            var message = Logging.GetLogMessage((nint)text, (nint)arguments);
            if (Opening is { } tell && s_fatal.Any(start => message.StartsWith(start, StringComparison.Ordinal))) End(tell, message);
            if (level >= (int)TraceLogLevel.Error) EngineLog.Error(message);
            else EngineLog.Warning(message);
        }
        catch (Exception failure)
        {
            // Nothing may be thrown into native code.
            Console.Error.WriteLine(failure.Message);
        }
    }
}
