/*
 * Tests the tile grid on a stub match, without a running match scene. The constructor gives the
 * grid its match, lets it create the tiles and steps once; the tiles it hands out are the objects
 * the tests inspect later. A test asks the grid to show runs, kicks or a hover for a player, steps
 * the host where icons need time to appear, and reads the icons, textures and colours on the
 * tiles. The expected offers come from the player's own move and kick values.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Tests;

/// <summary>The grid alone, as the lineup editor uses it: there is no match scene.</summary>
public sealed class TileGridTests : IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();
    private readonly MatchSnapshot _match = StubClient.CreateMatch();
    private readonly TileManager _grid;
    /// <summary>
    /// Indexed by column and then row, the same order as posX and posY.
    /// </summary>
    private readonly GroundTileData[][] _tiles;

    public TileGridTests()
    {
        var scene = _host.App.Scenes.Active;
        _grid = scene.Add("Grid").AddComponent<TileManager>(grid => grid.myMatch = _match);
        _grid.Instantiate(_match.Rules, TilesLayout.Tile, scene.Add("Tiles"), out _tiles);
        _host.Step();
    }

    /// <summary>
    /// Looked up in the match at each use, and a missing player fails with a clear message instead
    /// of a null further on.
    /// </summary>
    private PlayerInstance Attacker => _match.GetPlayer(0, 1) ?? throw new InvalidOperationException("There is no attacker.");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Tiles_lie_where_the_cells_are()
    {
        Assert.Equal(new Vector3(-4, 0, 7.5f), _tiles[0][0].position);
        // X grows with the column while Z falls with the row, so the last cell lies diagonally
        // opposite the first.
        Assert.Equal(new Vector3(4, 0, -7.5f), _tiles[8][15].position);
        // Coordinates keep their fractions: x is 0.5 + 4 = 4.5, and y is 7.5 - 0 = 7.5.
        Assert.Equal(new Vector2(4.5f, 7.5f), _grid.WorldToFieldCoords(0.5f, 0, 0));
        Assert.Equal(_tiles[3][11].position, _grid.FieldToWorldCoords(3, 11));
    }

    [Fact]
    public void Runs_are_offered_like_a_ripple_and_never_onto_a_team_mates_place()
    {
        var player = Attacker;
        _grid.ShowPlayerMovementTiles(player, false);
        var targets = Offers(static (tile, runner) => runner.GetMoveValueForField(tile.posX, tile.posY, -1, true) > 0);
        var (near, far) = (targets.MinBy(DistanceTo)!, targets.MaxBy(DistanceTo)!);
        _host.StepUntil(() => near.GetMainIcon() == TileIcon.Move);
        // That the farthest tile is still empty in the step in which the nearest gets its icon is
        // what shows the ripple.
        Assert.Equal(TileIcon.None, far.GetMainIcon());
        _host.Step(60);
        Assert.All(targets, static tile => Assert.Equal(TileIcon.Move, tile.GetMainIcon()));
        // Equal counts prove the reverse of the check above: no tile outside the targets has an
        // icon.
        Assert.Equal(targets.Count, Shown.Count);

        var mate = _match.GetPlayer(0, 0)!;
        // The team mate is put on a cell that was offered a moment ago, so only his presence can
        // explain that the offer is gone.
        mate.Position = new FPoint(near.posX, near.posY);
        _grid.ShowPlayerMovementTiles(player, false);
        _host.Step(60);
        Assert.Equal(TileIcon.None, near.GetMainIcon());

        float DistanceTo(GroundTileData tile) => Vector2.Distance(new Vector2(tile.posX, tile.posY), new Vector2(player.PosX, player.PosY));
    }

    [Fact]
    public void Runs_and_kicks_together_have_icons_of_their_own()
    {
        (_grid.autoShowMove, _grid.autoShowKick) = (true, true);
        var player = Attacker;
        _grid.ShowPlayerMovementAndKickTiles(player);
        _host.Step(60);
        foreach (var tile in Shown)
        {
            var (move, kick) = (player.GetMoveValueForField(tile.posX, tile.posY, -1, true), player.GetKickValueForField(tile.posX, tile.posY, -1));
            // A kick value of 1 or 2 picks the kind of kick, and a possible run moves it to the
            // next icon: kick 2 alone gives 3, with a run it gives 4. A run without a kick is 0.
            var expected = (move > 0, kick) switch { (false, 1) => 1, (true, 1) => 2, (false, 2) => 3, (true, 2) => 4, _ => 0 };
            Assert.Equal(expected, tile.GetMainIcon());
        }
        Assert.Contains(Shown, static tile => tile.GetMainIcon() == TileIcon.MoveAndLowKick);
        Assert.False(_grid.PlayerKickShown);
    }

    [Fact]
    public void An_offered_tile_has_another_picture_where_somebody_stands()
    {
        var player = Attacker;
        _grid.ShowPlayerKickTiles(player);
        _host.Step(60);
        var near = Shown.Where(static tile => tile.GetMainIcon() == TileIcon.LowKick).Take(3).ToList();
        // One tile gets a team mate, one an opponent and the third stays empty, so three different
        // pictures are expected.
        _match.GetPlayer(0, 0)!.Position = near[0].Cell;
        _match.GetPlayer(1, 0)!.Position = near[1].Cell;
        _grid.ShowPlayerKickTiles(player);
        Assert.Equal(3, CountPictures());

        // Nobody has a view: what isn't seen doesn't mark its tile.
        _grid.playerWrangler = _grid.Object.AddComponent<PlayerWrangler>();
        _grid.playerWrangler.SpawnTeam(_match, _grid.Object, null, false, false, null, 1);
        _grid.ShowPlayerKickTiles(player);
        Assert.Equal(2, CountPictures());

        // The list of three tiles was fixed before, so the same tiles are compared each time,
        // whatever they show by then.
        int CountPictures() => near.Select(static tile => tile.tilePlane!.GetComponent<MeshRenderer>()!.Material.MainTexture).Distinct().Count();
    }

    [Fact]
    public void Hovering_shows_the_reach_until_it_ends()
    {
        // -1 is neither team's index, so the reach is expected in the neutral colour.
        _grid.mySide = -1;
        _grid.ShowHoverFor(Attacker, specialMasks: false);
        var hover = _tiles.SelectMany(static column => column).Where(IsHovered).ToList();
        Assert.NotEmpty(hover);
        Assert.All(hover, tile => Assert.Equal(_grid.neutralHoverColor, ColorOf(tile)));
        _grid.KillHover();
        Assert.DoesNotContain(_tiles.SelectMany(static column => column), IsHovered);
        Assert.Null(_grid.HoveredPlayer);

        // A tile without a hover object or renderer counts as not hovered, because the pattern is
        // false on null.
        static bool IsHovered(GroundTileData tile) => RendererOf(tile) is { Enabled: true };
        static Color? ColorOf(GroundTileData tile) => RendererOf(tile)?.Material.Color;
        static MeshRenderer? RendererOf(GroundTileData tile) => tile.tileHover?.GetComponent<MeshRenderer>();
    }

    [Fact]
    public void The_rainbow_leaves_the_colours_as_they_were()
    {
        _grid.ShowTile(2, 3, TileIcon.Move, Color.White);
        var material = _tiles[2][3].tilePlane!.GetComponent<MeshRenderer>()!.Material;
        // The flag is static and shared by all tiles. Were it left on, it would reach into later
        // tests, so it is switched off again below, and the colour returns with the following
        // step.
        GroundTileData.rainbow = true;
        _host.Step(10);
        Assert.NotEqual(Color.White, material.Color);
        GroundTileData.rainbow = false;
        _host.Step();
        Assert.Equal(Color.White, material.Color);
        // Column 9 is one past the last column, 8. Nothing is asserted: the call passes if it does
        // not throw.
        _grid.ShowTile(9, 0, TileIcon.Move, Color.White);
    }

    /// <summary>
    /// None has to be below 0 for this filter, as the icon for a run without a kick is 0 and must
    /// count as shown.
    /// </summary>
    private List<GroundTileData> Shown => [.. _tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0)];

    /// <summary>
    /// Evaluated at once into a list, so moving players later does not change it. Tiles already
    /// queued for team 0 are left out, since the grid is not expected to offer them.
    /// </summary>
    private List<GroundTileData> Offers(Func<GroundTileData, PlayerInstance, bool> isOffered) =>
        [.. _tiles.SelectMany(static column => column).Where(tile => isOffered(tile, Attacker) && !_match.IsTileQueued(0, tile.posX, tile.posY))];
}
