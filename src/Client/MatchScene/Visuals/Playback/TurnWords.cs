using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Labels;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Visuals.Playback;

/// <summary>The words above players while a turn is played: what happened, and why.</summary>
internal static class TurnWords
{
    /// <summary>Seconds for each step that is still to come, so that everybody can read the word when he stands.</summary>
    private const float WordShare = 1.4f, LeastWord = 1.8f;

    // More than a pass, so that it stays.
    private const float VainWeight = 0.56f;

    /// <param name="isLive">Not once more: experience is earned, and told of, only now.</param>
    public static void Announce(MatchDirector scene, TurnResult turn, int step, GameplayEvent happened, bool isLive)
    {
        var text = LocMan.Get(BallStory.FindWord(turn, step, happened.EventType));
        var earned = isLive && happened.XPAward >= 1;
        if (earned) text += "\n" + LocMan.Format("GENERIC_ADD_XP", happened.XPAward);
        if (earned && happened.Multiplier > 1) text += " " + LocMan.Format("GENERIC_MULTIPLIER_X", happened.Multiplier);
        var byPlayer = happened is { PlayerID: >= 0, TeamID: >= 0 };
        // One thing at a time, and whoever has won the ball is the only news.
        var (weight, isFirst) = (WeightOf(happened.EventType), true);
        foreach (var earlier in scene.popupContainer.GetComponentsInChildren<PopupController>())
            if (AnimationSetup.IsFight(happened.EventType) || earlier.weight <= weight) earlier.Leave();
            else isFirst = false;
        var popup = scene.CreatePopup(happened.Position.X, happened.Position.Y, byPlayer, text, earned, happened.TeamID);
        // Who scored is told wherever he is.
        (popup.weight, popup.staysInSight) = (weight, happened.EventType == GameplayEventType.Goal);
        // What weighs more stays in front.
        if (!isFirst) popup.Object.SiblingIndex = 0;
        if (byPlayer) popup.TellOf(scene.playerWrangler.Get(happened.PlayerCode), scene.teamColors[happened.TeamID], Explain(scene, turn, step, happened));
        if (earned && happened.TeamID >= 0) scene.AwardXP(happened.TeamID, happened.XPAward * happened.Multiplier);
    }

    private static string Explain(MatchDirector scene, TurnResult turn, int step, GameplayEvent happened) => BallStory.FindReason(turn, step, happened) switch
    {
        _ when happened.EventType == GameplayEventType.Goal && MatchDirector.match.PenaltyMode => LocMan.Get("GEV_WHY_CORNER"),
        (null, _) => "",
        ("GEV_WHY_IN_THE_WAY", _) when MatchDirector.match.PenaltyMode => LocMan.Get("GEV_WHY_GUESSED"),
        (var key, { } other) => LocMan.Format(key, scene.playerWrangler.Get(other).BasePlayer?.Name ?? ""),
        var (key, _) => LocMan.Get(key),
    };

    // Nothing else tells what came of the turn.
    public static void Tell(MatchDirector scene, QuietTurn quiet)
    {
        if (MatchDirector.State != MatchState.TurnPlayback) return;
        foreach (var earlier in scene.popupContainer.GetComponentsInChildren<PopupController>()) earlier.Leave();
        var word = scene.CreatePopup(quiet.Place.X, quiet.Place.Y, true, LocMan.Get(quiet.Text), false, quiet.Holder?.MatchTeamID ?? -1);
        word.weight = WeightOf(quiet.Holder == null ? GameplayEventType.Dribble : GameplayEventType.Kick);
        if (scene.playerWrangler.Get(quiet.Holder) is { } holder)
        {
            holder.ShowPossession();
            word.TellOf(holder, scene.teamColors[holder.MatchTeamID]);
        }
        word.speed = Math.Max((quiet.LastStep - quiet.ToldIn) * WordShare, LeastWord);
    }

    // A pass that arrives meanwhile is told beside it, and a ball that was won stays the greater news.
    public static void Tell(MatchDirector scene, TurnResult turn, VainEffort vain)
    {
        // Nothing else is read while a goal falls; its own words may explain it.
        if (MatchDirector.State != MatchState.TurnPlayback || turn.BallLine.FindGoalStep() == vain.Step) return;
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
}
