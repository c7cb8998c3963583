using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>
/// Arrows on the grass that tell where everybody came from and where he went, for turns in which nothing else happens: on a
/// single picture a step to the next tile looks like none.
/// </summary>
internal sealed class WalkedWays : Component
{
    private const int SamplesPerBend = 8;
    private const float Height = 0.055f, MainWidth = 0.6f, Width = 0.36f, Faint = 0.6f, Softness = 7;
    private static readonly Color s_ball = Color.Hex(0xFFE23C);

    private readonly List<Way> _ways = [];
    private float _shown, _wanted;

    /// <param name="holder">Who keeps the ball; none if it lies somewhere.</param>
    public void Show(DoZiriVadeded scene, TurnResult turn, PlayerInstance? holder)
    {
        (_shown, _wanted) = (0, 1);
        var used = 0;
        if (holder == null) Lay(step => turn.BallLine[step].Position, s_ball, null, isMain: true);
        foreach (var view in scene.Views)
        {
            var line = turn.PlayerLines[view.MatchTeamID][view.MatchPlayerID];
            Lay(step => line[step].Position, TeamDisc.ChooseOnDark(scene.teamColors[view.MatchTeamID].Primary), view, view.PlayerInstance == holder);
        }
        for (var i = used; i < _ways.Count; i++) _ways[i].Leave();

        void Lay(Func<int, FPoint> cellIn, Color color, PlayerManager? walker, bool isMain)
        {
            List<FPoint> cells = [cellIn(0)];
            for (var step = 1; step < turn.Length; step++)
                if (cellIn(step) is var cell && cell != cells[^1]) cells.Add(cell);
            if (cells.Count < 2) return;
            if (used == _ways.Count) _ways.Add(new Way(Object));
            _ways[used++].Lay(cells.ConvertAll(scene.FieldToWorldCoords), color, walker, isMain);
        }
    }

    public void Hide() => _wanted = 0;

    // Once everybody has made room.
    protected override void OnAfterFrame()
    {
        if (_shown == 0 && _wanted == 0) return;
        foreach (var way in _ways) way.Follow();
        if (_shown == _wanted) return;
        _shown += (_wanted - _shown) * (1 - MathF.Exp(-Softness * App.Clock.Delta));
        if (MathF.Abs(_wanted - _shown) < 0.01f) _shown = _wanted;
        foreach (var way in _ways) way.Fade(_shown);
    }

    private sealed class Way
    {
        private readonly Mesh _ribbon = new();
        private readonly SceneObject _root;
        private readonly MeshRenderer _fill, _edge;
        private PlayerManager? _walker;
        private float _strength;

        public Way(SceneObject parent)
        {
            _root = parent.AddChild("Way");
            (_fill, _edge) = (Add("ribbon", Height), Add("ribbon-edge", Height - 0.001f));

            MeshRenderer Add(string picture, float height)
            {
                var layer = _root.AddChild(picture);
                layer.Transform.LocalPosition = new Vector3(0, height, 0);
                return layer.AddComponent<MeshRenderer>(way => (way.Mesh, way.Material) = (_ribbon, PathMaterials.Make(picture, Color.Clear)));
            }
        }

        public void Lay(List<Vector3> places, Color color, PlayerManager? walker, bool isMain)
        {
            (_walker, _strength) = (walker, isMain ? 1 : Faint);
            _fill.Material.Color = color;
            Util.ReticulateSpline(OrderMarkers.LayBends(places), SamplesPerBend, Vector3.UnitY, isMain ? MainWidth : Width, true, 0.9f, 0.95f, _ribbon);
            Fade(0);
        }

        /// <summary>It ends where he is seen.</summary>
        public void Follow() => _root.Transform.LocalPosition = _walker?.Aside ?? Vector3.Zero;

        public void Leave()
        {
            _strength = 0;
            Fade(0);
        }

        public void Fade(float share)
        {
            _fill.Material.Color = _fill.Material.Color.WithAlpha(share * _strength);
            _edge.Material.Color = Color.White.WithAlpha(share * _strength);
            _fill.Enabled = _edge.Enabled = share * _strength > 0;
        }
    }
}
