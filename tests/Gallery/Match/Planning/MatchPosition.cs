using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match.Planning;

public static class MatchPosition
{
    /// <summary>Changes the position of a running local match for both sides and for the server, and shows it. The ball follows its owner.</summary>
    public static void Arrange(Action<MatchSnapshot> change)
    {
        foreach (var copy in GameBootstrapper.MatchCopies)
        {
            change(copy);
            if (copy.PlayerWithBall is { } owner) copy.BallPosition = owner.Position;
        }
        MatchDirector.Current.UpdateViewFromMatch(false);
    }

    /// <summary>The user takes over the away side, and attacks to the same end of the picture as before.</summary>
    public static void PlayAway()
    {
        MatchDirector.Current.SwapSides();
        var camera = MatchDirector.Current.cameraController;
        (camera.cameraAngle, camera.nextAngle) = (camera.cameraAngle + 180, camera.nextAngle + 180);
    }

    /// <summary>Where a tap reaches a cell.</summary>
    public static Vector2 PixelOf(FPoint cell) => PixelOf(MatchDirector.Current.FieldToWorldCoords(cell));

    public static Vector2 PixelOf(Vector3 place) => MatchDirector.Current.viewScroller.raycastCamera!.WorldToScreen(place);
}
