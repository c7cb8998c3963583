/*
 * Builds the looks of tracks, knobs, fields and scroll bars once from Theme.Colors. Track chooses
 * among four track faces, or their ringed copies, by one computed index; the other styles are used
 * directly. Fields are set in the order they are written, so s_off, s_disabled, s_tracks and
 * s_ringed must keep theirs, and Field must precede its two variants.
 */
namespace Zendria.Engine.Ui.Styling;

/// <summary>Faces of switches, sliders and fields.</summary>
public static class SwitchStyles
{
    /// <summary>
    /// A hollow and no lip make the track look sunk in, where the knob with its lip stands out.
    /// </summary>
    private static readonly PanelStyle s_off = new(40, Theme.Colors.Stone.Mix(Theme.Colors.Ink, 0.25f), Theme.Colors.Stone)
    {
        Border = 4, BorderColor = Theme.Colors.Ink, Hollow = 0.4f,
    };

    private static readonly PanelStyle s_disabled = s_off with
    {
        Upper = Theme.Colors.Stone, Lower = Theme.Colors.Stone.Mix(Theme.Colors.Snow, 0.4f),
        BorderColor = Theme.Colors.Stone.Mix(Theme.Colors.Ink, 0.4f), Hollow = 0.15f,
    };

    // Off and on, then the same while disabled.
    private static readonly PanelStyle[] s_tracks =
    [
        s_off,
        s_off with { Upper = Theme.Colors.GrassDeep, Lower = Theme.Colors.Grass },
        s_disabled,
        s_disabled with { Upper = Theme.Colors.Grass.Mix(Theme.Colors.Snow, 0.35f), Lower = Theme.Colors.Grass.Mix(Theme.Colors.Snow, 0.6f) },
    ];

    /// <summary>
    /// Keeps the order of s_tracks, so the same index fits both arrays.
    /// </summary>
    private static readonly PanelStyle[] s_ringed = [.. s_tracks.Select(track => track with { Ring = Theme.Colors.Sun })];

    /// <summary>
    /// The radius is cut to half the shorter side, so a square rectangle gives a round knob.
    /// </summary>
    public static readonly PanelStyle Knob = new(40, Theme.Colors.Snow, Theme.Colors.Stone.Mix(Theme.Colors.Snow, 0.45f))
    {
        Border = 4, BorderColor = Theme.Colors.Ink, Lip = 3, LipColor = Theme.Colors.Stone, Rim = 1, Shadow = 4,
    };

    public static readonly PanelStyle Fill = new(40, Theme.Colors.Sun, Theme.Colors.SunDeep) { Gloss = 0.25f, Rim = 0.5f };

    public static readonly PanelStyle Field = new(20, Theme.Colors.Snow.Mix(Theme.Colors.Sand, 0.25f), Theme.Colors.Snow)
    {
        Border = 4, BorderColor = Theme.Colors.Ink, Hollow = 0.2f,
    };

    /// <summary>
    /// The ring is painted 6 units beyond the rectangle, so it needs room around the field.
    /// </summary>
    public static readonly PanelStyle FieldActive = Field with { Upper = Theme.Colors.Snow, Ring = Theme.Colors.Sun };

    /// <summary>
    /// Border and radius stay as in Field, so disabling doesn't change the outline.
    /// </summary>
    public static readonly PanelStyle FieldDisabled = Field with
    {
        Upper = Theme.Colors.Sand, Lower = Theme.Colors.Sand, BorderColor = Theme.Colors.Bark.Mix(Theme.Colors.Sand, 0.4f), Hollow = 0.1f,
    };

    /// <summary>
    /// Without border, lip or shadow, only the shaded face is painted.
    /// </summary>
    public static readonly PanelStyle ScrollBar = new(7, Theme.Colors.Ink, Theme.Colors.Night);

    public static readonly PanelStyle Thumb = new(4, Theme.Colors.Snow, Theme.Colors.Stone.Mix(Theme.Colors.Snow, 0.45f));

    /// <summary>
    /// Adds 2 for disabled and 1 for on, so on and disabled gives 3. Hovered and pressed look like
    /// normal.
    /// </summary>
    internal static PanelStyle Track(bool on, ControlState state, bool focused) =>
        (focused ? s_ringed : s_tracks)[(state == ControlState.Disabled ? 2 : 0) + (on ? 1 : 0)];
}
