/*
 * Receives wheel turns over its object or its descendants, in an event that is reused between
 * frames.
 */
namespace Zendria.Engine.Ui;

public interface IPointerWheel
{
    void OnWheel(PointerEvent wheel);
}
