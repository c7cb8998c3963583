using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Recordings;
using Zendria.Core.Simulation.Bots;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Support.Matches;

/// <summary>Lets bots and mere chance play turns in a match scene, and looks at everybody and the ball 30 times a second.</summary>
public sealed class TurnFilm(SceneFixture game, int seed)
{
    private const int FramesPerPicture = 2;

    /// <summary>In tiles, from one picture to the next. A hard kick goes half that far.</summary>
    private const float Jump = 0.3f;

    /// <summary>From where the match has the ball to where it is seen. Only behind a leap it lags that much.</summary>
    private const float Astray = 2;

    private readonly Random _random = new(seed);
    private readonly OpponentAI[] _bots = [new(new() { Ideas = 10 }, 1, new Random(seed)), new(new() { Ideas = 10 }, 2, new Random(~seed))];

    /// <returns>What jumped, and when.</returns>
    public IEnumerable<string> FindJumps(int turns)
    {
        for (var turn = 0; turn < turns; turn++)
        {
            game.Until(MatchState.TurnStaging);
            Plan();
            game.Until(MatchState.TurnPlayback);
            foreach (var fault in Watch()) yield return $"seed {seed}, turn {turn}: {fault}";
        }
    }

    /// <summary>Plays a turn.</summary>
    /// <param name="from">A frame of the next one.</param>
    /// <returns>How far the picture of the pitch still moves from then on, in shares of its height.</returns>
    public float MeasureDrift(int from)
    {
        game.Until(MatchState.TurnStaging);
        Plan();
        game.Until(MatchState.TurnPlayback);
        game.Until(MatchState.TurnStaging);
        game.Host.Step(from);
        var before = SeePitch();
        game.Host.Step(90);
        return before.Zip(SeePitch(), Vector2.Distance).Max() / game.Host.App.Graphics.Size.Y;
    }

    private static Vector2[] SeePitch() =>
        [.. new FPoint[] { new(1, 3), new(7, 3), new(4, 8), new(1, 12), new(7, 12) }.Select(MatchPosition.PixelOf)];

    private IEnumerable<string> Watch()
    {
        var scene = MatchDirector.Current;
        var (before, shot) = (TakePicture(scene), scene.Shot);
        // After a goal everybody goes back for the kick-off; after any other turn he stays where he is.
        for (var rest = 10; rest > 0;)
        {
            game.Host.Step(FramesPerPicture);
            if (MatchDirector.State == MatchState.TurnStaging) rest--;
            var now = TakePicture(scene);
            var isCut = shot != scene.Shot;
            shot = scene.Shot;
            for (var i = 0; i < now.Length && !isCut; i++)
                if (Vector3.Distance(before[i], now[i]) is > Jump and var way)
                    yield return $"{(i == 0 ? "the ball" : scene.playerWrangler.allMgrs[i - 1]!.MatchCode)} goes {way:0.00} tiles in {MatchDirector.State}, at {scene.ball.CurrentKeyframe?.t:0.00}";
            if (Vector3.Distance(now[0] with { Y = 0 }, scene.ball.Transform.Position) is > Astray and var gap) yield return $"the ball is seen {gap:0.00} tiles from where it is";
            before = now;
        }
    }

    private static Vector3[] TakePicture(MatchDirector scene) =>
        [scene.ball.ballObject!.Transform.Position, .. scene.playerWrangler.allMgrs.Select(static view => view!.shown!.Transform.Position)];

    private void Plan()
    {
        var byChance = _random.Next(3) == 0;
        foreach (var (client, team) in new[] { (GameBootstrapper.netClient!, 0), (GameBootstrapper.otherClient!, 1) })
        {
            var match = client.CurrentMatch!;
            if (byChance) PlanByChance(match, team);
            else
            {
                if (!_bots[team].IsInitialized) _bots[team].Initialize(team == 0 ? match.HomeTeam : match.AwayTeam, match, (UserSide)team);
                _bots[team].PlayTurn([.. Enumerable.Range(0, match.Rules.PlayerCount).Select(static _ => new PlayerAction())]);
            }
            RecordingControls.SubmitOrders(client, match, team);
        }
    }

    private void PlanByChance(MatchSnapshot match, int team)
    {
        var players = Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(team, i)!).ToList();
        foreach (var player in players)
        {
            if (_random.Next(3) == 0 && player.CanActivatePowerup(true)) player.ActivatePowerup();
            if (player.BallPossesion && _random.Next(4) != 0) Try(player.EnqueueKickTo, player, 5);
            else if (_random.Next(3) != 0 || !player.EnqueueMoveTo(match.BallX, match.BallY)) Try(player.EnqueueMoveTo, player, 3);
        }
        while (players.Find(player => !match.IsActionValid(player)) is { } refused) refused.ResetAction();
    }

    private void Try(Func<int, int, bool> enqueue, PlayerInstance player, int reach)
    {
        for (var i = 0; i < 10; i++)
        {
            var (x, y) = (player.PosX + _random.Next(-reach, reach + 1), player.PosY + _random.Next(-reach, reach + 1));
            if (player.Position != new FPoint(x, y) && enqueue(x, y)) return;
        }
    }
}
