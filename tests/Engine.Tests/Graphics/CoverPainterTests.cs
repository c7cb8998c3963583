/*
 * Checks which part of a picture is chosen to cover a space: it has the proportions of the space
 * and lies within the picture.
 */
using SkiaSharp;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Engine.Tests.Graphics;

public sealed class CoverPainterTests
{
    [Theory]
    [InlineData(560, 996)]
    [InlineData(1000, 1000)]
    [InlineData(1200, 900)]
    [InlineData(1600, 900)]
    [InlineData(2560, 1080)]
    [InlineData(5120, 1440)]
    public void A_picture_fills_any_space_undistorted(int width, int height)
    {
        foreach (var picture in new SKSize[] { new(1400, 1400), new(1960, 1400) })
        {
            // A space of 1000 by 1000 needs a square part, in both pictures at most 1400 on a
            // side.
            var part = CoverPainter.FindPart(picture, new SKSize(width, height));
            Assert.Equal((float)width / height, part.Width / part.Height, 0.001f);
            Assert.True(SKRect.Create(-0.01f, -0.01f, picture.Width + 0.02f, picture.Height + 0.02f).Contains(part), $"{part}");
        }
    }
}
