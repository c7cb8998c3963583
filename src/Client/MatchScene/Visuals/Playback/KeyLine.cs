/*
 * Keeps a turn's keys and finds them by step or neighbour, reading its times off both ends of the
 * list, so the keys must lie in order of time.
 */
namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>The keyframes of one turn in the order of their time.</summary>
public abstract class KeyLine<TKey> where TKey : TurnKey
{
    public List<TKey> keyFrames { get; } = [];

    public float StartTime => keyFrames.Count > 0 ? keyFrames[0].t : 0;

    public float EndTime => keyFrames.Count > 0 ? keyFrames[^1].t : 0;

    public float Length => EndTime - StartTime;

    public TKey? GetFrameForStep(int step) => keyFrames.Find(key => key.trStep == step);

    /// <summary>
    /// The first key, or one that isn't in the list (index -1), has none before it.
    /// </summary>
    public TKey? GetPrev(TKey key) => keyFrames.IndexOf(key) is > 0 and var i ? keyFrames[i - 1] : null;

    public TKey? GetNext(TKey key) =>
        keyFrames.IndexOf(key) is >= 0 and var i && i + 1 < keyFrames.Count ? keyFrames[i + 1] : null;

    public void AssignIDs()
    {
        for (var i = 0; i < keyFrames.Count; i++) keyFrames[i].id = i;
    }
}
