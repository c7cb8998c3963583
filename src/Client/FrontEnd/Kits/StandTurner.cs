/*
 * Passes a drag on to the chosen stand, and does nothing while there is none.
 */
namespace Zendria.Client.FrontEnd.Kits;

/// <summary>Turns a stand as the user drags sideways.</summary>
internal sealed class StandTurner : Component, IPointerDrag
{
    private const float DegreesPerUnit = 0.55f;

    public KitStand? Stand { get; set; }

    public void OnBeginDrag(PointerEvent drag) => Stand?.Hold();

    /// <summary>
    /// With a canvas scale of 2, 100 to the right turns the stand by -27.5 degrees.
    /// </summary>
    public void OnDrag(PointerEvent drag) => Stand?.Turn(-drag.Delta.X / UIManager.canvasScale * DegreesPerUnit);

    public void OnEndDrag(PointerEvent drag) => Stand?.Release();
}
