using Zendria.Client.MatchNetwork;
using Zendria.Core.Simulation.Bots;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// The picture in line with the match, seen from the user's side.
public sealed partial class MatchDirector
{
    /// <summary>Puts the whole view in line with the match's snapshot.</summary>
    public void UpdateViewFromMatch(bool resetRotations)
    {
        ball.TimelineAnimating = false;
        if (resetRotations) Player.FaceForward();
        foreach (var view in Views)
        {
            view.RecheckPosition();
            if (IsMySide(view.MatchCode.T) && view.PlayerInstance is { } player) actionPaths.UpdateActionFor(player);
            if (resetRotations) view.ResetToDefaultRotation();
        }
        ball.RecheckPosition();
        ball.Ground();
        Player.BallStart = ball.Transform.LocalPosition;
        UpdatePossesionColors();
        UpdateAudienceExcitement(match.BallX, match.BallY, match.PlayerWithBall, null);
        UpdateSemaphores();
    }

    public void UpdateSides()
    {
        if (!ActivePlayerMode) return;
        Own.Take(PlayersOf(MyTeamID));
        UpdateViewFromMatch(false);
    }

    /// <summary>The user of a local match takes over the other side.</summary>
    public void SwapSides()
    {
        if (!ActivePlayerMode || GameBootstrapper.otherClient is not { } taken || netClient is not { } left) return;
        MySide = IsHome ? UserSide.Away : UserSide.Home;
        SelectPlayer(null);
        (GameBootstrapper.netClient, GameBootstrapper.otherClient) = (taken, left);
        netClient = taken;
        taken.AIEnabled = false;
        left.AIThinker = new NormalAI(NormalAI.PlayMode.Losing);
        left.AIEnabled = true;
        (s_match, s_rules) = (taken.CurrentMatch, taken.CurrentMatch?.Rules);
        (playerWrangler.match, tileManager.myMatch, tileManager.mySide) = (s_match, s_match, MyTeamID);
        DyePossession();
        UpdateSides();
        viewScroller.PreferPlayers(MyTeamID);
        Tell(sideChanged, MySide);
    }

    public Vector3 FieldToWorldCoords(float x, float y) => _grid.ToWorld(x, y);

    public Vector3 FieldToWorldCoords(Vector2 place) => FieldToWorldCoords(place.X, place.Y);

    public Vector3 FieldToWorldCoords(FPoint cell) => FieldToWorldCoords(cell.X, cell.Y);

    public Vector2 WorldToFieldCoords(float x, float y, float z) => _grid.ToField(x, z);

    public Vector2 WorldToFieldCoords(Vector3 place) => WorldToFieldCoords(place.X, place.Y, place.Z);

    // Decoration looks the same to both players: the same salt in the same turn of a match gives the same number.

    /// <summary>From the lowest value to just below the highest.</summary>
    public static int DetRandomRange(int min, int max, int salt) => min + DetHash(salt) % (max - min);

    /// <summary>In a thousand steps.</summary>
    public static float DetRandomRange(float min, float max, int salt) => min + (max - min) * (DetHash(salt) % 1000 / 1000f);

    /// <summary>From 0 to 0.99, in steps of a hundredth.</summary>
    public static float DetRandom01(int salt) => DetHash(salt) % 100 / 100f;

    private static int DetHash(int salt) => CosmeticRandom.Hash(netClient?.Seed ?? 0, s_match?.TurnID ?? 0, salt);
}
