using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>Every division has the colour of its badge, from the rookies' wood to the best ones' violet.</summary>
internal static class DivisionLook
{
    private static readonly PanelStyle[] s_plates =
    [
        Dye(Color.Hex(0xD79A5E), Color.Hex(0x8E5A2E)),
        Dye(Color.Hex(0xF0895C), Color.Hex(0xA8401F)),
        Dye(Color.Hex(0xB9C8E2), Color.Hex(0x6A7CA3)),
        Dye(Color.Hex(0xFFCB45), Color.Hex(0xD97E12)),
        Dye(Color.Hex(0x66DDCB), Color.Hex(0x178588)),
        Dye(Color.Hex(0xB084FF), Color.Hex(0x5A2CCB)),
    ];

    public static PanelStyle PlateOf(Division division) => s_plates[(division.Id + 1) % s_plates.Length];

    /// <summary>The darker the deeper.</summary>
    public static PanelStyle PillarOf(Division division)
    {
        var (light, dark) = (PlateOf(division).Upper, PlateOf(division).Lower);
        return new PanelStyle(0, Color.Lerp(light, dark, 0.6f), Color.Lerp(dark, Theme.Colors.Night, 0.5f)) { Border = 6, BorderColor = Theme.Colors.Ink };
    }

    /// <summary>The light in which a division's rung stands.</summary>
    public static Color LightOf(Division division) => Color.Lerp(PlateOf(division).Upper, Color.White, 0.72f);

    private static PanelStyle Dye(Color upper, Color lower) => Theme.Panels.Ribbon with
    {
        Radius = 34, Upper = upper, Lower = lower, LipColor = Color.Lerp(lower, Theme.Colors.Ink, 0.45f),
    };
}
