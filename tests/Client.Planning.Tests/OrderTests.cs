/*
 * Checks how orders are given, drawn on the pitch and cancelled, using the scene, panel and
 * helpers of PlanningFixture. Orders are mostly given through Order, which gets the target as a
 * function, and cancelled by selecting the player and calling the panel's cancel action. The
 * results are read from the players, from the orders that Played returns and from markers found by
 * name. Frames are stepped where tiles, names or highlights need time to appear.
 */
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.Planning.Tests;

/// <summary>Orders that are given, shown on the pitch and taken back.</summary>
public sealed class OrderTests : PlanningFixture
{
    [Fact]
    public void Cancelling_an_order_also_takes_back_those_that_relied_on_it()
    {
        var (leaver, follower) = (Own(0), Own(1));
        // The follower stands directly beside the leaver, so the leaver's tile is a single step
        // away. It becomes free only because the leaver has an order to go.
        Place(follower, new FPoint(leaver.PosX - 1, leaver.PosY));
        Order(leaver, static () => Offered(TileIcon.Move));
        Order(follower, () => leaver.Position);
        Assert.True(follower.IsMoving);

        Scene.SelectPlayer(leaver);
        Panel.OnCancelAction();
        Assert.True(leaver.IsIdle && follower.IsIdle);
        Assert.All(Played(), static order => Assert.True(order.IsIdle));
    }

    [Fact]
    public void The_next_player_is_the_neighbour_in_the_row_from_the_ball_outward()
    {
        Scene.SelectPlayer(null);
        var seen = new List<PlayerInstance?>();
        for (var i = 0; i < 6; i++)
        {
            Scene.OnNextPlayer();
            seen.Add(Selected);
        }
        // Starting from nobody, the first call selects the first in the row. Six calls for five
        // players show that the row wraps round, and one step back from the first then leads to
        // the last.
        Assert.Equal([.. Scene.myPlayers, Scene.myPlayers[0]], seen);
        Scene.OnPrevPlayer();
        Assert.Equal(Scene.myPlayers[^1], Selected);
    }

    [Fact]
    public void A_lob_warns_of_opponents_on_its_first_cell()
    {
        var passer = Own(0);
        Scene.SelectPlayer(passer);
        Panel.kickSwitch.OnSwitch();
        Game.Host.Step(30);
        var target = Offered(TileIcon.Lob);
        Scene.SelectGroundTile(target.X, target.Y);
        var warning = Marker("LobWarning_1_1");
        Assert.Equal((true, new Color(1, 1, 1, 0.5f)), (warning.ActiveSelf, warning.GetComponent<MeshRenderer>()!.Material.Color));
        // The opponent is put on the first cell of the kick directly, without an order, so
        // UpdateActionFor has to be called for the warning to notice him. It then turns from faint
        // white to solid red.
        Match.GetPlayer(1, 3)!.Position = passer.GetKickQueueStep(0);
        Scene.actionPaths.UpdateActionFor(passer);
        Assert.Equal(new Color(1, 0.2f, 0.2f), warning.GetComponent<MeshRenderer>()!.Material.Color);
        Scene.SelectPlayer(passer);
        Panel.OnCancelAction();
        Assert.False(warning.ActiveSelf || Marker("HighKick_1_1").ActiveSelf);
    }

    [Fact]
    public void Names_keep_their_places_whatever_is_ordered()
    {
        Game.Host.Step(60);
        var before = FindNames();
        Order(Own(1), static () => Furthest());
        Order(Own(0), static () => Furthest());
        Game.Host.Step(60);
        // Names are paired by their index in allMgrs, and each may drift by at most one unit. Both
        // lists are taken after 60 steps, so that movements in progress don't count.
        Assert.All(before.Zip(FindNames(), Vector2.Distance), static way => Assert.InRange(way, 0, 1));

        static List<Vector2> FindNames() => [.. Scene.playerWrangler.allMgrs.Select(static view => view!.nameController!.Object.Rect.AnchoredPosition)];
    }

    [Fact]
    public void The_highlight_starts_again_when_orders_become_shorter()
    {
        var (walker, runner) = (Own(0), Own(1));
        Order(runner, static () => Furthest());
        Order(walker, static () => Offered(TileIcon.Move));
        // This dot belongs to the walker, whose order remains. It can light up again only if the
        // highlight starts over.
        var firstDot = Marker("PathLine_1_1").Children.First(static dot => dot.Name == "Dot 1");
        // The highlight is on the last steps of the long run when that is taken back.
        Game.Host.StepUntil(() => ColorOf(firstDot).A > 0.5f);
        Game.Host.Step(100);
        Scene.SelectPlayer(runner);
        Panel.OnCancelAction();
        // A highlight that went on counting along the cancelled run would leave the walker's short
        // path dark, so the dot must light up within 120 steps.
        Game.Host.StepUntil(() => ColorOf(firstDot).A > 0.5f, 120);
    }

    /// <summary>
    /// Picks the offered tile with the lowest row. It reads the tiles shown at the moment of the
    /// call, which is why it is handed to Order as a function and not worked out beforehand.
    /// </summary>
    private static FPoint Furthest() => Scene.tiles.SelectMany(static column => column)
        .Where(static tile => tile.GetMainIcon() >= 0)
        .MinBy(static tile => tile.posY)!.Cell;

    private static Color ColorOf(SceneObject marker) => marker.GetComponent<MeshRenderer>()!.Material.Color;
}
