/*
 * Splits a drag on a tile between scrolling the strip and carrying a player. It starts as
 * scrolling; once it leads to the pitch and the panel agrees to pick the player up, the panel gets
 * the rest. _isCarried keeps that choice until the next drag begins.
 */
namespace Zendria.Client.FrontEnd.Lineup;

// Up to the pitch a drag carries somebody from the bench; any other one scrolls the strip.
public sealed partial class LineupItemController : IPointerDrag
{
    private bool _isCarried;

    private ScrollView? Scroll => Object.Parent?.GetComponentInParent<ScrollView>();

    public void OnBeginDrag(PointerEvent drag)
    {
        _isCarried = false;
        Scroll?.OnBeginDrag(drag);
    }

    public void OnDrag(PointerEvent drag)
    {
        if (!_isCarried && realPlayer && !inLineup && LeadsToPitch(drag) && teamPanel?.PickUp(MyItem.teamPlayer!) == true)
        {
            _isCarried = true;
            Scroll?.OnEndDrag(drag);
        }
        if (_isCarried) teamPanel?.CarryTo(drag.Position);
        else Scroll?.OnDrag(drag);
    }

    public void OnEndDrag(PointerEvent drag)
    {
        if (_isCarried) teamPanel?.LetGo(drag.Position);
        else Scroll?.OnEndDrag(drag);
    }

    private bool LeadsToPitch(PointerEvent drag)
    {
        var way = drag.Position - drag.PressPosition;
        // 12 up and 10 across is enough, 10 up and 12 across isn't, unless the pointer is already
        // above the tile.
        return way.Y > Math.Abs(way.X) || Object.Rect.ToLocal(new Vector3(drag.Position, 0)).Y > Object.Rect.Rect.Max.Y;
    }
}
