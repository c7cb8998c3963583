namespace Zendria.Engine.Ui;

/// <summary>Takes presses on its object or on what lies below it in the tree. Whoever takes a press gets its release, wherever that is.</summary>
public interface IPointerPress
{
    void OnPointerDown(PointerEvent press);

    void OnPointerUp(PointerEvent release);
}
