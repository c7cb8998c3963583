using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>Two of the team beside a list in a wide window, above the one button that the screen has. In a tall window there is only the button.</summary>
internal sealed class TeamSide
{
    private const float Width = 600, WideButtonHeight = 150;

    private readonly SceneObject _place;
    private readonly TeamPhoto _photo;

    /// <param name="halves">Has the list already.</param>
    /// <param name="pose">What the two do.</param>
    public TeamSide(SceneObject halves, TeamPose pose)
    {
        _place = halves.AddGroup("Side").Wide(Width).AddStack("Rows", gap: 20, margin: 0);
        var photo = _place.AddGroup("Photo");
        _photo = new TeamPhoto(photo, pose);
        halves.WhenTurned(isWide =>
        {
            photo.SetActive(isWide);
            _place.Parent!.SetActive(isWide || _place.Children.Count > 1);
            ShowTeam();
        });
    }

    /// <param name="text">On the button.</param>
    /// <param name="icon">Before the text.</param>
    /// <param name="height">In a tall window.</param>
    public CustomButton AddButton(string text, Icon icon, float height)
    {
        var button = _place.AddCustomButton("Button", text, Theme.Buttons.Play, icon: icon);
        var side = _place.Parent!.Tall(height);
        side.SetActive(true);
        side.WhenTurned(isWide => button.Tall(isWide ? WideButtonHeight : height));
        return button;
    }

    /// <summary>They may wear something new.</summary>
    public void ShowTeam()
    {
        if (_place.Scene.App.Graphics.IsWide) _photo.Show(IUserSession.Current?.TeamManager.DefaultFormation);
    }
}
