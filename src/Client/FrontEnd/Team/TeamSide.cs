using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>Some of the team beside what a screen is about, in a wide window.</summary>
internal static class TeamSide
{
    public const float Width = 600;

    private const float WideButtonHeight = 150;

    /// <summary>A large column, for what stays one column of rows. In a wide window the team has the other half.</summary>
    public static SceneObject AddColumn(SceneObject place, TeamPose pose, float air = 0)
    {
        var halves = place.AddHalves("Halves");
        var column = halves.AddGroup("Place").AddLargeColumn();
        OwnTeamPhoto.Add(halves, pose, air);
        return column;
    }

    /// <summary>Two of the team above the one button that the screen has. In a tall window there is only the button.</summary>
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
