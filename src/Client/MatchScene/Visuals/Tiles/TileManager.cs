using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The grid of ground tiles that shows where a player can go or kick. Also used without a match.</summary>
public sealed partial class TileManager : Component
{
    private PitchGrid _grid;
    private GroundTileData[][] _tiles = [];
    private int _quarters;

    /// <summary>0 home, 1 away, -1 for a spectator.</summary>
    public int mySide { get; set; }

    /// <summary>Its planned runs block their targets.</summary>
    public MatchSnapshot? myMatch { get; set; }

    public GameRules? myRules { get; private set; }

    /// <summary>Told when a tap should prefer the offered tiles. If none is set, the one on the same object.</summary>
    public PitchPointer? viewScroller { get; set; }

    public PlayerWrangler? playerWrangler { get; set; }

    /// <summary>Lies round the tile that a click would take, and is seen before everybody.</summary>
    public SceneObject? AimFrame { get; set; }

    /// <summary>For those who have no side.</summary>
    public Color neutralHoverColor { get; set; } = new(1, 1, 1, 0.6f);

    /// <summary>Builds the tiles, by column and row.</summary>
    public void Instantiate(GameRules rules, Template tileTemplate, SceneObject tilesContainer, out GroundTileData[][] tiles)
    {
        _grid = new PitchGrid(rules);
        tiles = new GroundTileData[rules.FieldWidth][];
        for (var x = 0; x < tiles.Length; x++)
        {
            tiles[x] = new GroundTileData[rules.FieldLength];
            for (var y = 0; y < rules.FieldLength; y++)
            {
                var tile = tiles[x][y] = tileTemplate.Instantiate<GroundTileData>(tilesContainer);
                tile.Place(x, y, _grid.ToWorld(x, y));
            }
        }
        (_tiles, myRules) = (tiles, rules);
    }

    public Vector3 FieldToWorldCoords(float x, float y) => _grid.ToWorld(x, y);

    public Vector3 FieldToWorldCoords(Vector2 place) => FieldToWorldCoords(place.X, place.Y);

    public Vector2 WorldToFieldCoords(float x, float y, float z) => _grid.ToField(x, z);

    public Vector2 WorldToFieldCoords(Vector3 place) => WorldToFieldCoords(place.X, place.Y, place.Z);

    /// <param name="cell">None for no tile.</param>
    internal void Aim(FPoint? cell)
    {
        AimFrame?.SetActive(cell != null);
        if (cell is { } aimed) AimFrame?.Transform.Position = _tiles[aimed.X][aimed.Y].position with { Y = 0.014f };
    }

    protected override void OnFirstFrame() => viewScroller ??= Object.GetComponent<PitchPointer>();

    protected override void OnFrame()
    {
        if ((viewScroller?.raycastCamera ?? viewScroller?.camController?.cameraComponent) is not { } camera) return;
        ShowBadges(camera);
        // A penalty is seen along the pitch, whichever way the rig looks at it.
        var quarters = (int)MathF.Round(Angles.Of(camera.Transform.Rotation).Y / 90);
        if (quarters == _quarters) return;
        _quarters = quarters;
        foreach (var column in _tiles)
        foreach (var tile in column)
            tile.Turn(quarters);
    }

    // Tiles grow and shrink too fast for the saving frame rate.
    private static void ShowSmoothly() => MatchDirector.Instance?.BumpHighFPS(1);
}
