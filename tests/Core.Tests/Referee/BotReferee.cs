/*
 * Lets tests drive a MatchReferee by hand. The constructor assigns the bots, prepares the match
 * and then places the ball. After that, Wait advances the clock and Go makes both sides answer,
 * and both call Update so that the referee acts on it.
 */
using Zendria.Core.Referee;
using Zendria.Core.Simulation.Bots;
using Zendria.Engine.Time;

namespace Zendria.Core.Tests.Referee;

/// <summary>A match between two bots, on its own clock and rules. Expects registered customizations.</summary>
internal sealed class BotReferee
{
    private readonly ManualTime _time = new();

    public BotReferee(int seed, int gameTime = 60, StateLengths? lengths = null)
    {
        var rules = new GameRules { GameTime = gameTime };
        Referee = new MatchReferee(rules, _time, lengths);
        Referee.Home.Bot = new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed));
        // Random uses the absolute value of a negative seed. The complement of 1 is -2, so the two
        // bots draw different numbers.
        Referee.Away.Bot = new NormalAI(NormalAI.PlayMode.Losing, null, new Random(~seed));
        Referee.Prepare(DefaultSquad(rules, "Reds"), DefaultSquad(rules, "Blues"), new Stadium(new JObject { ["name"] = "Field" }));

        // Who begins is drawn, otherwise.
        Match.ResetBall(-1);
    }

    public MatchReferee Referee { get; }

    public MatchSnapshot Match => Referee.Match ?? throw new InvalidOperationException("No match.");

    public void Wait(int seconds)
    {
        // One update a second lets each state run out on time; a single jump could pass several
        // deadlines at once.
        for (var i = 0; i < seconds; i++)
        {
            _time.Advance(TimeSpan.FromSeconds(1));
            Referee.Update();
        }
    }

    /// <summary>Both sides leave the current state.</summary>
    public void Go()
    {
        Referee.AnswerForBot(0);
        Referee.AnswerForBot(1);
        Referee.Update();
    }

    private static Squad DefaultSquad(GameRules rules, string name)
    {
        UserTeam.CreateDefaultTeam(rules, name, out var team, out var formation);
        return new Squad(team, formation);
    }
}
