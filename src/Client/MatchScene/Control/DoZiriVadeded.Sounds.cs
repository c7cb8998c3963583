using System.Collections;
using Zendria.Engine.Audio;
using Zendria.Engine;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>A routine: silences a source and stops it. It keeps its volume for the next time.</summary>
    public static IEnumerator AudioFadeOut(AudioSource source, float fadeTime)
    {
        var volume = source.Volume;
        while (source.Volume > 0)
        {
            source.Volume = Math.Max(0, source.Volume - volume * GameApp.Current.Clock.Delta / fadeTime);
            yield return null;
        }
        source.Stop();
        source.Volume = volume;
    }

    /// <summary>A routine: starts a source and raises it to its full volume.</summary>
    public static IEnumerator AudioFadeIn(AudioSource source, float fadeTime)
    {
        var volume = source.Volume;
        source.Play();
        while (source.Volume < 1)
        {
            source.Volume = Math.Min(1, source.Volume + (1 - volume) * GameApp.Current.Clock.Delta / fadeTime);
            yield return null;
        }
    }
}
