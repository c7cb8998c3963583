using System.Numerics;

namespace Zendria.Core.Customization;

/// <summary>A kit as one sees it from afar: no pattern, only how much there is of which colour.</summary>
/// <param name="First">The shirt's first colour, as (L, a, b).</param>
/// <param name="Second">Its second one.</param>
/// <param name="SecondShare">How much of the shirt has the second one.</param>
/// <param name="Shorts">The first colour of the shorts.</param>
public sealed record KitLook(Vector3 First, Vector3 Second, float SecondShare, Vector3 Shorts)
{
    public const string PlayersSet = "jersey-primary", GoalkeeperSet = "jersey-alternative";

    public const float LeastSum = 60;

    private const float LeastFirstDifference = 25;

    /// <summary>Red and orange shirts are this far apart. Below, one has to look twice.</summary>
    private const float LeastShirtDifference = 28;

    private const float LeastNameDifference = 20;

    private const float MainShare = 0.4f, LeastVividness = 25;

    private const float ClearShirts = 40, ClearShorts = 20;

    /// <summary>Of shirt and sleeves together. A shirt that isn't here shows both colours alike.</summary>
    private static readonly Dictionary<string, float> s_secondShares = new()
    {
        ["plain"] = 0.1f, ["chevron"] = 0.22f, ["zigzag"] = 0.22f, ["centre-stripe"] = 0.26f, ["sash"] = 0.26f, ["pinstripes"] = 0.27f,
        ["cross"] = 0.29f, ["chest-band"] = 0.3f, ["stripes"] = 0.32f, ["fade"] = 0.41f, ["raglan"] = 0.42f, ["quarters"] = 0.43f,
        ["waves"] = 0.45f, ["brush"] = 0.47f, ["hoops"] = 0.5f, ["halves"] = 0.54f, ["checks"] = 0.54f, ["diamonds"] = 0.54f,
    };

    /// <summary>The shirts that everybody calls by their first colour.</summary>
    public static IReadOnlyList<string> PlainestShirts { get; } = [.. s_secondShares.Keys.Where(static shirt => s_secondShares[shirt] < 0.35f)];

    /// <summary>Grass, a teal court and sand have them, too: one looks twice for whoever wears them there.</summary>
    public static IReadOnlyList<string> GroundColors { get; } = ["lime", "clover", "emerald", "forest", "mint", "lagoon", "petrol", "amber", "sand"];

    /// <summary>The first match is somebody's first look at the game: nobody plays it in these.</summary>
    public static IReadOnlyList<string> DullColors { get; } = ["slate", "silver", "black", "white", "cream", .. GroundColors];

    public static bool IsDull(CustomizationInstance? team) => HasShirtIn(DullColors, team);

    /// <summary>Whether players or goalkeeper wear one of the colours.</summary>
    public static bool HasShirtIn(IReadOnlyList<string> colors, CustomizationInstance? team) =>
        new[] { PlayersSet, GoalkeeperSet }.Any(set => colors.Contains(team?.getSlotData("jersey-shirt", set)?.getColor("primary")?.Tag));

    /// <param name="team">None looks like what is painted without colours.</param>
    /// <param name="set">Players and goalkeeper have one each.</param>
    public static KitLook Of(CustomizationInstance? team, string set)
    {
        var shirt = team?.getSlotData("jersey-shirt", set);
        return new(
            ToLab(shirt?.getColor("primary")), ToLab(shirt?.getColor("secondary")),
            s_secondShares.GetValueOrDefault(shirt?.ChosenNodeTag ?? "", 0.5f),
            ToLab(team?.getSlotData("jersey-shorts", set)?.getColor("primary")));
    }

    /// <summary>All in one shade of grey.</summary>
    public static KitLook Grey(float light)
    {
        var color = LabColor.FromRgb(new(light));
        return new(color, color, 0, color);
    }

    /// <summary>How surely nobody takes a player of one team for one of the other, nor for its goalkeeper: 1 is sure.</summary>
    public static float Compare(CustomizationInstance? one, CustomizationInstance? other)
    {
        var (players, others) = (Of(one, PlayersSet), Of(other, PlayersSet));
        if (players.ClashesWith(others)) return 0;
        var keepers = (players.DiffersFrom(Of(other, GoalkeeperSet)) ? 0.25f : 0) + (others.DiffersFrom(Of(one, GoalkeeperSet)) ? 0.25f : 0);
        return keepers + 0.25f * Math.Min(1, players.DifferenceTo(others) / ClearShirts)
            + 0.25f * Math.Min(1, LabColor.Difference2000(players.Shorts, others.Shorts) / ClearShorts);
    }

    /// <summary>In a match, one side has to change its shirts.</summary>
    public bool ClashesWith(KitLook other)
    {
        var differences = CompareColors(other);
        // The first colours alone say little where a shirt is mostly in the second one.
        return differences.Sum() < LeastSum || differences[0] < LeastFirstDifference || !DiffersFrom(other);
    }

    /// <summary>First colours, first and other second one, second ones, second and other first one, by their weight.</summary>
    public float[] CompareColors(KitLook other) =>
    [
        LabColor.Difference2000(First, other.First), LabColor.Difference2000(First, other.Second) * 0.5f,
        LabColor.Difference2000(Second, other.Second) * 0.25f, LabColor.Difference2000(Second, other.First) * 0.5f,
    ];

    public bool DiffersFrom(KitLook other) => DifferenceTo(other) >= LeastShirtDifference && !SharesColor(other);

    /// <summary>How far the shirts' colours are apart: the way that they have to go until both shirts have as much of each.</summary>
    public float DifferenceTo(KitLook other)
    {
        var (first, otherFirst) = (1 - SecondShare, 1 - other.SecondShare);
        // Each bit more that stays first costs the same, so the best is as little or as much as there can be.
        return Math.Min(Cost(Math.Max(0, first - other.SecondShare)), Cost(Math.Min(first, otherFirst)));

        float Cost(float stays) =>
            stays * LabColor.Difference2000(First, other.First) + (first - stays) * LabColor.Difference2000(First, other.Second)
            + (otherFirst - stays) * LabColor.Difference2000(Second, other.First)
            + (other.SecondShare - first + stays) * LabColor.Difference2000(Second, other.Second);
    }

    /// <summary>Two teams are both "in orange" when half of their shirts is, whatever the other half may be. White and black go with everything.</summary>
    private bool SharesColor(KitLook other) =>
        MainColors.Any(one => other.MainColors.Any(color => HaveOneName(one, color)));

    /// <summary>Light and dark green are both green: what counts is the hue, and of the lightness only half.</summary>
    private static bool HaveOneName(Vector3 one, Vector3 other)
    {
        var closer = new Vector3((one.X - other.X) / 4, 0, 0);
        return LabColor.Difference2000(one, other) < LeastFirstDifference
            || LabColor.Difference2000(one - closer, other + closer) < LeastNameDifference;
    }

    private IEnumerable<Vector3> MainColors
    {
        get
        {
            if (1 - SecondShare >= MainShare && IsVivid(First)) yield return First;
            if (SecondShare >= MainShare && IsVivid(Second)) yield return Second;
        }
    }

    private static bool IsVivid(Vector3 color) => new Vector2(color.Y, color.Z).Length() >= LeastVividness;

    private static Vector3 ToLab(PresetColor? color) =>
        LabColor.FromRgb(color is null ? Vector3.UnitX + Vector3.UnitZ : new Vector3(color.R, color.G, color.B) / 255);
}
