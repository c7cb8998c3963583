/*
 * Plays a match without a scene: two bots choose their actions, the turn is processed, and the
 * result is either handed out or applied to the match before the next turn. The constructor sets
 * up rules, match and bots; Find then does the searching.
 */
using Zendria.Core.Customization;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.Match;

namespace Zendria.Gallery.Turns;

/// <summary>Two bots play on until a turn comes that is worth showing. The same seed gives the same turns.</summary>
internal sealed class SampleMatch
{
    private const int MostTurns = 2000;

    private readonly NormalAI[] _bots;

    public SampleMatch(int seed)
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        rules.SetAsDefault();
        Match = SampleFixture.Current.CreateMatch(rules);
        Match.PrepareMatch(-1);
        // Both bots draw from this one generator, so the order in which they are created and play
        // is part of what makes a seed repeatable.
        var random = new Random(seed);
        _bots = [CreateBot(Match.HomeTeam, UserSide.Home), CreateBot(Match.AwayTeam, UserSide.Away)];

        NormalAI CreateBot(UserTeam team, UserSide side)
        {
            var bot = new NormalAI(NormalAI.PlayMode.Normal, null, random);
            bot.Initialize(team, Match, side);
            return bot;
        }
    }

    /// <summary>In the state before the turn that was found.</summary>
    public MatchSnapshot Match { get; }

    public TurnResult Find(Func<TurnResult, bool> isWanted)
    {
        for (var turn = 0; turn < MostTurns; turn++)
        {
            for (var side = 0; side < 2; side++)
                _bots[side].PlayTurn([.. Enumerable.Range(0, Match.Rules.PlayerCount).Select(i => Match.GetPlayer(1 - side, i)!.Action)]);
            var result = TurnProcessor.Process(Match, null, false);
            // Returned before it is applied, which leaves Match as it was when the turn began.
            // Whoever replays the turn relies on that.
            if (isWanted(result)) return result;
            result.ApplyTo(Match);
            Match.TurnID = 1;
        }

        throw new InvalidOperationException("The bots never played such a turn.");
    }
}
