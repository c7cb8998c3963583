using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>An arrow on the grass while a turn is watched.</summary>
internal sealed class WalkedWay
{
    private const int SamplesPerBend = 8;
    private const float Height = 0.055f, MainWidth = 0.6f, Width = 0.36f, LeastLength = 1.75f, BallRoom = 0.35f;

    private readonly Mesh _ribbon = new();
    private readonly SceneObject _root;
    private readonly MeshRenderer _fill, _edge;
    private PlayerManager? _walker;
    private float _strength;

    public WalkedWay(SceneObject parent)
    {
        _root = parent.AddChild("Way");
        (_fill, _edge) = (Add("ribbon", Height), Add("ribbon-edge", Height - 0.001f));

        MeshRenderer Add(string picture, float height)
        {
            var layer = _root.AddChild(picture);
            layer.Transform.LocalPosition = new Vector3(0, height, 0);
            return layer.AddComponent<MeshRenderer>(way =>
                (way.Mesh, way.Material, way.Enabled) = (_ribbon, PathMaterials.Make(picture, Color.Clear), false));
        }
    }

    /// <summary>Straight to the ball, which stays free to see.</summary>
    public void LayToBall(Vector3 from, Vector3 ball, Color color) =>
        Lay([from, ball - Vector3.Normalize(ball - from) * BallRoom], color, 1, null);

    /// <param name="strength">1 for what matters: it is also wider.</param>
    /// <param name="walker">Whose way it is; none for the ball's.</param>
    public void Lay(List<Vector3> places, Color color, float strength, PlayerManager? walker)
    {
        (_walker, _strength, _fill.Material.Color) = (walker, strength, color);
        // A short one needs room for its head, too.
        var width = Math.Min(strength < 1 ? Width : MainWidth, Vector3.Distance(places[0], places[1]) / LeastLength);
        Util.ReticulateSpline(OrderMarkers.LayBends(places), SamplesPerBend, Vector3.UnitY, width, true, 0.9f, 0.95f, _ribbon);
    }

    public void Leave()
    {
        _strength = 0;
        Show(0);
    }

    public void Show(float share)
    {
        // It ends where he is seen.
        _root.Transform.LocalPosition = _walker?.Aside ?? Vector3.Zero;
        _fill.Material.Color = _fill.Material.Color.WithAlpha(share * _strength);
        _edge.Material.Color = Color.White.WithAlpha(share * _strength);
        _fill.Enabled = _edge.Enabled = share * _strength > 0;
    }
}
