namespace Zendria.Engine.Ui;

/// <summary>Hears of a press and release on the same object.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent click);
}
