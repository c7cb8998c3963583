namespace Zendria.Engine.Ui;

/// <summary>Hears when the pointer comes over its object, or anything below it in the tree, and when it leaves.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}
