namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The tiles' pictures by <see cref="TileIcon"/>.</summary>
internal static class TilePictures
{
    private const string Folder = "Pictures/tiles/";
    private static readonly string[] s_names = ["move", "kick", "move-or-kick", "lob", "move-or-lob"];

    public static IReadOnlyList<Texture?> Main { get; } = [.. s_names.Select(Find)];

    private static readonly Texture?[] s_taken = Mark("taken"), s_contested = Mark("contested");

    // By icon as well: where a ball makes a goal.
    private static readonly Texture?[] s_shots = [.. new[] { "shot-run", "shot", "shot", "shot-high", "shot-high" }.Select(Find)];

    private static readonly Texture? s_contestedShot = Find("shot-contested"), s_dive = Find("dive");

    // They lie on a plate that takes a colour, and keep their own. A kick is told before a run: one can run to most of the tiles around.
    private static readonly Texture?[] s_signs = [.. new[] { "run", "kick", "kick", "lob", "lob" }.Select(static name => Find("sign-" + name))];
    private static readonly Texture? s_runPlate = Find("plate-run"), s_kickPlate = Find("plate-kick");

    // The running colours of an armed power-up lie round the tile: what it is for stays as plain as ever.
    private static readonly Texture? s_armed = Find("frame-armed"), s_added = Find("frame-added");

    private static readonly Texture?[] s_badges = [.. new[] { "run", "kick", "kick", "lob", "lob" }.Select(static name => Find("badge-" + name))];
    private static readonly Texture? s_shotBadge = Find("badge-shot"), s_diveBadge = Find("badge-dive");

    /// <summary>Lies round an icon that is offered.</summary>
    public static Texture? HoverFrame { get; } = Find("hover-frame");

    public static Texture? Flash { get; } = Find("highlight");

    /// <returns>What takes the tile's colour, and the sign on it, if it hasn't one of its own.</returns>
    public static (Texture? Plate, Texture? Sign) Choose(int icon, TileOccupant occupant, TileMeaning meaning) => (meaning, occupant) switch
    {
        (TileMeaning.Subject, _) => ChooseReach(icon),
        (TileMeaning.Shot, TileOccupant.Opponent) => (s_contestedShot, null),
        (TileMeaning.Shot, _) => (s_shots[icon], null),
        (TileMeaning.Armed or TileMeaning.Added, _) => (meaning == TileMeaning.Added ? s_added : s_armed, Choose(icon, occupant, TileMeaning.Usual).Plate),
        (_, TileOccupant.Mate) => (s_taken[icon], null),
        (_, TileOccupant.Opponent) => (s_contested[icon], null),
        (TileMeaning.Dive, _) => (s_dive, null),
        _ => (Main[icon], null),
    };

    /// <summary>What somebody under the pointer could do there.</summary>
    public static (Texture? Plate, Texture? Sign) ChooseReach(int icon) => (icon is TileIcon.LowKick or TileIcon.Lob ? s_kickPlate : s_runPlate, s_signs[icon]);

    public static Texture? ChooseBadge(int icon, TileMeaning meaning) => meaning switch
    {
        TileMeaning.Shot => s_shotBadge,
        TileMeaning.Dive => s_diveBadge,
        _ => s_badges[icon],
    };

    public static Sprite? SpriteOf(int icon) => DataWrangler.GetSprite(Folder + s_names[icon]);

    // Two signs at once say more than a tile without any could.
    private static Texture?[] Mark(string suffix) =>
        [Find("move-" + suffix), Find("kick-" + suffix), Main[TileIcon.MoveAndLowKick], Find("lob-" + suffix), Main[TileIcon.MoveAndLob]];

    private static Texture? Find(string name) => DataWrangler.GetTexture(Folder + name);
}
