using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>Where the cameras of the intro and of a goal's replay stand.</summary>
internal static class ShotsLayout
{
    // The line-ups cover the middle of the screen: what is to be seen belongs above it.
    private const float IntroTilt = 10, WideTilt = 5;

    private static readonly Vector3 s_middle = new(0, 0.5f, 0), s_beyondMiddle = new(-0.6f, 0, 0.4f);

    public static void Build(SceneObject shots)
    {
        // The stadium, the faces of both sides, and up to where the match is played from.
        AddIntro(shots, 2.8f, new(9, 6, -12), s_middle, new(6, 4, -10), s_middle).IsForWide = false;
        // A wide window would also show the nearest stand, and that from behind: there the camera stays within the boards.
        var wide = AddIntro(shots, 2.8f, new(4.4f, 5, -7.3f), s_beyondMiddle, new(4, 4.2f, -6.4f), s_beyondMiddle, WideTilt);
        (wide.IsForWide, wide.startFOV, wide.endFOV) = (true, 54, 51);
        // Each side's last defender, with his goal behind him. Across a wide window he stands between the line-ups.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (var isWide in (ReadOnlySpan<bool>)[false, true])
            {
                AddIntro(shots, 2.2f, new(1.2f * side, 1.5f, 0.9f * side), new(0, 0.85f, 4.5f * side), new(0.7f * side, 1.3f, 1.3f * side), new(0, 0.9f, 4.5f * side), isWide ? 0 : IntroTilt)
                    .IsForWide = isWide;
            }
        }

        AddIntro(shots, 2.8f, new(0, 11.5f, -12.5f), s_middle, new(0, 15, -13), s_middle).IsForWide = false;
        AddWideEnd(shots);
        // The home side scores at the far end.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Along the goal line, over the shoulders of the defence, and over everybody's head. Behind the goal its net would be in the way.
            foreach (var place in (ReadOnlySpan<Vector3>)[new(7.2f, 2.6f, 5.2f), new(6.6f, 4.6f, 4.4f), new(4.6f, 3.2f, 1.6f), new(3.4f, 4.8f, 0.8f), new(2.4f, 4, 1.6f), new(2.8f, 5.8f, 3.6f), new(4.8f, 5.6f, 4.8f)])
                AddPlaces(shots, place with { X = side * place.X }, static marker => marker.HomeGoal = true, static marker => marker.AwayGoal = true);
            // Behind the scorer are the goal and the stands.
            foreach (var depth in (ReadOnlySpan<float>)[0.4f, -1.6f, -4])
                AddPlaces(shots, new Vector3(side * 1.8f, 0.8f, depth), static marker => marker.HomeHero = true, static marker => marker.AwayHero = true);
        }
    }

    private static void AddPlaces(SceneObject shots, Vector3 far, Action<CameraMarker> farGroup, Action<CameraMarker> nearGroup)
    {
        AddPlace(shots, far, farGroup);
        AddPlace(shots, far with { Z = -far.Z }, nearGroup);
    }

    private static CameraMarker AddIntro(SceneObject shots, float seconds, Vector3 from, Vector3 fromLook, Vector3 to, Vector3 toLook, float tilt = IntroTilt)
    {
        var shot = shots.AddChild("Intro shot");
        var target = shot.AddChild("End");
        Look(target, to, toLook);
        target.Transform.LocalRotation *= Angles.About(Vector3.UnitX, tilt);
        var start = shot.AddChild("Start");
        Look(start, from, fromLook);
        start.Transform.LocalRotation *= Angles.About(Vector3.UnitX, tilt);
        return start.AddComponent<CameraMarker>(marker =>
        {
            marker.Intro = true;
            marker.smoothStep = true;
            marker.time = seconds;
            marker.target = target;
            (marker.startFOV, marker.endFOV) = (50, 44);
        });
    }

    // Up to the very view in which the first turn is planned.
    private static void AddWideEnd(SceneObject shots)
    {
        var (sine, cosine) = MathF.SinCos(Util.DegToRad(PlayLens.HighPitch));
        var (end, seen) = (new Vector3(cosine, sine, 0) * PlayLens.RestDistance, new Vector3(-0.35f, 0, 0));
        var shot = AddIntro(shots, 2.8f, end * 0.75f, seen, end, seen, tilt: 0);
        (shot.IsForWide, shot.startFOV, shot.endFOV) = (true, 42, 34);
    }

    private static void AddPlace(SceneObject shots, Vector3 place, Action<CameraMarker> group)
    {
        var node = shots.AddChild("Place");
        node.Transform.Position = place;
        node.AddComponent<CameraMarker>(group);
    }

    private static void Look(SceneObject node, Vector3 from, Vector3 to)
    {
        node.Transform.Position = from;
        node.Transform.LookAt(to);
    }
}
