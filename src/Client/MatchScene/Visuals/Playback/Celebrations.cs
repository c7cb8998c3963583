using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Visuals.Crowd.AudienceController;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>Who celebrates a goal or a save, who is sad, and what the crowd does.</summary>
internal static class Celebrations
{
    private const float Fuzziness = 0.3f;

    /// <summary>Seconds by which the scorer's mates jump one after the other.</summary>
    private const float MateDelay = 0.07f;

    public static void Celebrate(MatchDirector scene, GameplayEvent goal, bool isLive)
    {
        MatchDirector.postGoal = true;
        scene.ball.PlayKickSound(0.7f);
        CheerFor(scene, goal.TeamID);
        // The replay ends with a party of its own.
        if (!isLive || MatchDirector.match.PenaltyMode) return;
        foreach (var view in scene.Views)
            if (view.MatchTeamID == goal.TeamID) view.JumpForJoy(view.MatchPlayerID == goal.PlayerID ? 0 : MateDelay * (1 + view.MatchPlayerID));
        if (goal.PlayerID >= 0) scene.goalPaper?.Burst(scene.playerWrangler.Get(goal.TeamID, goal.PlayerID).Transform.Position, scene.teamColors[goal.TeamID]);
    }

    /// <summary>The ball is in the goalkeeper's hands, or wherever a penalty that is no goal ends.</summary>
    public static void CelebrateSave(MatchDirector scene, int keepers)
    {
        scene.stadiumInfo.React(scene.stadiumInfo.crowdReactionGoalkeeperSave);
        CheerFor(scene, keepers);
    }

    private static void CheerFor(MatchDirector scene, int happySide)
    {
        scene.audienceController.CheerMix(
            true, true, 3, Fuzziness, STAND_UP_STATE, HANDS_UP_STATE, APPLAUD_STATE, 0.5f, 0.75f);
        ShowMoods(scene, happySide);
    }

    /// <summary>One side is happy, the other one sad.</summary>
    public static void ShowMoods(MatchDirector scene, int happySide)
    {
        foreach (var view in scene.Views)
        {
            var mood = MatchDirector.DetRandomRange(0, 100, 2 * view.MatchTeamID + view.MatchPlayerID);
            if (view.MatchTeamID == happySide) view.custController?.PlayHappy(mood);
            else view.custController?.PlaySad(mood);
        }
    }

    public static void LetCrowdReact(MatchDirector scene, GameplayEvent happened)
    {
        var (crowd, sounds) = (scene.audienceController, scene.stadiumInfo);
        switch (happened.EventType)
        {
            case GameplayEventType.Intercept or GameplayEventType.Steal or GameplayEventType.InterceptLob:
                crowd.CheerMix(true, true, 5, Fuzziness, HANDS_UP_STATE, APPLAUD_STATE, 0.5f);
                var saved = scene.playerWrangler.match?.GetPlayer(happened.TeamID, happened.PlayerID) is { IsGoalkeeper: true };
                sounds.React(saved ? sounds.crowdReactionGoalkeeperSave : sounds.crowdReactionIntercept);
                break;
            case GameplayEventType.LongPass:
                crowd.CheerMix(true, true, 5, Fuzziness, APPLAUD_STATE, HANDS_UP_STATE, 0.75f);
                sounds.React(sounds.crowdReactionLob);
                break;
            case GameplayEventType.Goal:
                sounds.React(sounds.crowdReactionGoal);
                break;
        }
    }
}
