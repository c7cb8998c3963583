/*
 * Plays matches against a running backend, from the search through turns, votes and rematches to
 * the booking of coins, rating, wins and league points. A ScriptedSide stands for a player's game:
 * it searches, acts, refreshes what it knows and leaves, while the tests also read and change the
 * hosted match and the store directly. Time stands still until Wait moves the clock and lets the
 * backend update. The usual path is Meet or MeetBot, then PlayTo up to the first TurnPlayback,
 * then SetScore and EndGame to fix a result, and PlayTo again until MatchOver. Standing then tells
 * what was booked, starting from 150 coins of which an arena match costs 10.
 */
using System.Diagnostics;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;
using Zendria.Core.Simulation;
using Zendria.LocalBackend.Matches;
using Zendria.LocalBackend.Store;

namespace Zendria.LocalBackend.Tests.Matches;

public sealed class MatchTests : IDisposable
{
    /// <summary>
    /// Some tests move the clock by more than a day and go on with the same login, so tokens have
    /// to last longer than that.
    /// </summary>
    private readonly TestBackend _backend = new(tokenDays: 3);

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void AnArenaMatchAgainstABotIsPlayedPaidAndCountedOnce()
    {
        var side = NewSide();
        // The first search comes too early for a bot. Three seconds later there is one, and the
        // fee is taken: 150 - 10 = 140.
        Assert.False(side.Search());
        Wait(3);
        Assert.True(side.Search());
        Assert.Equal((true, null, 140), (side.Record.IsAwayBot, side.Record.MatchSnapshot, Coins(side)));
        // A reply that got lost costs nothing.
        var id = side.Id;
        Assert.True(side.Search());
        Assert.Equal((id, 140), (side.Id, Coins(side)));

        // The result is set during the first playback, because a match that ends before its first
        // turn isn't counted.
        PlayTo(MatchState.TurnPlayback, side);
        SetScore(side, 2, 1);
        EndGame(side);
        PlayTo(MatchState.MatchOver, side);

        Assert.Equal((1, 30L, true), (side.Rewards!.Outcome, side.Rewards.RewardExp, side.Rewards.CardPack!.SlotPack));
        // Leaving twice must give the same rewards again and not pay them again, as the 160 coins
        // below confirm: 140 and a prize of 20.
        for (var i = 0; i < 2; i++) Assert.Equal(1, RecordJson.Read<VorizaMatchState>(side.Leave().Data()["state"]!).HomeRewards!.Outcome);
        side.Refresh();
        Wait(160);
        Assert.Equal((160, 30, 1, 0), Standing(side));
        var group = RecordJson.Read<Group>(side.Leave().Data()["group"]!);
        // In the group this win counts 20, whereas the account's rating has risen by 30.
        Assert.Equal(20, group.UserScores!.Single(score => score.UserId == side.Player.Id).Rating);

        // The match was still answered 160 seconds after its end. After another 301 it has been
        // forgotten.
        Wait(301);
        Assert.StartsWith("Match does not exist", side.Leave().Error());
    }

    [Fact]
    public void AnEveningBringsTenTeamsAndNoneLooksLikeTheOther()
    {
        for (var i = 0; i < 3; i++)
        {
            var side = NewSide();
            HashSet<string> teams = [];
            for (var match = 1; match <= 10; match++)
            {
                // He waits a little longer for those who came before him.
                for (var seconds = 0; !side.Search() && seconds < 15; seconds += 3) Wait(3);
                var (home, away) = (Hosted(side).Snapshot.HomeTeam, Hosted(side).Snapshot.AwayTeam);
                // Resolve must have nothing to change about the kits: the opponent was already
                // chosen so that the shirts differ.
                Assert.Equal(default, KitClash.Resolve(home, away, UserSide.Home));
                teams.Add(away.Name);
                // A set ignores a name it already holds. If the fourth match brought a known team,
                // there would be three names and not four.
                Assert.Equal(match, teams.Count);
                // Whoever is new meets those who may want a shoot-out and a rematch.
                Assert.NotNull(Hosted(side).LivelyBot);
                // Without leaving, the next search would lead back to this match.
                side.Leave();
            }
        }
    }

    [Fact]
    public void TwoAccountsMeetAtOnceAndPlayAgain()
    {
        var (home, away) = Meet();
        Assert.Equal((0, 1, 140, 140), (home.Side, away.Side, Coins(home), Coins(away)));
        (home.LosesEvery, away.LosesEvery) = (3, 4);
        PlayTo(MatchState.TurnPlayback, home, away);
        SetScore(home, 0, 1);
        // The two sides get different experience, so that a booking with the sides swapped would
        // show below.
        Hosted(home).Snapshot.HomeXP = Hosted(home).Snapshot.AwayXP + 10;
        EndGame(home);
        PlayTo(MatchState.MatchOver, home, away);
        // Whatever LosesEvery has made each side lose on the way, what it knows must agree with
        // the backend in the end.
        Assert.Equal((0, 0), (home.Differences, away.Differences));
        var (played, accounts) = (Hosted(home).Snapshot, _backend.Backend.World.Accounts);
        Assert.NotEqual(played.HomeXP, played.AwayXP);
        Assert.Equal((played.HomeXP, played.AwayXP), (accounts.Get(home.Player.Id).Xp, accounts.Get(away.Player.Id).Xp));
        // The loser's rating stays at 0, since it doesn't fall below that. With 30 to begin with,
        // a defeat costs 10, as another test shows.
        Assert.Equal((140, 0, 0, 1), Standing(home));
        Assert.Equal((160, 30, 1, 0), Standing(away));

        home.AnswerRematch(true).Data();
        Assert.Equal("", Check(away).StrValue("new-match-id"));
        // One yes is shown to the other side as 1. The new match waits for the second yes.
        Assert.Equal(1, Check(away).IntValue("home-rematch"));
        away.AnswerRematch(true).Data();
        foreach (var side in new[] { home, away })
        {
            // The id has to be read before Join, because Check asks about the match in which the
            // side is at the moment.
            var id = Check(side).StrValue("new-match-id");
            side.Leave();
            side.Join(side.Player.Get($"match/{id}").Data()["match"]!);
            Assert.Null(side.Record.MatchSnapshot);
        }
        // The rematch costs its fee as well: 140 becomes 130 and 160 becomes 150.
        Assert.Equal((home.Id, 130, 150), (away.Id, Coins(home), Coins(away)));
        PlayTo(MatchState.TurnStaging, home, away);
    }

