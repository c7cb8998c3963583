using Zendria.Engine.Graphics;

namespace Zendria.Engine.Ui.Styling;

/// <summary>Faces of switches, sliders and fields.</summary>
public static class SwitchStyles
{
    private static readonly PanelStyle s_off = new(40, Palette.Stone.Mix(Palette.Ink, 0.25f), Palette.Stone)
    {
        Border = 4, BorderColor = Palette.Ink, Hollow = 0.4f,
    };

    private static readonly PanelStyle[] s_tracks =
    [
        s_off,
        s_off with { Upper = Palette.GrassDeep, Lower = Palette.Grass },
        s_off with { Upper = Palette.Stone, Lower = Palette.Stone.Mix(Palette.Snow, 0.4f), BorderColor = Palette.Stone.Mix(Palette.Ink, 0.4f), Hollow = 0.15f },
    ];

    private static readonly PanelStyle[] s_ringed = [.. s_tracks.Select(track => track with { Ring = Palette.Sun })];

    public static readonly PanelStyle Knob = new(40, Palette.Snow, Palette.Stone.Mix(Palette.Snow, 0.45f))
    {
        Border = 4, BorderColor = Palette.Ink, Lip = 3, LipColor = Palette.Stone, Rim = 1, Shadow = 4,
    };

    public static readonly PanelStyle Fill = new(40, Palette.Sun, Palette.SunDeep) { Gloss = 0.25f, Rim = 0.5f };

    public static readonly PanelStyle Field = new(20, Palette.Snow.Mix(Palette.Sand, 0.25f), Palette.Snow)
    {
        Border = 4, BorderColor = Palette.Ink, Hollow = 0.2f,
    };

    public static readonly PanelStyle FieldActive = Field with { Upper = Palette.Snow, Ring = Palette.Sun };

    public static readonly PanelStyle FieldDisabled = Field with
    {
        Upper = Palette.Sand, Lower = Palette.Sand, BorderColor = Palette.Bark.Mix(Palette.Sand, 0.4f), Hollow = 0.1f,
    };

    public static readonly PanelStyle Thumb = new(8, Palette.Bark, Palette.Bark);

    internal static PanelStyle Track(bool on, ControlState state, bool focused) =>
        (focused ? s_ringed : s_tracks)[state == ControlState.Disabled ? 2 : on ? 1 : 0];
}
