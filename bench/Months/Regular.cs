using Zendria.LocalBackend.Matches;

namespace Zendria.Bench.Months;

/// <summary>Somebody who plays again and again. He asks for each match like the game does; only who wins it is decided here.</summary>
internal sealed class Regular(TestBackend backend, TestPlayer player)
{
    private static readonly TimeSpan s_match = TimeSpan.FromMinutes(7);

    private readonly MatchBooking _booking = new(backend.Backend.World);

    /// <summary>He himself, as he has logged in last.</summary>
    public TestPlayer Player { get; set; } = player;

    /// <summary>Whom he has met, in this order.</summary>
    public List<string> Opponents { get; } = [];

    /// <param name="arena">Where he plays.</param>
    /// <param name="outcome">None when nobody begins to play, so that it counts for nothing.</param>
    public void Play(int arena, MatchOutcome? outcome = null)
    {
        JToken? found;
        while ((found = Player.Get($"game/find-match?arenaId={arena}").Data()["match"]) is null) backend.Wait(seconds: 1);
        var (world, match) = (backend.Backend.World, backend.Backend.World.Matches.Get(found["Id"]!.StrValue()));
        Opponents.Add(match.Seats[1].Account);
        backend.Clock.Advance(s_match);
        if (outcome is { } decided) world.Store.InTransaction(() => _booking.Book(match, decided));
        Player.Get($"match/leave?matchId={match.Id}").Data();
        backend.Backend.Update();
    }
}
