/*
 * Loads the sounds of the rewards screen when it is constructed and plays a random one of three
 * variants for a card that leaves the prize or falls, each from its own audio source on the
 * screen's object.
 */
using Zendria.Engine.Audio;

namespace Zendria.Client.FrontEnd.Rewards;

internal sealed class RewardSounds(SceneObject screen)
{
    // Not before the card is in sight.
    private const float FallDelay = 0.3f;

    private readonly AudioSource _spitOut = Add(screen);
    private readonly AudioSource _fallDown = Add(screen);
    private readonly AudioClip?[] _spitOutSounds = Find("prize-out");
    private readonly AudioClip?[] _fallDownSounds = Find("prize-card");

    public AudioSource Opening { get; } = Add(screen, "prize-open");

    public void PlaySpitOut() => _spitOut.PlayOnce(Pick(_spitOutSounds));

    public void PlayFallDown()
    {
        _fallDown.Clip = Pick(_fallDownSounds);
        _fallDown.Play(FallDelay);
    }

    private static AudioSource Add(SceneObject screen, string? clip = null) => screen.AddComponent<AudioSource>(source =>
        (source.Group, source.Clip) = ("UI", clip is null ? null : DataWrangler.GetSound($"Sounds/{clip}")));

    /// <summary>
    /// Looks for name-1 to name-3. A sound that isn't found stays in the array as null, so Pick can
    /// return null too.
    /// </summary>
    private static AudioClip?[] Find(string name) => [.. Enumerable.Range(1, 3).Select(i => DataWrangler.GetSound($"Sounds/{name}-{i}"))];

    private static AudioClip? Pick(AudioClip?[] clips) => clips[Util.Rnd.Next(clips.Length)];
}
