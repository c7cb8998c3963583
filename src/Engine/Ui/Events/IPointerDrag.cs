namespace Zendria.Engine.Ui;

/// <summary>Hears of a press that moves. All components of the object that takes a drag hear of it.</summary>
public interface IPointerDrag
{
    void OnBeginDrag(PointerEvent drag) { }

    void OnDrag(PointerEvent drag) { }

    void OnEndDrag(PointerEvent drag) { }
}
