using Zendria.Client.MatchScene.Control.Cameras;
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

    // Seen with a wide lens, that side would grow out of the picture: the graphic is so many times flatter than it is broad.
    private const float Flatness = 5;

    // Shares of the picture.
    private const float MostWidth = 0.8f, MostWideWidth = 0.5f, Least = 0.2f, Gap = 0.015f;

    private const float BallWidth = 0.25f;

    // Of the picture, between the scoreboard and the turn's bar.
    private static readonly Rect s_free = new(0.02f, 0.1f, 0.96f, 0.78f);

    private float _phase;
    private bool _animating;

    // Chosen once for each camera: a graphic that jumps out of the ball's way would be all that one sees.
    private Rect _room = s_free;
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

    /// <summary>What it covers of the picture, from 0 to 1. None while it isn't there.</summary>
    public Rect? Covered
    {
        get
        {
            if (!_animating || _camera is not { } camera) return null;
            var view = camera.ViewAt(Distance);
            var size = SizeIn(view) * Size / view;
            return new Rect(_room.Center - size / 2, size);
        }
    }

    /// <summary>As near as the camera sees, so that nobody stands before it.</summary>
    public void HangBefore(Camera camera)
    {
        _camera = camera;
        GiveRoom(camera);
        Transform.LocalScale = new Vector3(Flatness, Flatness, 1) * ((camera.Near + Room) / Distance);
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

    // Both the scorer and the ball in the net are to be seen. Where they leave too little, at least he is.
    private void GiveRoom(Camera camera)
    {
        if (MatchDirector.Instance is not { ball: { } ball }) return;
        var picture = App.Graphics.Size;
        List<Rect> seen = [];
        if (Scorer is { } scorer) seen.Add(Share(camera.SeeFigure(scorer.Feet)));
        seen.Add(Share(camera.See(ball.Transform.Position, BallWidth, BallWidth)));
        _room = FindRoom(seen);
        if (WidthIn(_room) < Least && seen.Count > 1) _room = FindRoom(seen[..1]);
        if (WidthIn(_room) < Least) _room = s_free with { Size = s_free.Size with { Y = s_free.Height / 2 } };

        Rect Share(Rect pixels) => new Rect(pixels.Min / picture, pixels.Size / picture).Grow(Gap);
    }

    /// <summary>The part of the picture beside all these, or above or below them, in which the graphic is largest.</summary>
    private Rect FindRoom(List<Rect> seen)
    {
        var best = new Rect(s_free.Center, Vector2.Zero);
        foreach (var left in seen.Select(static rect => rect.Max.X).Append(s_free.Min.X))
        foreach (var right in seen.Select(static rect => rect.Min.X).Append(s_free.Max.X))
        foreach (var low in seen.Select(static rect => rect.Max.Y).Append(s_free.Min.Y))
        foreach (var high in seen.Select(static rect => rect.Min.Y).Append(s_free.Max.Y))
        {
            var (min, max) = (Vector2.Max(new(left, low), s_free.Min), Vector2.Min(new(right, high), s_free.Max));
            var room = new Rect(min, max - min);
            if (room.Width > 0 && room.Height > 0 && WidthIn(room) > WidthIn(best) && !seen.Exists(room.Overlaps)) best = room;
        }
        return best;
    }

    /// <summary>How wide the graphic is there, as a share of the picture.</summary>
    private float WidthIn(Rect room) =>
        Math.Min(Math.Min(room.Width, App.Graphics.IsWide ? MostWideWidth : MostWidth), room.Height * Size.X / Size.Y * App.Graphics.Size.Y / App.Graphics.Size.X);

    private void Turn()
    {
        pivotObject.Transform.LocalAngles = new Vector3(0, Swing * (2 * Theme.Motions.Smooth(_phase) - 1), 0);
        if (_camera is not { } camera) return;
        // The lens may zoom and the window change meanwhile.
        var view = camera.ViewAt(Distance);
        pivotObject.Transform.LocalScale = new Vector3(SizeIn(view) / Flatness);
        pivotObject.Transform.LocalPosition = new Vector3((_room.Center - new Vector2(0.5f) - camera.LensShift) * view / Flatness, Distance);
    }

    private float SizeIn(Vector2 view) => WidthIn(_room) * view.X / Size.X;
}
