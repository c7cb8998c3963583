using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;

namespace Zendria.Engine.Ui.Styling;

/// <summary>The faces of a button. All states derive from one pair of colours.</summary>
public sealed class ButtonStyle
{
    private const float Lip = 7;

    private readonly PanelStyle[] _faces;
    private readonly PanelStyle[] _ringed;

    public ButtonStyle(Color upper, Color lower, float radius = 24)
    {
        var normal = new PanelStyle(radius, upper, lower)
        {
            Border = 5, BorderColor = Palette.Ink, Lip = Lip, LipColor = lower.Mix(Palette.Ink, 0.38f),
            Gloss = 0.2f, Rim = 0.5f, Shadow = 7,
        };
        _faces =
        [
            normal,
            normal with { Upper = upper.Mix(Color.White, 0.28f), Lower = lower.Mix(Color.White, 0.16f) },
            normal with
            {
                Upper = lower.Mix(upper, 0.35f), Lower = lower.Mix(upper, 0.15f),
                Sink = Lip - 2, Lip = 2, Gloss = 0.08f, Rim = 0, Hollow = 0.25f, Shadow = 3,
            },
            normal with
            {
                Upper = Palette.Stone, Lower = Palette.Stone.Mix(Palette.Ink, 0.16f), LipColor = Palette.Stone.Mix(Palette.Ink, 0.4f),
                BorderColor = Palette.Ink.Mix(Palette.Stone, 0.3f), Gloss = 0.12f, Rim = 0.25f,
            },
        ];
        _ringed = [.. _faces.Select(face => face with { Ring = Palette.Sun })];
    }

    /// <summary>A button that looks like a row of a list.</summary>
    public ButtonStyle(PanelStyle normal, PanelStyle chosen)
    {
        _faces =
        [
            normal,
            normal with { Upper = chosen.Upper.Mix(normal.Upper, 0.5f), Lower = chosen.Lower.Mix(normal.Lower, 0.5f), BorderColor = chosen.BorderColor },
            chosen with { Sink = normal.Lip - 1, Lip = 1, Hollow = 0.15f },
            normal with { Upper = Palette.Sand, Lower = Palette.Sand, Rim = 0 },
        ];
        _ringed = [.. _faces.Select(face => face with { Ring = Palette.Sun })];
    }

    public TextStyle Text { get; init; } = TextStyles.Button;

    public PanelStyle Face(ControlState state, bool focused = false) => (focused ? _ringed : _faces)[(int)state];
}
