/*
 * Writes the icons to PNG files below an assets folder. The table All ties a path without its
 * ending to a drawing; Draw walks through it, has Paint make a square bitmap for each entry, and
 * saves it under that path. Three path pictures that are not square stand outside the table and go
 * through SavePath. Drawings in the table work in units of the icon box, while those given to
 * SavePath get a canvas that is not scaled here.
 */
using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Icons;

/// <summary>Every icon that the game finds by its path.</summary>
internal static class IconPictures
{
    /// <summary>
    /// Side of the square pictures in pixels, and the unit that SavePath multiplies for the others.
    /// </summary>
    private const int Size = 256;

    /// <summary>
    /// The key serves as file name as well as lookup name, so renaming one moves the picture too.
    /// Setting a key twice raises no error: the later drawing silently replaces the earlier.
    /// Entries written as calls, such as PitchArt.Offer, run while the table is built and return
    /// the drawing to use later.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<SKCanvas>> All { get; } = new Dictionary<string, Action<SKCanvas>>
    {
        ["DataFiles/powerup-icons/unknown"] = PowerupArt.Unknown,
        ["DataFiles/powerup-icons/one-touch"] = PowerupArt.OneTouch,
        ["DataFiles/powerup-icons/flash-run"] = PowerupArt.FlashRun,
        ["DataFiles/powerup-icons/iron-tackle"] = PowerupArt.IronTackle,
        ["DataFiles/powerup-icons/long-throw"] = PowerupArt.LongThrow,
        ["DataFiles/powerup-icons/perfect-timing"] = PowerupArt.PerfectTiming,
        ["DataFiles/powerup-icons/penalty-hunter"] = PowerupArt.PenaltyHunter,
        ["DataFiles/powerup-icons/quick-drop"] = PowerupArt.QuickDrop,
        ["DataFiles/powerup-icons/long-run"] = PowerupArt.LongRun,
        ["DataFiles/powerup-icons/long-pass"] = PowerupArt.LongPass,
        ["DataFiles/powerup-icons/rush-out"] = PowerupArt.RushOut,
        ["DataFiles/division-icons/division-noob"] = PlaceArt.FirstDivision,
        ["DataFiles/division-icons/division-bronze"] = DivisionArt.Bronze,
        ["DataFiles/division-icons/division-silver"] = DivisionArt.Silver,
        ["DataFiles/division-icons/division-gold"] = DivisionArt.Gold,
        ["DataFiles/division-icons/division-platinum"] = DivisionArt.Platinum,
        ["DataFiles/division-icons/division-diamond"] = DivisionArt.Diamond,

        ["Pictures/ladder/zone"] = LadderArt.Zone,
        ["Pictures/ladder/zone-ground"] = LadderArt.ZoneGround,
        ["Pictures/ladder/way"] = LadderArt.Way,
        ["Pictures/ladder/laurel"] = LadderArt.Laurel,
        ["Pictures/ladder/puff"] = LadderArt.Puff,
        ["Pictures/ladder/burst"] = LadderArt.Burst,
        ["Pictures/ladder/beam"] = LadderArt.Beam,
        ["Pictures/ladder/flare"] = LadderArt.Flare,

        ["Pictures/crests/no-logo"] = CrestArt.NoLogo,
        ["Pictures/crests/frame"] = CrestArt.Frame,

        ["Pictures/tiles/move"] = PitchArt.Offer(PitchArt.Way.Walk),
        ["Pictures/tiles/kick"] = PitchArt.Offer(PitchArt.Way.Kick),
        ["Pictures/tiles/lob"] = PitchArt.Offer(PitchArt.Way.Lob),
        ["Pictures/tiles/move-or-kick"] = PitchArt.Offer(PitchArt.Way.Walk, PitchArt.Way.Kick),
        ["Pictures/tiles/move-or-lob"] = PitchArt.Offer(PitchArt.Way.Walk, PitchArt.Way.Lob),
        ["Pictures/tiles/move-taken"] = PitchArt.Taken(PitchArt.Way.Walk),
        ["Pictures/tiles/kick-taken"] = PitchArt.Taken(PitchArt.Way.Kick),
        ["Pictures/tiles/lob-taken"] = PitchArt.Taken(PitchArt.Way.Lob),
        ["Pictures/tiles/move-contested"] = PitchArt.Contested(PitchArt.Way.Walk),
        ["Pictures/tiles/kick-contested"] = PitchArt.Contested(PitchArt.Way.Kick),
        ["Pictures/tiles/lob-contested"] = PitchArt.Contested(PitchArt.Way.Lob),
        ["Pictures/tiles/frame-armed"] = PitchArt.Armed(isNew: false),
        ["Pictures/tiles/frame-added"] = PitchArt.Armed(isNew: true),
        ["Pictures/tiles/plate-run"] = PitchArt.Reach(isRun: true),
        ["Pictures/tiles/plate-kick"] = PitchArt.Reach(isRun: false),
        ["Pictures/tiles/sign-run"] = PitchArt.OnPlate(PitchArt.Way.Walk),
        ["Pictures/tiles/sign-kick"] = PitchArt.OnPlate(PitchArt.Way.Kick),
        ["Pictures/tiles/sign-lob"] = PitchArt.OnPlate(PitchArt.Way.Lob),
        ["Pictures/tiles/dive"] = PitchArt.Dive,
        ["Pictures/tiles/shot-run"] = PitchArt.Shot(PitchArt.Way.Walk, contested: false),
        ["Pictures/tiles/shot"] = PitchArt.Shot(PitchArt.Way.Kick, contested: false),
        ["Pictures/tiles/shot-high"] = PitchArt.Shot(PitchArt.Way.Lob, contested: false),
        ["Pictures/tiles/shot-contested"] = PitchArt.Shot(PitchArt.Way.Kick, contested: true),
        ["Pictures/tiles/hover-frame"] = PitchArt.HoverFrame,
        ["Pictures/tiles/highlight"] = PitchArt.Highlight,
        ["Pictures/tiles/badge-run"] = PitchArt.Badge(PitchArt.Way.Walk),
        ["Pictures/tiles/badge-kick"] = PitchArt.Badge(PitchArt.Way.Kick),
        ["Pictures/tiles/badge-lob"] = PitchArt.Badge(PitchArt.Way.Lob),
        ["Pictures/tiles/badge-dive"] = PitchArt.DiveBadge,
        ["Pictures/tiles/badge-shot"] = PitchArt.Badge(PitchArt.Way.Kick, scores: true),

        ["Pictures/markers/ball"] = PitchArt.Ball,
        ["Pictures/markers/circle"] = PitchArt.Ring,
        ["Pictures/markers/circle-filled"] = PitchArt.Filled,
        ["Pictures/markers/circle-glow"] = PitchArt.Glow,
        ["Pictures/markers/circle-own"] = PitchArt.Own,
        ["Pictures/markers/shoot"] = PitchArt.Shoot,
        ["Pictures/markers/team"] = PitchArt.Team,
        ["Pictures/markers/team-rim"] = PitchArt.TeamRim,
        ["Pictures/markers/powerup-filled"] = PitchArt.Powered,
        ["Pictures/markers/selection"] = PitchArt.Selection,

        ["Pictures/paths/dot"] = PitchArt.Dot,
        ["Pictures/paths/flight"] = PitchArt.Flight,
        ["Pictures/paths/lob-warning"] = PitchArt.LobWarning,
    };

