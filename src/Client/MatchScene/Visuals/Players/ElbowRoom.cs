using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>
/// While a turn is watched, everybody makes room for whoever has the ball: a step aside, as the camera sees it. While one is
/// planned, nobody hides behind whoever is on his tile or before it. Only the pictures move; the players stay where the match
/// has them.
/// </summary>
internal sealed class ElbowRoom : Component
{
    private const float Softness = 7;

    /// <summary>Whoever stands back seems further away than he is.</summary>
    private const float ExtraSize = 0.8f;

    private const float LineRoom = 0.35f;

    private readonly Jostle _jostle = new();
    private Place[] _places = [];

    public PlayerWrangler? Wrangler { get; set; }

    // After the players, before the ball finds its place beside its carrier.
    public override int Order => 1;

    protected override void OnFrame()
    {
        if (Wrangler?.allMgrs is not { Length: > 0 } views || MatchDirector.Instance is not { } scene || scene.currentCamera.OrNone() is not { } camera) return;
        if (_places.Length != views.Length) _places = [.. views.Select(static _ => new Place { Size = 1 })];
        var sight = new PitchSight(camera);
        var wish = new StandingWish(views, sight);
        // Before a fight there is no time to lose, however slowly it is shown.
        var ease = App.Clock.Ease(Softness * (MatchDirector.State == MatchState.TurnPlayback ? 1 : scene.Timescale));
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { } view) continue;
            ShowSize(view, ref _places[i].Size, ease);
            if (view.Stage is { } stage) view.Aside = stage - view.Transform.Position;
            else if (view is { Save: { } save, TimelineAnimating: true }) view.Aside = save.Shift(view.TimelineTime);
            else if (view is { PenaltyKeeping: { } keeping, TimelineAnimating: true }) view.Aside = keeping.Shift(view.TimelineTime);
            else view.Aside = sight.Find(_places[i].Aside += (wish.Find(i) - _places[i].Aside) * ease);
        }
        _jostle.KeepApart(views, sight, App.Clock.Ease(Jostle.Softness * scene.Timescale));
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { Stage: null, Match.PenaltyMode: false } view) _places[i].Way = default;
            else view.Aside = _places[i].Way.Follow(scene, KeepOnPitch(view.Feet, view.Rules), App.Clock.Delta) - view.Transform.Position;
        }
    }

    private static void ShowSize(PlayerManager view, ref float size, float ease)
    {
        size += ((StandingWish.StandsBack(view) ? ExtraSize : 1) - size) * ease;
        // From near, everybody is as tall as he is.
        view.shown?.Transform.LocalScale = new Vector3(view.Stage == null ? size : 1);
    }

    /// <summary>Nobody plays from within the net, nor from beside the side line.</summary>
    private static Vector3 KeepOnPitch(Vector3 place, GameRules rules)
    {
        var edge = new Vector3(rules.FieldWidth, 0, rules.FieldLength) / 2 - new Vector3(LineRoom, 0, LineRoom);
        return place with { X = Math.Clamp(place.X, -edge.X, edge.X), Z = Math.Clamp(place.Z, -edge.Z, edge.Z) };
    }

    private struct Place
    {
        /// <summary>The room that he makes, as the camera sees it from his place in the match.</summary>
        public Vector2 Aside;

        public float Size;
        public SeenWay Way;
    }
}
