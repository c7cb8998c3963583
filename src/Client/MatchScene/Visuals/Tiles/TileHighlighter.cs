/*
 * Flashes a single shared plane over a tile. FlashTile moves the instance that OnCreated
 * registered, rewinds its phase and activates it; OnFrame then advances the phase, sets the
 * opacity from it and deactivates the object at the end.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>The short flash of the tile that an order was given for.</summary>
public sealed class TileHighlighter : Component
{
    private static TileHighlighter? s_instance;

    /// <summary>
    /// Runs from 0 to 1. Starting at 1 hides the object on its first frame unless a flash has
    /// rewound it.
    /// </summary>
    private float _phase = 1;
    private MeshRenderer? _myRenderer;

    public static void FlashTile(int x, int y)
    {
        if (s_instance.OrNone() is not { } flash || MatchDirector.Instance is not { } scene) return;
        flash.Transform.Position = scene.FieldToWorldCoords(x, y) with { Y = 0.0015f };
        flash._phase = 0;
        flash.Object.SetActive(true);
    }

    protected override void OnCreated() => s_instance = this;

    protected override void OnFirstFrame() => _myRenderer = Object.GetComponent<MeshRenderer>();

    protected override void OnFrame()
    {
        _phase = Math.Min(1, _phase + 3 * App.Clock.Delta);
        _myRenderer?.Material.Color = Color.White.WithAlpha(MathF.Sin(Theme.Motions.Settle(_phase) * MathF.PI));
        if (_phase >= 1) Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        // An instance created later has taken the field over and must keep it.
        if (s_instance == this) s_instance = null;
    }
}
