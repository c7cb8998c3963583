using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Tells that the computer plays for a manager: a robot and a word.</summary>
internal sealed class ComputerSign
{
    public const float Height = 40;

    private const float Robot = 44, Edge = 14;

    private static readonly PanelStyle s_ground = new(20, Color.Lerp(Theme.Colors.Sky, Theme.Colors.Snow, 0.8f), Color.Lerp(Theme.Colors.Sky, Theme.Colors.Snow, 0.65f))
    {
        Border = 3, BorderColor = Theme.Colors.SkyDeep,
    };

    private readonly Panel _ground;
    private readonly Label _word;

    public ComputerSign(SceneObject parent, string text)
    {
        _ground = parent.AddPanel("Computer", s_ground);
        _ground.CatchesPointer = false;
        _word = Object.AddLabel("Word", text, Theme.Texts.Strong with { Size = 21 }, TextAlign.Left).Fill(Robot + 2, 2, 0, 3);
        _word.Wraps = false;
        Object.AddIcon(IconSet.Robot).At(Anchor.Left, -2, 1, Robot, Robot);
    }

    public SceneObject Object => _ground.Object;

    public float Width => Robot + 2 + MathF.Ceiling(_word.PreferredWidth) + Edge;

    /// <summary>Leaves the word out where it has no room.</summary>
    /// <returns>The width that is taken.</returns>
    public float FitInto(float room) => (_ground.Enabled = _word.Enabled = Width <= room) ? Width : Robot;
}
