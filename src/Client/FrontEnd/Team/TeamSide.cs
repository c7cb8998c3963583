using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>Two of the team beside a list in a wide window, above the one button that the screen has. In a tall window there is only the button.</summary>
internal static class TeamSide
{
    public const float Width = 600;

    private const float WideButtonHeight = 150;

    /// <param name="halves">Has the list already.</param>
    /// <param name="pose">What the two do.</param>
    /// <param name="text">On the button.</param>
    /// <param name="icon">Before the text.</param>
    /// <param name="height">Of the button in a tall window.</param>
    public static CustomButton Add(SceneObject halves, TeamPose pose, string text, Icon icon, float height)
    {
        var rows = halves.AddGroup("Side").Wide(Width).Tall(height).AddStack("Rows", gap: 20, margin: 0);
        OwnTeamPhoto.Add(rows, pose);
        var button = rows.AddCustomButton("Button", text, Theme.Buttons.Play, icon: icon);
        rows.WhenTurned(isWide => button.Tall(isWide ? WideButtonHeight : height));
        return button;
    }
}