    [Fact]
    public void WhoSearchesMeetsNobodyWhoHasFallenSilent()
    {
        var (silent, other) = (NewSide(), NewSide());
        Assert.False(silent.Search());
        // For five seconds the first one doesn't repeat his search, so he no longer counts as
        // waiting, and the other finds nobody.
        Wait(5);
        Assert.False(other.Search());
        Assert.True(silent.Search());
        // Whoever waits gets the home side and whoever finds him the away side. The roles have
        // changed here: the other was the one waiting.
        Assert.Equal(other.Player.Id, silent.Record.HomeUserId);
    }

    [Fact]
    public void WhoLeavesBeforeTheFirstTurnAgainIsNotMetThatDay()
    {
        var (home, away) = (NewSide(), NewSide());
        for (var i = 0; i < 2; i++)
        {
            // The tuple is evaluated from left to right: home begins to wait, away finds him, and
            // home's next search picks up the same match.
            Assert.Equal((false, true, true), (home.Search(), away.Search(), home.Search()));
            away.Leave();
            // More than an hour, so that the rules which last an hour can't be the reason why the
            // two don't meet below.
            _backend.Clock.Advance(TimeSpan.FromHours(1.1));
        }
        // Twice is enough: both search at the same time and still don't find each other, until a
        // day has passed.
        Assert.Equal((false, false, false), (home.Search(), away.Search(), home.Search()));
        // Others still meet him.
        var other = NewSide();
        Assert.True(other.Search());
        other.Leave();
        _backend.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal((false, true), (home.Search(), away.Search()));
    }

    [Fact]
    public void TheSameTwoPlaySixArenaMatchesAnHour()
    {
        var (home, away) = (NewSide(), NewSide());
        for (var match = 1; match <= 6; match++)
        {
            Assert.Equal((false, true, true), (home.Search(), away.Search(), home.Search()));
            PlayTo(MatchState.TurnPlayback, home, away);
            SetScore(home, 1, 0);
            EndGame(home);
            PlayTo(MatchState.MatchOver, home, away);
            // The sixth match already says that it is the last, so that a game needn't offer a
            // rematch that can't take place.
            Assert.Equal(match == 6, Check(home)["last-meeting"]!.BoolValue());
        }
        foreach (var side in new[] { home, away }) side.AnswerRematch(true).Data();
        // Both have said yes, yet both answers read -1, which means no. The limit holds for
        // rematches as it does for the search below.
        Assert.Equal((-1, -1, ""), (Check(home).IntValue("home-rematch"), Check(home).IntValue("away-rematch"), Check(home).StrValue("new-match-id")));
        Assert.Equal((false, false), (home.Search(), away.Search()));
        // An hour after the last match the two may meet again.
        _backend.Clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal((false, true), (home.Search(), away.Search()));
    }

