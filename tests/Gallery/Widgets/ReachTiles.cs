/*
 * Provides the pictures for a chart of a player's reach: two loaded tiles, a painted player and a
 * painted pitch. The tiles are made once and shared through All, while PaintGrass paints a new
 * texture at each call.
 */
using SkiaSharp;
using Zendria.Client.Foundation;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Gallery.Widgets;

/// <summary>What lies on a cell of the pitch: a step, a kick and the player himself, as in a match.</summary>
internal static class ReachTiles
{
    /// <summary>
    /// These are positions in All, so the two must keep the same order.
    /// </summary>
    public const int Step = 0, Kick = 1, Player = 2;

    private const int Cell = 100;

    private static readonly SKColor s_light = new(0xFF7CC24F), s_dark = new(0xFF6FB545);

    public static Sprite[] All { get; } = [Load("move"), Load("kick"), PaintPlayer()];

    /// <summary>Mown grass in squares.</summary>
    public static Sprite PaintGrass(int side)
    {
        var texture = new PaintedTexture(side * Cell, side * Cell) { Name = "Grass" };
        texture.Paint(canvas =>
        {
            using var edge = new SKRoundRect(SKRect.Create(side * Cell, side * Cell), 30);
            // The clip has to come before Clear, which then leaves the rounded-off corners
            // unpainted.
            canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
            canvas.Clear(s_light);
            using var dark = Brush.Fill(s_dark);
            // Taking every second cell gives a chequered pitch because side is odd: with 7, cell 7
            // starts row 1 and is dark, below the light cell 0.
            for (var i = 1; i < side * side; i += 2) canvas.DrawRect(i % side * Cell, i / side * Cell, Cell, Cell, dark);
        });
        return new Sprite(texture);
    }

    private static Sprite Load(string tile) =>
        DataWrangler.GetSprite("Pictures/tiles/" + tile) ?? throw new InvalidOperationException($"There is no tile {tile}.");

    private static Sprite PaintPlayer()
    {
        var texture = new PaintedTexture(Cell * 2, Cell * 2) { Name = "Player" };
        texture.Paint(static canvas =>
        {
            using var rim = Brush.Fill(Theme.Colors.Ink.ToSkia());
            using var face = Brush.Shade(10, 190, Theme.Colors.Sun.ToSkia(), Theme.Colors.SunDeep.ToSkia());
            canvas.DrawCircle(100, 100, 94, rim);
            canvas.DrawCircle(100, 100, 84, face);
            IconSet.Team.Paint(canvas, SKRect.Create(32, 32, 136, 136));
        });
        return new Sprite(texture);
    }
}
