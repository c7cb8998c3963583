using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Core.Simulation.Bots;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// Whose match it is: which side the user plays, and the view seen from there.
public sealed partial class DoZiriVadeded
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
        viewScroller.selectionPriority = IsHome
            ? DuRariRororado.SelectionPriorityMode.HomePlayer_AwayPlayer_Ground
            : DuRariRororado.SelectionPriorityMode.AwayPlayer_HomePlayer_Ground;
        Tell(sideChanged, MySide);
    }

    /// <summary>Colours the ball's marker and trail by whose ball it is. A loose ball keeps its colour.</summary>
    public void UpdatePossesionColors()
    {
        if (match.PlayerWithBall is { } holder) BallGlow.Dye(holder.MatchTeamID == (EffectiveHomeSide ? 0 : 1) ? goodPossesion : badPossesion);
    }

    /// <summary>It lies somewhere, and everybody has been told so.</summary>
    internal void ShowNobodysBall() => BallGlow.Dye(s_neutralEvent);

    private void DyePossession() => BallGlow.TakeColors(teamColors[EffectiveHomeSide ? 0 : 1], teamColors[EffectiveHomeSide ? 1 : 0]);
}
