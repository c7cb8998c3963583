using System.Collections;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>Routines that raise and lower a sound.</summary>
internal static class AudioFades
{
    /// <summary>Silences a source and stops it. It keeps its volume for the next time.</summary>
    public static IEnumerator Out(AudioSource source, float seconds)
    {
        var volume = source.Volume;
        while (source.Volume > 0)
        {
            source.Volume = Math.Max(0, source.Volume - volume * GameApp.Current.Clock.Delta / seconds);
            yield return null;
        }
        source.Stop();
        source.Volume = volume;
    }

    /// <summary>Starts a source and raises it to its full volume.</summary>
    public static IEnumerator In(AudioSource source, float seconds)
    {
        var volume = source.Volume;
        source.Play();
        while (source.Volume < 1)
        {
            source.Volume = Math.Min(1, source.Volume + (1 - volume) * GameApp.Current.Clock.Delta / seconds);
            yield return null;
        }
    }
}
