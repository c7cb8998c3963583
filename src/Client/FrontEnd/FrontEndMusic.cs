using System.Collections;
using Zendria.Engine.Audio;

namespace Zendria.Client.FrontEnd;

/// <summary>The tune that plays around the matches. It is long: the screens don't wait until it is read.</summary>
internal sealed class FrontEndMusic : Component
{
    protected override void OnFirstFrame() => StartRoutine(Play());

    private IEnumerator Play()
    {
        if (DataWrangler.Instance?.soundsList is not { } sounds) yield break;
        var tune = sounds.Get("Sounds/music-front-end", true);
        var reading = Task.Run(() => tune?.Read());
        while (!reading.IsCompleted) yield return null;
        // The others follow: later, each would hold up the picture that it belongs to.
        _ = Task.Run(() => sounds.LoadAll(static sound => sound.Read()));
        Object.AddComponent<AudioSource>(source => (source.Clip, source.Group, source.Loop, source.AutoPlay) = (tune, "Music", true, true));
    }
}
