namespace Zendria.Core.Simulation.Bots;

/// <summary>Puts somebody in the opponents' place: what would he do there himself?</summary>
/// <param name="pitch">As the opponents see it.</param>
/// <param name="firstThoughts">Plans for the opponents.</param>
/// <param name="thoughts">How many ideas he has there beside the obvious ones.</param>
internal sealed class Empathy(Pitch pitch, NormalAI firstThoughts, int thoughts, Random random)
{
    private const int Scenes = 3;

    private readonly Ideas _ideas = new(pitch, firstThoughts, random);
    private readonly Expectation _expected = new(pitch, random);

    /// <summary>Gives the opponents better orders than they have. Each time somebody with another temper thinks them out.</summary>
    public void Improve()
    {
        var plan = Pitch.OrdersOf(pitch.MyPlayers);
        var guesses = _expected.Guess(Scenes);
        var judge = new Judgement(pitch, Temper.Draw(random));
        Pitch.Order(pitch.MyPlayers, plan);
        var ideas = _ideas.FindObvious(pitch.Match.PlayerWithBall, false).Concat(Enumerable.Repeat(_ideas.ChangeSomething, thoughts));
        Pitch.Order(pitch.MyPlayers, _ideas.FindBest(ideas, () => judge.Rate(guesses), judge.Rate(guesses)));
    }
}
