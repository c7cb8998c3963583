namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>
/// What sets one stadium apart from the others: its ground, its colours and how many people come. Its tag is also that of
/// its picture, and the word in the middle of it that of its ground's sounds.
/// </summary>
public sealed record StadiumLook(string Tag, string Name, PitchSurface Surface)
{
    /// <summary>All stadiums that there are, from the village field to the great arena, in the order of the match scenes.</summary>
    public static IReadOnlyList<StadiumLook> All { get; } =
    [
        new("01-mud-stadium", "Muddy stadium", new MudSurface())
        {
            StandRows = 3, Seats = Color.Hex(0x9A7650), Steps = Color.Hex(0x7C6248),
            SkyTop = Color.Hex(0x7FB4D8), SkyLow = Color.Hex(0xE6EBDD),
            Outside = Color.Hex(0x7FA858), Corner = "HayBale", Surroundings = ["Tree", "TreeLarge", "Bush", "Pine", "HayBale"],
        },
        new("02-dirt-stadium", "Dirty stadium", new DirtSurface())
        {
            StandRows = 4, Seats = Color.Hex(0xD2703F), Steps = Color.Hex(0xA98A6B),
            SkyTop = Color.Hex(0x5FB0E8), SkyLow = Color.Hex(0xFCE6C2),
            Outside = Color.Hex(0xB8A868), Corner = "Tyres", Surroundings = ["Tree", "FencePlanks", "Bush", "House", "TreeLarge"],
        },
        new("03-concrete-stadium", "Concrete stadium", new ConcreteSurface())
        {
            StandRows = 6, Seats = Color.Hex(0x3F8F8A), Steps = Color.Hex(0x9AA3AD),
            SkyTop = Color.Hex(0x6AA2DA), SkyLow = Color.Hex(0xDDE9F2),
            Outside = Color.Hex(0xA8AEA8), Corner = "StreetLamp", Surroundings = ["House", "BrickWall", "StreetLamp", "Tree"],
        },
        new("04-pavement-stadium", "Paved stadium", new PavementSurface())
        {
            StandRows = 6, Seats = Color.Hex(0x8A4FA8), Steps = Color.Hex(0x8C8795),
            SkyTop = Color.Hex(0x5C8FE0), SkyLow = Color.Hex(0xFAD9D0),
            Outside = Color.Hex(0xB8A69C), Corner = "StreetLamp", Surroundings = ["House", "House", "TreeLarge", "StreetLamp"],
        },
        new("05-grass-stadium", "Grassy stadium", new GrassSurface())
        {
            StandRows = 7, Seats = Color.Hex(0x4A66C8), Steps = Color.Hex(0x7E8BB4),
            SkyTop = Color.Hex(0x3F9BF0), SkyLow = Color.Hex(0xCFEBFF),
            Outside = Color.Hex(0x6FB45A), Corner = "Floodlight", Surroundings = ["TreeLarge", "Tree", "Pine", "TreeLarge"],
        },
    ];

    /// <summary>"01-mud-stadium" stands on mud.</summary>
    public string Ground => Tag.Split('-')[1];

    public required int StandRows { get; init; }

    public required Color Seats { get; init; }

    public required Color Steps { get; init; }

    public required Color SkyTop { get; init; }

    public required Color SkyLow { get; init; }

    /// <summary>The ground behind the stands.</summary>
    public required Color Outside { get; init; }

    /// <summary>The prop that stands in each corner behind the seats.</summary>
    public required string Corner { get; init; }

    /// <summary>The props that stand around in a loose row.</summary>
    public required string[] Surroundings { get; init; }
}
