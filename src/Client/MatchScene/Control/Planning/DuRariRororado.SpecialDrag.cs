namespace Zendria.Client.MatchScene.Control.Planning;

// Held long enough on its place, the pointer drags things over the tiles instead of the camera.
public sealed partial class DuRariRororado
{
    // Pixels.
    private const float LongestSlip = 50;

    private bool _specialDragging;
    private bool _specialDraggingCanceled;
    private float _specialDraggingStart;
    private float _specialMileage;
    private FPoint _specDragTile = Nowhere;

    public bool specialDragEnabled { get; set; }

    /// <summary>Seconds to hold. With a mouse it starts at once.</summary>
    public float specialDragTime { get; set; } = 0.5f;

    /// <summary>If not negative, a drag can start in this column only.</summary>
    public int specDragStartX { get; set; } = -1;

    public int specDragStartY { get; set; } = -1;

    private bool CanStartSpecialDrag =>
        specialDragEnabled && _pointerDown && !_specialDragging && !_specialDraggingCanceled
        && _specialMileage < LongestSlip && App.Clock.RealTime - _specialDraggingStart > specialDragTime;

    /// <summary>Nobody hears of an end, and there is no other drag until the next press.</summary>
    public void CancelSpecialDrag() => (_specialDragging, _specialDraggingCanceled) = (false, true);

    private void PrepareSpecialDrag() => (_specialDraggingStart, _specialMileage) = (App.Clock.RealTime, 0);

    private void StartSpecialDrag()
    {
        var tile = _specDragTile = Select(App.Input.PointerPosition, selectionPriority).Tile;
        if (specDragStartX >= 0 && specDragStartX != tile.X || specDragStartY >= 0 && specDragStartY != tile.Y) return;
        _specialDragging = true;
        specDragListener?.SpecialDragStart(tile.X, tile.Y);
    }

    private void DragOverTiles(Vector2 pixel)
    {
        var tile = Select(pixel, SelectionPriorityMode.AllEqual).Tile;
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
