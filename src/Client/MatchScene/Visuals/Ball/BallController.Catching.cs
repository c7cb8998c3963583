using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Ball;

// What is saved ends in the goalkeeper's gloves.
public sealed partial class BallController
{
    /// <summary>Seconds in which the ball comes from its flight into the hands, and falls out of them again.</summary>
    private const float CatchTime = 0.12f;

    /// <summary>In open play it bends its way to the hands from further off.</summary>
    private const float ReachTime = 0.3f, TowardsEye = 0.24f;

    /// <summary>Seconds for which a goalkeeper who stands keeps the ball: he needs his arms to celebrate.</summary>
    private const float HoldTime = 0.85f;

    /// <summary>When a goalkeeper on the ground begins to lift the ball, and how long it takes him.</summary>
    private const float LiftStart = 0.38f, LiftTime = 0.2f;

    private Vector3 GoToHands(Vector3 place)
    {
        if (Match is { PenaltyMode: false }) return GoToDiver(place);
        var keeper = wrangler?.allMgrs.FirstOrDefault(static view => view is { TimelineAnimating: true, PenaltyKeeping.Saves: true });
        if (keeper?.PenaltyKeeping is not { } keeping) return place;
        var held = keeper.TimelineTime - keeping.Meets;
        var share = Math.Min(held / CatchTime + 1, keeping.Dives ? 1 : (HoldTime - held) / CatchTime + 1);
        if (share <= 0 || keeper.custController?.FindHands(keeping.Dives ? Math.Clamp((held - LiftStart) / LiftTime, 0, 1) : 0) is not { } hands) return place;
        return Vector3.Lerp(place, Reduce(hands), Math.Min(share, 1));
    }

    private Vector3 GoToDiver(Vector3 place)
    {
        var keeper = wrangler?.allMgrs.FirstOrDefault(static view => view is { TimelineAnimating: true, Save.Holds: true });
        if (keeper?.Save is not { } save) return place;
        var held = keeper.TimelineTime - save.Meets;
        var share = Math.Min(held / ReachTime + 1, (KeeperSave.HoldTime - held) / CatchTime + 1);
        if (share <= 0 || keeper.custController?.FindHands() is not { } hands) return place;
        // His arms would hide it from above.
        if (MatchDirector.Instance?.currentCamera.OrNone() is { } camera) hands -= camera.Transform.Forward * TowardsEye;
        return Vector3.Lerp(place, Reduce(hands), Theme.Motions.Smooth(Math.Min(share, 1)));
    }

    // The picture of the ball is larger than life, and so is its height.
    private Vector3 Reduce(Vector3 hands) =>
        hands with { Y = Math.Max(hands.Y / (ballObject?.Parent?.Transform.Scale.Y ?? 1) - ballHeight, 0) };

    /// <summary>After the flight: the goalkeeper may still move.</summary>
    private void StayInHands()
    {
        if (Match is not { PenaltyMode: true } || AnimationTimeline is not { } timeline) return;
        var place = GoToHands(timeline.LastPosition);
        var isHeld = place != timeline.LastPosition;
        if (isHeld || ballObject?.Transform.LocalPosition.Y > ballHeight) Place(place);
    }

    private void Place(Vector3 place)
    {
        Transform.LocalPosition = place with { Y = 0 };
        ballObject?.Transform.LocalPosition = new Vector3(0, place.Y + ballHeight, 0);
    }
}
