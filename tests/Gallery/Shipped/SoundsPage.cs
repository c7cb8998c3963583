/*
 * Lays out one button for each file in the sounds folder, four to a row, and plays them all
 * through a single audio source. The script clicks the first button and follows that source until
 * the sound has begun and ended.
 */
using Zendria.Core.Foundation.Machine;
using Zendria.Engine.Audio;
using Zendria.Gallery.Ui;

namespace Zendria.Gallery.Shipped;

/// <summary>A button for every shipped sound. The next click ends the last sound.</summary>
internal sealed class SoundsPage : IGalleryScene
{
    private const int Columns = 4;
    private AudioSource? _source;
    private Button? _first;

    public string Name => "Shipped/Sounds";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "Sounds");
        _source = body.AddComponent<AudioSource>();
        var files = Directory.GetFiles(Path.Combine(AssetFolder.Find(), "Sounds")).Order(StringComparer.Ordinal);
        foreach (var (i, file) in files.Index())
        {
            // Button 5 is in column 1 of row 1, at 168, -62. The file is captured per button, and
            // loaded only when it is clicked.
            var button = body.AddButton("Sound", Path.GetFileNameWithoutExtension(file), Theme.Buttons.Plain, () => Play(file))
                .At(Anchor.TopLeft, i % Columns * 168, -(i / Columns) * 62, 162, 56);
            if (i == 0) _first = button;
        }
    }

    public void Script(GalleryScript script)
    {
        // The button is looked up when the step runs, so the script may be written before Build
        // has set the field.
        script.Click("play the first", () => _first!.Object);
        script.Until("it is heard", () => _source is { IsPlaying: true });
        script.Until("it ends", () => _source is { IsPlaying: false });
    }

    private void Play(string file)
    {
        if (_source is not { } source) return;
        source.Clip = AudioClip.Load(file);
        source.Play();
    }
}
