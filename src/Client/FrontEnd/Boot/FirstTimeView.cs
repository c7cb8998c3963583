using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>The user's team before the goal, greeted from above. In a wide window it cheers as large as there is room, beside all else.</summary>
internal sealed class FirstTimeView
{
    private const float RibbonBottom = 202, WelcomeHeight = 76, Height = 452;

    public readonly TeamRibbonController Ribbon;
    public readonly Button Play;

    private readonly TeamGroup _team;
    private readonly TeamGroup _largeTeam;
    private readonly Shutter _heroes;
    private readonly Shutter[] _entrances;
    private TeamFormation? _formation;

    public FirstTimeView(SceneObject screen)
    {
        TitlePicture.Add(screen, hasHeroes: false).GoesAside = true;
        _heroes = TitlePicture.Add(screen).Object.AddShutter(speed: 2.5f, grows: false, isShown: true);
        var stage = new TitleStage(screen, TeamRibbonLayout.Size.X, Height, 84);
        var team = stage.Heroes.AddGroup("Team").At(Anchor.Bottom, 0, 452, 680, 460);
        _team = new TeamGroup(team);
        _team.Enliven();
        var largeTeam = stage.Heroes.AddGroup("Large team");
        largeTeam.Rect.Stretch(bottom: 60, top: -60);
        _largeTeam = TeamGroup.Fill(largeTeam, TeamPose.Crowding);

        Ribbon = stage.Room.AddTeamRibbon("Ribbon").At(Anchor.Bottom, 0, RibbonBottom, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
        Ribbon.Object.AddComponent<Pokable>();
        var kickOff = stage.Room.AddGroup("Kick-off");
        Play = kickOff.AddGroup("Size").GrowInWideWindow(560, 152).AddCustomButton("Play", LocMan.Get("FIRST_TIME_PLAY"), Theme.Buttons.Hero, icon: IconSet.Ball);
        var welcome = stage.Room.AddPanel("Welcome", Theme.Panels.Pill).Object;
        welcome.AddLabel("Text", LocMan.Get("FIRST_TIME_WELCOME"), Theme.Texts.CardTitle with { Size = 32 }).Fill(24, 6, 24, 6);
        _entrances = [AddEntrance(welcome, 3.5f), AddEntrance(Ribbon.Object, 5), AddEntrance(Play.Object, 4)];
        screen.WhenTurned(isWide =>
        {
            team.SetActive(!isWide);
            largeTeam.SetActive(isWide);
            kickOff.At(Anchor.Bottom, 0, 0, isWide ? TeamRibbonLayout.Size.X : 600, isWide ? 182 : 160);
            // In a tall window the team stands between it and the ribbon.
            welcome.At(Anchor.Bottom, 0, isWide ? Height - WelcomeHeight : 812, 520, WelcomeHeight);
            ShowTeam(_formation);
        });
    }

    /// <summary>Only in the poses that are seen: both want photographs of everybody.</summary>
    public void ShowTeam(TeamFormation? formation)
    {
        _formation = formation;
        (Play.App.Graphics.IsWide ? _largeTeam : _team).Show(formation);
    }

    /// <summary>The heroes of the first screens make room for the user's own.</summary>
    public void Enter()
    {
        _heroes.InstantShow();
        _heroes.Hide();
        foreach (var entrance in _entrances)
        {
            entrance.InstantHide();
            entrance.Show();
        }
    }

    private static Shutter AddEntrance(SceneObject element, float speed) => element.AddShutter(speed, isShown: true);
}
