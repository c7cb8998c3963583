using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Gallery.Match.Planning;

/// <summary>A high ball and two runs. One of the runners is selected again, so his run could be taken back.</summary>
internal sealed class OrdersPage : PlanningPage
{
    public override string Name => "Match/What is planned";

    private protected override void Plan(GalleryScript script)
    {
        foreach (var runner in (int[])[1, 3])
        {
            Tap(script, "a runner", () => PlaceOf(runner));
            Tap(script, "his target", static () => FurthestOffer(TileIcon.Move));
        }
        Tap(script, "the player with the ball", static () => PlaceOf(0));
        ChooseKicks(script);
        Tap(script, "a high ball", static () => FurthestOffer(TileIcon.Lob));
        Tap(script, "a runner again", static () => PlaceOf(1));
    }

    private static FPoint FurthestOffer(int icon) => Match.tiles.SelectMany(static column => column)
        .Where(tile => tile.GetMainIcon() == icon)
        .MinBy(static tile => 10 * tile.posY + tile.posX)?.Cell ?? default;
}
