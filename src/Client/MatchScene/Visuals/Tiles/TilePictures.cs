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

    private static readonly Texture?[] s_armed = Arm("armed"), s_armedContested = Arm("armed-contested");
    private static readonly Texture?[] s_added = Arm("added"), s_addedContested = Arm("added-contested");

    /// <summary>Lies round an icon that is offered.</summary>
    public static Texture? HoverFrame { get; } = DataWrangler.GetTexture(Folder + "hover-frame");

    /// <summary>White outlines: the side's colour comes on top.</summary>
    public static IReadOnlyList<Texture?> Hover { get; } = [.. s_names.Select(static name => DataWrangler.GetTexture(Folder + "hover-" + name))];

    public static Texture? Flash { get; } = DataWrangler.GetTexture(Folder + "highlight");

    public static Texture? Choose(int icon, TileOccupant occupant, TileMeaning meaning) => (meaning, occupant) switch
    {
        (TileMeaning.Shot, TileOccupant.Opponent) => s_contestedShot,
        (TileMeaning.Shot, _) => s_shots[icon],
        (TileMeaning.Armed, TileOccupant.Opponent) => s_armedContested[icon],
        (TileMeaning.Armed, _) => s_armed[icon],
        (TileMeaning.Added, TileOccupant.Opponent) => s_addedContested[icon],
        (TileMeaning.Added, _) => s_added[icon],
        (_, TileOccupant.Mate) => s_taken[icon],
        (_, TileOccupant.Opponent) => s_contested[icon],
        (TileMeaning.Dive, _) => s_dive,
        _ => Main[icon],
    };

    public static Sprite? SpriteOf(int icon) => DataWrangler.GetSprite(Folder + s_names[icon]);

    // Two signs at once say more than a tile without any could.
    private static Texture?[] Mark(string suffix) =>
        [Find("move", suffix), Find("kick", suffix), Main[TileIcon.MoveAndLowKick], Find("lob", suffix), Main[TileIcon.MoveAndLob]];

    // A power-up is for runs or for kicks.
    private static Texture?[] Arm(string suffix) => [Find("move", suffix), Find("kick", suffix), Find("kick", suffix), Find("lob", suffix), Find("lob", suffix)];

    private static Texture? Find(string name, string suffix) => DataWrangler.GetTexture($"{Folder}{name}-{suffix}");
}
