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

    // Of the view, at most. It leaves the ball in the net free.
    private static readonly Vector2 s_share = new(0.8f, 0.4f);
    private const float Below = 0.5f, Above = 0.47f;

    // Between the scoreboard and the scorer's name; a wide view has room beside that.
    private const float ShareAbove = 0.8f, Beside = 0.2f;

    private float _phase;
    private bool _animating;

    // Chosen once for each camera: a graphic that jumps out of the ball's way would be all that one sees.
    private bool _isAbove;
    private int _side;
    private Camera? _camera;

    /// <summary>What is shown and turned.</summary>
    public SceneObject pivotObject { get => Need(field); set; }

    /// <summary>Lies in front of the graphic, and has to make room for it.</summary>
    public CanvasGroup? playerNames { get; set; }

    /// <summary>One over the seconds that a swing takes.</summary>
    public float speed { get; set; } = 0.4f;

    /// <summary>How far up the picture it reaches, from 0 to 1. 0 while it isn't there, or hangs above.</summary>
    public float Top => _animating && !_isAbove ? (1 - Below + s_share.Y) / 2 : 0;

    /// <summary>What it covers of the picture, from 0 to 1: the lower left and the upper right corner. None while it isn't there.</summary>
    public (Vector2 Low, Vector2 High)? Covered
    {
        get
        {
            if (!_animating || _camera is not { } camera) return null;
            var view = ViewOf(camera);
            var (middle, half) = (new Vector2(0.5f) + PlaceIn(view) / view, SizeIn(view) * Size / view / 2);
            return (middle - half, middle + half);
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
        // Above: as a goalkeeper sees it who looks out of his goal.
        (_isAbove, _side) = (place.Y < 0.4f, place.X < 0.5f ? 1 : -1);
    }

    private void Turn()
    {
        pivotObject.Transform.LocalAngles = new Vector3(0, Swing * (2 * Theme.Motions.Smooth(_phase) - 1), 0);
        if (_camera is not { } camera) return;
        // The lens may zoom and the window change meanwhile.
        var view = ViewOf(camera);
        pivotObject.Transform.LocalScale = new Vector3(SizeIn(view));
        pivotObject.Transform.LocalPosition = new Vector3(PlaceIn(view) - camera.LensShift * view, Distance);
    }

    // What the camera sees at the graphic's distance.
    private Vector2 ViewOf(Camera camera)
    {
        var height = 2 * Distance * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        return new Vector2(height * App.Graphics.Size.X / App.Graphics.Size.Y, height);
    }

    private float SizeIn(Vector2 view)
    {
        var room = view * s_share / Size;
        return Math.Min(room.X, room.Y) * (_isAbove ? ShareAbove : 1);
    }

    // From the middle of the view.
    private Vector2 PlaceIn(Vector2 view) =>
        new Vector2(_isAbove && App.Graphics.IsWide ? _side * Beside : 0, (_isAbove ? Above : -Below) / 2) * view;
}
