/*
 * Holds one PanelStyle for each ControlState, and a second set with a focus ring. Both
 * constructors fill the arrays in the order of the enum, and Face only picks an entry, so asking
 * for a face creates nothing. DisabledFace runs after the constructor and replaces its entry in
 * both sets.
 */
namespace Zendria.Engine.Ui.Styling;

/// <summary>The faces of a button. All states derive from one pair of colours.</summary>
public sealed class ButtonStyle
{
    /// <summary>
    /// Indexed by ControlState: normal, hovered, pressed, disabled. A new state needs an entry here
    /// in both constructors.
    /// </summary>
    private readonly PanelStyle[] _faces;
    private readonly PanelStyle[] _ringed;

    /// <summary>
    /// The pressed face sinks by what its lip loses. With a lip of 7 it sinks 5 and keeps 2, so the
    /// face moves down without changing height.
    /// </summary>
    public ButtonStyle(Color upper, Color lower, float radius = 24, float border = 5, float lip = 7)
    {
        var normal = new PanelStyle(radius, upper, lower)
        {
            Border = border, BorderColor = Theme.Colors.Ink, Lip = lip, LipColor = lower.Mix(Theme.Colors.Ink, 0.38f),
            Gloss = 0.2f, Rim = 0.5f, Shadow = 7,
        };
        _faces =
        [
            normal,
            normal with { Upper = upper.Mix(Color.White, 0.28f), Lower = lower.Mix(Color.White, 0.16f) },
            normal with
            {
                Upper = lower.Mix(upper, 0.35f), Lower = lower.Mix(upper, 0.15f),
                Sink = lip - 2, Lip = 2, Gloss = 0.08f, Rim = 0, Hollow = 0.25f, Shadow = 3,
            },
            normal with
            {
                Upper = Theme.Colors.Stone, Lower = Theme.Colors.Stone.Mix(Theme.Colors.Ink, 0.16f), LipColor = Theme.Colors.Stone.Mix(Theme.Colors.Ink, 0.4f),
                BorderColor = Theme.Colors.Ink.Mix(Theme.Colors.Stone, 0.3f), Gloss = 0.12f, Rim = 0.25f,
            },
        ];
        _ringed = [.. _faces.Select(face => face with { Ring = Theme.Colors.Sun })];
    }

    /// <summary>A button that looks like a row of a list.</summary>
    public ButtonStyle(PanelStyle normal, PanelStyle chosen)
    {
        // The pressed entry is built from chosen but sinks by normal's lip less 1, so the face
        // keeps its height only if both styles share border and lip.
        _faces =
        [
            normal,
            normal with { Upper = chosen.Upper.Mix(normal.Upper, 0.5f), Lower = chosen.Lower.Mix(normal.Lower, 0.5f), BorderColor = chosen.BorderColor },
            chosen with { Sink = normal.Lip - 1, Lip = 1, Hollow = 0.15f },
            normal with { Upper = Theme.Colors.Sand, Lower = Theme.Colors.Sand, Rim = 0 },
        ];
        _ringed = [.. _faces.Select(face => face with { Ring = Theme.Colors.Sun })];
    }

    /// <summary>In place of the grey that says "not now".</summary>
    public PanelStyle DisabledFace
    {
        // Both arrays change together, or a focused disabled button would still show the old face.
        init => (_faces[(int)ControlState.Disabled], _ringed[(int)ControlState.Disabled]) = (value, value with { Ring = Theme.Colors.Sun });
    }

    public TextStyle Text { get; init; } = Theme.Texts.Button;

    /// <summary>
    /// A state outside the four values throws, as the index isn't checked.
    /// </summary>
    public PanelStyle Face(ControlState state, bool focused = false) => (focused ? _ringed : _faces)[(int)state];
}
