/*
 * Keeps one shared ground per colour pair, each with a small and a large texture. A texture is
 * painted when Small or Large is first read and kept after that, so images that AddTo makes with
 * the same ground and size share it. The constructor is private, so these four grounds are the
 * only ones.
 */
using SkiaSharp;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Beams of light behind goods, in a colour for each kind of shelf.</summary>
internal sealed class BeamGround
{
    public static readonly BeamGround Sky = new(Color.Hex(0x8FD0FF), Color.Hex(0x3F86E8));
    public static readonly BeamGround Gold = new(Color.Hex(0xFFEBA0), Color.Hex(0xF5A632));
    public static readonly BeamGround Grape = new(Color.Hex(0xD9BCFF), Color.Hex(0x8250DE));

    private static readonly BeamGround s_rose = new(Color.Hex(0xFFA58A), Color.Hex(0xE0474C));

    private readonly Lazy<PaintedTexture> _small;
    private readonly Lazy<PaintedTexture> _large;

    private BeamGround(Color upper, Color lower)
    {
        (_small, _large) = (new(() => Paint(240, 240, 24)), new(() => Paint(624, 580, 26)));

        PaintedTexture Paint(int width, int height, float radius) => PaintedTexture.Create("Beams", width, height, canvas =>
        {
            // The clip has to be set before the beams are painted: it keeps them inside the
            // rounded edge, so the corners stay unpainted.
            using var edge = new SKRoundRect(SKRect.Create(width, height), radius);
            canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
            Sunburst.Paint(canvas, SKRect.Create(width, height), upper, lower);
        });
    }

    /// <summary>Behind somebody of this kind, in about the colour that his card has.</summary>
    public static BeamGround Behind(PlayerType player) => player.SymbolicName switch
    {
        "ATK" => s_rose,
        "DEF" => Sky,
        "GK" or "GLK" => Grape,
        _ => Gold,
    };

    /// <summary>For tiles.</summary>
    public Texture Small => _small.Value;

    /// <summary>For pages.</summary>
    public Texture Large => _large.Value;

    /// <summary>
    /// Only the size asked for is painted here.
    /// </summary>
    public RawImage AddTo(SceneObject parent, bool large = false) =>
        parent.AddGroup("Ground").AddComponent<RawImage>(image => (image.Texture, image.CatchesPointer) = (large ? Large : Small, false));
}
