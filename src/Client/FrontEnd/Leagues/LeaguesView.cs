/*
 * Builds the screen of the leagues: a frame with a purse, a busy ball, and a group with the list
 * and the button for a new one. The constructor makes it all once, and the owner fills the list
 * and shows or hides Loading and Main. Turning the window changes the list's greatest scale.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

internal sealed class LeaguesView
{
    private const float MostScale = 1.5f;

    public readonly LeagueList Leagues;
    public readonly CustomButton Create;
    public readonly Shutter Loading;
    public readonly Shutter Main;

    public LeaguesView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("LEAGUES_TITLE"), hasTabs: true).Widen();
        frame.Head.AddWidePurse();
        var body = frame.Body;
        // Stands beside the main group, not in it, so that it can be seen while that is hidden.
        Loading = body.AddBusyBall(Anchor.Center, 0, 170);
        var main = body.AddGroup("Main");
        Main = main.AddShutter();
        (Main.animateWidth, Main.animateHeight) = (false, false);
        var halves = main.AddHalves("Halves", gap: 16);
        var list = halves.AddGroup("List");
        Leagues = LeagueRowView.AddList(list, list.AddEmptySign(IconSet.Trophy, LocMan.Get("LEAGUES_EMPTY")).Sign);
        Create = TeamSide.Add(halves, TeamPose.Winning, LocMan.Get("LEAGUES_CREATE"), IconSet.Plus, 104);
        screen.WhenTurned(isWide => Leagues.mostScale = isWide ? MostScale : 1);
    }
}
