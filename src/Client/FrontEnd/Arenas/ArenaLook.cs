/*
 * Gives each arena's card a frame colour by mapping the arena's id to a fixed table of panel
 * styles, all dyed from the same ribbon.
 */
using Zendria.Core.Records.Matches;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>Every arena has a colour of its own, from the friendly field to the great stadium.</summary>
internal static class ArenaLook
{
    private static readonly PanelStyle[] s_frames =
    [
        Dye(Theme.Colors.Grape, Theme.Colors.GrapeDeep),
        Dye(Color.Hex(0xA6D65A), Color.Hex(0x4F8A34)),
        Dye(Color.Hex(0xFFC35C), Color.Hex(0xC9691E)),
        Dye(Color.Hex(0x6FE0D0), Color.Hex(0x167F92)),
        Dye(Color.Hex(0xF59AC8), Color.Hex(0x9A3A9E)),
        Dye(Color.Hex(0xFFD95A), Color.Hex(0xD9303C)),
    ];

    /// <summary>
    /// Id -1 or below gives the first frame, 0 the second and 4 the last. From 5 on the colours
    /// begin again.
    /// </summary>
    public static PanelStyle FrameOf(Arena arena) => s_frames[Math.Max(0, arena.ArenaId + 1) % s_frames.Length];

    private static PanelStyle Dye(Color upper, Color lower) => Theme.Panels.Ribbon with
    {
        Radius = 36, Border = 6, Lip = 12, Upper = upper, Lower = lower, LipColor = Color.Lerp(lower, Theme.Colors.Ink, 0.45f), Shadow = 12,
    };
}
