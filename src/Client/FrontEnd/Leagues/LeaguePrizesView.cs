/*
 * Builds the screen of the prizes: three cards for the places and a row for what a win pays. The
 * constructor makes all of it once, and its owner later fills the public fields. A callback on
 * turning the window adapts the heights; each card arranges its own inside.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

internal sealed class LeaguePrizesView
{
    private const float Gap = 18, WideTop = 90;

    public readonly Button Back;
    public readonly PlacePrize Gold;
    public readonly PlacePrize Silver;
    public readonly PlacePrize Bronze;
    public readonly SceneObject Match;
    public readonly Label PerMatch;
    public readonly Label PaidWins;

    public LeaguePrizesView(SceneObject screen)
    {
        var frame = screen.AddFrame(LocMan.Get("LEAGUE_PRIZES_TITLE")).Widen();
        Back = frame.Back;
        var rows = frame.Body.AddStack("Rows", Gap, margin: 0);
        var places = rows.AddHalves("Places", Gap);
        screen.WhenTurned(isWide =>
        {
            // Upright, the cards need 3 * 300 + 2 * 18 = 936; in a wide window one card's height
            // of 820 is enough.
            places.Tall(isWide ? PlacePrize.WideHeight : 3 * PlacePrize.Height + 2 * Gap);
            // All of it in the middle.
            rows.Rect.Stretch(top: isWide ? WideTop : 0);
        });
        Gold = new(places, IconSet.Trophy, "1");
        Silver = new(places, IconSet.SilverTrophy, "2");
        Bronze = new(places, IconSet.BronzeTrophy, "3");

        Match = rows.AddPanel("Match", Theme.Panels.Row).Tall(104).Object;
        Match.Rect.MostWidth = ScreenFrame.ColumnWidth;
        Match.AddIcon(IconSet.Ball).Centered(Anchor.Left, 22, 2, 72, 72);
        // The 200 at the right keep the text off the coin, which reaches 124 + 58 = 182 in.
        PaidWins = Match.AddLabel("Text", "", Theme.Texts.CardTitle with { MostLines = 1, Smallest = 18 }, TextAlign.Left).Fill(116, 8, 200, 12);
        Match.AddIcon(IconSet.Coin).At(Anchor.Right, -124, 2, 58, 58);
        PerMatch = Match.AddLabel("Coins", "", Theme.Texts.CardNumber with { Size = 36, Smallest = 18, MostLines = 1 }, TextAlign.Left).At(Anchor.Right, -14, 2, 104, 60);
    }
}
