/*
 * Makes the gameplay events and gives the text key for each kind. Each maker passes its kind, its
 * base experience and the caller's multiplier to the private constructor, which takes the match
 * code from the player. The award and the multiplier are stored side by side and aren't multiplied
 * here. GetName works from the kind alone.
 */
namespace Zendria.Core.Simulation.Results;

// One maker for each kind, with the experience that it earns.
public sealed partial class GameplayEvent
{
    /// <summary>
    /// Earns nothing: the award is 0, so no multiplier can make experience of it, yet the event
    /// stays visible.
    /// </summary>
    public static GameplayEvent Kick(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Kick, player, position, multiplier, 0);

    /// <summary>
    /// Without a multiplier the event counts once: the default of 1 leaves the 50 as it is.
    /// </summary>
    public static GameplayEvent Blitz(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Blitz, player, position, multiplier, 50);

    public static GameplayEvent Relay(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Relay, player, position, multiplier, 100);

    public static GameplayEvent Tactics(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Tactics, player, position, multiplier, 100);

    public static GameplayEvent Steal(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Steal, player, position, multiplier, 100);

    public static GameplayEvent PickUp(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.PickUp, player, position, multiplier, 50);

    public static GameplayEvent Intercept(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Intercept, player, position, multiplier, 150);

    /// <summary>
    /// Earns 250 against the 150 of Intercept, and its text key is GEV_TAKEDOWN, which doesn't
    /// follow the name of the kind.
    /// </summary>
    public static GameplayEvent InterceptLob(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.InterceptLob, player, position, multiplier, 250);

    /// <summary>
    /// The three pass kinds rise from 70 through 150 to 300. The caller chooses between them, as no
    /// distance is checked here.
    /// </summary>
    public static GameplayEvent ShortPass(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.ShortPass, player, position, multiplier, 70);

    public static GameplayEvent LongPass(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.LongPass, player, position, multiplier, 150);

    public static GameplayEvent DoublePass(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.DoublePass, player, position, multiplier, 300);

    public static GameplayEvent Tackle(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Tackle, player, position, multiplier, 150);

    public static GameplayEvent Dribble(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Dribble, player, position, multiplier, 100);

    /// <summary>
    /// The one maker that passes false for visible, so the match scene doesn't show the event; it
    /// earns nothing either.
    /// </summary>
    public static GameplayEvent LoseBall(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.LostBall, player, position, multiplier, 0, visible: false);

    public static GameplayEvent Foul(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Foul, player, position, multiplier, 150);

    /// <summary>
    /// The highest base award. With a multiplier of 2 the event holds XPAward 500 and Multiplier 2,
    /// not 1000.
    /// </summary>
    public static GameplayEvent Goal(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Goal, player, position, multiplier, 500);

    public static GameplayEvent Save(PlayerInstance player, FPoint position, int multiplier = 1) =>
        new(GameplayEventType.Save, player, position, multiplier, 300);

    /// <summary>The key of the text that names the kind.</summary>
    public static string GetName(GameplayEventType evType) => evType switch
    {
        GameplayEventType.None => "GEV_NONE",
        GameplayEventType.Kick => "GEV_KICK",
        GameplayEventType.Blitz => "GEV_BLITZ",
        GameplayEventType.Relay => "GEV_RELAY",
        GameplayEventType.Tactics => "GEV_TACTICS",
        GameplayEventType.Steal => "GEV_STEAL",
        GameplayEventType.PickUp => "GEV_PICK_UP",
        GameplayEventType.Intercept => "GEV_INTERCEPT",
        GameplayEventType.InterceptLob => "GEV_TAKEDOWN",
        GameplayEventType.ShortPass => "GEV_SHORT_PASS",
        GameplayEventType.LongPass => "GEV_LONG_PASS",
        GameplayEventType.DoublePass => "GEV_DOUBLE_PASS",
        GameplayEventType.Tackle => "GEV_TACKLE",
        GameplayEventType.Dribble => "GEV_DRIBBLE",
        GameplayEventType.LostBall => "GEV_LOST_BALL",
        GameplayEventType.Foul => "GEV_FOUL",
        GameplayEventType.Goal => "GEV_GOAL",
        GameplayEventType.Save => "GEV_SAVE",
        _ => $"{(int)evType}",
    };

    /// <summary>
    /// Neither the player nor the award plays a part. A number outside the enum, such as 18, comes
    /// back as its digits.
    /// </summary>
    public static string GetName(GameplayEvent ev) => GetName(ev.EventType);
}
