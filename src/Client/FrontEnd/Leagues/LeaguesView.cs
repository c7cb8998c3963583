using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

internal sealed class LeaguesView
{
    private const float CreateHeight = 104;

    public readonly LeagueList Leagues;
    public readonly CustomButton Create;
    public readonly Shutter Loading;
    public readonly Shutter Main;

    public LeaguesView(SceneObject screen)
    {
        var body = screen.AddFrame(LocMan.Get("LEAGUES_TITLE"), hasTabs: true).Widen().Body;
        Loading = body.AddBusyBall(Anchor.Center, 0, 170);
        var main = body.AddGroup("Main");
        Main = main.AddShutter();
        (Main.animateWidth, Main.animateHeight) = (false, false);
        var list = main.AddGroup("List");
        list.Rect.Stretch(0, CreateHeight + 16, 0, 0);
        Leagues = LeagueRowView.AddList(list, list.AddEmptySign(IconSet.Trophy, LocMan.Get("LEAGUES_EMPTY")).Sign);
        Create = main.AddCustomButton("Create", LocMan.Get("LEAGUES_CREATE"), Theme.Buttons.Play, icon: IconSet.Plus);
        Create.Object.Rect.Stretch();
        (Create.Object.Rect.AnchorMax, Create.Object.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(0, CreateHeight));
        Create.Object.Rect.MostWidth = ScreenFrame.ColumnWidth;
    }
}
