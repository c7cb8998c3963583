using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The graphic that swings in front of the camera after a goal.</summary>
public sealed class GoalSplashAnimator : Component
{
    /// <summary>How far the graphic hangs from its object.</summary>
    public const float Distance = 3;

    /// <summary>Of the picture.</summary>
    public static readonly Vector2 Size = new(1.16f, 0.87f);

    private const float Swing = 30;

    // For the side that swings towards the camera.
    private const float Room = 0.6f;

    // Where it hangs from the middle of the view, and how large it is at most. It leaves the ball in the net free, or lies between
    // the scoreboard and the scorer's name.
    private static readonly (Vector2 Place, Vector2 Share) s_below = (new(0, -0.25f), new(0.8f, 0.4f)), s_above = (new(0, 0.235f), new(0.64f, 0.32f));

    // A wide view has room beside the scorer's name.
    private const float AsideAbove = 0.2f;

    // Or the graphic takes all that is left beside the scorer and the ball, if that is enough to be large.
    private const float HeroRoom = 0.08f, Edge = 0.02f, LeastBeside = 0.34f, MostBeside = 0.6f, HighBeside = 0.76f;

    private float _phase;
    private bool _animating;

    // Chosen once for each camera: a graphic that jumps out of the ball's way would be all that one sees.
    private (Vector2 Place, Vector2 Share) _room = s_below;
    private Camera? _camera;

    /// <summary>What is shown and turned.</summary>
    public SceneObject pivotObject { get => Need(field); set; }

    /// <summary>Lies in front of the graphic, and has to make room for it.</summary>
    public CanvasGroup? playerNames { get; set; }

    /// <summary>One over the seconds that a swing takes.</summary>
    public float speed { get; set; } = 0.4f;

    /// <summary>Stands below the word. None is known to whoever hasn't seen the goal.</summary>
    internal PlayerManager? Scorer { get; set; }

    /// <summary>Where his name is shown.</summary>
    internal ScorerPlate Plate { get => Need(field); set; }

    /// <summary>How far up the picture it reaches, from 0 to 1. 0 while it isn't there, or hangs elsewhere than below.</summary>
    public float Top => _animating && _room == s_below ? 0.5f + s_below.Place.Y + s_below.Share.Y / 2 : 0;

    /// <summary>What it covers of the picture, from 0 to 1. None while it isn't there.</summary>
    public Rect? Covered
    {
        get
        {
            if (!_animating || _camera is not { } camera) return null;
            var view = camera.ViewAt(Distance);
            var size = SizeIn(view) * Size / view;
            return new Rect(new Vector2(0.5f) + _room.Place - size / 2, size);
        }
    }

    /// <summary>As near as the camera sees, so that nobody stands before it.</summary>
    public void HangBefore(Camera camera)
    {
        _camera = camera;
        GiveRoom(camera);
        Transform.LocalScale = new Vector3((camera.Near + Room) / Distance);
    }

    public void StartAnimation()
    {
        _phase = 0;
        if (_camera is { } camera) GiveRoom(camera);
        Plate.Show(Scorer);
        Show(true);
        Turn();
    }

    public void StopAnimation() => Show(false);

    protected override void OnFrame()
    {
        if (!_animating) return;
        _phase = Math.Min(1, _phase + speed * App.Clock.Delta);
        if (_phase >= 1) StopAnimation();
        Turn();
    }

    private void Show(bool shown)
    {
        _animating = shown;
        pivotObject.SetActive(shown);
        playerNames?.Alpha = shown ? 0 : 1;
    }

    private void GiveRoom(Camera camera)
    {
        if (DoZiriVadeded.Instance is not { ball: { } ball }) return;
        var place = camera.WorldToViewport(ball.Transform.Position);
        var hero = Scorer is { } scorer ? camera.WorldToViewport(scorer.Transform.Position).X : place.X;
        var (left, right) = (Math.Min(place.X, hero) - HeroRoom, 1 - Math.Max(place.X, hero) - HeroRoom);
        var (side, room) = (left < right ? 1 : -1, Math.Min(Math.Max(left, right) - Edge, MostBeside));
        if (App.Graphics.IsWide && room >= LeastBeside) _room = (new(side * (0.5f - Edge - room / 2), 0), new(room, HighBeside));
        // As a goalkeeper sees it who looks out of his goal.
        else if (place.Y < 0.4f) _room = s_above with { Place = s_above.Place with { X = App.Graphics.IsWide ? (place.X < 0.5f ? 1 : -1) * AsideAbove : 0 } };
        else _room = s_below;
    }

    private void Turn()
    {
        pivotObject.Transform.LocalAngles = new Vector3(0, Swing * (2 * Theme.Motions.Smooth(_phase) - 1), 0);
        if (_camera is not { } camera) return;
        // The lens may zoom and the window change meanwhile.
        var view = camera.ViewAt(Distance);
        pivotObject.Transform.LocalScale = new Vector3(SizeIn(view));
        pivotObject.Transform.LocalPosition = new Vector3((_room.Place - camera.LensShift) * view, Distance);
    }

    private float SizeIn(Vector2 view)
    {
        var room = view * _room.Share / Size;
        return Math.Min(room.X, room.Y);
    }
}
