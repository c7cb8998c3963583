using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Core.Simulation.Results;
using static Zendria.Client.MatchScene.Visuals.Crowd.AudienceController;

namespace Zendria.Client.MatchScene.Visuals.Playback;

public static partial class AnimationSetup
{
    private const float Fuzziness = 0.3f;

    /// <summary>Seconds by which the scorer's mates jump one after the other.</summary>
    private const float MateDelay = 0.07f;

    /// <summary>Seconds for each step that is still to come, so that everybody can read the word when he stands.</summary>
    private const float WordShare = 1.4f, LeastWord = 1.8f;

    // More than a pass, so that it stays.
    private const float VainWeight = 0.56f;

    /// <summary>Shows what happened in a step, and lets players and crowd react.</summary>
    public static void displayEvents(int step, TurnResult? turn)
    {
        Display(step, turn, contacts: false);
        Display(step, turn, contacts: true);
    }

    private static void Display(int step, TurnResult? turn, bool contacts)
    {
        if (turn == null || DoZiriVadeded.Instance is not { } scene || step >= turn.Events.Count) return;
        foreach (var happened in turn.Events[step])
            if (happened.Visible && IsContact(happened.EventType) == contacts && !IsDribble(turn, step, happened)) Show(scene, turn, step, happened);
    }

    // The end of the turn tells it, and "kick" would look wrong above somebody who runs with the ball.
    private static bool IsDribble(TurnResult turn, int step, GameplayEvent happened) =>
        happened.EventType == GameplayEventType.Kick && turn.BallLine.IsDribbled(step);

    /// <summary>Told of when it is seen; everything else a little before.</summary>
    internal static bool IsContact(GameplayEventType kind) => kind == GameplayEventType.Goal || IsFight(kind);

    /// <summary>Somebody stops the other side, with his feet or his hands.</summary>
    internal static bool IsFight(GameplayEventType kind) => kind == GameplayEventType.Save || TurnDuels.IsDuel(kind);

    private static void Show(DoZiriVadeded scene, TurnResult turn, int step, GameplayEvent happened)
    {
        var plays = DoZiriVadeded.State == MatchState.TurnPlayback;
        if (plays) Announce(scene, turn, step, happened);
        if (!plays && DoZiriVadeded.State != MatchState.PostGoal) return;
        if (happened.EventType == GameplayEventType.Goal) Celebrate(scene, happened, plays);
        else if (IsTouch(happened.EventType)) scene.ball.PlayKickSound(0.3f);
        if (plays) LetCrowdReact(scene, happened);
    }

    private static void Announce(DoZiriVadeded scene, TurnResult turn, int step, GameplayEvent happened)
    {
        var text = LocMan.Get(BallStory.FindWord(turn, step, happened.EventType));
        var earned = happened.XPAward >= 1;
        if (earned) text += "\n" + LocMan.Format("GENERIC_ADD_XP", happened.XPAward);
        if (earned && happened.Multiplier > 1) text += " " + LocMan.Format("GENERIC_MULTIPLIER_X", happened.Multiplier);
        var byPlayer = happened is { PlayerID: >= 0, TeamID: >= 0 };
        // One thing at a time, and whoever has won the ball is the only news.
        var (weight, isFirst) = (WeightOf(happened.EventType), true);
        foreach (var earlier in scene.popupContainer.GetComponentsInChildren<PopupController>())
            if (IsFight(happened.EventType) || earlier.weight <= weight) earlier.Leave();
            else isFirst = false;
        // Its colour tells who won the ball.
        var popup = scene.CreatePopup(happened.Position.X, happened.Position.Y, byPlayer, text, earned && !IsFight(happened.EventType), happened.TeamID);
        // Who scored is told wherever he is.
        (popup.weight, popup.staysInSight) = (weight, happened.EventType == GameplayEventType.Goal);
        // What weighs more stays in front.
        if (!isFirst) popup.Object.SiblingIndex = 0;
        if (byPlayer) popup.TellOf(scene.playerWrangler.Get(happened.PlayerCode), scene.teamColors[happened.TeamID], Explain(scene, turn, step, happened));
        if (earned && happened.TeamID >= 0) scene.AwardXP(happened.TeamID, happened.XPAward * happened.Multiplier);
    }

    private static string Explain(DoZiriVadeded scene, TurnResult turn, int step, GameplayEvent happened) => BallStory.FindReason(turn, step, happened) switch
    {
        _ when happened.EventType == GameplayEventType.Goal && DoZiriVadeded.match.PenaltyMode => LocMan.Get("GEV_WHY_CORNER"),
        (null, _) => "",
        ("GEV_WHY_IN_THE_WAY", _) when DoZiriVadeded.match.PenaltyMode => LocMan.Get("GEV_WHY_GUESSED"),
        (var key, { } other) => LocMan.Format(key, scene.playerWrangler.Get(other).BasePlayer?.Name ?? ""),
        var (key, _) => LocMan.Get(key),
    };

