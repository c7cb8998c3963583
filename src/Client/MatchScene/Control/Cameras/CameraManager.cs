namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>Moves a camera through the shots that the scene's markers describe. The last shot's end is held.</summary>
public sealed class CameraManager : Component
{
    private readonly Dictionary<string, List<CameraMarker>> _sequences = [];
    private List<CameraMarker> _introShots = [];
    private List<CameraMarker> _running = [];
    private int _index;
    private float? _startTime;
    private bool _stop;

    public Camera? camera { get; set; }

    public IReadOnlyList<CameraMarker> hGoalCameras => _sequences["home"];

    public IReadOnlyList<CameraMarker> aGoalCameras => _sequences["away"];

    public IReadOnlyList<CameraMarker> hHeroCameras { get; private set; } = [];

    public IReadOnlyList<CameraMarker> aHeroCameras { get; private set; } = [];

    /// <summary>"intro", "outro", "home" or "away" (for goals); nothing else starts anything.</summary>
    public void StartReplay(string tag)
    {
        Enabled = true;
        if (!_sequences.TryGetValue(tag, out var markers)) return;
        (_running, _index, _stop) = (markers, 0, false);
        Reset();
    }

    /// <summary>The intro shows what the window has room for, and leads to where the match is played from.</summary>
    /// <param name="isTurned">The away side has its goal at the lower end, or at the left.</param>
    public void TurnIntro(bool isTurned)
    {
        _sequences["intro"] = _introShots.FindAll(shot => shot.IsForWide is not { } isForWide || isForWide == App.Graphics.IsWide);
        foreach (var shot in _introShots) shot.Object.Parent?.Transform.LocalRotation = Angles.About(Vector3.UnitY, isTurned ? 180 : 0);
    }

    /// <summary>Takes effect in the next frame.</summary>
    public void StopReplay() => _stop = true;

    /// <summary>The next frame begins a shot anew.</summary>
    public void Reset() => _startTime = null;

    /// <summary>Shows one frame of a shot.</summary>
    /// <returns>Whether it was the last one.</returns>
    public bool Animate(CameraMarker marker)
    {
        if (marker.solo || camera is not { } moved) return false;
        var isNew = _startTime == null;
        var start = _startTime ??= App.Clock.Time;
        var share = Math.Clamp(marker.time > 0 ? (App.Clock.Time - start) / marker.time : 1, 0, 1);
        var end = (marker.target ?? marker.Object).Transform;
        var eased = marker.smoothStep ? Theme.Motions.Smooth(share) : share;
        moved.Transform.Position = Vector3.Lerp(marker.Transform.Position, end.Position, eased);
        moved.Transform.Rotation = Quaternion.Slerp(marker.Transform.Rotation, end.Rotation, eased);
        moved.FieldOfView = float.Lerp(marker.startFOV, marker.endFOV, eased);
        if (isNew) MatchDirector.Instance?.TurnSun(moved);
        return share >= 1;
    }

    protected override void OnCreated()
    {
        var markers = Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<CameraMarker>(includeInactive: true)).ToList();
        _sequences["intro"] = _introShots = Select(static marker => marker.Intro);
        _sequences["outro"] = Select(static marker => marker.Outro);
        _sequences["home"] = Select(static marker => marker.HomeGoal);
        _sequences["away"] = Select(static marker => marker.AwayGoal);
        hHeroCameras = markers.FindAll(static marker => marker.HomeHero);
        aHeroCameras = markers.FindAll(static marker => marker.AwayHero);

        List<CameraMarker> Select(Func<CameraMarker, bool> belongs) => [.. markers.Where(belongs).Order()];
    }

    protected override void OnFrame()
    {
        if (_index < _running.Count && Animate(_running[_index]))
        {
            _index++;
            Reset();
        }
        if (_stop) (_running, _stop, Enabled) = ([], false, false);
    }
}
