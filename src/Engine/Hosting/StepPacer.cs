namespace Zendria.Engine.Hosting;

/// <summary>Tells how many steps are due, so that the game runs at its own pace on any screen.</summary>
internal sealed class StepPacer
{
    public const int MostSteps = 5;

    /// <summary>Steps a second.</summary>
    public const int Rate = 60;

    private const double Step = 1.0 / Rate;
    private const double Jitter = 0.002;
    private double _owed;

    /// <summary>Seconds until the next step is due.</summary>
    public double Remaining => Math.Max(0, Step - _owed);

    /// <summary>Counts time that has passed. What a very slow picture owes beyond the most steps is dropped.</summary>
    public int Take(double elapsed)
    {
        // A screen at about our own pace gets one step per picture, instead of none and two in turn.
        if (Math.Abs(elapsed - Step) < Jitter && _owed < Jitter) elapsed = Step - _owed;
        _owed += elapsed;
        var steps = (int)((_owed + 1e-9) / Step);
        _owed = Math.Max(0, _owed - steps * Step);
        if (steps <= MostSteps) return steps;
        _owed = 0;
        return MostSteps;
    }
}