    // Nothing else tells what came of the turn.
    private static void Tell(DoZiriVadeded scene, QuietTurn quiet)
    {
        if (DoZiriVadeded.State != MatchState.TurnPlayback) return;
        foreach (var earlier in scene.popupContainer.GetComponentsInChildren<PopupController>()) earlier.Leave();
        var word = scene.CreatePopup(quiet.Place.X, quiet.Place.Y, true, LocMan.Get(quiet.Text), false, quiet.Holder?.MatchTeamID ?? -1);
        word.weight = WeightOf(quiet.Holder == null ? GameplayEventType.Dribble : GameplayEventType.Kick);
        if (scene.playerWrangler.Get(quiet.Holder) is { } holder)
        {
            holder.ShowPossession();
            word.TellOf(holder, scene.teamColors[holder.MatchTeamID]);
        }
        else scene.ShowNobodysBall();
        word.speed = Math.Max((quiet.LastStep - quiet.ToldIn) * WordShare, LeastWord);
    }

    // A pass that arrives meanwhile is told beside it, and a ball that was won stays the greater news.
    private static void Tell(DoZiriVadeded scene, TurnResult turn, VainEffort vain)
    {
        // Nothing else is read while a goal falls; its own words may explain it.
        if (DoZiriVadeded.State != MatchState.TurnPlayback || turn.BallLine.FindGoalStep() == vain.Step) return;
        foreach (var earlier in scene.popupContainer.GetComponentsInChildren<PopupController>())
            if (scene.Quiet != null || earlier.weight < VainWeight) earlier.Leave();
        var (runner, place) = (scene.playerWrangler.Get(vain.Player), turn.LineOf(vain.Player)[vain.Step].Position);
        var word = scene.CreatePopup(place.X, place.Y, true, LocMan.Get(vain.Title), false, -1);
        (word.weight, word.staysInSight) = (VainWeight, true);
        word.TellOf(runner, scene.teamColors[vain.Player.T], LocMan.Get(vain.Reason));
    }

    private static float WeightOf(GameplayEventType kind) => kind switch
    {
        GameplayEventType.Steal or GameplayEventType.Intercept or GameplayEventType.InterceptLob => 0.62f,
        GameplayEventType.Save => 0.7f,
        GameplayEventType.Foul => 1,
        // The great graphic says it, too.
        GameplayEventType.Goal => 0.62f,
        GameplayEventType.Kick or GameplayEventType.PickUp or GameplayEventType.Relay => 0.45f,
        GameplayEventType.ShortPass or GameplayEventType.LongPass => 0.55f,
        _ => 0.7f,
    };

    private static bool IsTouch(GameplayEventType kind) => kind is GameplayEventType.Intercept
        or GameplayEventType.ShortPass or GameplayEventType.LongPass or GameplayEventType.Steal;

    private static void Celebrate(DoZiriVadeded scene, GameplayEvent goal, bool isLive)
    {
        DoZiriVadeded.postGoal = true;
        scene.ball.PlayKickSound(0.7f);
        CheerFor(scene, goal.TeamID);
        // The replay ends with a party of its own.
        if (!isLive || DoZiriVadeded.match.PenaltyMode) return;
        foreach (var view in scene.Views)
            if (view.MatchTeamID == goal.TeamID) view.JumpForJoy(view.MatchPlayerID == goal.PlayerID ? 0 : MateDelay * (1 + view.MatchPlayerID));
        if (goal.PlayerID >= 0) scene.goalPaper?.Burst(scene.playerWrangler.Get(goal.TeamID, goal.PlayerID).Transform.Position, scene.teamColors[goal.TeamID]);
    }

    /// <summary>The ball is in the goalkeeper's hands, or wherever a penalty that is no goal ends.</summary>
    public static void CelebrateSave(DoZiriVadeded scene, int keepers)
    {
        scene.stadiumInfo.React(scene.stadiumInfo.crowdReactionGoalkeeperSave);
        CheerFor(scene, keepers);
    }

    private static void CheerFor(DoZiriVadeded scene, int happySide)
    {
        scene.audienceController.CheerMix(
            true, true, 3, Fuzziness, STAND_UP_STATE, HANDS_UP_STATE, APPLAUD_STATE, 0.5f, 0.75f);
        ShowMoods(scene, happySide);
    }

    /// <summary>One side is happy, the other one sad.</summary>
    public static void ShowMoods(DoZiriVadeded scene, int happySide)
    {
        foreach (var view in scene.Views)
        {
            var mood = DoZiriVadeded.DetRandomRange(0, 100, 2 * view.MatchTeamID + view.MatchPlayerID);
            if (view.MatchTeamID == happySide) view.custController?.PlayHappy(mood);
            else view.custController?.PlaySad(mood);
        }
    }

    private static void LetCrowdReact(DoZiriVadeded scene, GameplayEvent happened)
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
