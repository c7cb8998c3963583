using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// Lies behind everything else on the screen and turns the pointer on the pitch into selections, and drags into
/// camera movements.
/// </summary>
/// <remarks>Its first name was DuRariRororado.</remarks>
public sealed partial class PitchPointer : Component
{
    // Drags raise it and each frame lowers it: as long as it isn't 0, a release is no tap.
    private int _scrollTicks;
    private FPoint _selTile = Nowhere;

    private static FPoint Nowhere => new(-1, -1);

    /// <summary>What a tap prefers when it could mean more than one thing.</summary>
    public SelectionPriorityMode selectionPriority { get; set; }

    public GameplaySelectionProcessor? selectionListener { get; set; }

    public SpecialDraggingListener? specDragListener { get; set; }

    /// <summary>None for that of <see cref="camController"/>.</summary>
    public Camera? raycastCamera { get; set; }

    public CameraRig? camController { get; set; }

    /// <summary>Whose name stands at a point of the screen. A tap there means him.</summary>
    public Func<Vector2, PlayerInstance?>? findNamed { get; set; }

    /// <summary>
    /// The ball's tile, where the ball is seen at a point of the screen: it shows through whoever stands before it. It may lie at the edge of
    /// the offered tile that is seen there.
    /// </summary>
    public Func<Vector2, GroundTileData?, FPoint?>? findBall { get; set; }

    /// <summary>Whether the selected player can be sent to a tile, or his ball.</summary>
    public Func<FPoint, bool>? isOffered { get; set; }

    /// <summary>Whether a press on a player means him, whatever is offered behind him.</summary>
    public Func<PlayerInstance, bool>? canChoose { get; set; }

    /// <summary>Whether the ball is to be kicked into that goal.</summary>
    public Func<FPoint, bool>? isGoal { get; set; }

    /// <summary>Also tells of what lies under the pointer when it is pressed.</summary>
    public bool checkOnDown { get; set; }

    /// <summary>The tile under the mouse. See <see cref="HasTile"/>.</summary>
    public FPoint Tile => _selTile;

    public int TileX => _selTile.X;

    public int TileY => _selTile.Y;

    public bool HasTile { get; private set; }

    /// <summary>The tile that a click would choose, or none.</summary>
    public FPoint? Target { get; private set; }

    public bool IsScrolling => _scrollTicks > 0;

    /// <summary>With nobody selected, a tap means a player rather than the ground, and the user's own before others.</summary>
    public void PreferPlayers(int side) => selectionPriority = side switch
    {
        0 => SelectionPriorityMode.HomePlayer_AwayPlayer_Ground,
        1 => SelectionPriorityMode.AwayPlayer_HomePlayer_Ground,
        _ => SelectionPriorityMode.AllEqual,
    };

    /// <summary>A tap means an offered tile rather than whoever stands on it.</summary>
    public void PreferTiles(int side) => selectionPriority = side switch
    {
        0 => SelectionPriorityMode.MarkedGround_HomePlayer_AwayPlayer_Ground,
        1 => SelectionPriorityMode.MarkedGround_AwayPlayer_HomePlayer_Ground,
        _ => SelectionPriorityMode.AllEqual,
    };

    protected override void OnFirstFrame()
    {
        if (!App.Platform.IsPhone) specialDragTime = 0.001f;
    }

    protected override void OnFrame()
    {
        if (_scrollTicks > 0) _scrollTicks--;
        if (App.Platform.IsPhone) (HasTile, _selTile, Target, _aimed) = (false, Nowhere, null, null);
        else Hover();
        if (CanStartSpecialDrag) StartSpecialDrag();
    }

    // Another camera took over in the middle of a press: nobody will hear of its release.
    protected override void OnRunningChanged(bool running) => (_pointerDown, _specialDragging, _scrollTicks) = (false, false, 0);

    // Only what a click would take: that player, or whoever stands on that tile.
    private void Hover()
    {
        var pixel = App.Input.PointerPosition;
        var isFree = !EventSystem.Current.IsOverControl;
        var hits = isFree ? Hit(pixel) : [];
        var (ground, aimed) = (SelectGround(hits), isFree ? Aim(pixel, hits) : new Selection(null, false, Nowhere));
        (HasTile, _selTile, Target) = (ground.IsTile, ground.Tile, aimed.IsTile ? aimed.Tile : null);
        _aimed = isFree ? (pixel, aimed) : null;
        selectionListener?.ProcessHover(Notice(aimed.Player ?? (FindSeen(hits, -1) is { } player && player.Position == Target ? player : null), pixel));
    }
}
