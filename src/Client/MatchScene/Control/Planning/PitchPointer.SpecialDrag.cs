namespace Zendria.Client.MatchScene.Control.Planning;

// Held long enough on its place, the pointer drags things over the tiles instead of the camera.
public sealed partial class PitchPointer
{
    // Pixels.
    private const float LongestSlip = 50;

    private bool _specialDragging;
    private bool _specialDraggingCanceled;
    private float _specialDraggingStart;
    private float _specialMileage;
    private FPoint _specDragTile = Nowhere;

    private Vector2 _pressedAt;

    // From the tile under the pointer to that of the player: his head is seen before the tile behind him.
    private (int X, int Y) _grip;

    public bool specialDragEnabled { get; set; }

    /// <summary>Seconds to hold. With a mouse it starts at once.</summary>
    public float specialDragTime { get; set; } = 0.5f;

    /// <summary>If not negative, a drag can start in this column only.</summary>
    public int specDragStartX { get; set; } = -1;

    public int specDragStartY { get; set; } = -1;

    // However fast the mouse leaves: the press itself has taken hold.
    private bool StartsAtOnce => specialDragTime < 0.01f;

    private bool CanStartSpecialDrag =>
        specialDragEnabled && _pointerDown && !_specialDragging && !_specialDraggingCanceled
        && (_specialMileage < LongestSlip || StartsAtOnce) && App.Clock.RealTime - _specialDraggingStart > specialDragTime;

    /// <summary>Nobody hears of an end, and there is no other drag until the next press.</summary>
    public void CancelSpecialDrag() => (_specialDragging, _specialDraggingCanceled) = (false, true);

    private void PrepareSpecialDrag(Vector2 pixel) => (_specialDraggingStart, _specialMileage, _pressedAt) = (App.Clock.RealTime, 0, pixel);

    private void StartSpecialDrag()
    {
        var (found, ground) = (Find(_pressedAt), Select(_pressedAt, SelectionPriorityMode.AllEqual).Tile);
        var tile = _specDragTile = found.Player?.Position ?? found.Tile;
        _grip = ground == Nowhere ? (0, 0) : (tile.X - ground.X, tile.Y - ground.Y);
        if (specDragStartX >= 0 && specDragStartX != tile.X || specDragStartY >= 0 && specDragStartY != tile.Y) return;
        _specialDragging = true;
        App.Platform.Vibrate();
        specDragListener?.SpecialDragStart(tile.X, tile.Y);
    }

    private void DragOverTiles(Vector2 pixel)
    {
        var tile = Select(pixel, SelectionPriorityMode.AllEqual).Tile;
        if (tile != Nowhere) tile = new FPoint(tile.X + _grip.X, tile.Y + _grip.Y);
        if (tile == _specDragTile) return;
        _specDragTile = tile;
        specDragListener?.SpecialDragTile(tile.X, tile.Y);
    }

    private void EndSpecialDrag(Vector2 pixel)
    {
        _specialDragging = false;
        var tile = Select(pixel, selectionPriority).Tile;
        specDragListener?.SpecialDragEnd(tile.X, tile.Y);
    }
}
