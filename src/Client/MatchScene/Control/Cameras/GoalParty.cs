using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Cameras;

/// <summary>The scorer's close-up: his team mates come to him, they laugh and jump under falling paper, and nobody stands before them.</summary>
internal sealed class GoalParty : Component
{
    // Share of the way per second in which they turn to the camera.
    private const float TurnSpeed = 4;

    // Seen from the camera: to the right, and behind the scorer.
    private static readonly Vector2[] s_places = [new(-0.84f, 1.3f), new(0.86f, 1.5f)];

    // What two players need beside each other.
    private const float Shoulders = 1.1f;

    // Nor may a head grow out of his from close behind.
    private const float Behind = 1.4f;

    // A share of the way to the scorer: the lens is as narrow as he needs it, and any nearer head would fill the picture.
    private const float TooNear = 0.82f;

    private readonly Cheer _cheer = new();
    private readonly List<SceneObject> _leftOut = [];
    private readonly List<PlayerManager> _guests = [];
    private int _prepared;

    public PlayerManager? Hero { get; private set; }

    private ParticleEmitter Paper => field ??= Object.AddChild("Paper").AddComponent<ParticleEmitter>(static paper =>
    {
        paper.Rate = 26;
        paper.Speed = 3.4f;
        paper.Spread = 0.3f;
        paper.Lifetime = 2.6f;
        paper.Gravity = 2.2f;
        paper.Size = 0.1f;
    });

    /// <summary>Paints one of the faces of the side that has scored; to be called in each picture before the party.</summary>
    public void Prepare(PlayerManager[] side)
    {
        if (Cheer.Prepare(side, _prepared)) _prepared++;
    }

    /// <summary>Once the camera has its place.</summary>
    public void Begin(MatchDirector scene, PlayerManager hero)
    {
        Hero = hero;
        _cheer.Begin();
        _guests.Add(hero);
        _guests.AddRange(scene.Views
            .Where(other => other != hero && other.MatchTeamID == hero.MatchTeamID && other.PlayerInstance is { IsGoalkeeper: false })
            .OrderBy(other => Vector3.Distance(other.Transform.Position, hero.Transform.Position)).Take(s_places.Length));
        Gather(hero);
        foreach (var guest in _guests)
        {
            guest.custController?.IsStar = true;
            guest.custController?.TurnTowards(Transform.Position, 1);
        }
        ClearView(scene, hero);
        Paper.Colors = GoalPaper.InColorsOf(scene.teamColors[hero.MatchTeamID]);
        Paper.Emitting = true;
    }

    public void End()
    {
        foreach (var guest in _guests)
        {
            guest.Stage = null;
            guest.custController?.IsStar = false;
        }
        Cheer.End(_guests);
        foreach (var body in _leftOut) body.OrNone()?.SetActive(true);
        _guests.Clear();
        _leftOut.Clear();
        (Hero, _prepared) = (null, 0);
        Paper.Emitting = false;
        Paper.Clear();
    }

    protected override void OnFrame()
    {
        if (Hero is not { } hero) return;
        Gather(hero);
        if (MatchDirector.Instance is { } scene) ClearView(scene, hero);
        Paper.Transform.Position = hero.Transform.Position + new Vector3(0, 1.9f, 0);
        foreach (var guest in _guests) guest.custController?.TurnTowards(Transform.Position, App.Clock.Delta * TurnSpeed);
        // In the ball's slow motion they would stand like statues.
        _cheer.Advance(_guests, App.Clock.Delta);
    }

    // In slow motion the others run on, and the camera moves, too.
    private void ClearView(MatchDirector scene, PlayerManager hero)
    {
        var nearest = TooNear * Vector3.Distance(Transform.Position with { Y = 0 }, hero.Transform.Position);
        foreach (var other in scene.Views)
        {
            if (_guests.Contains(other) || !other.modelContainer.ActiveSelf) continue;
            var place = other.Feet;
            // A keeper dives far from where he stands.
            if (other.PlayerInstance is not { IsGoalkeeper: true } && !SightLines.Covers(place, Transform.Position, hero.Transform.Position, Shoulders, float.MaxValue, Behind)
                && Vector3.Distance(Transform.Position with { Y = 0 }, place) > nearest) continue;
            other.modelContainer.SetActive(false);
            _leftOut.Add(other.modelContainer);
        }
    }

    private void Gather(PlayerManager hero)
    {
        var away = Vector3.Normalize((hero.Transform.Position - Transform.Position) with { Y = 0 });
        var right = new Vector3(away.Z, 0, -away.X);
        var end = MatchDirector.rules.FieldLength / 2f - 0.4f;
        for (var i = 1; i < _guests.Count; i++)
        {
            var (aside, behind) = (s_places[i - 1].X, s_places[i - 1].Y);
            var row = hero.Transform.Position + right * aside;
            // Before the net there is less room behind him, or none.
            if (MathF.Abs(row.Z + away.Z * behind) > end) behind = Math.Clamp((end - MathF.Abs(row.Z)) / MathF.Abs(away.Z), 0, behind);
            _guests[i].Stage = row + away * behind;
        }
    }
}
