/*
 * Plays a steady tone that swings between left and right, and a short fading one on each left
 * click. Build puts the AudioSource and the Player on the same object, because Player looks the
 * source up there every frame to set its pan and play the ping. Both clips are computed by Tone.
 */
using SkiaSharp;
using Zendria.Engine.Audio;
using Zendria.Engine.Input;

namespace Zendria.Gallery.Engine;

/// <summary>A loop that wanders from side to side, and a short sound for every click.</summary>
internal sealed class SoundScene : IGalleryScene
{
    private AudioSource? _loop;

    public string Name => "Engine/Sound";

    public void Build(Scene scene)
    {
        var root = scene.Add("sounds");
        _loop = root.AddComponent<AudioSource>(source =>
        {
            // A pitch of 220 over one second makes 220 whole waves, so the end meets the start
            // without a crackle. A broken wave would be heard at every turn of the loop.
            source.Clip = Tone(220, 1, fades: false);
            source.Volume = 0.2f;
            source.Loop = true;
            source.AutoPlay = true;
        });
        root.AddComponent<Player>();
    }

    public void Script(GalleryScript script)
    {
        script.ClickAt("click for a sound", () => new(100, 100));
        // Comes after the click, so it also shows that the short sound didn't stop the loop.
        script.Until("the loop plays on", () => _loop is { IsPlaying: true });
    }

    private static AudioClip Tone(float pitch, float seconds, bool fades)
    {
        // Two entries for each moment, left and right. The cast comes before the doubling, so the
        // length is even.
        var samples = new short[(int)(seconds * AudioClip.Rate) * 2];
        // The whole-number division i / 2 gives both sides of a moment the same value: entries 6
        // and 7 belong to moment 3. With fades, the volume falls in a straight line and is at half
        // in the middle.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(short.MaxValue * MathF.Sin(i / 2 * pitch * MathF.Tau / AudioClip.Rate) * (fades ? 1 - (float)i / samples.Length : 1));
        return new AudioClip("tone", samples);
    }

    private sealed class Player : LayerComponent
    {
        private readonly AudioClip _ping = Tone(880, 0.3f, fades: true);

        public override void Draw(SKCanvas canvas, int width, int height)
        {
            canvas.Clear(new SKColor(0x40, 0x28, 0x50));
            PlainText.Draw(canvas, "A loop from side to side; click for a short sound", 20, 40);
        }

        protected override void OnFrame()
        {
            if (Object.GetComponent<AudioSource>() is not { } source) return;
            // The sine keeps the pan between -1 and 1; one full swing takes about 3.1 seconds.
            source.Pan = MathF.Sin(App.Clock.Time * 2);
            if (App.Input.WasPressed(MouseButton.Left)) source.PlayOnce(_ping);
        }
    }
}
