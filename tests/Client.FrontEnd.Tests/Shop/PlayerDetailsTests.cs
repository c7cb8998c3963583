/*
 * Checks how the details page lays a player's moves and kicks over each other in one grid. The
 * masks are changed in rules that are the default while the test runs, and the panel finds the
 * player there by the item's tag.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Tests.Shop;

public sealed class PlayerDetailsTests
{
    [Fact]
    public void Runs_and_kicks_of_different_reach_share_their_middle()
    {
        var rules = GameRules.LoadShipped();
        using var scope = new DefaultRulesScope(rules);
        var type = rules.GetPlayerType("atk0-0-0")!;
        type.SetKickMask(0, new MatrixMask(9, 9, 1));
        var runs = new MatrixMask(7, 7, 0);
        for (var i = 0; i < 49; i++) runs.SetMaskValueUL(i % 7, i / 7, 1, false);
        type.SetMovementMask(0, runs);
        // Kicks reach 9 tiles and runs 7, so runs are moved by (9 - 7) / 2 = 1: run (3, 0) lies on
        // tile (4, 1), where this 2 makes the kick a lob.
        type.GetKickMask(0)!.SetMaskValueUL(4, 1, 2, false);
        type.GetKickMask(0)!.SetMaskValueUL(0, 4, 2, false);
        type.GetKickMask(0)!.SetMaskValueUL(3, 4, 0, false);

        PlayerDetailsPanel? details = null;
        using var stage = new Stage(root => details = root.AddGroup("Details").AddComponent<PlayerDetailsPanel>());
        details!.SetPlayerType(new VorizaItem { Name = "", Description = "", MetaData = new() { ["tag"] = "atk0-0-0" } });
        stage.Host.Step(3);

        var grid = details.Object.GetComponentInChildren<TileMatrixView>()!;
        // The larger mask sets the width, and the grid shrinks to 7/9 to fit the room of 7 tiles.
        Assert.Equal((9, 7f / 9), (grid.width, grid.Object.Rect.LocalScale.X));
        Assert.Equal(PlayerDetailsPanel.T_KICK, grid.GetTile(0, 0));
        Assert.Equal(PlayerDetailsPanel.T_LOB, grid.GetTile(0, 4));
        Assert.Equal(PlayerDetailsPanel.T_MOVE_KICK, grid.GetTile(1, 1));
        Assert.Equal(PlayerDetailsPanel.T_MOVE_LOB, grid.GetTile(4, 1));
        Assert.Equal(PlayerDetailsPanel.T_MOVE, grid.GetTile(3, 4));
    }
}
