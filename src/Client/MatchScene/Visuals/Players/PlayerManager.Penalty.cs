using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Players;

// At a penalty only two matter. The others stand about, unless they would be in the way.
public sealed partial class PlayerManager
{
    private const float BodyWidth = 0.55f;
    internal const float BodyHeight = 1.5f;

    /// <summary>Whoever is nearer to the camera cuts into the picture.</summary>
    private const float TooNear = 3;

    /// <summary>Set for a turn in which this goalkeeper faces a penalty.</summary>
    public PenaltyKeeping? PenaltyKeeping { get; set; }

    /// <summary>Set for a turn in which he makes a save in open play.</summary>
    public KeeperSave? Save { get; set; }

    private bool IsAtPenalty => _lastCamera is MatchDirector.CameraMode.Penalty or MatchDirector.CameraMode.Replay && Match is { PenaltyMode: true };

    private bool IsBystander => IsAtPenalty && Match is { } match
        && (MatchTeamID == match.PenaltyTeam ? MatchPlayerID != 0 : PlayerInstance is { IsGoalkeeper: false });

    /// <summary>Once the ball is on its way nobody needs to be told who is who.</summary>
    private bool HidesMarker => IsBystander || IsAtPenalty && _lastState == MatchState.TurnPlayback;

    // Whoever was left out comes from nowhere in the replay, unless he has his place among those who cheer.
    private bool HidesPenalty()
    {
        if (!IsBystander || Stage != null || MatchDirector.Instance is not { } scene || Match is not { } match) return false;
        var eye = scene.penaltyCamera.Transform.Position;
        if (Vector2.Distance(Flat(eye), Flat(Transform.Position)) < TooNear) return true;
        // Nor may anybody look out behind the taker.
        if (wrangler?.Get(match.GetPlayer(match.PenaltyTeam, 0)) is { } taker && StandsBetween(eye, eye + 3 * (taker.Transform.Position - eye))) return true;
        var (middle, row) = (Rules.FieldWidth / 2, match.PenaltyTeam == 0 ? 0 : Rules.FieldLength - 1);
        for (var column = middle - 1; column <= middle + 1; column++)
            if (StandsBetween(eye, scene.FieldToWorldCoords(column, row))) return true;
        return false;
    }

    /// <summary>He hides the target from the eye.</summary>
    internal bool StandsBetween(Vector3 eye, Vector3 target, float width = BodyWidth, float height = BodyHeight) =>
        SightLines.Covers(Feet, eye, target, width, height);

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
