namespace Zendria.Core.Foundation.Machine;

/// <summary>Notices that somebody has put the clock back.</summary>
public sealed class ClockWatch
{
    /// <summary>Computers keep their clocks right by seconds.</summary>
    private static readonly TimeSpan s_usualCorrection = TimeSpan.FromMinutes(1);

    private DateTime _last;

    /// <returns>Whether the clock was put back since it was read last.</returns>
    public bool Read(DateTime now)
    {
        var wasPutBack = now + s_usualCorrection < _last;
        _last = now;
        return wasPutBack;
    }
}
