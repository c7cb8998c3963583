using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>The one button of a screen with a list, below that. In a wide window both stand side by side, and two of the team above the button.</summary>
internal sealed class TeamSide
{
    private const float Width = 600, WideButtonHeight = 150;

    public readonly CustomButton Button;

    private readonly SceneObject _place;
    private readonly TeamPhoto _photo;

    /// <param name="halves">Has the list already.</param>
    /// <param name="pose">What the two do.</param>
    /// <param name="text">On the button.</param>
    /// <param name="icon">Before the text.</param>
    /// <param name="height">Of the button in a tall window.</param>
    public TeamSide(SceneObject halves, TeamPose pose, string text, Icon icon, float height)
    {
        _place = halves.AddGroup("Side").Tall(height).Wide(Width);
        var rows = _place.AddStack("Rows", gap: 20, margin: 0);
        var photo = rows.AddGroup("Photo");
        _photo = new TeamPhoto(photo, pose);
        Button = rows.AddCustomButton("Button", text, Theme.Buttons.Play, icon: icon);
        _place.WhenTurned(isWide =>
        {
            photo.SetActive(isWide);
            Button.Tall(isWide ? WideButtonHeight : height);
            ShowTeam();
        });
    }

    /// <summary>They may wear something new.</summary>
    public void ShowTeam()
    {
        if (_place.Scene.App.Graphics.IsWide) _photo.Show(IUserSession.Current?.TeamManager.DefaultFormation);
    }
}
