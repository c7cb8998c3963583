using Raylib_cs;

namespace Zendria.Engine.Hosting;

/// <summary>
/// Counts the presses of the mouse's buttons. The window library only tells which buttons are down, so it misses a
/// touchpad's tap that is over before it looks. Where no system is known, nothing is counted.
/// </summary>
internal class QuickClicks : IDisposable
{
    private readonly int[] _presses = new int[3];

    public static QuickClicks Create() =>
        OperatingSystem.IsLinux() ? new XClicks() : OperatingSystem.IsWindows() ? new WindowsClicks() : new QuickClicks();

    /// <summary>Presses since the last call of the left, right and middle button, whatever lies under the pointer.</summary>
    public ReadOnlySpan<int> Take()
    {
        Array.Clear(_presses);
        Count(_presses);
        return _presses;
    }

    /// <summary>How far the wheel has turned since the last poll, in notches. The window library keeps only the last of several small steps.</summary>
    public virtual Vector2 TakeWheel() => Raylib.GetMouseWheelMoveV();

    public virtual void Dispose()
    {
    }

    protected virtual void Count(int[] presses)
    {
    }
}
