using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;
using Zendria.Support.Online;

namespace Zendria.LocalBackend.Tests;

/// <summary>A line may still bring what a game has said that has ended since, when its user plays on with the next one.</summary>
public sealed class GameStartsTests : IDisposable
{
    private readonly TestBackend _backend = new();
    private readonly TestPlayer _opponent;
    private TestPlayer _first;
    private readonly HostedMatch _match;

    public GameStartsTests()
    {
        var guest = _backend.LogIn();
        (_first, _opponent) = (Start(guest, "a"), _backend.LogIn());
        _match = Play();
    }

    private GameWorld World => _backend.Backend.World;

    public void Dispose() => _backend.Dispose();

    [Theory]
    [InlineData("match/check-state?matchId=")]
    [InlineData("match/leave?matchId=")]
    [InlineData("user/leave")]
    [InlineData("user/logout")]
    [InlineData("user/update-team")]
    [InlineData("auth/login/tokens")]
    [InlineData("auth/token/refresh")]
    public void WhatAnEndedGameStillHadOnItsWayChangesNothing(string late)
    {
        var account = World.Accounts.Get(_first.Id);
        var player = Start(_first, "b a");
        if (late == "auth/login/tokens") Start(_first, "a");
        else if (late == "auth/token/refresh") Assert.NotEqual("", _backend.Post(late, "", ("old_token", _first.AccessToken), ("refresh_token", _first.RefreshToken)).Error());
        else if (late == "user/update-team") Assert.Equal(401, _first.Post(late, ("team", account.Team), ("formation", account.Formation), ("session", "a"), ("change", "1")).HttpStatus);
        else Assert.Equal(401, _first.Get(late.EndsWith('=') ? late + _match.Id : late).HttpStatus);
        Assert.Equal(_match.Id, player.Hear("join-match").Message);
        Assert.True(_match.IsPlaying);
        Assert.Contains(player.Id, World.Presence.Users);
    }

    [Fact]
    public void ALogInIsRepeatedUntilItsGameHasAnAnswer()
    {
        Start(_first, "b a");
        var player = Start(_first, "b a");
        Assert.Equal(_match.Id, player.Hear("join-match").Message);
        player.Get($"match/check-state?matchId={_match.Id}").Data();
        World.Events.Tell(player.Id, "match-request-canceled", _opponent.Id);
        // The first one was held back until now.
        Start(_first, "b a");
        Assert.Equal("match-request-canceled", Assert.Single(player.Events()).Type);
        player.Get("user/leave").Data();
        Assert.Equal((false, false), (_match.IsPlaying, World.Presence.Users.Contains(player.Id)));
    }

    [Fact]
    public void WhoHasClosedHisGameStaysOutOfItsMatchThoughNobodyHasHeardHim()
    {
        // Another one has died before its log-in came.
        var player = Start(_first, "b lost a", closed: "a");
        Assert.Equal((true, true), (_match.IsGone(_match.SideOf(player.Id)), _match.Seats[_match.SideOf(player.Id)].HasLeft));
        Assert.Equal("news", Assert.Single(player.Events()).Type);
        // He closes that one, too, and plays at another computer, whose game hasn't ended.
        var elsewhere = Start(_first, "x");
        var match = Play();
        player = Start(_first, "c b lost a", closed: "b");
        Assert.Equal(match.Id, player.Hear("join-match").Message);
        Assert.Equal(200, elsewhere.Get("user/events").HttpStatus);
        Assert.True(match.IsPlaying);
        // There he has only left it running, though it has logged in later.
        elsewhere = Start(_first, "y x");
        player.Get($"match/check-state?matchId={match.Id}").Data();
        elsewhere.Get("user/leave").Data();
        Assert.True(match.IsPlaying);
        // Nobody hears the answer to his farewell, and a restarted backend knows no game.
        player.Get("user/leave").Data();
        _backend.Restart();
        Assert.StartsWith("Your last match ended without you", Start(_first, "d c b a", closed: "c").Hear("news").Message);
    }

    /// <summary>A poll of his dead game still comes before he is back. It knows of the match before this one at most.</summary>
    [Fact]
    public void WhoWasAwayReadsHowHisMatchEndedOnce()
    {
        const string won = "The other team left your last match, so you won it.";
        _opponent.Get($"match/leave?matchId={_match.Id}").Data();
        Poll(_first, "m0");
        var player = Start(_first, "b a");
        Assert.Equal(won, player.Hear("news").Message);
        Assert.Empty(Start(_first, "c b a").Events());

        // His game has shown it, and so has that of the opponent, who has left himself. Both die.
        Poll(_first = Start(_first, "d c b a"), "");
        var match = Play();
        _opponent.Get($"match/leave?matchId={match.Id}").Data();
        Poll(_first, match.Id);
        Assert.Empty(Start(_first, "e d c b a").Events());
        Assert.Empty(Start(_opponent, "y x").Events());
    }

    [Fact]
    public void AGameAtASecondComputerIsClosedWithoutHarm()
    {
        _first.Get($"match/check-state?matchId={_match.Id}").Data();
        var second = Start(_first, "x");
        second.Get($"match/check-state?matchId={_match.Id}").Data();
        World.Friends.Connect(_first.Id, _opponent.Id);
        World.Challenges.Send(_opponent.Id, _first.Id);
        _first.Post("game/responde-to-match-request", ("senderId", _opponent.Id), ("receiverId", _first.Id), ("response", "true")).Data();
        second.Get("user/leave?ended=").Data();
        Assert.True(_match.IsPlaying);
        Assert.Single(World.Challenges.To(_first.Id));
        // It stands open there when he closes the one that he plays with, and nobody hears that.
        Start(_first, "y x");
        Assert.StartsWith("Your last match ended without you", Start(_first, "b a", closed: "a").Hear("news").Message);
        Assert.False(_match.IsPlaying);
        Assert.Empty(World.Challenges.To(_first.Id));
    }

    [Fact]
    public void WhoGoesOnAtASecondComputerPlaysThere()
    {
        ScriptedSide[] sides = [new(_first), new(_opponent)];
        foreach (var side in sides) side.Join(side.Player.Post("match/start", ("matchId", _match.Id)).Data()["match"]!);
        while (_match.Referee.State != MatchState.TurnStaging)
            foreach (var side in sides) side.Act();
        // Nobody has heard that he has closed the game at the first one.
        var there = new ScriptedSide(Start(_first, "x"));
        there.Join(there.Player.Get($"match/{_match.Id}").Data()["match"]!);
        there.Refresh();
        there.Act();
        Start(_first, "b a", closed: "a");
        Assert.True(_match.IsPlaying);
        Start(there.Player, "y x", closed: "x");
        Assert.False(_match.IsPlaying);
    }

    private static void Poll(TestPlayer player, string ended) => player.Get($"user/events?heard=0&unread=0&ended={ended}").Data();

    /// <param name="starts">Their names, the newest first.</param>
    private TestPlayer Start(TestPlayer last, string starts, string closed = "") => new(_backend, _backend.Post(
        "auth/login/tokens", "", ("access_token", last.AccessToken), ("refresh_token", last.RefreshToken),
        ("start", starts.Split(' ')[0]), ("earlier", starts[1..].Trim()), ("closed", closed)).Data());

    private HostedMatch Play()
    {
        var match = World.Matches.Open(World.Fixtures.Friendly(), World.Accounts.Get(_first.Id), World.Accounts.Get(_opponent.Id));
        match.Snapshot.TurnID = 1;
        return match;
    }
}
