namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The tiles' pictures by <see cref="TileIcon"/>.</summary>
internal static class TilePictures
{
    private const string Folder = "Pictures/tiles/";
    private static readonly string[] s_names = ["move", "kick", "move-or-kick", "lob", "move-or-lob"];

    public static IReadOnlyList<Texture?> Main { get; } = [.. s_names.Select(static name => DataWrangler.GetTexture(Folder + name))];

    private static readonly Texture?[] s_taken = Mark("taken"), s_contested = Mark("contested");

    // By icon as well: where a ball makes a goal.
    private static readonly Texture?[] s_shots =
        [.. new[] { "shot-run", "shot", "shot", "shot-high", "shot-high" }.Select(static name => DataWrangler.GetTexture(Folder + name))];

    private static readonly Texture? s_contestedShot = DataWrangler.GetTexture(Folder + "shot-contested"), s_dive = DataWrangler.GetTexture(Folder + "dive");

    /// <summary>White outlines: the side's colour comes on top.</summary>
    public static IReadOnlyList<Texture?> Hover { get; } = [.. s_names.Select(static name => DataWrangler.GetTexture(Folder + "hover-" + name))];

    public static Texture? Flash { get; } = DataWrangler.GetTexture(Folder + "highlight");

    public static Texture? Choose(int icon, TileOccupant occupant, TileMeaning meaning) => (meaning, occupant) switch
    {
        (TileMeaning.Shot, TileOccupant.Opponent) => s_contestedShot,
        (TileMeaning.Shot, _) => s_shots[icon],
        (_, TileOccupant.Mate) => s_taken[icon],
        (_, TileOccupant.Opponent) => s_contested[icon],
        (TileMeaning.Dive, _) => s_dive,
        _ => Main[icon],
    };

    public static Sprite? SpriteOf(int icon) => DataWrangler.GetSprite(Folder + s_names[icon]);

    // Two signs at once say more than a tile without any could.
    private static Texture?[] Mark(string suffix) =>
    [
        DataWrangler.GetTexture($"{Folder}move-{suffix}"), DataWrangler.GetTexture($"{Folder}kick-{suffix}"), Main[TileIcon.MoveAndLowKick],
        DataWrangler.GetTexture($"{Folder}lob-{suffix}"), Main[TileIcon.MoveAndLob],
    ];
}
