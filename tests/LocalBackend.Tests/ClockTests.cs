/*
 * Checks that the backend copes with a clock that is set back, and that its own time goes on
 * without users. The first two tests let things happen under a clock that is 30 days ahead,
 * correct it, and then look for times left in the future. The shared TestBackend has a manual
 * clock, so no time passes between a request and the check of its result. Its tokens last 90 days,
 * which outlives the lead.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Time;

namespace Zendria.LocalBackend.Tests;

/// <summary>Somebody plays while his computer's clock is ahead, and puts it right.</summary>
public sealed class ClockTests : IDisposable
{
    private static readonly TimeSpan s_lead = TimeSpan.FromDays(30);

    private readonly TestBackend _backend = new(tokenDays: 90);

    // Later than this program was made.
    public ClockTests() => _backend.Clock.Advance(TimeSpan.FromDays(5000));

    public void Dispose() => _backend.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingWaitsForATimeThatWasNeverReached(bool restarts)
    {
        var player = _backend.LogIn();
        var world = _backend.Backend.World;
        var division = Group(player).DivisionId;
        world.Groups.Earn(world.Accounts.Get(player.Id), 1000);
        _backend.Clock.Advance(s_lead);
        player.Post("user/collect-pack", ("packId", FreePack(player).Id)).Data();
        Assert.Equal(division + 1, Group(player).DivisionId);
        var league = world.LeagueRegister.All(player.Id).First(league => league.RegistrationTo > world.Now).Id;
        player.Post("league/join", ("leagueId", league)).Data();
        world.Events.Tell(player.Id, MessageTypes.News);

        _backend.Clock.Correct(-s_lead);
        if (restarts) _backend.Restart();
        player.Get("user/wallet").Data();
        // Fetched again, since a restart may have put another world in place of the one above.
        world = _backend.Backend.World;
        Assert.Equal(world.Now, new DateTimeOffset(FreePack(player).UnlockStartTime).ToUnixTimeMilliseconds());
        Assert.Equal(division, Group(player).DivisionId);
        Assert.All(world.LeagueRegister.All(player.Id), one => Assert.True(one.RegistrationFrom <= world.Now));
        Assert.Equal(world.Now.ToUtc(), player.Hear(MessageTypes.News).SendTime);
        // A membership whose joined_at still lay 30 days ahead would give 0 here.
        Assert.Equal(1, world.Store.One<int>("SELECT count(*) FROM league_members WHERE league = @league AND account = @Id AND joined_at <= @Now", new { league, player.Id, world.Now }));

        // The season still leads to where it would have led.
        _backend.Clock.Advance(TimeSpan.FromDays(3));
        // The pattern "is var" matches whatever comes, so it merely names the group, which is
        // requested once for both values.
        Assert.Equal((division + 1, 1), Group(player) is var next ? (next.DivisionId, next.LastPlace) : default);
    }

    [Fact]
    public void WhoLeavesIsGoneAndTheRoomTalksOn()
    {
        var (player, other) = (_backend.LogIn(), _backend.LogIn());
        var world = _backend.Backend.World;
        player.Events();
        // If the time at which the other one was last heard stayed 30 days ahead, he would seem to
        // be online for all that while.
        _backend.Clock.Correct(-s_lead);
        _backend.Wait(60);
        player.Hear("chat-global");
        Assert.Equal([player.Id], world.Presence.Users);
        Assert.False(world.Presence.IsOnline(world.Accounts.Get(other.Id)));
    }

    [Fact]
    public void TimeGoesOnWhileNobodyPlays()
    {
        using var folder = new TempFolder();
        var clock = new ManualTime();
        using var backend = new Backend(new BackendOptions(folder.Path), new WakingTime(clock));
        var start = backend.World.Elapsed;
        // 16 steps of 250 ms make the 4000 ms that are expected below. Nobody has logged in, so
        // the updates alone must carry the time on.
        for (var i = 0; i < 16; i++)
        {
            clock.Advance(TimeSpan.FromMilliseconds(250));
            backend.Update();
        }
        Assert.Equal(4000, backend.World.Elapsed - start);
    }

    private static CardPack FreePack(TestPlayer player) =>
        RecordJson.ReadList<CardPack>(player.Get("user/get-packs").Data()["packs"]).Single(static pack => pack.Origin == CardPackOriginEnum.FreePack);

    private static Group Group(TestPlayer player) => RecordJson.Read<Group>(player.Get("user/group").Data()["group"]!);
}
