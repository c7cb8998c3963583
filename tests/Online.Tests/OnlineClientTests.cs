/*
 * Tests how a single match client handles state records, timing and messages. The constructor logs
 * a user in, finds a match against a quiet bot and steps the world until the client is in
 * TurnStaging, so every test starts from a live match. From there the tests feed the client by
 * hand, through Take for state records and PushMessage for messages, or move the backend's clock.
 * Times are compared exactly, which works only because the clock stands still unless a test moves
 * it.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records.Matches;

namespace Zendria.Online.Tests;

/// <summary>How a match client takes what it hears.</summary>
public sealed class OnlineClientTests : IDisposable
{
    private readonly OnlineWorld _world = new();
    private readonly OnlineUser _user;

    public OnlineClientTests()
    {
        _world.Backend.KeepBots(lively: false);
        _user = _world.LogIn();
        _user.Session.EnterMatchmaking(_user.Session.Metagame.Arenas[0]);
        _world.StepUntil(() => _user.Session.HasActiveMatchClient && Client.State == MatchState.TurnStaging);
    }

    private VorizaNetworkClient Client => _user.Match;

    public void Dispose()
    {
        // The address is static and would otherwise carry over into the tests that follow.
        NamedServer.Address = null;
        _world.Dispose();
    }

    [Fact]
    public void A_record_leads_forward_only()
    {
        Client.ChangeStateTo(MatchState.TurnStaging, 5, 20, force: true);
        Take(MState.TurnStaging, 5, 9);
        // A record of the same state and turn does not set the planning time back: 20 seconds
        // stay, not 9.
        Assert.Equal((MatchState.TurnStaging, 5, 20), (Client.State, Client.TurnID, Client.StateTimeRemaining));
        Take(MState.TurnPlayback, 6, 9);
        // The record already says turn 6, but the client keeps turn 5 until its playback is over.
        // The time is taken from the record.
        Assert.Equal((MatchState.TurnPlayback, 5, 9), (Client.State, Client.TurnID, Client.StateTimeRemaining));
        Take(MState.TurnPlayback, 6, 4);
        Assert.Equal((MatchState.TurnPlayback, 5, 4), (Client.State, Client.TurnID, Client.StateTimeRemaining));
        Assert.ThrowsAny<Exception>(() => Take(MState.StagingGrace, 6, 4));

        Take(MState.MatchOver, 6, 30);
        // Of 30 seconds the first fifth, 6, is for answers, and the rematch deadline lies at 30 -
        // 6 - 1 = 23.
        Assert.Equal((MatchState.MatchOver, 6, 23), (Client.State, Client.StateTimeRemaining, (Client.RematchDeadline - CoreClock.UtcNow).TotalSeconds));
        // The opponent has refused a shoot-out, and the result has come.
        Take(MState.MatchOver, 6, 15);
        Assert.Equal((6, 23), (Client.StateTimeRemaining, (Client.RematchDeadline - CoreClock.UtcNow).TotalSeconds));
        // Once the match is over, a record of an earlier state is passed over without an
        // exception, unlike the step back above.
        Take(MState.TurnPlayback, 6, 4);
        Assert.Equal(MatchState.MatchOver, Client.State);
    }

    /// <summary>Of the 120 seconds after a match, the first 24 are for answers.</summary>
    [Theory]
    [InlineData(108, 12, 83)]
    [InlineData(96, 0, 71)]
    // A bot still waits for him.
    [InlineData(60, 12, 35)]
    public void Who_hears_late_of_the_end_has_what_is_left_after_it(int left, int toAnswer, int forRematch)
    {
        // With 108 of 120 seconds left, 12 are gone: 24 - 12 = 12 remain for answers, and the
        // deadline is 108 - 24 - 1 = 83 away. With 60 left the 24 are long over, yet 12 are given.
        Take(MState.MatchOver, 6, left, 120);
        Assert.Equal((toAnswer, forRematch), (Client.StateTimeRemaining, (Client.RematchDeadline - CoreClock.UtcNow).TotalSeconds));
    }

    [Fact]
    public void The_bot_thinks_as_long_as_a_person()
    {
        // Also when somebody puts the clock right meanwhile.
        _world.Backend.Clock.Correct(TimeSpan.FromHours(-1));
        var before = _world.Now;
        // The extra second keeps a request sent before the clock was changed from ending the wait
        // at once.
        _world.StepUntil(() => _user.Session.Requests.GetSecondsSinceLast(RequestTypes.TriggerBotTurn) < 0.2 && _world.Now > before.AddSeconds(1));
        Assert.InRange((_world.Now - before).TotalSeconds, 5.5, 14.5);
    }

    [Theory]
    [InlineData(null, 20)]
    [InlineData("http://127.0.0.1/", 20)]
    [InlineData("http://192.168.1.5/", 8)]
    public void The_time_to_plan_stands_still_only_while_the_server_sleeps_too(string? server, int left)
    {
        NamedServer.Address = server is null ? null : new(server);
        var client = new VorizaNetworkClient(_user.Session, Client.vorizaMatch, _user.Session.ServerRules, null);
        client.ChangeStateTo(MatchState.TurnStaging, 5, 20, force: true);
        // The clock leaps without a step of the world, as if the machine had slept. Without a
        // named server, or with one on this machine, all 20 seconds remain; a server elsewhere has
        // gone on, which leaves 20 - 12 = 8.
        _world.Backend.Clock.Advance(TimeSpan.FromSeconds(12));
        client.UpdateTiming();
        Assert.Equal((MatchState.TurnStaging, left, true), (client.State, client.StateTimeRemaining, client.CanStillSubmit));
    }

    [Fact]
    public void Messages_are_heard_in_order_and_each_once()
    {
        var heard = new List<string>();
        Client.ClientEvent += (_, args) =>
        {
            if (args.type == GenericNetworkClient.ClientEventType.ChatReceived) heard.Add(((JObject)args.data!).StrValue("message"));
        };
        var now = CoreClock.UtcNow;
        Push("second", now.AddSeconds(2));
        Push("first", now.AddSeconds(1));
        // A body that cannot be parsed must not keep the messages around it from being heard.
        Client.PushMessage(new() { Type = "M_match-event", Message = "no JSON", SendTime = now.AddSeconds(1), Sender = Client.vorizaMatch.AwayUser });
        _world.StepUntil(() => heard.Count == 2);
        // This one is older than those already heard and must be dropped. If it were heard, it
        // would take a place in the list and the comparison would fail.
        Push("late", now);
        Push("third", now.AddSeconds(3));
        Client.PushMessage(new() { Type = "M_match-message-text", Message = "own", SendTime = now.AddSeconds(3), Sender = _user.Session.MySimpleAccount });
        _world.StepUntil(() => heard.Count == 3);
        Assert.Equal(["first", "second", "third"], heard);

        void Push(string text, DateTime time) =>
            Client.PushMessage(new() { Type = "M_match-message-text", Message = text, SendTime = time, Sender = Client.vorizaMatch.AwayUser });
    }

    /// <summary>
    /// Builds a record as the backend would send it, without a snapshot. Seconds become
    /// milliseconds, and length is the full duration of the state.
    /// </summary>
    private void Take(MState state, int turn, int seconds, int length = 30) => Client.Take(new JObject
    {
        ["MatchSnapshot"] = null,
        ["MatchState"] = RecordJson.ToToken(new VorizaMatchState { State = state, TurnId = turn, RemainingTime = seconds * 1000, DurationMSec = length * 1000 }),
    }, default);
}
