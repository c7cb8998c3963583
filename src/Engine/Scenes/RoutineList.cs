using Zendria.Engine.Time;

namespace Zendria.Engine.Scenes;

internal sealed class RoutineList(GameClock clock)
{
    private readonly List<Routine> _routines = [];

    public void Add(Routine routine) => _routines.Add(routine);

    public void ResumeAll()
    {
        var count = _routines.Count;
        for (var i = 0; i < count; i++)
        {
            // One that was started in this frame has had its step.
            if (_routines[i].LastFrame != clock.FrameCount) _routines[i].Resume();
        }
        _routines.RemoveAll(static routine => !routine.IsRunning);
    }
}
