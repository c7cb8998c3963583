/*
 * Swings the local y angle between two bounds along a sine, there and back once in each period,
 * and sets the other two angles to 0.
 */
namespace Zendria.Client.Ui.Effects;

/// <summary>Sways an object about its upright axis.</summary>
public sealed class SwayRunner : Component
{
    private float _phase;

    /// <summary>In degrees; only y counts.</summary>
    public Vector3 rotationFrom { get; set; }

    public Vector3 rotationTo { get; set; }

    public float periodLength { get; set; } = 5;

    protected override void OnFrame()
    {
        _phase += App.Clock.Delta / periodLength;
        if (_phase > 1) _phase--;
        // Phase 0 is halfway: between -10 and 30 it starts at 10.
        var share = MathF.Sin(_phase * MathF.Tau) * 0.5f + 0.5f;
        Transform.LocalAngles = new Vector3(0, rotationFrom.Y + (rotationTo.Y - rotationFrom.Y) * share, 0);
    }
}
