using Zendria.Client.Foundation;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The tiles' pictures by <see cref="TileIcon"/>.</summary>
internal static class TilePictures
{
    private const string Folder = "Pictures/tiles/";
    private static readonly string[] s_names = ["move", "kick", "move-or-kick", "lob", "move-or-lob"];

    public static IReadOnlyList<Texture?> Main { get; } = [.. s_names.Select(static name => DataWrangler.GetTexture(Folder + name))];

    /// <summary>Where an opponent stands. Also by <see cref="TileIcon"/>.</summary>
    public static IReadOnlyList<Texture?> Contested { get; } =
    [
        DataWrangler.GetTexture(Folder + "move-contested"), DataWrangler.GetTexture(Folder + "kick-contested"), Main[TileIcon.MoveAndLowKick],
        DataWrangler.GetTexture(Folder + "lob-contested"), Main[TileIcon.MoveAndLob],
    ];

    /// <summary>White outlines: the side's colour comes on top.</summary>
    public static IReadOnlyList<Texture?> Hover { get; } = [.. s_names.Select(static name => DataWrangler.GetTexture(Folder + "hover-" + name))];

    public static Texture? Flash { get; } = DataWrangler.GetTexture(Folder + "highlight");

    public static Sprite? SpriteOf(int icon) => DataWrangler.GetSprite(Folder + s_names[icon]);
}
