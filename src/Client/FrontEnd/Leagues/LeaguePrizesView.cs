using Zendria.Client.FrontEnd.Common;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

internal sealed class LeaguePrizesView
{
    public readonly Button Back;
    public readonly PlacePrize Gold;
    public readonly PlacePrize Silver;
    public readonly PlacePrize Bronze;
    public readonly SceneObject Match;
    public readonly Label PerMatch;

    public LeaguePrizesView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("LEAGUE_PRIZES_TITLE"));
        Back = frame.Back;
        var rows = frame.Body.AddStack("Rows", gap: 18, margin: 0);
        Gold = new(rows, IconSet.Trophy, "1");
        Silver = new(rows, IconSet.SilverTrophy, "2");
        Bronze = new(rows, IconSet.BronzeTrophy, "3");

        Match = rows.AddPanel("Match", Theme.Panels.Row).Tall(104).Object;
        Match.AddIcon(IconSet.Ball).Centered(Anchor.Left, 22, 2, 72, 72);
        Match.AddLabel("Text", LocMan.Get("LEAGUE_PRIZE_PER_WIN"), Theme.Texts.CardTitle with { MostLines = 1 }, TextAlign.Left).Fill(116, 8, 200, 12);
        Match.AddIcon(IconSet.Coin).At(Anchor.Right, -124, 2, 58, 58);
        PerMatch = Match.AddLabel("Coins", "", Theme.Texts.CardNumber with { Size = 36, Smallest = 18, MostLines = 1 }, TextAlign.Left).At(Anchor.Right, -14, 2, 104, 60);
    }
}
