namespace Zendria.Core.Foundation.Machine;

/// <summary>Notices that somebody has put the clock back.</summary>
public sealed class ClockWatch
{
    /// <summary>Computers keep their clocks right by seconds.</summary>
    private static readonly TimeSpan s_usualCorrection = TimeSpan.FromMinutes(1);

    private DateTime _last;

    /// <param name="now">What the clock says.</param>
    /// <param name="wasPutBack">What to do then. If it fails, the next look tries again.</param>
    public void Look(DateTime now, Action wasPutBack)
    {
        if (now + s_usualCorrection < _last) wasPutBack();
        _last = now;
    }
}
