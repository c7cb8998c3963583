/*
 * Plays the part of both sides for tests that need many varied but repeatable turns: the same seed
 * leads to the same choices. The constructor sets up rules, teams and ball; each call of PlanTurn
 * may first crowd players in front of a goal, then plans power-ups, kicks and runs, and at last
 * withdraws what the match refuses. PlanTurn only plans, so the caller has to process the turn on
 * Match or on a Copy.
 */
using Zendria.Core.Foundation.Bytes;

namespace Zendria.CoreSupport;

/// <summary>A match in which everybody plans something legal by chance, power-ups of every kind included. A customization manager has to be registered.</summary>
public sealed class RandomMatch
{
    private readonly Random _random;
    private readonly bool _withPowerups;

    public RandomMatch(int seed, int playerCount = 5, bool withPowerups = true)
    {
        _random = new Random(seed);
        _withPowerups = withPowerups;
        var rules = new GameRules(RulesFor(playerCount));
        rules.SetAsDefault();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var home, out var homeFormation);
        UserTeam.CreateDefaultTeam(rules, "Blues", out var away, out var awayFormation);
        Match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        Match.ResetToFormations();
        // An even seed starts with side -1, an odd one with side 1.
        Match.ResetBall(seed % 2 == 0 ? -1 : 1);
    }

    public MatchSnapshot Match { get; }

    public MatchSnapshot Copy() => new(Match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, false).Rewind(), Match.Rules);

    public void PlanTurn()
    {
        if (!Match.PenaltyMode && _random.Next(4) == 0)
            CrowdAGoal();
        foreach (var player in Players())
        {
            // The draw starts at 1 because id 0 means none, and its upper bound is exclusive, so
            // the last id is PowerupCount - 1.
            if (_withPowerups && !Match.PenaltyMode && _random.Next(3) == 0)
                player.Action.Powerup = Match.Rules.GetPowerup(_random.Next(1, Match.Rules.PowerupCount));
            // The power-up is chosen before this, because a relay lets a player without the ball
            // plan a kick.
            if (player.BallPossesion || player.Action.Powerup.RelayBall)
                Try(player.EnqueueKickTo, player, 4);
            // Three players in four want to run: to the ball if that is accepted, otherwise to
            // some tile at most two away.
            if (_random.Next(4) != 0 && !player.EnqueueMoveTo(Match.BallX, Match.BallY))
                Try(player.EnqueueMoveTo, player, 2);
        }
        // Players are searched afresh after each reset, since one withdrawn plan can change
        // whether another is valid. The loop ends only because a player without a plan counts as
        // valid.
        while (Players().FirstOrDefault(player => !Match.IsActionValid(player)) is { } refused)
            refused.ResetAction();
    }

    // Left to chance alone, players would rarely meet where goals and penalties happen.
    private void CrowdAGoal()
    {
        // This is the first of the four rows at either end: rows 0 to 3, or FieldLength - 4 to
        // FieldLength - 1. Columns run from 2 to 6.
        var row = _random.Next(2) == 0 ? 0 : Match.Rules.FieldLength - 4;
        foreach (var player in Players().Where(player => !player.IsGoalkeeper && _random.Next(2) == 0))
            player.Place(_random.Next(2, 7), row + _random.Next(4));
        Match.PlayerWithBall = Match.GetPlayer(_random.Next(2), _random.Next(Match.Rules.PlayerCount));
        // The ball is moved after the players, so it lies on the tile where its new holder ended
        // up.
        Match.BallPosition = Match.PlayerWithBall!.Position;
    }

    private void Try(Func<int, int, bool> enqueue, PlayerInstance player, int reach)
    {
        // Ten misses in a row leave the player without this action. Tiles off the field are not
        // filtered here; enqueue has to refuse them.
        for (var i = 0; i < 10; i++)
        {
            var (x, y) = (player.PosX + _random.Next(-reach, reach + 1), player.PosY + _random.Next(-reach, reach + 1));
            if (player.Position != new FPoint(x, y) && enqueue(x, y))
                return;
        }
    }

    public IEnumerable<PlayerInstance> Players() =>
        from side in Enumerable.Range(0, 2)
        from i in Enumerable.Range(0, Match.Rules.PlayerCount)
        select Match.GetPlayer(side, i)!;

    /// <summary>
    /// The rules take a round trip through JSON because the player count and the formation are
    /// edited there.
    /// </summary>
    private static JObject RulesFor(int playerCount)
    {
        var rules = new GameRules();
        rules.AddPowerup(new PowerupDefinition { Tag = "filler" }); // Takes id 0, which means none.
        rules.AddPowerup(new PowerupDefinition { Tag = "immune", BallImmunity = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "leap", MoveFieldSkip = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "blitz", KickFieldSkip = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "tactics", ActionDelay = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "foul", ProvokePenalty = true });
        rules.AddPowerup(new PowerupDefinition { Tag = "relay", RelayBall = true });
        AddLobs(rules.GetPlayerType("atk01")!.GetKickMask(0)!);
        var json = rules.SerializeToJSON();
        json["playerCount"] = playerCount;
        var entries = (JArray)json["initialFormation"]!;
        // Adds places only for players beyond the existing formation: entry 6 gets 1 and 1, entry
        // 7 gets 7 and 2, so no two added entries share a place.
        for (var i = entries.Count; i < playerCount; i++)
            entries.Add(new InitialFormationEntry(i, i % 2 == 0 ? 1 : 7, i - 5, "def01").SerializeToJSON());
        return json;
    }

    private static void AddLobs(MatrixMask kicks)
    {
        // Doubles the kick values two and three rows away; rows -1 to 1 keep theirs, and a value
        // of zero stays zero.
        for (var x = -3; x <= 3; x++)
        {
            foreach (var y in new[] { -3, -2, 2, 3 })
                kicks.SetMaskValueC(x, y, 2 * kicks.GetMaskValueC(x, y, false), false);
        }
    }
}
