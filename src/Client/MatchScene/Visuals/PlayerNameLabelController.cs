using System.Numerics;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services;
using Zendria.Core.Model;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Follows a player over the screen with his name, his kind, the ball that he has and his power-up.</summary>
public sealed partial class PlayerNameLabelController : Component
{
    private const float DESKTOP_SCALE = 0.5f;

    private RectTransform? _canvasRect;
    private PlayerInstance? _pinstance;
    private bool _lastBallPossesion;

    /// <summary>The one that shows the players.</summary>
    public Camera? myCamera { get; set; }

    /// <summary>Room for the name, in canvas units.</summary>
    public float nameWidth { get; set; } = 95;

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
        Place(camera.WorldToViewport(view.nameDisplay.Transform.Position));
        if (player.BallPossesion != _lastBallPossesion) ShowBall(player.BallPossesion);
        ShowPowerup(player);
    }

    private void Place(Vector3 viewport)
    {
        var size = _canvasRect?.Rect.Size ?? Vector2.Zero;
        Object.Rect.AnchoredPosition = (new Vector2(viewport.X, viewport.Y) - new Vector2(0.5f)) * size;
        Object.Rect.LocalScale = new Vector3(GamePrefs.playerLabelScale * (App.Platform.IsPhone ? 1 : DESKTOP_SCALE));
    }

    private void ShowBall(bool has)
    {
        _lastBallPossesion = has;
        icoBall.Enabled = has;
        SetWidth(backgroundPanel, nameWidth + (has ? 60 : 40));
        SetWidth(tagBackground, has ? 55 : 35);
    }

    private static void SetWidth(Component element, float width) =>
        element.Object.Rect.SizeDelta = element.Object.Rect.SizeDelta with { X = width };
}
