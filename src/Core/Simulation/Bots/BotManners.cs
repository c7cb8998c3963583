using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation.Bots;

/// <summary>What others notice of a bot beside its play: how long it thinks, and its stickers.</summary>
/// <param name="time">Goes on evenly, whatever happens to the computer's clock.</param>
/// <param name="show">Gets a sticker, and the seconds until the bot shows it.</param>
public sealed class BotManners(UserSide side, TimeProvider time, Action<string, double> show)
{
    private static readonly TimeSpan s_memory = TimeSpan.FromSeconds(7);
    private static readonly TimeSpan s_betweenEmotes = TimeSpan.FromSeconds(3);

    private static readonly string[] s_positiveEmotes = ["emo-cool", "emo-laugh", "emo-thumbs-up", "emo-tongue"];
    private static readonly string[] s_negativeEmotes = ["emo-angry", "emo-gasp", "emo-sad", "emo-thumbs-down"];
    private static readonly string[] s_boastingEmotes = ["emo-cool", "emo-laugh", "emo-tongue"];
    private static readonly string[] s_sadEmotes = ["emo-angry", "emo-gasp", "emo-sad"];
    private static readonly string[] s_winEmotes = ["emo-cool", "emo-tongue", "emo-thumbs-up"];
    private static readonly string[] s_loseEmotes = ["emo-sad", "emo-angry", "emo-thumbs-up", "emo-thumbs-down"];
    private static readonly string[] s_drawEmotes = ["emo-sad", "emo-snore"];

    private long? _lastEmote;

    // When it went well for the bot's side, and when it didn't: with the ball, and with a goal.
    private long? _lastSteal;
    private long? _lastLose;
    private long? _lastGoalScore;
    private long? _lastGoalRecv;

    private bool _positiveThisTurn;
    private bool _negativeThisTurn;

    public static double Between(double least, double most) => least + (Random.Shared.NextDouble() * (most - least));

    /// <summary>About as many as a user takes. After a match there is more to decide.</summary>
    /// <param name="state">That has just begun.</param>
    /// <param name="seconds">That it may last.</param>
    /// <param name="turn">The last one, if any.</param>
    public double SecondsUntilReady(MatchState state, double seconds, TurnResult? turn)
    {
        var steps = turn?.Length ?? 0;
        switch (state)
        {
            case MatchState.TurnStaging: return seconds * Between(0.3, 0.7);
            case MatchState.TurnPlayback: return steps * TurnResult.SecondsPerStep;
            case MatchState.PostGoal:
                // Whoever has scored likes to see it again.
                var hasScored = turn?.Type == (side == UserSide.Home ? TurnResultType.HomeGoal : TurnResultType.AwayGoal);
                var isPatient = Random.Shared.NextDouble() > (hasScored ? 0.2 : 0.5);
                return ((isPatient ? 1 : Random.Shared.NextDouble()) * 1.5 * steps) + 0.5;
            default: return 0.5;
        }
    }

    /// <summary>Feelings follow the playback, step by step.</summary>
    public void Watch(TurnResult turn)
    {
        (_positiveThisTurn, _negativeThisTurn) = (false, false);
        for (var step = 0; step < turn.Events.Count; step++)
        {
            foreach (var played in turn.Events[step]) React(played, (step + 1) * TurnResult.SecondsPerStep);
        }
    }

    /// <summary>Gloats over an annoyed user, and sulks with a happy one.</summary>
    public void ReactTo(string emote)
    {
        if (IsWithin(s_betweenEmotes, _lastEmote)) return;
        if (!_negativeThisTurn && s_negativeEmotes.Contains(emote) && (IsMoved(_lastSteal) || IsMoved(_lastGoalScore))) Boast(0);
        else if (!_positiveThisTurn && s_positiveEmotes.Contains(emote) && (IsMoved(_lastLose) || IsMoved(_lastGoalRecv))) Sulk(0);
    }

    /// <param name="lead">Goals ahead of the opponent.</param>
    public void EndMatch(int lead)
    {
        if (lead == 0 && Random.Shared.NextDouble() > 0.8) Show(s_drawEmotes, Between(1, 3));
        if (lead != 0 && Random.Shared.NextDouble() > 0.4) Show(lead > 0 ? s_winEmotes : s_loseEmotes, Between(1.5, 4.5));
    }

    /// <summary>To be called when a sticker is shown.</summary>
    public void NoteEmote() => _lastEmote = time.GetTimestamp();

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
        if (mood is not { } limits) return;
        var isGoal = played.EventType == GameplayEventType.Goal;
        if (played.TeamID == (int)side)
        {
            if (Random.Shared.NextDouble() > limits.Pride) Boast(seconds);
            if (isGoal) _lastGoalScore = time.GetTimestamp();
            else _lastSteal = time.GetTimestamp();
            _positiveThisTurn = true;
        }
        else
        {
            if (Random.Shared.NextDouble() > limits.Calm) Sulk(seconds);
            if (isGoal) _lastGoalRecv = time.GetTimestamp();
            else _lastLose = time.GetTimestamp();
            _negativeThisTurn = true;
        }
    }

    private bool IsMoved(long? moment) => IsWithin(s_memory, moment) && Random.Shared.NextDouble() > 0.5;

    private bool IsWithin(TimeSpan span, long? moment) => moment is { } last && time.GetElapsedTime(last) < span;

    private void Boast(double offset) => Show(s_boastingEmotes, Between(1.5, 3.5) + offset);

    private void Sulk(double offset) => Show(s_sadEmotes, Between(1.5, 3.5) + offset);

    private void Show(string[] emotes, double seconds) => show(emotes[Random.Shared.Next(emotes.Length)], seconds);
}
