using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Boot;

internal sealed class FirstTimeView
{
    public readonly TeamRibbonController Ribbon;
    public readonly Button Play;
    public readonly TeamGroup Team;

    private readonly Shutter _heroes;
    private readonly Shutter[] _entrances;

    public FirstTimeView(SceneObject screen)
    {
        TitlePicture.Add(screen, hasHeroes: false);
        var heroes = TitlePicture.Add(screen).Object;
        _heroes = heroes.AddShutter(speed: 2.5f, grows: false, isShown: true);
        GameLogo.Add(screen, LocMan.Get("GAME_NAME"));
        Team = new TeamGroup(screen.AddGroup("Team").At(Anchor.Bottom, 0, 452, 680, 460));
        Team.Enliven();
        Ribbon = screen.AddTeamRibbon("Ribbon").At(Anchor.Bottom, 0, 286, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
        Ribbon.Object.AddComponent<Pokable>();
        Play = screen.AddCustomButton("Play", LocMan.Get("FIRST_TIME_PLAY"), Theme.Buttons.Hero, icon: IconSet.Ball).At(Anchor.Bottom, 0, 84, 600, 160);
        var welcome = screen.AddPanel("Welcome", Theme.Panels.Pill).At(Anchor.Bottom, 0, 896, 520, 76).Object;
        welcome.AddLabel("Text", LocMan.Get("FIRST_TIME_WELCOME"), Theme.Texts.CardTitle with { Size = 32 }).Fill(24, 6, 24, 6);
        _entrances = [AddEntrance(welcome, 3.5f), AddEntrance(Ribbon.Object, 5), AddEntrance(Play.Object, 4)];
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
