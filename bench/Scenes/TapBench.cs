using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Tests.MatchScene;
using Zendria.Core.Simulation.Bots;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Bench.Scenes;

/// <summary>
/// Points at the middle of every tile that is offered to anybody, in positions from bots' matches, and counts how often a press
/// there would mean something else. The same for passes: there it points at the body of whoever shall get the ball.
/// </summary>
internal static class TapBench
{
    private const double MostMissed = 0.04;

    private const int LongestMatch = 12;

    private static readonly (int Width, int Height)[] s_windows = [(540, 960), (900, 1200), (1280, 720), (1600, 900)];

    // From his boots to his head.
    private static readonly float[] s_heights = [0.2f, 0.7f, 1.1f];

    private static DoZiriVadeded Scene => DoZiriVadeded.Current;

    private static IEnumerable<FPoint> Offered => Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).Select(static tile => tile.Cell);

    /// <returns>False when too many tiles are missed in one of the windows.</returns>
    public static bool Run(int positions)
    {
        using var log = new SilentLog();
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        DoZiriVadeded.netClient?.Submit();
        game.Until(MatchState.TurnStaging);
        GameBootstrapper.netServer?.pauseTimers();
        game.Host.App.Platform.IsPhone = false;
        var isGood = true;
        foreach (var side in (string[])["home", "away"])
        {
            if (side == "away") MatchPosition.PlayAway();
            foreach (var (width, height) in s_windows)
            {
                game.Host.Resize(width, height);
                var (tiles, bodies) = (new Tally(), new Tally());
                for (var i = 0; i < positions; i++) Measure(game, CreatePosition(i), tiles, bodies);
                log.Output.WriteLine($"{side} {width,4} x {height,-4}  tiles: {tiles}   passes: {bodies}");
                isGood &= tiles.Share <= MostMissed;
            }
        }
        return isGood;
    }

    private static MatchSnapshot CreatePosition(int seed)
    {
        var match = BotMatch.KickOff();
        AIPlayer[] bots = [new NormalAI(NormalAI.PlayMode.Normal, null, new Random(seed)), new NormalAI(NormalAI.PlayMode.Normal, null, new Random(~seed))];
        bots[0].Initialize(match.HomeTeam, match, UserSide.Home);
        bots[1].Initialize(match.AwayTeam, match, UserSide.Away);
        PlayerAction[] unknown = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(_ => new PlayerAction())];
        while (match.TurnID < seed % LongestMatch)
        {
            foreach (var bot in bots) bot.PlayTurn(unknown);
            TurnProcessor.Process(match, null, true);
        }
        return match;
    }

    private static void Measure(SceneFixture game, MatchSnapshot position, Tally tiles, Tally bodies)
    {
        MatchPosition.Arrange(match =>
        {
            match.ResetQueues();
            for (var i = 0; i < 2 * match.Rules.PlayerCount; i++) match.GetPlayer(i % 2, i / 2)!.Position = position.GetPlayer(i % 2, i / 2)!.Position;
            match.PlayerWithBall = position.PlayerWithBall is { } holder ? match.GetPlayer(holder.MatchCode) : null;
            match.BallPosition = position.BallPosition;
        });
        Scene.SelectPlayer(null);
        Scene.MoveCameraToBall();
        game.Host.Step(180);
        foreach (var player in Scene.myPlayers)
        {
            Scene.SelectPlayer(player);
            game.Host.Step(40);
            PointAtTiles(game, tiles);
            if (!player.BallPossesion) continue;
            Scene.playerHUD.kickSwitch.Choose(true);
            game.Host.Step(40);
            PointAtTiles(game, tiles);
            PointAtMates(game, bodies);
        }
    }

    private static void PointAtTiles(SceneFixture game, Tally tally)
    {
        foreach (var cell in Offered.ToList()) tally.Count(cell, FindTarget(game, Scene.FieldToWorldCoords(cell)));
    }

    private static void PointAtMates(SceneFixture game, Tally tally)
    {
        foreach (var mate in Scene.myPlayers.Where(static mate => Offered.Contains(mate.Position)))
        foreach (var height in s_heights)
            tally.Count(mate.Position, FindTarget(game, Scene.playerWrangler.Get(mate)!.shown!.Transform.Position + height * Vector3.UnitY));
    }

    private static FPoint? FindTarget(SceneFixture game, Vector3 place)
    {
        game.Host.App.Input.Move(MatchPosition.PixelOf(place));
        game.Host.Step();
        return Scene.viewScroller.Target;
    }

    private sealed class Tally
    {
        private int _all, _otherTiles, _nothing;

        public double Share => (double)(_otherTiles + _nothing) / Math.Max(_all, 1);

        public void Count(FPoint wanted, FPoint? found)
        {
            _all++;
            if (found == null) _nothing++;
            else if (found != wanted) _otherTiles++;
        }

        public override string ToString() => $"{_all,5}, {Share,4:P1} missed ({_otherTiles} another tile, {_nothing} none)";
    }
}
