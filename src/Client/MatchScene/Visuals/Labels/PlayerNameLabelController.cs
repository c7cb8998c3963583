using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Paths;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>Follows a player over the screen with his name, his kind, the ball that he has and his power-up.</summary>
public sealed partial class PlayerNameLabelController : Component
{
    private const float DESKTOP_SCALE = 0.5f;

    // While a turn is watched there are few of them.
    private const float PlayedSize = 1.5f, Softness = 8;

    // In a wide window the pitch is seen from further away than its height allows for: names grow more than the panels.
    private const float WideSize = 1.16f;

    private RectTransform? _canvasRect;
    private bool _lastBallPossesion;
    private CanvasGroup? _group;
    private float _size = 1;

    // While a turn is watched it only matters who he is and whose side he is on.
    private bool _isPlain;

    /// <summary>The one that shows the players.</summary>
    public Camera? myCamera { get; set; }

    /// <summary>Room for the name, in canvas units.</summary>
    public float nameWidth { get; set; } = 95;

    /// <summary>Where the player's feet are on the canvas.</summary>
    internal Vector2 Feet { get; private set; }

    /// <summary>Of his feet over the canvas, in its units each second.</summary>
    internal Vector2 Speed { get; private set; }

    /// <summary>A little above him on the canvas.</summary>
    internal Vector2 Head { get; private set; }

    /// <summary>How much of the canvas a metre takes where he stands.</summary>
    internal float Metre { get; private set; }

    /// <summary>Where his hair ends. The steeper one looks down on him, the less his height counts, but his head stays as round.</summary>
    internal float Top => Feet.Y + 0.56f * (Head.Y - Feet.Y) + 0.48f * Metre;

    internal Vector2 CanvasSize => _canvasRect?.Rect.Size ?? Vector2.Zero;

    internal float Opacity { get => _group?.Alpha ?? 1; set => _group?.Alpha = value; }

    internal bool IsShown { get; set; }

    /// <summary>Under his feet, or over his head.</summary>
    internal bool IsBelow { get; set; }

    /// <summary>How far under his feet, in metres.</summary>
    internal float Drop { get; set; }

    /// <summary>It hides neither a face nor another label.</summary>
    internal bool IsFree { get; set; }

    /// <summary>There is no place for his name.</summary>
    internal bool IsCrowded { get; set; }

    /// <summary>His kind and his power-up, without his name.</summary>
    internal bool IsBrief { get; set; }

    /// <summary>Changes whenever it may need another place.</summary>
    internal Vector3 Stand => new(Feet, Object.Rect.LocalScale.X * PlateScale * WidthIn(isBrief: false));

    /// <summary>When it got its place.</summary>
    internal Vector3 PlannedStand { get; set; }

    /// <summary>From <see cref="Head"/> to the label.</summary>
    internal float Lift { get; set; }

    /// <summary>How far it is to stand beside him, as a share of its width.</summary>
    internal float Aside { get; set; }

    /// <summary>How far it does already.</summary>
    internal float Slide { get; set; }

    public PlayerManager? Player
    {
        get;
        set
        {
            field = value;
            pullData();
        }
    }

    // After everything that moves players or cameras.
    public override int Order => 10;

    protected override void OnFirstFrame()
    {
        _canvasRect = Object.GetComponentInParent<Canvas>()?.Object.Rect;
        myCamera ??= MatchDirector.Instance?.mainCamera;
    }

    protected override void OnAfterFrame()
    {
        if (Player.OrNone() is not { } view || view.PlayerInstance is not { } player || myCamera.OrNone() is not { IsRunning: true } camera) return;
        Head = ToCanvas(view.nameDisplay.Transform.Position);
        var feet = view.Feet;
        var before = Feet;
        Feet = ToCanvas(feet);
        Speed = (Feet - before) / MathF.Max(App.Clock.Delta, 0.001f);
        Metre = Vector2.Distance(Feet, ToCanvas(feet + camera.Transform.Right));
        var isPlayed = MatchDirector.Instance != null && MatchDirector.State == MatchState.TurnPlayback;
        if (isPlayed != _isPlain)
        {
            // It appears anew, in another dress and at another place.
            (_isPlain, Opacity) = (isPlayed, 0);
            pullData();
        }
        var size = isPlayed ? PlayedSize : App.Graphics.IsWide ? WideSize * HudGrowth.Scale : 1;
        _size += (size - _size) * App.Clock.Ease(Softness);
        Object.Rect.LocalScale = new Vector3(_size * GamePrefs.playerLabelScale * (App.Platform.IsPhone ? 1 : DESKTOP_SCALE));
        Place(Head);
        if (player.BallPossesion != _lastBallPossesion) ShowBall(player.BallPossesion);
        ShowPowerup(player);
        ShowSigns(view, player);
    }

    internal Vector2 ToCanvas(Vector3 world) => ((myCamera?.WorldToViewport(world) ?? default) - new Vector2(0.5f)) * CanvasSize;

    /// <summary>The room that it takes on the canvas.</summary>
    internal Vector2 Size => Object.Rect.LocalScale.X * PlateScale * new Vector2(WidthIn(IsBrief), Height);

    internal bool Covers(Vector2 pixel)
    {
        var point = backgroundPanel.Object.Rect.ToLocal(new Vector3(pixel, 0));
        return backgroundPanel.Object.Rect.Rect.Contains(new Vector2(point.X, point.Y));
    }

    internal void Place(Vector2 place)
    {
        FitPlate();
        Object.Rect.AnchoredPosition = place;
        HoldCaption(place);
        var side = Aside >= NameLabelSpacing.Beside ? -1 : 1;
        icoCheck.Object.Rect.AnchoredPosition = (new Vector2(Feet.X + side * 0.5f * Metre, Top - 0.3f * Metre) - place) / Object.Rect.LocalScale.X;
    }

    private void ShowSigns(PlayerManager view, PlayerInstance player)
    {
        var isPlanned = PlannedOrder.IsGivenTo(player);
        icoCheck.Enabled = isPlanned && MatchDirector.Instance != null && MatchDirector.State == MatchState.TurnStaging && view.IsOwn;
    }

    // A short name needs no long label.
    private void ShowName()
    {
        nameWidth = Math.Clamp(txtPlayerName.PreferredWidth + 10, 44, 95);
        SetWidth(txtPlayerName, nameWidth - 4);
        ShowBall(_lastBallPossesion);
    }

    private void ShowBall(bool has)
    {
        _lastBallPossesion = has;
        icoBall.Enabled = has;
        SetWidth(tagBackground, has ? 55 : 35);
        txtPlayerName.Object.Rect.AnchoredPosition = new Vector2(-4 - PowerupRoom, 0);
        FitPlate();
    }

    private void FitPlate()
    {
        txtPlayerName.Enabled = !IsBrief;
        SetWidth(backgroundPanel, WidthIn(IsBrief));
    }

    private float WidthIn(bool isBrief) => (isBrief ? 0 : nameWidth) + (_lastBallPossesion ? 20 : 0) + (_isPlain ? 6 : 40) + PowerupRoom;

    private static void SetWidth(Component element, float width) =>
        element.Object.Rect.SizeDelta = element.Object.Rect.SizeDelta with { X = width };
}
