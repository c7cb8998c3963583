/*
 * Chooses emotes for the bot from two sources: what happens in a turn and what the user sends.
 * ProcessTurn passes each event to React, which may queue an emote and notes when things went well
 * or badly. OnEmoteSend reads those notes, so a reply needs a recent reason. Both ways end in
 * ShowIn, which queues the emote instead of showing it at once.
 */
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchNetwork.Client;

// What the bot shows of its feelings.
public sealed partial class BasicBotBehaviour
{
    private static readonly TimeSpan s_memory = TimeSpan.FromSeconds(7);
    private static readonly TimeSpan s_betweenEmotes = TimeSpan.FromSeconds(3);

    private static readonly string[] s_positiveEmotes = ["emo-cool", "emo-laugh", "emo-thumbs-up", "emo-tongue"];
    private static readonly string[] s_negativeEmotes = ["emo-angry", "emo-gasp", "emo-sad", "emo-thumbs-down"];
    /// <summary>
    /// The positive ones without the thumbs-up, which would praise the user instead of teasing him.
    /// </summary>
    private static readonly string[] s_boastingEmotes = ["emo-cool", "emo-laugh", "emo-tongue"];
    private static readonly string[] s_sadEmotes = ["emo-angry", "emo-gasp", "emo-sad"];
    private static readonly string[] s_winEmotes = ["emo-cool", "emo-tongue", "emo-thumbs-up"];
    private static readonly string[] s_loseEmotes = ["emo-sad", "emo-angry", "emo-thumbs-up", "emo-thumbs-down"];
    private static readonly string[] s_drawEmotes = ["emo-sad", "emo-snore"];

    /// <summary>
    /// Set when an emote is shown, not when it is queued. Its default lies so far back that the
    /// first reply isn't held up.
    /// </summary>
    private DateTime _lastEmote;

    // When it went well for the bot's side, and when it didn't: with the ball, and with a goal.
    private DateTime _lastSteal;
    private DateTime _lastLose;
    private DateTime _lastGoalScore;
    private DateTime _lastGoalRecv;

    private bool _positiveThisTurn;
    private bool _negativeThisTurn;

    /// <summary>Gloats over an annoyed user, and sulks with a happy one.</summary>
    public void OnEmoteSend(string emote)
    {
        _client.Log($"[BOT] I noticed an emote! {emote}");
        if (Now - _lastEmote < s_betweenEmotes) return;
        // Each IsMoved draws its own random number: with one recent reason the chance is about
        // 50%, with both a steal and a goal about 75%. A setback in the same turn rules out
        // gloating.
        if (!_negativeThisTurn && s_negativeEmotes.Contains(emote) && (IsMoved(_lastSteal) || IsMoved(_lastGoalScore))) SendBoastingEmote(0);
        else if (!_positiveThisTurn && s_positiveEmotes.Contains(emote) && (IsMoved(_lastLose) || IsMoved(_lastGoalRecv))) SendSadEmote(0);
    }

    private bool IsMoved(DateTime moment) => Now - moment < s_memory && _rnd.NextDouble() > 0.5;

    /// <summary>Feelings follow the playback, step by step.</summary>
    private void ProcessTurn(TurnResult turn)
    {
        (_positiveThisTurn, _negativeThisTurn) = (false, false);
        // Counts from the end of a step: an event in the first one is reacted to after one
        // SecondsPerStep, plus the delay that the emote adds.
        for (var step = 0; step < turn.Events.Count; step++)
        {
            foreach (var played in turn.Events[step]) React(played, (step + 1) * TurnResult.SecondsPerStep);
        }
    }

    private void React(GameplayEvent played, double seconds)
    {
        // How calmly it takes its own success, and the opponent's.
        (double Pride, double Calm)? mood = played.EventType switch
        {
            GameplayEventType.Steal or GameplayEventType.Intercept => (0.7, 0.8),
            GameplayEventType.InterceptLob => (0.2, 0.5),
            GameplayEventType.Save => (0.2, 0.7),
            GameplayEventType.Goal => (0.3, 0.5),
            _ => null,
        };
        // Other events neither touch the notes nor the flags of the turn.
        if (mood is not { } limits) return;
        var isGoal = played.EventType == GameplayEventType.Goal;
        if (played.TeamID == (int)_mySide)
        {
            // The limit is the chance to stay calm: an own goal with 0.3 brings an emote in about
            // 70% of cases, an own steal with 0.7 in about 30%. The note below is made either way.
            if (_rnd.NextDouble() > limits.Pride) SendBoastingEmote(seconds);
            if (isGoal) _lastGoalScore = Now;
            else _lastSteal = Now;
            _positiveThisTurn = true;
        }
        else
        {
            if (_rnd.NextDouble() > limits.Calm) SendSadEmote(seconds);
            if (isGoal) _lastGoalRecv = Now;
            else _lastLose = Now;
            _negativeThisTurn = true;
        }
    }

    private void SendBoastingEmote(double offset) => ShowIn(Between(1.5, 3.5) + offset, s_boastingEmotes);

    private void SendSadEmote(double offset) => ShowIn(Between(1.5, 3.5) + offset, s_sadEmotes);

    private void ShowIn(double seconds, string[] emotes)
    {
        // The emote is drawn now, but the bot's ID and name are read only when the action runs.
        var emote = emotes[_rnd.Next(emotes.Length)];
        PushAction("SendEmoteAction", seconds, () =>
        {
            var (id, name) = IsHome ? (_client.HomeGID, _client.HomeUsername) : (_client.AwayGID, _client.AwayUsername);
            _client.RaiseTalk(GenericNetworkClient.ClientEventType.EmoteReceived, id, name, emote);
            _lastEmote = Now;
        });
    }
}
