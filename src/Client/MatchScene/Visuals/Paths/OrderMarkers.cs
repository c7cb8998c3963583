/*
 * Makes and owns the scene objects for one player's orders and draws his run; the kick and the
 * highlight work on the same objects. The constructor builds everything and ends hidden. ShowRun
 * then turns the queued steps into bends, the bends into a ribbon mesh, and puts dots on the
 * corners. Run dots hang below the line and vanish with it, but kick dots have another parent and
 * are switched one by one.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>Everything on the pitch that shows one player's orders. Made once, then shown, moved and hidden.</summary>
internal sealed partial class OrderMarkers
{
    /// <summary>Of each kind. Longer ways have dots on their first steps only.</summary>
    public const int DotMax = 10;

    private const float RibbonWidth = 0.5f;
    private const int SamplesPerBend = 4;

    private readonly SceneObject _line;
    /// <summary>
    /// Shared by the line and its edge, so refilling it in ShowRun reshapes both.
    /// </summary>
    private readonly Mesh _ribbon = new();
    private readonly Color _color;
    private readonly MeshRenderer[] _runDots;
    private readonly MeshRenderer[] _kickDots;
    private readonly SceneObject _lowArrow;
    private readonly SceneObject _highArrow;
    private readonly SceneObject _lobWarning;
    private readonly MeshRenderer _kickTarget;

    public OrderMarkers(SceneObject container, SceneObject dotsContainer, MatchCode code, Color color)
    {
        (Code, _color) = (code, color);
        var suffix = $"_{code.T + 1}_{code.P + 1}";
        _line = container.AddChild("PathLine" + suffix);
        _line.AddComponent<MeshRenderer>(line => (line.Mesh, line.Material) = (_ribbon, PathMaterials.MakeSeenThrough("ribbon", color)));
        var edge = _line.AddChild("Edge");
        // Just under the coloured ribbon, but well within the 0.005 between two players' ribbons.
        edge.Transform.LocalPosition = new Vector3(0, -0.001f, 0);
        edge.AddComponent<MeshRenderer>(line => (line.Mesh, line.Material) = (_ribbon, PathMaterials.MakeSeenThrough("ribbon-edge", Color.White)));
        _runDots = AddDots(_line, 0.025f, color);
        _kickDots = AddDots(dotsContainer, 0.03f, s_faintWhite);
        _lowArrow = Copy(PathsLayout.LowKickArrow, "LowKick");
        _highArrow = Copy(PathsLayout.HighKickArrow, "HighKick");
        _lobWarning = Copy(PathsLayout.LobWarning, "LobWarning");
        _kickTarget = AddTarget(container);
        // Needs the objects made above, so it has to stay behind them.
        Hide();

        SceneObject Copy(Template template, string name)
        {
            var copy = template.Instantiate(container);
            copy.Name = name + suffix;
            return copy;
        }
    }

    public MatchCode Code { get; }

    public void Hide()
    {
        _line.SetActive(false);
        HideKick();
    }

    public void ShowRun(PlayerInstance player)
    {
        // The line's active state doubles as the record that a run is shown: Highlight reads it
        // before it touches the run dots.
        _line.SetActive(player.IsMoving && player.MoveQueueLength > 0);
        if (!_line.ActiveSelf) return;
        // Starts with the player's own position, so n steps give n + 1 places.
        var bends = LayBends([ToWorld(player.Position), .. Enumerable.Range(0, player.MoveQueueLength).Select(i => ToWorld(player.GetMoveQueueStep(i)))]);
        Util.ReticulateSpline(bends, SamplesPerBend, Vector3.UnitY, RibbonWidth, true, 0.9f, 0.95f, _ribbon);
        // Each player's ribbon has its own height, or crossing ones would flicker.
        _line.Transform.Position = new Vector3(0, 0.06f - 0.005f * Code.P, 0);
        for (var i = 0; i < DotMax; i++)
        {
            _runDots[i].Object.SetActive(i < player.MoveQueueLength);
            if (i < player.MoveQueueLength) _runDots[i].Transform.LocalPosition = CornerOf(bends, i) with { Y = 0.002f };
        }
    }

    // Two bends on each segment keep it straight: the ribbon curves only near the tiles.
    internal static List<Vector3> LayBends(IReadOnlyList<Vector3> places)
    {
        // The ends stay exact and each segment adds points at 0.2 and 0.8. From 0 over 10 to 20
        // this gives 0, 2, 8, 12, 18, 20: the corner itself at 10 is left out and gets rounded.
        List<Vector3> bends = [places[0]];
        for (var i = 1; i < places.Count; i++)
        {
            bends.Add(Vector3.Lerp(places[i - 1], places[i], 0.2f));
            bends.Add(Vector3.Lerp(places[i - 1], places[i], 0.8f));
        }
        bends.Add(places[^1]);
        return bends;
    }

    private static Vector3 CornerOf(List<Vector3> bends, int step)
    {
        return Util.endpointCatmull(Bend(1), Bend(2), Bend(3), Bend(4), 0.5f);

        // Step 0 turns between bends 2 and 3, so it takes bends 1 to 4, and each further step
        // moves on by two. At the last step the index would pass the end, so the final bend is
        // repeated.
        Vector3 Bend(int i) => bends[Math.Min(2 * step + i, bends.Count - 1)];
    }

    private static Vector3 ToWorld(FPoint cell) => MatchDirector.Current.FieldToWorldCoords(cell);

    private static MeshRenderer AddTarget(SceneObject parent)
    {
        var target = parent.AddChild("Kick target");
        target.Transform.LocalScale = new Vector3(0.09f);
        return target.AddComponent<MeshRenderer>(static renderer => (renderer.Mesh, renderer.Material) =
            (MeshShapes.Plane, new Material(ShaderNames.Flat) { MainTexture = MarkerPictures.Selection, Color = Color.Hex(0xFFB03C) }));
    }

    private static MeshRenderer[] AddDots(SceneObject parent, float scale, Color color) =>
        [.. Enumerable.Range(0, DotMax).Select(i =>
        {
            var dot = parent.AddChild($"Dot {i + 1}");
            dot.Transform.LocalScale = new Vector3(scale);
            // A material for each dot, as the highlight colours them singly.
            return dot.AddComponent<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material) = (MeshShapes.Plane, PathMaterials.Make("dot", color)));
        })];
}
