using System.Diagnostics;

namespace Zendria.Bench.Stress;

/// <summary>
/// The clock of the computer on which all of them play. It can be put forward and back while they do; time that only passes goes on
/// as it is. Without <c>libfaketime</c> it is always right.
/// </summary>
internal sealed class MachineClock(string file)
{
    private const int Day = 24 * 60, MostMinutes = 20;

    private int _minutes;

    /// <summary>A program that is started so reads this clock, and so does whatever it starts.</summary>
    public void GiveTo(ProcessStartInfo program)
    {
        // The loader knows the folder for libraries of this system.
        program.Environment["LD_PRELOAD"] = "/usr/$LIB/faketime/libfaketimeMT.so.1";
        program.Environment["FAKETIME_TIMESTAMP_FILE"] = file;
        program.Environment["FAKETIME_DONT_FAKE_MONOTONIC"] = "1";
        // Else whoever waits for a while doesn't wait at all.
        program.Environment["FAKETIME_FORCE_MONOTONIC_FIX"] = "0";
        program.Environment["FAKETIME_CACHE_DURATION"] = "1";
        // The dates of files stay when a clock is changed.
        program.Environment["NO_FAKE_STAT"] = "1";
    }

    /// <param name="isGentle">By a minute or two only.</param>
    /// <returns>How far it is off now.</returns>
    public string Change(bool isGentle)
    {
        _minutes = Random.Shared.Next(5) switch
        {
            _ when isGentle => _minutes + Random.Shared.Next(-2, 2),
            0 => Day,
            1 => -Day,
            < 4 => Random.Shared.Next(-MostMinutes, MostMinutes),
            _ => 0,
        };
        // Never seen half written.
        File.WriteAllText(file + ".new", $"{_minutes:+0;-0;+0}m\n");
        File.Move(file + ".new", file, overwrite: true);
        return _minutes == 0 ? "right again" : $"{Math.Abs(_minutes)} minutes {(_minutes > 0 ? "ahead" : "behind")}";
    }
}
