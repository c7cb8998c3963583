using System.Diagnostics.CodeAnalysis;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Portraits;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>Shows a captain who takes to heart what has happened, or what is to come: he cheers, or he is sad.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The film goes with the object.")]
public sealed class CaptainFilm : Component, IPointerPress
{
    // Of a film, in pixels. It is shown enlarged by less than this.
    private const int LeastHeight = 64, MostHeight = 700;
    private const float Enlargement = 1.03f;
    private const float SecondsBetweenMoods = 3.4f;

    private static readonly int
        s_happyTrigger = Animator.ParameterId("Happy Trigger"), s_happyAnim = Animator.ParameterId("Happy Anim"),
        s_sadTrigger = Animator.ParameterId("Sad Trigger"), s_sadAnim = Animator.ParameterId("Sad Anim");

    // Never drawn: the first frame knows the place, and makes one for it.
    private CameraTexture _film = new(1, 1);
    private int _lastVersion;
    private SceneObject? _stage;
    private SceneObject? _body;
    private SceneObject? _feeling;
    private Camera? _camera;
    private int _outcome;
    private int _moods;
    private float _nextMood;
    private float _time;

    /// <summary>To which he grows or shrinks.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Until the film runs, and where there is no graphics card.</summary>
    private Image Photo { get => Need(field); set; }

    private RawImage Screen { get => Need(field); set; }

    private int Side { get; set; }

    /// <param name="side">-1 for the left one, who looks to the right; 1 for the right one.</param>
    public static CaptainFilm Add(SceneObject parent, int side)
    {
        var place = parent.AddGroup("Captain");
        return place.AddComponent<CaptainFilm>(captain =>
        {
            captain.Side = side;
            // The photograph shows as much, but for the air around him.
            captain.Photo = place.AddImage("Photograph", null);
            captain.Photo.Object.Rect.AnchorMax = new Vector2(1, 448f / MostHeight);
            captain.Screen = place.AddGroup("Film").AddComponent<RawImage>(static image => image.CatchesPointer = false);
        });
    }

    /// <summary>He waits for the result, which his face doesn't give away unless it is known.</summary>
    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void Show(TeamPlayer player, UserTeam team, int outcome, bool isKnown = false)
    {
        (_outcome, _moods, Size) = (0, 0, 1);
        Transform.LocalScale = Vector3.One;
        Photo.ShowBody(player);
        _stage?.Destroy();
        _stage = Build(player, team, outcome, isKnown);
        _stage.SetActive(Object.ActiveInHierarchy);
    }

    /// <summary>The result is out.</summary>
    /// <param name="outcome">As he was shown with.</param>
    public void React(int outcome)
    {
        _outcome = outcome;
        _time = 0;
        _nextMood = 0.15f;
        if (_feeling is null) return;
        _body?.Destroy();
        _feeling.Transform.LocalPosition = Vector3.Zero;
        (_body, _feeling) = (_feeling, null);
    }

    /// <summary>Whoever is pressed shows again how he feels; after a draw he takes it as a greeting. He recovers his size by himself.</summary>
    public void OnPointerDown(PointerEvent press)
    {
        Transform.LocalScale *= 0.9f;
        UIManager.PlayHover();
        ShowMood(_outcome == 0 ? 1 : _outcome);
    }

    public void OnPointerUp(PointerEvent release) { }

    protected override void OnFrame()
    {
        Transform.LocalScale = new Vector3(float.Lerp(Transform.LocalScale.X, Size, Math.Min(1, 9 * App.Clock.Delta)));
        FitFilm();
        RunCamera();
        if (_film.Version > 0) ShowFilm();
        if (Photo.Enabled) return;
        _time += App.Clock.Delta;
        if (_time >= _nextMood && _outcome != 0) ShowMood(_outcome);
    }

    // Where there is no graphics card, one that is larger than its place costs as much as the rest of a screen.
    private void FitFilm()
    {
        var height = Math.Clamp(MathF.Round(Object.Rect.WorldArea.Height), LeastHeight, MostHeight);
        if (height <= _film.Height * Enlargement) return;
        // One that is shown stays until the new one has its first picture.
        if (_film != Screen.Texture) _film.Dispose();
        _film = new CameraTexture((int)MathF.Round(height * 0.8f), (int)height);
        _camera?.Target = _film;
    }

    // It rests for a step after each picture. Whoever counts steps may miss all pictures where not every step has one.
    private void RunCamera()
    {
        _camera?.Enabled = _film.Version == _lastVersion;
        _lastVersion = _film.Version;
    }

    private void ShowFilm()
    {
        if (_film == Screen.Texture) return;
        Screen.Texture?.Dispose();
        Screen.Texture = _film;
        Photo.Enabled = false;
    }

    private void ShowMood(int outcome)
    {
        if (_body?.GetComponentInChildren<Animator>() is not { } body) return;
        _nextMood = _time + SecondsBetweenMoods;
        // The first way to be sad hides his face.
        var (trigger, anim, first) = outcome > 0 ? (s_happyTrigger, s_happyAnim, 0) : (s_sadTrigger, s_sadAnim, 1);
        body.SetInteger(anim, first + _moods++ % 2);
        body.SetTrigger(trigger);
    }

    protected override void OnRunningChanged(bool running) => _stage?.SetActive(running);

    protected override void OnDestroyed()
    {
        _stage?.Destroy();
        _film.Dispose();
        Screen.Texture?.Dispose();
    }

    private static FigureLook Feel(FigureLook look, int outcome) => outcome switch
    {
        > 0 => look with { Mouth = "MouthSmile", Brows = "BrowsSoft" },
        < 0 => look with { Mouth = "MouthSad", Brows = "BrowsWorried" },
        _ => look,
    };

    // Far away from everything else, like the photographer's studio.
    private SceneObject Build(TeamPlayer player, UserTeam team, int outcome, bool isKnown)
    {
        var stage = Object.Scene.Add("Captain's stage");
        stage.Transform.Position = new Vector3(540 + 20 * Side, 10, 0);
        _body = AddBody(isKnown ? outcome : 0);
        // Below the picture he is dressed in time.
        _feeling = isKnown || outcome == 0 ? null : AddBody(outcome);
        _feeling?.Transform.LocalPosition = new Vector3(0, -8, 0);
        var eye = stage.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0.56f + 0.44f, -5);
        eye.Transform.LocalAngles = new Vector3(5, 0, 0);
        _camera = eye.AddComponent<Camera>(camera =>
        {
            camera.Background = Color.Clear;
            camera.Far = 15;
            camera.FieldOfView = 13.2f;
            (camera.Target, camera.Enabled) = (_film, false);
        });
        return stage;

        SceneObject AddBody(int mood)
        {
            var body = stage.AddChild("Captain");
            body.Transform.LocalAngles = new Vector3(0, 180 + 14 * Side, 0);
            body.AddComponent<KitFigure>().Wear(player, team, Feel(FigureLook.Of(player), mood));
            return body;
        }
    }
}
