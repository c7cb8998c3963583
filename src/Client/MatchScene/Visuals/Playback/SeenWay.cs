using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Where something is seen. Whatever moves it in the match, everybody sees its way there.</summary>
internal struct SeenWay
{
    /// <summary>Tiles in a second: faster than any kick. In slow motion it is slower, too.</summary>
    private const float Fastest = 7, SlowestPace = 0.4f;

    /// <summary>In tiles. Nothing that happens on the pitch takes anybody that far at once.</summary>
    private const float Elsewhere = 2.5f;

    private Vector3? _shown;
    private int _shot;

    /// <param name="scene">With its next shot everything may be elsewhere.</param>
    /// <param name="place">Where it should be.</param>
    /// <param name="seconds">Since the last time.</param>
    public Vector3 Follow(MatchDirector scene, Vector3 place, float seconds)
    {
        var way = place - (_shown ?? place);
        var (length, reach) = (way.Length(), Fastest * Math.Max(scene.Timescale, SlowestPace) * seconds);
        var isCut = scene.Shot != _shot || length > Elsewhere;
        _shot = scene.Shot;
        _shown = isCut || length <= reach ? place : place - way * (1 - reach / length);
        return _shown.Value;
    }
}
