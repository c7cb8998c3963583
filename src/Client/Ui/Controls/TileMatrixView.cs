/*
 * Keeps a map of sprite indices and one image for each cell, and brings the images in line with
 * the map once a frame. SetTile, Clear and RefreshTiles only ask for a redraw, and ResizeTo asks
 * for new images; OnFrame carries out what was asked. Map and images can differ in length for a
 * while, so the code checks bounds on both.
 */
namespace Zendria.Client.Ui.Controls;

/// <summary>A grid of pictures. Changes show in the next frame.</summary>
public sealed class TileMatrixView : Component
{
    private const float Cell = 50;

    /// <summary>
    /// Row by row: cell (x, y) is at x + y * width, and -1 means empty.
    /// </summary>
    private int[] _tileMap = [];
    private Image[] _tileImages = [];
    private bool _refreshOnUpdate;
    private bool _recreateOnUpdate;

    /// <summary>What a cell can show; its value is an index here, or -1 for nothing.</summary>
    public IReadOnlyList<Sprite> tileSet { get; set; } = [];

    public int width { get; set; }

    public int height { get; set; }

    public bool TilesInstantiated => _tileImages.Length > 0 && !_recreateOnUpdate;

    public void ResizeTo(int newWidth, int newHeight)
    {
        (width, height) = (newWidth, newHeight);
        // The new map is there at once, so SetTile works right after a resize, before the images
        // exist.
        if (width > 0 && height > 0) NewMap();
        _recreateOnUpdate = true;
    }

    /// <summary>Makes the cells at once. They are empty until the next refresh.</summary>
    public void instantiateTiles()
    {
        // Cleared before the checks, so that a grid that can't be made isn't tried again every
        // frame.
        _recreateOnUpdate = false;
        if (width < 1 || height < 1 || tileSet.Count == 0 || _tileMap.Length == 0) return;
        foreach (var image in _tileImages) image.Object.Destroy();
        // Same order as the map: with a width of 4, index 6 is x 2, y 1.
        _tileImages = [.. Enumerable.Range(0, width * height).Select(i => MakeTile(i % width, i / width))];
    }

    public void SetTile(int x, int y, int tile)
    {
        if (tileSet.Count == 0 || !Contains(x, y)) return;
        ref var cell = ref _tileMap[x + y * width];
        // With four sprites, 9 becomes 3 and -5 becomes -1.
        tile = Math.Clamp(tile, -1, tileSet.Count - 1);
        _refreshOnUpdate |= cell != tile;
        cell = tile;
    }

    public int GetTile(int x, int y) => Contains(x, y) ? _tileMap[x + y * width] : -1;

    public void Clear()
    {
        if (_tileMap.Length == 0) return;
        Array.Fill(_tileMap, -1);
        _refreshOnUpdate = true;
    }

    public void RefreshTiles() => _refreshOnUpdate = true;

    protected override void OnFirstFrame()
    {
        // A map that exists already came from ResizeTo, which leaves the images to OnFrame.
        if (width < 1 || height < 1 || _tileMap.Length > 0) return;
        NewMap();
        instantiateTiles();
    }

    protected override void OnFrame()
    {
        // New images come first; a refresh asked for meanwhile stays marked and is done in the
        // next frame.
        if (_recreateOnUpdate) instantiateTiles();
        else if (_refreshOnUpdate) ShowTiles();
    }

    /// <summary>
    /// The last check is needed because width and height can be set without making a new map.
    /// </summary>
    private bool Contains(int x, int y) => x >= 0 && y >= 0 && x < width && y < height && x + y * width < _tileMap.Length;

    private void NewMap()
    {
        _tileMap = new int[width * height];
        Array.Fill(_tileMap, -1);
    }

    private void ShowTiles()
    {
        _refreshOnUpdate = false;
        for (var i = 0; i < Math.Min(_tileImages.Length, _tileMap.Length); i++)
        {
            // The index was checked against the tileSet of that time; one set later may be
            // shorter, and the cell is then left clear.
            var sprite = _tileMap[i] < 0 ? null : tileSet.ElementAtOrDefault(_tileMap[i]);
            (_tileImages[i].Sprite, _tileImages[i].Color) = (sprite, Color.White.WithAlpha(sprite == null ? 0 : 1));
        }
    }

    private Image MakeTile(int x, int y)
    {
        var rect = Object.AddChild($"Tile_{x}_{y}").Rect;
        rect.SizeDelta = new Vector2(Cell);
        // Centres the grid, with row 0 on top: three columns stand at -50, 0 and 50, two rows at
        // 25 and -25.
        rect.AnchoredPosition = new Vector2(Cell * x - Cell / 2 * (width - 1), Cell / 2 * (height - 1) - Cell * y);
        return rect.Object.AddComponent<Image>(image => (image.Color, image.CatchesPointer) = (Color.White.WithAlpha(0), false));
    }
}
