using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>Takes over the window library's log.</summary>
internal static unsafe partial class WindowLog
{
    private const uint ErrorSign = 0x10;

    // What the library says when no window will come of it: no screen, no OpenGL, too old a version, no fitting format.
    private static readonly string[] s_fatal =
    [
        "GLFW: Failed to initialize", "GLFW: Error: 65542 ", "GLFW: Error: 65543 ", "GLFW: Error: 65545 ",
        "GLFW: Error: 65544 Description: WGL", "GLFW: Error: 65544 Description: GLX",
    ];

    /// <summary>The title of the window that opens just now. Afterwards the same errors may mean little.</summary>
    public static string? Opening { get; set; }

    public static void TakeOver()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    // The library goes on without a window and crashes. It can't be stopped in any other way than this.
    private static void End(string title, string message)
    {
        const string problem = "No window can be opened: there is no screen, or its driver lacks OpenGL 3.3.";
        Console.Error.WriteLine($"{problem} ({message})");
        // Who started the game by a double click sees no console.
        if (OperatingSystem.IsWindows()) MessageBoxW(0, $"{problem}\n\nA newer driver for the graphics card may help. Over a remote desktop the game can't be played.", title, ErrorSign);
        Environment.Exit(1);
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* text, sbyte* arguments)
    {
        try
        {
            var message = Logging.GetLogMessage((nint)text, (nint)arguments);
            if (Opening is { } title && s_fatal.Any(start => message.StartsWith(start, StringComparison.Ordinal))) End(title, message);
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
