/*
 * Lists the emblems by tag and points each tag at the method that paints it. Nothing is drawn
 * while the table is built; CrestPictures walks through it and calls each method with a pen. The
 * tags also become file names, so "star" leads to star.png and star-thumb.png, and renaming a tag
 * renames its pictures.
 */
using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Crests;

/// <summary>What can stand on a crest, by tag.</summary>
internal static class Emblems
{
    /// <summary>
    /// Tags are set through the indexer, so a repeated one replaces the earlier entry without an
    /// error.
    /// </summary>
    public static IReadOnlyDictionary<string, Action<MaskPen>> All { get; } = new Dictionary<string, Action<MaskPen>>
    {
        ["star"] = Prizes.Star,
        ["ball"] = Prizes.Ball,
        ["crown"] = Prizes.Crown,
        ["eagle"] = Beasts.Eagle,
        ["lion"] = Heads.Lion,
        ["wolf"] = Heads.Wolf,
        ["bull"] = Heads.Bull,
        ["fox"] = Heads.Fox,
        ["bear"] = Heads.Bear,
        ["shark"] = Beasts.Shark,
        ["rooster"] = Beasts.Rooster,
        ["owl"] = Heads.Owl,
        ["bee"] = Beasts.Bee,
        ["paw"] = Beasts.Paw,
        ["skull"] = Beasts.Skull,
        ["bolt"] = Nature.Bolt,
        ["flame"] = Nature.Flame,
        ["sun"] = Nature.Sun,
        ["moon"] = Nature.Moon,
        ["mountain"] = Nature.Mountain,
        ["wave"] = Nature.Wave,
        ["tree"] = Nature.Tree,
        ["rose"] = Nature.Rose,
        ["clover"] = Nature.Clover,
        ["anchor"] = Tools.Anchor,
        ["ship"] = Tools.Ship,
        ["castle"] = Tools.Castle,
        ["swords"] = Tools.Swords,
        ["hammers"] = Tools.Hammers,
        ["key"] = Tools.Key,
        ["wheel"] = Tools.Wheel,
        ["trophy"] = Prizes.Trophy,
        ["heart"] = Prizes.Heart,
        ["rocket"] = Tools.Rocket,
    };
}
