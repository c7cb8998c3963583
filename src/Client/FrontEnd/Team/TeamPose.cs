using Zendria.Client.FrontEnd.Portraits;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>How players stand together.</summary>
/// <param name="Size">Of them all, with some air around them.</param>
/// <param name="Places">From the back to the front: across, up, and what somebody does for joy. Without that he stands calmly.</param>
internal sealed record TeamPose(Vector2 Size, params IReadOnlyList<(float X, float Y, Gesture? Gesture)> Places)
{
    public static readonly TeamPose
        Calm = new(new Vector2(690, 540), (-130, 56, null), (130, 56, null), (-232, 26, null), (232, 26, null), (0, 8, null)),
        Lined = new(Calm.Size, (-128, 60, null), (128, 60, null), (-256, 26, null), (256, 26, null), (0, 8, null)),
        Cheering = new(
            new Vector2(740, 500),
            (-158, 100, Gesture.ArmsUp), (150, 92, Gesture.Dance), (-272, 34, Gesture.Aeroplane), (272, 30, Gesture.Wave), (20, 0, Gesture.Fist)),
        Crowding = new(
            new Vector2(640, 520), (-142, 128, Gesture.ArmsUp), (126, 120, Gesture.Dance), (-214, 14, Gesture.Aeroplane), (216, 14, Gesture.Wave), (18, 0, Gesture.Fist)),
        Greeting = new(new Vector2(430, 520), (86, 70, Gesture.ArmsUp), (-70, 10, Gesture.Wave)),
        Winning = new(new Vector2(430, 520), (-84, 70, Gesture.Fist), (84, 10, Gesture.ArmsUp));
}
