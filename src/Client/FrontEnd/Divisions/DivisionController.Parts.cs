/*
 * Holds the panels, images, labels, shutters and curves that the division's animations work on.
 * All but textColor and iconTransform are read through Need, so they have to be assigned before
 * their first use.
 */
namespace Zendria.Client.FrontEnd.Divisions;

// What the rung is made of. Its layout sets them.
public sealed partial class DivisionController
{
    public Color textColor { get; set; } = Color.White;

    public Panel backgroundFrame { get => Need(field); set; }

    /// <summary>Below the division's name.</summary>
    public Panel plate { get => Need(field); set; }

    /// <summary>Carries the plate in a wide window.</summary>
    public Panel pillar { get => Need(field); set; }

    public Image glowImage { get => Need(field); set; }

    public Image divisionIcon { get => Need(field); set; }

    /// <summary>
    /// Taken from divisionIcon at each read, so that must be set first. A happy opening tilts it.
    /// </summary>
    public Transform iconTransform => divisionIcon.Transform;

    public Image overlayImage { get => Need(field); set; }

    public Image leftLaurel { get => Need(field); set; }

    public Image rightLaurel { get => Need(field); set; }

    public Label title { get => Need(field); set; }

    public Label idText { get => Need(field); set; }

    public Label infoText { get => Need(field); set; }

    public Shutter InfoShutter { get => Need(field); set; }

    /// <summary>Shows and hides the mark.</summary>
    public Shutter checkShutter { get => Need(field); set; }

    public Image divisionCheck { get => Need(field); set; }

    public Sprite checkBelow { get => Need(field); set; }

    public Sprite checkAbove { get => Need(field); set; }

    /// <summary>
    /// Read from 0 to 1 when opening and from 1 to 0 when closing.
    /// </summary>
    public Curve laurelScalingCurve { get => Need(field); set; }

    /// <summary>
    /// Also turns the wings in an opening without cause to celebrate.
    /// </summary>
    public Curve laurelCloseCurve { get => Need(field); set; }

    public Curve laurelOpenCurve { get => Need(field); set; }

    /// <summary>
    /// A value of 1 means a tilt of 60 degrees.
    /// </summary>
    public Curve tiltCurve { get => Need(field); set; }
}
