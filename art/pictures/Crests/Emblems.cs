using Zendria.Pictures.Masks;

namespace Zendria.Pictures.Crests;

/// <summary>What can stand on a crest, by tag.</summary>
internal static class Emblems
{
    public static IReadOnlyDictionary<string, Action<MaskPen>> All { get; } = new Dictionary<string, Action<MaskPen>>
    {
        ["star"] = Things.Star,
        ["ball"] = Things.Ball,
        ["crown"] = Things.Crown,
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
        ["anchor"] = Things.Anchor,
        ["ship"] = Things.Ship,
        ["castle"] = Things.Castle,
        ["swords"] = Things.Swords,
        ["hammers"] = Things.Hammers,
        ["key"] = Things.Key,
        ["wheel"] = Things.Wheel,
        ["trophy"] = Things.Trophy,
        ["heart"] = Things.Heart,
        ["rocket"] = Things.Rocket,
    };
}
