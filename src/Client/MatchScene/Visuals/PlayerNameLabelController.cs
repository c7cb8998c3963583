using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Planning;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Follows a player over the screen with his name, his kind, the ball that he has and his power-up.</summary>
public sealed partial class PlayerNameLabelController : Component
{
    private const float DESKTOP_SCALE = 0.5f;

    private RectTransform? _canvasRect;
    private PlayerInstance? _pinstance;
    private bool _lastBallPossesion;
    private CanvasGroup? _group;

    /// <summary>The one that shows the players.</summary>
    public Camera? myCamera { get; set; }

    /// <summary>Room for the name, in canvas units.</summary>
    public float nameWidth { get; set; } = 95;

    /// <summary>The room that it takes on the canvas.</summary>
    internal Vector2 Extent => Object.Rect.LocalScale.X * PlateScale
        * new Vector2(backgroundPanel.Object.Rect.SizeDelta.X, Height);

    /// <summary>The same with the name.</summary>
    internal Vector2 FullExtent => Object.Rect.LocalScale.X * PlateScale * new Vector2(40 + NameRoom, Height);

    /// <summary>Where the player's feet are on the canvas.</summary>
    internal Vector2 Feet { get; private set; }

    /// <summary>Where his name belongs, as long as nobody is in the way.</summary>
    internal Vector2 Head { get; private set; }

    /// <summary>Without the name, a label hides less of those behind it.</summary>
    internal bool IsShort
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowName();
        }
    }

    internal float Opacity { set => _group?.Alpha = value; }

    /// <summary>How far it has moved up to leave room for another.</summary>
    internal float Lift { get; set; }

    public PlayerManager? Player
    {
        get;
        set
        {
            field = value;
            if (value == null) return;
            _pinstance = value.PlayerInstance;
            pullData();
        }
    }

    // After everything that moves players or cameras.
    public override int Order => 10;

    protected override void OnFirstFrame()
    {
        _canvasRect = Object.GetComponentInParent<Canvas>()?.Object.Rect;
        myCamera ??= DoZiriVadeded.Instance?.mainCamera;
    }

    protected override void OnAfterFrame()
    {
        if (Player.OrNone() is not { } view || _pinstance is not { } player || myCamera.OrNone() is not { IsRunning: true } camera) return;
        Head = ToCanvas(camera.WorldToViewport(view.nameDisplay.Transform.Position));
        Place(Head);
        Feet = ToCanvas(camera.WorldToViewport(view.Transform.Position));
        if (player.BallPossesion != _lastBallPossesion) ShowBall(player.BallPossesion);
        ShowPowerup(player);
        ShowSigns(view, player);
    }

    private Vector2 ToCanvas(Vector3 viewport) =>
        (new Vector2(viewport.X, viewport.Y) - new Vector2(0.5f)) * (_canvasRect?.Rect.Size ?? Vector2.Zero);

    private void Place(Vector2 place)
    {
        Object.Rect.AnchoredPosition = place;
        Object.Rect.LocalScale = new Vector3(GamePrefs.playerLabelScale * (App.Platform.IsPhone ? 1 : DESKTOP_SCALE));
    }

    // The selected player's power-up is in his panel; here it shows only while it means something.
    private void ShowSigns(PlayerManager view, PlayerInstance player)
    {
        var isPlanned = TurnPanelController.HasOrder(player);
        icoPowerup.Enabled = view.Hovered || _lastPowerupActive || IsFlashing || player.Action.PowerupID >= 1;
        icoCheck.Enabled = isPlanned && DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnStaging && view.IsOwn;
        icoBall.Object.Rect.AnchoredPosition = new Vector2(0, 5 * MathF.Sin(5 * App.Clock.RealTime));
    }

    // A short name needs no long label.
    private float NameRoom => Math.Clamp(txtPlayerName.PreferredWidth + 10, 44, 95);

    private void ShowName()
    {
        txtPlayerName.Enabled = !IsShort;
        nameWidth = IsShort ? 0 : NameRoom;
        SetWidth(txtPlayerName, nameWidth - 4);
        ShowBall(_lastBallPossesion);
    }

    private void ShowBall(bool has)
    {
        _lastBallPossesion = has;
        icoBall.Enabled = has;
        SetWidth(backgroundPanel, nameWidth + (has ? 60 : 40));
        SetWidth(tagBackground, has ? 55 : 35);
        var check = icoCheck.Object.Rect;
        check.AnchoredPosition = check.AnchoredPosition with { X = backgroundPanel.Object.Rect.SizeDelta.X / 2 + 12 };
    }

    private static void SetWidth(Component element, float width) =>
        element.Object.Rect.SizeDelta = element.Object.Rect.SizeDelta with { X = width };
}
