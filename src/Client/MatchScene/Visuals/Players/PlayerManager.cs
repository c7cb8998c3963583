using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>
/// The view of one player. Between turns it stands on its player's cell; while a turn plays it follows its
/// keyframes, and the live player follows it step by step.
/// </summary>
public sealed partial class PlayerManager : Component
{
    private UserSide _lastSide = UserSide.Uninitialized;
    private MatchState _lastState = MatchState.NotStarted;
    private MatchDirector.CameraMode _lastCamera = MatchDirector.CameraMode.Black;
    private bool _lastSubmitted;

    public MatchCode MatchCode { get; set; }

    public PlayerWrangler? wrangler { get; set; }

    /// <summary>Everything of the player that is seen.</summary>
    public SceneObject? shown { get; set; }

    /// <summary>From his place in the match to where he is shown, so that others can be seen beside him.</summary>
    public Vector3 Aside
    {
        get => shown?.Transform.LocalPosition ?? Vector3.Zero;
        set => shown?.Transform.LocalPosition = value;
    }

    /// <summary>Where he is shown. Whoever asks what hides him, or what he hides, means this place.</summary>
    public Vector3 Feet => Transform.Position + Aside;

    /// <summary>Where a close-up wants him to be seen.</summary>
    public Vector3? Stage { get; set; }

    /// <summary>Holds the body. Its facing is the player's.</summary>
    public SceneObject modelContainer { get => Need(field); set; }

    /// <summary>The point above the player that his name label follows.</summary>
    public SceneObject nameDisplay { get => Need(field); set; }

    public PlayerNameLabelController? nameController { get; set; }

    public PlayerCustomizationController? custController { get; set; }

    public int MatchTeamID => MatchCode.T;

    public int MatchPlayerID => MatchCode.P;

    public MatchSnapshot? Match => wrangler?.match;

    /// <summary>The rules of the match. Only for a view that shows a player.</summary>
    public GameRules Rules => Need(Match).Rules;

    public PlayerInstance? PlayerInstance => Match?.GetPlayer(MatchTeamID, MatchPlayerID);

    public TeamPlayer? BasePlayer => PlayerInstance?.BasePlayer;

    /// <summary>Belongs to the side from which the match is seen.</summary>
    public bool IsOwn => _lastSide is UserSide.Home or UserSide.Away && (int)_lastSide == MatchTeamID;

    /// <summary>The same, but spectators and the front end's editors see the home side as their own.</summary>
    internal bool IsSeenAsOwn => MatchTeamID == Math.Max(MatchDirector.Instance == null ? 0 : MatchDirector.MyTeamID, 0);

    /// <summary>He is a goalkeeper, and the cell lies in his goal area.</summary>
    internal bool KeepsGoalAt(FPoint cell) =>
        BasePlayer is { Type.IsGoalkeeper: true } && Rules.IsPositionInGoalArea(cell.X, cell.Y, MatchTeamID);

    public void Reload()
    {
        nameController?.pullData();
        custController?.ReloadModel();
    }

    public void PlayGag(int r) => custController?.PlayGag(r);

    public void OnGamestateChanged(MatchState oldState, MatchState state)
    {
        (_lastState, _lastSubmitted) = (state, false);
        UpdateMarker();
        if (state != MatchState.TurnStaging) return;
        if (IsOwn) PulseAuraOutward();
        EndTurn();
    }

    /// <summary>Stands on the player's cell again, whatever he was doing.</summary>
    public void EndTurn()
    {
        // Up from the ground.
        if (PenaltyKeeping != null) custController?.ResetAnimations();
        (PenaltyKeeping, Save, Aside) = (null, null, Vector3.Zero);
        TimelineAnimating = false;
        modelContainer.Transform.LocalPosition = Vector3.Zero;
        RecheckPosition();
        Face(lastSetRotation);
        custController?.ResetToIdle();
    }

    public void OnCameraChanged(MatchDirector.CameraMode mode)
    {
        _lastCamera = mode;
        UpdateMarker();
    }

    public void OnSideChanged(UserSide side)
    {
        _lastSide = side;
        UpdateMarker();
        nameController?.pullData();
    }

    public void OnTurnSubmitted()
    {
        _lastSubmitted = true;
        UpdateMarker();
    }

    protected override void OnFirstFrame()
    {
        _lastPossession = CurrentBallPossession;
        UpdateFromPrefs();
    }

    protected override void OnFrame()
    {
        UpdateHighlight();
        if (TimelineAnimating) FollowTimeline();
        Jump();
    }
}
