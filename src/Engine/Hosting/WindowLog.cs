using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>Takes over the window library's log. Without it, the library would end the process when no window opens.</summary>
internal static unsafe class WindowLog
{
    public static void TakeOver()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* text, sbyte* arguments)
    {
        try
        {
            var message = Logging.GetLogMessage((nint)text, (nint)arguments);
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
