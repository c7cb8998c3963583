/*
 * Checks in a running match scene whether the pointer picks what it is put on. CreatePosition lets
 * two bots play a few turns, Measure copies the outcome into the scene and selects one player
 * after the other, and Point moves the pointer over offered tiles and team mates. PointAt goes
 * through the real input and steps a frame, after which the scene's target is compared with what
 * was meant. Three tallies for each side and window size gather the results, and Run judges two of
 * them.
 */
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation.Bots;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Bench.Scenes;

/// <summary>
/// Points at the middle of every tile that is offered to anybody, in positions from bots' matches, and counts how often a press
/// there would mean something else. The same for everybody's team mates: a press on one means his tile where that is offered, and otherwise chooses him.
/// </summary>
internal static class TapBench
{
    /// <summary>
    /// Holds for tiles and for mates on tiles not offered. Mates on offered tiles are printed but
    /// don't decide.
    /// </summary>
    private const double MostMissed = 0.04;

    /// <summary>
    /// The seed's remainder is the turn to stop at: seed 5 and seed 17 both stop at turn 5, but
    /// with different bots.
    /// </summary>
    private const int LongestMatch = 12;

    private static readonly (int Width, int Height)[] s_windows = [(540, 960), (900, 1200), (1280, 720), (1600, 900)];

    // The middle of his body, and his head.
    private static readonly float[] s_heights = [0.6f, 1.07f];

    private static MatchDirector Scene => MatchDirector.Current;

    /// <summary>
    /// Evaluated anew at each use, so it follows the player selected and the kick switch.
    /// </summary>
    private static IEnumerable<FPoint> Offered => Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).Select(static tile => tile.Cell);

    /// <returns>False when too much is missed in one of the windows.</returns>
    public static bool Run(int positions)
    {
        using var log = new SilentLog();
        using var game = new SceneFixture();
        game.Until(MatchState.Intro);
        MatchDirector.netClient?.Submit();
        game.Until(MatchState.TurnStaging);
        // Pointing takes thousands of frames, and the scene has to stay in this turn's planning
        // meanwhile.
        GameBootstrapper.netServer?.pauseTimers();
        game.Host.App.Platform.IsPhone = false;
        var isGood = true;
        foreach (var side in (string[])["home", "away"])
        {
            // Nothing switches back, so home has to be measured first.
            if (side == "away") MatchPosition.PlayAway();
            foreach (var (width, height) in s_windows)
            {
                game.Host.Resize(width, height);
                var (tiles, takers, others) = (new Tally(), new Tally(), new Tally());
                // The same seeds for each window and side, so their shares can be compared.
                for (var i = 0; i < positions; i++) Measure(game, CreatePosition(i), tiles, takers, others);
                log.Output.WriteLine($"{side} {width,4} x {height,-4}  tiles: {tiles}   mates on offered tiles: {takers}   other mates: {others}");
                // One bad window fails the run, yet the others are still measured and printed.
                isGood &= tiles.Share <= MostMissed && others.Share <= MostMissed;
            }
        }
        return isGood;
    }

    private static MatchSnapshot CreatePosition(int seed)
    {
        var match = BotMatch.KickOff();
        // The complement gives the second bot its own sequence, seed 3 beside -4, and both can be
        // repeated.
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

    private static void Measure(SceneFixture game, MatchSnapshot position, Tally tiles, Tally takers, Tally others)
    {
        MatchPosition.Arrange(match =>
        {
            match.ResetQueues();
            // Even numbers are team 0, odd ones team 1: 5 is player 2 of team 1.
            for (var i = 0; i < 2 * match.Rules.PlayerCount; i++) match.GetPlayer(i % 2, i / 2)!.Position = position.GetPlayer(i % 2, i / 2)!.Position;
            // The holder belongs to the other snapshot, so his counterpart here is looked up by
            // code.
            match.PlayerWithBall = position.PlayerWithBall is { } holder ? match.GetPlayer(holder.MatchCode) : null;
            match.BallPosition = position.BallPosition;
        });
        Scene.SelectPlayer(null);
        Scene.MoveCameraToBall();
        // Three frames short of nothing: the camera has just been sent to the ball, and pixels
        // computed while it moves would be wrong a frame later.
        game.Host.Step(180);
        foreach (var player in Scene.myPlayers)
        {
            Scene.SelectPlayer(player);
            game.Host.Step(40);
            Point(game, player, tiles, takers, others);
            // Whoever has the ball is measured twice, as the kick switch changes which tiles are
            // offered.
            if (!player.BallPossesion) continue;
            Scene.playerHUD.kickSwitch.Choose(true);
            game.Host.Step(40);
            Point(game, player, tiles, takers, others);
        }
    }

    private static void Point(SceneFixture game, PlayerInstance selected, Tally tiles, Tally takers, Tally others)
    {
        // A copy, because the scene goes on while the loop runs.
        foreach (var cell in Offered.ToList())
        {
            PointAt(game, Scene.FieldToWorldCoords(cell));
            tiles.Count(Scene.viewScroller.Target == cell);
        }
        foreach (var mate in Scene.myPlayers.Where(mate => mate != selected))
        foreach (var height in s_heights)
        {
            PointAt(game, Scene.playerWrangler.Get(mate)!.shown!.Transform.Position + height * Vector3.UnitY);
            // The tile behind his head has its badge there.
            if (height > 1 && HasBadge(Scene.viewScroller.Target)) continue;
            // On an offered tile the press must mean that tile. Elsewhere no tile may be the
            // target, and the mate himself has to be under the pointer.
            if (Offered.Contains(mate.Position)) takers.Count(Scene.viewScroller.Target == mate.Position);
            else others.Count(Scene.viewScroller.Target == null && Scene.playerSelection.HoveredPlayerInstance == mate);
        }
    }

    private static bool HasBadge(FPoint? cell) => cell is { } tile && Scene.tiles[tile.X][tile.Y].Badge is { Object.ActiveSelf: true };

    private static void PointAt(SceneFixture game, Vector3 place)
    {
        game.Host.App.Input.Move(MatchPosition.PixelOf(place));
        // The scene takes in the new place of the pointer during a step, so targets may be read
        // only after it.
        game.Host.Step();
    }

    private sealed class Tally
    {
        private int _all, _missed;

        /// <summary>
        /// With nothing counted the share is 0 / 1, so an empty tally passes. 3 missed of 120 are
        /// 0.025, within the limit.
        /// </summary>
        public double Share => (double)_missed / Math.Max(_all, 1);

        public void Count(bool isHit)
        {
            _all++;
            if (!isHit) _missed++;
        }

        public override string ToString() => $"{Share,5:P1} of {_all,4} missed";
    }
}