    [Fact]
    public void NobodyWaitsForARematchWithSomebodyWhoHasGone()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        SetScore(home, 0, 1);
        EndGame(home);
        PlayTo(MatchState.MatchOver, home, away);
        away.AnswerRematch(true).Data();
        away.Player.Get("user/leave").Data();
        // Was still on its way.
        away.AnswerRematch(true).Data();
        // The yes that arrived after he had left doesn't count: it still reads as a no.
        Assert.Equal(-1, Check(home).IntValue("away-rematch"));
        home.AnswerRematch(true).Data();
        Assert.Equal("", Check(home).StrValue("new-match-id"));
        // The refused rematch changes nothing about the result that has already been booked.
        Assert.Equal((160, 30, 1, 0), Standing(away));
    }

    [Fact]
    public void RepeatsAndMisplacedRequestsChangeNothing()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnStaging, home, away);
        var match = Hosted(home);
        // There is nothing to skip while turns are being planned, so this must not count as home's
        // move.
        home.Send("match/skip", 0);
        Assert.False(match.Referee.IsReady(0));

        // Some of these aren't lists of moves at all. Others name a player of the away side, the
        // same player twice, or a move whose coordinate is a text.
        string[] invalid = ["", "{}", "[1]", "[{\"mid\":\"A1\",\"action\":{}}]", "[{\"mid\":\"H1\",\"action\":{}},{\"mid\":\"H1\",\"action\":{}}]", "[{\"mid\":\"H1\",\"action\":{\"moveX\":\"a\",\"moveY\":{}}}]"];
        Assert.All(invalid, turn => Assert.Equal("Invalid submit", Submit(home, 1, turn).Error()));
        // Turn 0 is over and turn 1 is due. The late one is answered without an error, since a
        // game may repeat itself, but it doesn't make the side ready.
        Submit(home, 0, home.Plan()).Data();
        Assert.False(match.Referee.IsReady(0));
        for (var i = 0; i < 2; i++) Submit(home, 1, home.Plan()).Data();
        Submit(away, 1, away.Plan()).Data();
        // The first submit of away completed the turn, so this one arrives during the playback.
        // The turn must stay at 1 and not be played again.
        Submit(away, 1, away.Plan()).Data();
        Assert.Equal((MatchState.TurnPlayback, 1), (match.Referee.State, match.Snapshot.TurnID));

        // What has stood still on the line since before the match, and since the turn before.
        Assert.Equal(2, home.Player.Get("game/find-match?arenaId=0").Json().IntValue("status"));
        PlayTo(MatchState.TurnStaging, home, away);
        PlayTo(MatchState.TurnPlayback, home, away);
        // This skip belongs to an earlier turn. If it counted, home would be taken as having
        // watched a playback that has just begun.
        home.Send("match/skip", 0);
        Assert.Equal((MatchState.TurnPlayback, false), (match.Referee.State, match.Referee.IsReady(0)));

        var stranger = _backend.LogIn();
        // Somebody who doesn't play in the match can't submit turns, even if he knows its id.
        Assert.NotEqual("", stranger.Post("match/submit-turn", ("matchId", home.Id), ("turn", "[]"), ("turnId", "2")).Error());
        Assert.Equal("", Submit(home, 1, "[]").Error());
    }

    /// <summary>
    /// The cases are a no from home, which settles it without away, a no from away after a yes, two
    /// yeses, and nobody voting, so that time decides.
    /// </summary>
    [Theory]
    [InlineData(false, null)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(null, null)]
    public void ADrawIsSettledUnlessBothWantAShootout(bool? homeVote, bool? awayVote)
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        EndGame(home);
        SetScore(home, 1, 1);
        PlayTo(MatchState.MatchOver, home, away);
        // With a draw nothing is paid yet, because a shoot-out may still change the result.
        Assert.Null(home.Rewards);
        if (homeVote is { } first) home.VoteForShootout(first);
        // The second vote decides at once, and its answer carries the new state: back to planning
        // turns if there are penalties, otherwise still over.
        var isShootout = awayVote is { } second && away.VoteForShootout(second).State == MState.TurnStaging;
        Assert.Equal((homeVote, awayVote) is (true, true), isShootout);
        if (isShootout)
        {
            PlayTo(MatchState.TurnPlayback, home, away);
            PlayTo(MatchState.MatchOver, home, away);
            // What one side has won the other has lost, so the two outcomes cancel each other out.
            Assert.Equal(0, home.Rewards!.Outcome + away.Rewards!.Outcome);
            return;
        }
        // Without any vote the offer has to run out before the draw is booked.
        if (homeVote is null) Wait(140);
        home.Refresh();
        // A draw gives 6 of the 10 coins back, 140 + 6 = 146, and no experience.
        Assert.Equal((0, 0L, 146), (home.Rewards!.Outcome, home.Rewards.RewardExp, Coins(home)));
        Assert.Equal(146, Coins(away));
    }

    [Fact]
    public void WhoeverHasMissedTheLastTurnHasTimeForTheFirstPenalty()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        EndGame(home);
        SetScore(home, 1, 1);
        // Nobody hears of the home side until its time is up.
        for (var i = 0; Hosted(home).Referee.State == MatchState.TurnPlayback; i++, Wait(1))
        {
            // Fails the test after a minute on the test clock, where it would otherwise go round
            // forever.
            Assert.InRange(i, 0, 60);
            away.Act();
        }
        foreach (var side in new[] { home, away }) side.VoteForShootout(true);
        away.Refresh();
        away.Act();
        Wait(1);
        // Away has already sent its penalty, and a second has passed. The turn must still wait for
        // home, though home had been given up in the turn before.
        Assert.Equal(MatchState.TurnStaging, Hosted(home).Referee.State);
        home.Refresh();
        PlayTo(MatchState.TurnPlayback, home, away);
    }

    [Fact]
    public void AQuietBotWantsNoShootoutAndNoRematch()
    {
        // Which kind of bot turns up is otherwise open, so only quiet ones are kept for this test.
        _backend.KeepBots(lively: false);
        var side = MeetBot();
        PlayTo(MatchState.TurnPlayback, side);
        EndGame(side);
        SetScore(side, 0, 0);
        PlayTo(MatchState.MatchOver, side);
        // An answer of 0 means that it is still open, 1 is a yes and -1 a no. The quiet bot
        // doesn't refuse at once, but within the ten seconds below.
        Assert.Equal(0, Check(side).IntValue("away-rematch"));
        // A yes from the user settles the draw right away, since this bot won't take part in
        // penalties.
        Assert.Equal(0, side.VoteForShootout(true).HomeRewards!.Outcome);
        Wait(10);
        var state = Check(side);
        Assert.Equal((-1, 0), (state.IntValue("away-rematch"), state.IntValue("away-penalty")));
    }

    [Fact]
    public void ALivelyBotPlaysByHimselfAndOftenWantsAShootout()
    {
        _backend.KeepBots(lively: true);
        // Collects the answers that bots have given. The loop ends when there has been both a yes
        // and a no, and fails after about fifty matches without that.
        HashSet<int> answers = [];
        for (var matches = 0; answers.Count < 2; matches++)
        {
            Assert.InRange(matches, 0, 50);
            var side = MeetBot();
            Assert.Equal((true, false), (side.Record.IsAwayBot, side.Record.MatchDescriptor.BotActive));
            PlayTo(MatchState.TurnStaging, side);
            var start = _backend.Clock.GetUtcNow();
            PlayTo(MatchState.TurnPlayback, side);
            // The turn mustn't begin at once: the bot takes 5 to 15 seconds, as somebody would who
            // has to think.
            Assert.InRange((_backend.Clock.GetUtcNow() - start).TotalSeconds, 5, 15);
            EndGame(side);
            SetScore(side, 1, 1);
            PlayTo(MatchState.MatchOver, side);
            Assert.InRange(CountSeconds(side, "away-penalty"), 1, 6);
            Assert.Equal(0, Check(side).IntValue("away-rematch"));
            var answer = Check(side).IntValue("away-penalty");
            // The user's yes only leads to penalties if the bot has said yes as well.
            Assert.Equal(answer > 0 ? MState.TurnStaging : MState.MatchOver, side.VoteForShootout(true).State);
            side.Refresh();
            // Add returns false for a known answer. So the shoot-out is played to its end the
            // first time a bot agrees, and the other matches go no further.
            if (!answers.Add(answer) || answer < 0) continue;
            PlayTo(MatchState.TurnPlayback, side);
            PlayTo(MatchState.MatchOver, side);
            Assert.NotNull(side.Rewards);
        }
    }

    [Fact]
    public void ALivelyBotPlaysOnceMoreAtMostAndNotToLoseAgain()
    {
        _backend.KeepBots(lively: true);
        ScriptedSide side;
        var matches = 0;
        do
        {
            Assert.InRange(matches++, 0, 50);
            side = MeetBot();
            // Somebody without a win gets an opponent who is meant to lose.
            Assert.Equal(BotType.Losing, side.Record.MatchDescriptor.BotType);
        }
        while (AskAgain(side) < 0);
        // Check still asks about the old match, whose state names the new one. Join then moves the
        // side there.
        side.Join(side.Player.Get($"match/{Check(side).StrValue("new-match-id")}").Data()["match"]!);
        Assert.Equal(BotType.Normal, side.Record.MatchDescriptor.BotType);
        // One rematch is the most, so after the second match the answer is no in any case.
        Assert.Equal(-1, AskAgain(side));

        // Plays the match to a 3:0 for the user, asks for a rematch and returns the bot's answer,
        // 1 or -1, which has to come within 1 to 6 seconds.
        int AskAgain(ScriptedSide side)
        {
            PlayTo(MatchState.TurnPlayback, side);
            EndGame(side);
            SetScore(side, 3, 0);
            PlayTo(MatchState.MatchOver, side);
            side.AnswerRematch(true).Data();
            Assert.InRange(CountSeconds(side, "away-rematch"), 1, 6);
            // Only his first opponent is to lose.
            if (Check(side).IntValue("away-rematch") < 0) _backend.Backend.World.Store.Execute("UPDATE accounts SET wins = 0 WHERE id = @Id", new { side.Player.Id });
            return Check(side).IntValue("away-rematch");
        }
    }

    [Theory]
    [InlineData(BotType.Losing, false)]
    [InlineData(BotType.Normal, true)]
    [InlineData(BotType.Crazy, true)]
    public void ABotShootsAndScoresAgainstWhoDoesNothing(BotType type, bool scores)
    {
        var world = _backend.Backend.World;
        // Bots have a person above 0, users have 0.
        var bot = world.Store.List<Account>("SELECT * FROM accounts WHERE person > 0 LIMIT 1").Single();
        // The copy made by "with" changes the type of the bot in a friendly, and Open skips the
        // search, so the test can choose the opponent.
        var match = world.Matches.Open(world.Fixtures.Friendly() with { BotType = type }, world.Accounts.Get(_backend.LogIn().Id), bot);
        var (referee, stats) = (match.Referee, match.Snapshot.AwayStats);
        // Ends with the first goal, or for a bot that is to lose with the first shot on target.
        // 500 rounds are the limit, and the assertion after the loop then fails.
        for (var i = 0; i < 500 && (scores ? match.Snapshot.AwayScore : stats.ShotsOnTarget) == 0; i++, _backend.Wait(1))
        {
            // The user sends an empty turn and confirms whatever else is asked of him, so nothing
            // but the bot moves the ball forward.
            if (referee.State == MatchState.TurnStaging) referee.Submit(0, []);
            else referee.Confirm(0, referee.State);
            referee.AnswerForBot(1);
            referee.Update();
        }
        // A losing bot must shoot at the goal too, or he would look like one who doesn't play.
        // Whether he scores is left open.
        Assert.True(stats.ShotsOnTarget > 0 && (match.Snapshot.AwayScore > 0 || !scores));
    }

    [Fact]
    public void WhoVanishesLosesAndBeforeTheFirstTurnNobodyDoes()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnStaging, home, away);
        // Away does nothing more. The waiting goes second by second, so that home keeps being
        // heard and isn't the one who times out.
        for (var i = 0; i < 40; i++, Wait(1)) home.Act();
        home.Refresh();
        Assert.Equal((MatchState.MatchAborted, AbortReason.AwayTimedOut), (home.State, home.Record.MatchState.AbortReason));
        Assert.Null(home.Rewards);
        // Nobody has played a turn, so both get the fee of 10 back and nobody has lost.
        Assert.Equal((150, 150), (Coins(home), Coins(away)));

        (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        // The same disappearance after the first turn is a defeat, and whoever stayed wins in the
        // usual way.
        home.Player.Get("user/leave");
        away.Refresh();
        Assert.Equal((AbortReason.HomeDisconnected, 1), (away.Record.MatchState.AbortReason, away.Rewards!.Outcome));
        Assert.Equal((140, 0, 0, 1), Standing(home));
        Assert.Equal((160, 30, 1, 0), Standing(away));
        // Both know already, also when the backend has ended with the game.
        _backend.Restart();
        // News logs in once more and reads what is waiting. The loser has left by his own request,
        // so there is nothing to tell him.
        Assert.Empty(News(home));

        // A game that was killed knows nothing.
        (home, away) = Meet();
        // With a rating of 0 there would be nothing to lose and so no number in the message. From
        // 30 the defeat takes 10.
        _backend.Backend.World.Store.Execute("UPDATE accounts SET rating = 30");
        PlayTo(MatchState.TurnPlayback, home, away);
        for (var i = 0; i < 60; i++, Wait(1)) home.Act();
        Assert.Equal(["Your last match ended without you, and the other team won. Trophies lost: 10."], News(away));
        // Whatever has been told once isn't told again at the next login.
        Assert.Empty(News(away));
    }

    [Theory]
    [InlineData(4, "leaves", true)]
    [InlineData(5, "leaves", false)]
    [InlineData(5, "falls silent", false)]
    [InlineData(5, "sends nonsense", false)]
    [InlineData(5, "leaves in the second half", true)]
    public void FiveWinsADayCountThatAnOpponentGivesAway(int before, string opponent, bool counts)
    {
        var (home, away) = Meet();
        // Uses up the day's given wins directly, without playing a match for each.
        for (var i = 0; i < before; i++) _backend.Backend.World.Attendance.TakeGivenWin(home.Player.Id);
        PlayTo(MatchState.TurnPlayback, home, away);
        PlayTo(MatchState.TurnStaging, home, away);
        if (opponent.EndsWith("half", StringComparison.Ordinal)) Hosted(home).Referee.GameClock.RemainingTime = 149;
        if (opponent.StartsWith("leaves", StringComparison.Ordinal)) away.Leave();
        // H1 belongs to the home side, so away's turn is refused. Away sends nothing else and
        // counts as silent in the end.
        if (opponent == "sends nonsense") Assert.Equal("Invalid submit", Submit(away, 2, """[{"mid":"H1","action":{}}]""").Error());
        for (var i = 0; i < 60; i++, Wait(1)) home.Act();
        home.Refresh();
        Assert.Equal((1, !counts), (home.Rewards!.Outcome, home.Rewards.IsOnlyFee));
        // A win that counts gives 140 + 20 = 160. One that doesn't returns the fee, 150, and
        // leaves rating and wins alone.
        Assert.Equal(counts ? (160, 30, 1, 0) : (150, 0, 0, 0), Standing(home));
        // The one who has gone loses in both cases, so giving up isn't free for him.
        Assert.Equal((140, 0, 0, 1), Standing(away));
        // Who has played for nothing is safe from the next newcomer.
        Assert.Equal((false, counts), (home.Search(), NewSide().Search()));
        // The next day the count begins anew, and TakeGivenWin grants a win again.
        _backend.Clock.Advance(TimeSpan.FromDays(1));
        Assert.True(_backend.Backend.World.Attendance.TakeGivenWin(home.Player.Id));
    }

    /// <summary>
    /// Each row gives the next person who searches, the minutes that have passed since the wait in
    /// vain, and whether the two may meet. The limit lies between 59 and 61 minutes.
    /// </summary>
    [Theory]
    [InlineData("is new", 59, false)]
    [InlineData("has let him wait", 0, false)]
    [InlineData("is new", 61, true)]
    [InlineData("has only stayed with a friend", 0, false)]
    [InlineData("has left his last match", 0, false)]
    [InlineData("has stayed in his last match", 0, true)]
    [InlineData("has stayed, but is the third", 0, false)]
    [InlineData("has stayed, but is the third", 61, true)]
    public void WhoHasWaitedInVainMeetsForAnHourOnlyThoseWhoStay(string other, int minutes, bool meets)
    {
        // This match gives both a reputation: one has stayed to the end, the other has left after
        // the first turn.
        var (stays, leaves) = Meet();
        PlayTo(MatchState.TurnPlayback, stays, leaves);
        leaves.Leave();
        // The second of this pair never comes to the match, and the first waits for him in vain.
        var (alone, absent) = Meet();
        alone.Act();
        for (var i = 0; i < 10; i++) Wait(1);
        // As the game does after ten seconds.
        alone.Leave();
        if (other.EndsWith("third", StringComparison.Ordinal))
        {
            // Somebody who seemed reliable doesn't come either.
            var (second, loser) = Meet();
            // The second one earns his good name in a match of his own, because otherwise the
            // search below wouldn't bring him together with the one who waits.
            PlayTo(MatchState.TurnPlayback, second, loser);
            loser.Leave();
            Assert.Equal((false, true, true), (alone.Search(), second.Search(), alone.Search()));
            second.Leave();
        }
        _backend.Clock.Advance(TimeSpan.FromMinutes(minutes));

        // The rows with "has stayed" both end in the last arm, so the third in turn is the same
        // reliable player.
        var found = other switch { "is new" => NewSide(), "has let him wait" => absent, "has only stayed with a friend" => PlayWithFriend(), "has left his last match" => leaves, _ => stays };
        Assert.Equal((false, meets), (alone.Search(), found.Search()));
        if (meets) return;
        // Where the newcomer isn't let through, a bot has to fill in, but not at once: twelve
        // seconds go by without a match, and the next search finds him.
        for (var i = 0; i < 12; i++, Wait(1)) Assert.False(alone.Search());
        Assert.True(alone.Search());
        Assert.True(alone.Record.IsAwayBot);

        // Opens a friendly directly and lets the second player leave. The first has stayed, but a
        // match among friends mustn't count as a proof of being reliable.
        ScriptedSide PlayWithFriend()
        {
            var (world, sides) = (_backend.Backend.World, new[] { NewSide(), NewSide() });
            var match = world.Matches.Open(world.Fixtures.Friendly(), world.Accounts.Get(sides[0].Player.Id), world.Accounts.Get(sides[1].Player.Id));
            foreach (var side in sides) side.Join(side.Player.Post("match/start", ("matchId", match.Id)).Data()["match"]!);
            PlayTo(MatchState.TurnPlayback, sides);
            sides[1].Leave();
            return sides[0];
        }
    }

    [Fact]
    public void WhoComesBackIsLedToHisNewestMatch()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        EndGame(home);
        SetScore(home, 2, 1);
        PlayTo(MatchState.MatchOver, home, away);
        // Logging in again stands for a new start of the game, which knows nothing of its last
        // match.
        var player = _backend.LogIn(home.Player);
        // Until he is there: an answer may get lost on the way.
        for (var i = 0; i < 2; i++)
        {
            // The id comes again as long as the game hasn't reported from within the match. Having
            // asked for match/start isn't enough, since that answer may be lost.
            Assert.Equal(home.Id, player.Hear("join-match").Message);
            player.Post("match/start", ("matchId", home.Id)).Data();
        }
        // Asking for the state of the match shows that he has arrived, so the invitation isn't
        // repeated.
        Check(home);
        Assert.Empty(player.Events());
        foreach (var side in new[] { home, away }) side.AnswerRematch(true).Data();
        var rematch = Check(home).StrValue("new-match-id");
        _backend.LogIn(home.Player);
        // Only the rematch is offered, not the finished match from which it came.
        Assert.Equal([rematch], Returns(home));
        // It is paid, once, and his game knows.
        Assert.Equal(150, RecordJson.Read<VorizaUserWallet>(_backend.LogIn(home.Player).LoginData["wallet"]!).GetAmount("COIN"));

        // Leaving by one's own wish ends the claim to return, unlike a game that has just died.
        _backend.LogIn(home.Player).Get("user/leave").Data();
        Assert.Empty(Returns(home));

        // Found in the moment in which his game has died. He has no money left, but a team.
        (home, away) = (NewSide(), NewSide());
        Assert.Equal((false, true), (home.Search(), away.Search()));
        _backend.Backend.World.Store.Execute("UPDATE accounts SET coins = 0 WHERE id = @Id", new { home.Player.Id });
        Assert.Empty(Returns(home));
    }

    [Fact]
    public void WhoComesTooLateReadsHowItWent()
    {
        const string won = "Your last match is over. You won 2 : 1!";
        // Before he is back, before he hears that it goes on, and before he gets there.
        for (var moment = 0; moment < 3; moment++)
        {
            var (home, away) = Meet();
            PlayTo(MatchState.TurnPlayback, home, away);
            EndGame(home);
            SetScore(home, 2, 1);
            PlayTo(MatchState.MatchOver, home, away);
            // After 140 seconds the match is closed for good. In the first round that happens
            // before the login, in the other two only after it.
            if (moment == 0) Wait(140);
            var player = _backend.LogIn(home.Player);
            if (moment == 2) Assert.Equal(home.Id, player.Hear("join-match").Message);
            if (moment > 0) Wait(140);
            // The request is answered without an error but brings no match, so the result has to
            // reach him as news.
            if (moment == 2) Assert.False(player.Post("match/start", ("matchId", home.Id)).Data().HasKey("match"));
            Assert.Equal(won, player.Hear("news").Message);
        }
    }

    [Fact]
    public void OnlyWhoHasComeToAMatchReadsThatItDoesNotCount()
    {
        string[] isVoid = ["Your last match was interrupted, so it doesn't count. Your 10 coins are back."];
        // Found in the moment in which he stops searching.
        var (home, away) = (NewSide(), NewSide());
        Assert.Equal((false, true), (home.Search(), away.Search()));
        home.Player.Get("game/cancel-find-match").Data();
        // He was found but stopped searching before he came to the match, so he gets no message
        // about a match he has never seen.
        Assert.Empty(News(home));

        (home, away) = Meet();
        PlayTo(MatchState.Intro, home, away);
        away.Leave();
        // Here he had arrived when the other left during the intro, so he is told that it doesn't
        // count.
        Assert.Equal(isVoid, News(home));

        // His game has died in the search, and the next one is on its way into the match, for which he has paid.
        (home, away) = (NewSide(), NewSide());
        Assert.Equal((false, true), (home.Search(), away.Search()));
        var player = _backend.LogIn(home.Player);
        away.Leave();
        // The message must be the only one: an invitation to the match, which is void by now, may
        // not come with it.
        Assert.Equal(isVoid, player.Events().Select(static message => message.Message));
    }

    [Fact]
    public void AKilledBackendGivesFeesBackAndAnEndedOneDoesNot()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        // Restart without Close stands for a crash. The matches that were running are treated as
        // void when the store is opened again.
        _backend.Restart();
        Assert.Equal((150, 150), (Coins(home), Coins(away)));
        Assert.Equal("Match does not exist [2002]", home.Player.Get($"match/check-state?matchId={home.Id}").Error());
        Assert.Equal(["Your last match was interrupted, so it doesn't count. Your 10 coins are back."], News(home));

        var side = MeetBot();
        PlayTo(MatchState.TurnPlayback, side);
        // Close ends the running matches in an orderly way, and whoever ends his own backend
        // during a match loses it: 140 coins and a defeat.
        _backend.Backend.Close();
        _backend.Restart();
        Assert.Equal((140, 0, 0, 1), Standing(side));
    }

    [Fact]
    public void WhomTheBackendHasInterruptedMeetAgain()
    {
        var (home, away) = (NewSide(), NewSide());
        // Whoever leaves twice before the first turn isn't met again that day. Three rounds show
        // that interrupted matches aren't counted as that.
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal((false, true), (home.Search(), away.Search()));
            Wait(1);
            _backend.Restart();
        }
    }

    [Fact]
    public void AMatchThatCannotBeBookedGivesFeesBackAtOnce()
    {
        var (home, away) = Meet();
        PlayTo(MatchState.TurnPlayback, home, away);
        // The trigger makes the store refuse the step to "settled", so the booking fails whenever
        // it is tried.
        _backend.Backend.World.Store.Execute(
            "CREATE TRIGGER fault BEFORE UPDATE ON matches WHEN NEW.state = 'settled' BEGIN SELECT RAISE(ABORT, 'fault'); END");
        home.Leave();
        Wait(60);
        Assert.Equal("Match does not exist [2002]", away.Player.Get($"match/check-state?matchId={away.Id}").Error());
        // If the result can't be booked, the match is dropped as a whole. Nobody keeps a
        // half-booked win, and both have their 10 coins again.
        Assert.Equal((150, 150), (Coins(home), Coins(away)));
    }

    [Fact]
    public void AMatchOutlastsAnotherProgramThatLocksTheStore()
    {
        var (home, _) = Meet();
        using (var other = StoreFiles.Open(OwnFolder.StoreIn(_backend.Folder)))
        {
            // The second connection holds the whole database, so the backend can't use it until
            // the block ends and the connection is closed.
            Dapper.SqlMapper.Execute(other, "BEGIN EXCLUSIVE");
            // Real time is measured here and not the test clock, because the backend really has to
            // wait for the lock.
            var start = Stopwatch.GetTimestamp();
            Wait(1);
            // Games give up after half a minute.
            Assert.InRange(Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 20);
        }
        // The lock is gone, and the match must still be there to answer.
        home.Refresh();
    }

    [Fact]
    public void ARefusedRequestTakesBackNoResult()
    {
        var side = MeetBot();
        _backend.Backend.World.Store.Execute("UPDATE accounts SET coins = 0, max_rating = 10000 WHERE id = @Id", new { side.Player.Id });
        // Searching elsewhere leaves the match that he hasn't begun, but there is no money for another one.
        var refusal = side.Player.Get("game/find-match?arenaId=1").Json();
        Assert.Equal((0, ""), (refusal.IntValue("status"), refusal["errors"]!["error"]!.StrValue()));
        Wait(1);
        // He had nothing left, so the 10 are the fee of the match he has just left. They stay with
        // him although the request that caused it was refused.
        Assert.Equal((10, 0, 0, 0), Standing(side));
        Assert.False(Hosted(side).IsPlaying);
    }

    [Fact]
    public void FriendsPlayForNothing()
    {
        var (home, away) = (NewSide(), NewSide());
        var (ids, world) = (new[] { ("senderId", home.Player.Id), ("receiverId", away.Player.Id) }, _backend.Backend.World);
        // Before they are friends, the invitation itself is refused.
        Assert.NotEqual("", home.Player.Post("game/send-match-request", ("userId", away.Player.Id)).Error());
        world.Friends.Connect(home.Player.Id, away.Player.Id);

        home.Player.Post("game/send-match-request", ("userId", away.Player.Id)).Data();
        // Whoever has sent the invitation can't accept it in the other's place. The status is 2
        // and nothing moves on.
        Assert.Equal(2, Respond(home, true).IntValue("status"));
        Assert.Equal(home.Player.Id, Respond(away, true)["data"]!["id"]!.StrValue());
        Assert.Equal("approve-match-request", Assert.Single(Events(home)).Type);
        // It takes three steps: home invites, away accepts, home confirms. The match only exists
        // after the last one, and its id comes with that answer.
        var id = Respond(home, true)["data"]!["matchId"]!.StrValue();
        Assert.Equal(["match-request", "join-match"], Events(away).Select(message => message.Type));
        // A no that arrives after the match has been opened is too late.
        Assert.Equal(2, Respond(home, false).IntValue("status"));

        foreach (var side in new[] { home, away }) side.Join(side.Player.Post("match/start", ("matchId", id)).Data()["match"]!);
        PlayTo(MatchState.TurnPlayback, home, away);
        away.Leave();
        home.Refresh();
        Assert.True(home.Rewards!.IsEmpty);
        // Neither a fee nor a prize, and neither a win nor a defeat on the account.
        Assert.Equal((150, 0, 0, 0), Standing(home));

        // Both send the same pair of ids, so it is the login that says which of the two is
        // answering.
        JObject Respond(ScriptedSide by, bool response) =>
            by.Player.Post("game/responde-to-match-request", [.. ids, ("response", $"{response}")]).Json();
    }

    [Fact]
    public void MembersOfALeaguePlayForPoints()
    {
        var (side, world) = (NewSide(), _backend.Backend.World);
        // Takes a league that can still be joined and isn't a quick one, so that it is sure to be
        // waiting for its start.
        var league = world.LeagueRegister.All(side.Player.Id).First(league => league.RegistrationTo > world.Now && !league.Quick);
        side.Player.Post("league/join", ("leagueId", league.Id)).Data();
        var path = $"league/find-match/{league.Id}";
        // Before the league has begun there is no match to be found. The day that passes next ends
        // the registration.
        Assert.NotEqual("", side.Player.Get(path).Error());
        _backend.Clock.Advance(TimeSpan.FromDays(1));

        var ratings = world.LeagueMatches.Opponents(league, side.Player.Id).ConvertAll(static member => member.Rating);
        Assert.Equal(ratings.Order(), ratings);
        // The search is repeated with a second between the tries until an opponent is there, as a
        // waiting game does.
        for (; !side.Search(path); Wait(1));
        Assert.Equal(world.LeagueRecords.Stadium(league), side.Record.MatchDescriptor.Stadium);
        Assert.Contains(world.LeagueMatches.Opponents(league, side.Player.Id), member => member.Id == side.Record.AwayUserId);
        PlayTo(MatchState.TurnPlayback, side);
        SetScore(side, 3, 0);
        EndGame(side);
        PlayTo(MatchState.MatchOver, side);
        Assert.Equal((10d, 0L), (side.Rewards!.RewardMoney.Single().Value, side.Rewards.RewardExp));
        Assert.Equal(3, world.LeagueRegister.Find(league, side.Player.Id)!.Points);
        // Of the 150 coins 50 are gone for taking part and 10 came back with the win. League
        // matches leave rating, wins and losses of the account alone, so those stay at 0.
        Assert.Equal((110, 0, 0, 0), Standing(side));

        // Whom one has met comes last, and without anybody the search ends.
        side.Leave();
        // The member he has just met moves to the end of the list, so the others have their turn
        // first.
        Assert.Equal(side.Record.AwayUserId, world.LeagueMatches.Opponents(league, side.Player.Id)[^1].Id);
        // Removes everybody else, so that the next search has nobody left to choose from.
        world.Store.Execute("DELETE FROM league_members WHERE account <> @Id", new { side.Player.Id });
        Assert.Equal("", side.Player.Get(path).Json()["errors"]!["error"]!.StrValue());
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void WinsThatAreGivenAwayCountAsOftenInLeagues(int before, bool counts)
    {
        var (home, away, world) = (NewSide(), NewSide(), _backend.Backend.World);
        var league = world.LeagueRegister.All(home.Player.Id).First(league => league.RegistrationTo > world.Now && !league.Quick);
        foreach (var side in new[] { home, away }) side.Player.Post("league/join", ("leagueId", league.Id)).Data();
        _backend.Clock.Advance(TimeSpan.FromDays(1));
        for (var i = 0; i < before; i++) world.Attendance.TakeGivenWin(home.Player.Id);
        Assert.Equal((false, true, true), (Search(home), Search(away), Search(home)));
        PlayTo(MatchState.TurnPlayback, home, away);
        away.Leave();
        home.Refresh();
        // Without the prize of 10 he stays at 100 coins, though the outcome still reads as a win.
        Assert.Equal((1, !counts, counts ? 110 : 100), (home.Rewards!.Outcome, home.Rewards.IsOnlyFee, Coins(home)));
        var (winner, loser) = (world.LeagueRegister.Find(league, home.Player.Id)!, world.LeagueRegister.Find(league, away.Player.Id)!);
        // The loser's defeat is entered in both cases. Only the winner's 3 points and his win
        // depend on the limit.
        Assert.Equal((counts ? 3 : 0, counts ? 1 : 0, 1), (winner.Points, winner.Wins, loser.Losses));

        bool Search(ScriptedSide side) => side.Search($"league/find-match/{league.Id}");
    }

    [Fact]
    public void ALeagueWaitsForItsLastMatch()
    {
        var (side, world) = (NewSide(), _backend.Backend.World);
        var league = world.LeagueRegister.All(side.Player.Id).First(league => league.RegistrationTo > world.Now).Id;
        side.Player.Post("league/join", ("leagueId", league)).Data();
        // Ends the registration in the store without moving the clock, so the league can be played
        // at once.
        world.Store.Execute("UPDATE leagues SET registration_to = @Now WHERE id = @league", new { world.Now, league });
        for (; !side.Search($"league/find-match/{league}"); Wait(1));
        PlayTo(MatchState.TurnPlayback, side);
        SetScore(side, 1, 1);
        EndGame(side);
        // The league ends while the match is still being played. Its table must stay open until
        // that result is in.
        world.Store.Execute("UPDATE leagues SET ends_at = @Now WHERE id = @league", new { world.Now, league });
        side.Player.Events();
        // A draw only counts when it is clear that there will be no shoot-out.
        PlayTo(MatchState.MatchOver, side);
        side.Player.Events();
        Assert.Equal((0, false), Result());
        // Whoever leaves gives up the shoot-out, so the draw is final: one point, and the league
        // can be settled.
        side.Leave();
        side.Player.Events();
        Assert.Equal((1, true), Result());

        (int, bool) Result() => (world.Store.One<int>("SELECT points FROM league_members WHERE league = @league AND account = @Id", new { league, side.Player.Id }),
            world.LeagueRegister.Get(league).Settled);
    }

    [Fact]
    public void ThereIsAlwaysAMatchToWatch()
    {
        var (watcher, other) = (NewSide(), NewSide());
        // Nobody has begun a match, so the one that is listed must be played by bots.
        var match = Assert.Single(RecordJson.ReadList<VorizaMatch>(watcher.Player.Get("game/active-matches").Data()["matches"]));
        watcher.Join(watcher.Player.Post("match/spectate", ("matchId", match.Id)).Data()["match"]!);
        Assert.False(watcher.Record.MatchDescriptor.BotActive);
        Assert.Equal(1, watcher.Record.Spectators);
        // No player acts in this minute, and the watcher asks for nothing. The turns have to go on
        // all the same.
        for (var i = 0; i < 60; i++) Wait(1);
        watcher.Refresh();
        Assert.True(watcher.Record.MatchState.TurnId > 0);

        other.Join(other.Player.Post("match/spectate", ("matchId", match.Id)).Data()["match"]!);
        watcher.Player.Post($"match/send-message/{match.Id}", ("message", "emo-cool"), ("emote", "True")).Data();
        Assert.NotEqual("", watcher.Player.Post($"match/send-message/{match.Id}", ("message", "hahaha"), ("emote", "True")).Error());
        // The one who has sent a message doesn't get it back.
        Assert.Empty(Check(watcher)["messages"]!);
        var answer = other.Player.Get($"match/check-state?matchId={match.Id}");
        Assert.Equal(("M_match-message-emote", "emo-cool"), Assert.Single(RecordJson.ReadList<VorizaMessage>(answer.Data()["messages"])) is var said ? (said.Type, said.Message) : default);
        // Delivered reports that the answer has really gone out. Until then the message is kept
        // for him, and after it there is nothing left to send.
        answer.Delivered!();
        Assert.Empty(Check(other)["messages"]!);

        // An answer that has left may still get lost, and a game says what it has heard.
        watcher.Player.Post($"match/send-message/{match.Id}", ("message", "Hello")).Data();
        for (var i = 0; i < 2; i++)
        {
            // With heard=0 the game says that it hasn't got the message yet, so it comes again
            // even after Delivered has run.
            answer = other.Player.Get($"match/check-state?matchId={match.Id}&heard=0");
            answer.Delivered?.Invoke();
            Assert.Single(answer.Data()["messages"]!);
        }
        // Naming the last number it was given confirms the message, and it isn't sent again.
        Assert.Empty(other.Player.Get($"match/check-state?matchId={match.Id}&heard={answer.Data()["last"]}").Data()["messages"]!);
    }

    [Fact]
    public void ABotSaysNothingInAMatchButWhatHeIs()
    {
        var side = MeetBot();
        // The greeting gets no reply. Of the two messages just the question is answered, which
        // leaves one message to be found below.
        foreach (var text in new[] { "Good luck!", "Are you human?" }) side.Player.Post($"match/send-message/{side.Id}", ("message", text)).Data();
        var said = Assert.Single(RecordJson.ReadList<VorizaMessage>(Check(side)["messages"]));
        // Seat 1 is the away side. The answer bears the bot's own account and has the type of an
        // ordinary text.
        Assert.Equal((Hosted(side).Seats[1].Account, MessageTypes.MatchText), (said.Sender!.UserID, said.Type));
        Assert.Contains(said.Message, _backend.Backend.World.Data.Lines["honest"]);
    }

    private ScriptedSide NewSide() => new(_backend.LogIn());

    /// <summary>
    /// Finds a bot as long as nobody else is searching. A user who waits could be met in his place,
    /// so call it when no search is open.
    /// </summary>
    private ScriptedSide MeetBot()
    {
        var side = NewSide();
        for (; !side.Search(); Wait(1));
        return side;
    }

    /// <summary>
    /// Brings two new guests together in the arena. The first to search is home, and his second
    /// search is needed so that he hears of the match as well.
    /// </summary>
    private (ScriptedSide Home, ScriptedSide Away) Meet()
    {
        var (home, away) = (NewSide(), NewSide());
        Assert.False(home.Search());
        Assert.True(away.Search());
        Assert.True(home.Search());
        return (home, away);
    }

    /// <summary>
    /// Plays until the given sides have all reached the state, and does nothing if they are there
    /// already. In each round they act, hear the news and let a second pass. A side that isn't
    /// named stays silent, and tests use that to let somebody time out.
    /// </summary>
    private void PlayTo(MatchState state, params IReadOnlyList<ScriptedSide> sides)
    {
        for (var i = 0; i < 500 && sides.Any(side => side.State != state); i++, Wait(1))
        {
            foreach (var side in sides) side.Act();
            // A single side has no partner who would play, so the bot is woken, but only while the
            // wanted state still lies ahead.
            if (sides is [var lonely] && lonely.State < state) lonely.WakeBot();
            foreach (var side in sides) side.Refresh();
        }
        // The loop also ends after 500 rounds, so a match that is stuck fails here and doesn't
        // hang.
        Assert.All(sides, side => Assert.Equal(state, side.State));
    }

    /// <summary>
    /// Makes one jump and updates once. Wait(60) is therefore not the same as sixty times Wait(1),
    /// in which sides can act between the steps and stay connected.
    /// </summary>
    private void Wait(int seconds)
    {
        _backend.Clock.Advance(TimeSpan.FromSeconds(seconds));
        _backend.Backend.Update();
    }

    /// <returns>How long it takes until somebody has given an answer.</returns>
    private int CountSeconds(ScriptedSide side, string answer)
    {
        var seconds = 0;
        // An answer of 0 is still open, and both yes and no end the count. Without an answer it
        // stops at 100, which lies outside the ranges that the callers allow.
        for (; seconds < 100 && Check(side).IntValue(answer) == 0; seconds++) Wait(1);
        return seconds;
    }

    private HostedMatch Hosted(ScriptedSide side) => _backend.Backend.World.Matches.Get(side.Id);

    /// <summary>
    /// Writes straight into the match that the backend is playing, so the sides learn of it with
    /// their next refresh.
    /// </summary>
    private void SetScore(ScriptedSide side, int home, int away) => (Hosted(side).Snapshot.HomeScore, Hosted(side).Snapshot.AwayScore) = (home, away);

    /// <summary>
    /// Takes the remaining time away. The match isn't over at once but ends as it is played on, so
    /// PlayTo has to follow.
    /// </summary>
    private void EndGame(ScriptedSide side) => Hosted(side).Referee.GameClock.RemainingTime = 0;

    private int Coins(ScriptedSide side) => Standing(side).Coins;

    /// <summary>
    /// Reads the account from the backend and not from what the game believes, so it shows what was
    /// really booked. The pattern with var matches in any case and just gives the account a name.
    /// </summary>
    private (int Coins, int Rating, int Wins, int Losses) Standing(ScriptedSide side) =>
        _backend.Backend.World.Accounts.Get(side.Player.Id) is var account ? (account.Coins, account.Rating, account.Wins, account.Losses) : default;

    private static JObject Check(ScriptedSide side) => side.Player.Get($"match/check-state?matchId={side.Id}").Data();

    private static List<VorizaMessage> Events(ScriptedSide side) => RecordJson.ReadList<VorizaMessage>(side.Player.Get("user/events").Data()["events"]);

    /// <summary>What is told after the next start.</summary>
    private List<string> News(ScriptedSide side) =>
        [.. _backend.LogIn(side.Player).Events().Where(static message => message.Type == "news").Select(static message => message.Message)];

    /// <summary>Matches into which he returns after the next start.</summary>
    private List<string> Returns(ScriptedSide side) =>
        [.. _backend.LogIn(side.Player).Events().Where(static message => message.Type == "join-match").Select(static message => message.Message)];

    /// <summary>
    /// Takes the turn as raw text, so that tests can also send what a real game wouldn't, such as
    /// broken lists or an old turn number.
    /// </summary>
    private static HttpAnswer Submit(ScriptedSide side, int turnId, string turn) =>
        side.Player.Post("match/submit-turn", ("matchId", side.Id), ("turn", turn), ("turnId", $"{turnId}"));
}
