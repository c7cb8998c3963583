namespace Zendria.Core.Referee;

/// <summary>
/// Counts whole seconds down, however irregular the updates are. It may hold a grace allowance, which is counted
/// after the visible time has run out.
/// </summary>
public sealed class Ticker(int startingTime, TimeProvider clock)
{
    private int _myTotalTime = startingTime;
    private int _myRemainingTime = startingTime;

    /// <summary>When the last whole second was counted. Monotonic: a changed wall clock moves no countdown.</summary>
    private long _lastTick = clock.GetTimestamp();

    public int StartingTime { get => Math.Max(0, _myTotalTime); set => _myTotalTime = value; }

    /// <summary>The visible seconds. Setting them doesn't start or stop the count.</summary>
    public int RemainingTime
    {
        get => Math.Max(0, _myRemainingTime - GraceTime);
        set
        {
            _myRemainingTime = value + GraceTime;
            _lastTick = clock.GetTimestamp();
            Expired = false;
        }
    }

    /// <summary>Takes effect with the next start.</summary>
    public int GraceTime { get; set; }

    public bool IsRunning { get; private set; }

    public bool Expired { get; private set; }

    public void start(int time)
    {
        _myTotalTime = time;
        RemainingTime = time;
        IsRunning = true;
    }

    public void start() => start(_myTotalTime);

    /// <summary>Back to the start, not counting.</summary>
    public void stop()
    {
        IsRunning = false;
        _myRemainingTime = _myTotalTime + GraceTime;
    }

    /// <summary>Lets the next update of a running ticker expire it.</summary>
    public void rush()
    {
        _myRemainingTime = 1;
        _lastTick = clock.GetTimestamp() - (2 * clock.TimestampFrequency);
    }

    /// <returns>True exactly on the update that ends the count.</returns>
    public bool update()
    {
        if (!IsRunning || _myRemainingTime <= 0)
        {
            return false;
        }

        var seconds = (clock.GetTimestamp() - _lastTick) / clock.TimestampFrequency;
        _lastTick += seconds * clock.TimestampFrequency;
        _myRemainingTime = (int)Math.Max(0, _myRemainingTime - seconds);
        if (_myRemainingTime > 0)
        {
            return false;
        }

        (IsRunning, Expired) = (false, true);
        return true;
    }

    /// <summary>The begun second is dropped.</summary>
    public void pause() => IsRunning = false;

    public void resume()
    {
        _lastTick = clock.GetTimestamp();
        IsRunning = true;
    }
}
