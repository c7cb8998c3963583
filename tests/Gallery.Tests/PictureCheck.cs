using SkiaSharp;

namespace Zendria.Gallery.Tests;

/// <summary>
/// Compares a page with its picture in the Expected folder, if it has one there. To accept a new look, save the
/// pictures with ZENDRIA_PICTURES and copy the wanted one over.
/// </summary>
internal static class PictureCheck
{
    // Rounding differs a little between processors; anything a player would notice is far above this.
    private const int Tolerance = 24;
    private const double MostDiffering = 0.002;

    public static string FileName(string scene) => scene.Replace('/', '-').Replace(' ', '-').ToLowerInvariant() + ".png";

    public static void Compare(string scene, SKBitmap picture)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "Expected", FileName(scene));
        if (!File.Exists(file)) return;
        using var expected = SKBitmap.Decode(file, picture.Info);
        Assert.Equal((expected.Width, expected.Height), (picture.Width, picture.Height));
        var differing = CountDiffering(expected.GetPixelSpan(), picture.GetPixelSpan());
        Assert.True(
            differing < MostDiffering * picture.Width * picture.Height,
            $"{scene} looks different from {FileName(scene)}: {differing} pixels differ.");
    }

    private static int CountDiffering(ReadOnlySpan<byte> expected, ReadOnlySpan<byte> actual)
    {
        var differing = 0;
        for (var i = 0; i < expected.Length; i += 4)
        {
            var worst = 0;
            for (var part = i; part < i + 4; part++) worst = Math.Max(worst, Math.Abs(expected[part] - actual[part]));
            if (worst > Tolerance) differing++;
        }
        return differing;
    }
}