    /// <summary>
    /// Everything is drawn anew on each call, and nothing is kept in memory between pictures.
    /// </summary>
    public static void Draw(string assets)
    {
        foreach (var (path, draw) in All)
        {
            // Disposed at the end of each round, so one bitmap is held at a time.
            using var picture = Paint(draw, Size);
            // The slashes in the key become folders: Pictures/ladder/zone ends up as zone.png in
            // the folder Pictures/ladder below the assets.
            PictureFile.Save(picture, Path.Combine(assets, path + ".png"));
        }
        // These three are missing from All, so code that looks there will not find them. The
        // factors give 256 by 128 pixels for the two ribbons.
        SavePath("ribbon", PitchArt.Ribbon, 1, 0.5f);
        SavePath("ribbon-edge", PitchArt.RibbonEdge, 1, 0.5f);
        // Half as wide and twice as high as an icon: 128 by 512 pixels.
        SavePath("low-kick", PitchArt.LowKickArrow, 0.5f, 2);

        void SavePath(string name, Action<SKCanvas> draw, float width, float height)
        {
            // The drawing goes in without the scale that Paint adds, so it must use the pixel size
            // given here. The casts drop fractions, which matters once a factor does not divide
            // evenly.
            using var picture = PictureFile.Paint((int)(Size * width), (int)(Size * height), draw);
            PictureFile.Save(picture, Path.Combine(assets, $"Pictures/paths/{name}.png"));
        }
    }

    /// <summary>
    /// Paints one drawing at any size, also for callers outside Draw. The bitmap passes to the
    /// caller, who has to dispose it.
    /// </summary>
    public static SKBitmap Paint(Action<SKCanvas> draw, int size) => PictureFile.Paint(size, size, canvas =>
    {
        // Fits the whole icon box to the picture, so a drawing need not know the size. It has to
        // be set before the drawing runs.
        canvas.Scale(size / IconBrush.Box);
        draw(canvas);
    });
}
