/*
 * Checks where things appear on the screen while a turn is planned. The tests put players and ball
 * in place, bring the view up to date, send the camera to the ball and step until it rests; only
 * then do they project places and compare them with limits. Viewport values are fractions of the
 * picture, while pixels are counted from the lower edge. For panels, IsCovered asks the event
 * system what lies at a pixel and IsPanel climbs from each find to its ancestors.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Graphics3D;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Planning.Tests;

/// <summary>What is in the picture while a turn is planned.</summary>
public sealed class PlanningPictureTests : PlanningFixture
{
    /// <summary>Wherever the ball is: all that its owner can do lies between the bars, large enough to tap.</summary>
    [Theory]
    [InlineData(4, 8)]
    [InlineData(1, 2)]
    [InlineData(8, 13)]
    public void Every_offered_tile_can_be_reached_without_moving_the_camera(int column, int row)
    {
        var player = Own(0);
        Place(player, new FPoint(column, row));
        // The ball is given in the match only, so the view must be updated before the camera is
        // sent to it.
        Match.PlayerWithBall = player;
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Scene.SelectPlayer(player);
        Scene.tileManager.ShowPlayerMovementAndKickTiles(player);
        Game.Host.Step(120);
        // A tile that offers nothing has a negative main icon.
        var offered = Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0).ToList();
        // With no offered tile the loop below would pass without checking anything.
        Assert.NotEmpty(offered);
        foreach (var tile in offered)
        {
            var shown = Scene.mainCamera.WorldToViewport(tile.position);
            Assert.InRange(shown.X, 0.03f, 0.97f);
            Assert.InRange(shown.Y, 0.15f, 0.86f);
            // The width is that of one world unit along X: in a picture 1000 pixels wide, a tile
            // must take between 70 and 200 of them.
            var width = Scene.mainCamera.WorldToViewport(tile.position + Vector3.UnitX).X - shown.X;
            Assert.InRange(width, 0.07f, 0.2f);
        }
    }

    [Theory]
    [InlineData(8)]
    [InlineData(3)]
    public void Whoever_is_selected_no_tile_moves_away_from_the_finger(int row)
    {
        Place(Own(0), new FPoint(4, row));
        Match.PlayerWithBall = Own(0);
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Game.Host.Step(180);
        for (var i = 0; i < 5; i++)
        {
            // Measured anew in each round, so a selection is compared with the picture just before
            // it, not with the first one.
            var before = MatchPosition.PixelOf(Own(i).Position);
            // Behind the lower panels nobody is tapped.
            if (before.Y < 0.1f * Scene.App.Graphics.Size.Y) continue;
            Scene.SelectPlayer(Own(i));
            Game.Host.Step(60);
            // The player keeps his cell, so a shift of his pixel can only come from the camera;
            // two pixels are tolerated.
            Assert.InRange(Vector2.Distance(before, MatchPosition.PixelOf(Own(i).Position)), 0, 2);
        }
    }

    [Theory]
    [InlineData(560, 996)]
    [InlineData(1600, 900)]
    [InlineData(1200, 900)]
    [InlineData(2560, 1080)]
    public void The_picture_rests_while_the_goalkeeper_chooses_where_to_kick(int width, int height)
    {
        Game.Host.Resize(width, height);
        var goalkeeper = OwnGoalkeeper;
        Match.PlayerWithBall = goalkeeper;
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Game.Host.Step(180);
        // One fixed cell stands for the whole picture. It is measured once, before the goalkeeper
        // is selected, so shifts from the selection and from both masks add up.
        var planned = MatchPosition.PixelOf(new FPoint(4, 8));
        Scene.SelectPlayer(goalkeeper);
        foreach (var mask in new[] { -1, goalkeeper.BasePlayer.Type.Powerup.KickMask })
        {
            Scene.tileManager.kickMaskOverride = mask;
            Scene.tileManager.ShowPlayerKickTiles(goalkeeper);
            Game.Host.Step(60);
            Assert.True(Vector2.Distance(planned, MatchPosition.PixelOf(new FPoint(4, 8))) < 2, $"With the mask {mask} it moved.");
        }
    }

    [Theory]
    [InlineData(560, 996)]
    [InlineData(1600, 900)]
    public void No_name_lies_on_the_badge_over_the_head_of_a_player_who_is_chosen_or_hovered(int width, int height)
    {
        Game.Host.Resize(width, height);
        Scene.MoveCameraToBall();
        Game.Host.Step(120);
        var seen = 0;
        for (var i = 0; i < 4; i++)
        {
            // Each mate is the chosen player of the next round, so they line up towards column 0:
            // with the first in column 6, the others come to 5, 4, 3 and 2. The first must
            // therefore stand in column 4 or beyond.
            var (chosen, mate) = (Own(i), Own(i + 1));
            Place(mate, new FPoint(chosen.PosX - 1, chosen.PosY));
            // Parks the pointer in the corner, so that the first count is taken without the mate
            // being hovered.
            Game.Host.App.Input.Move(Vector2.Zero);
            Scene.SelectPlayer(chosen);
            Game.Host.Step(60);
            var badges = CountBadges();
            Game.Host.App.Input.Move(MatchPosition.PixelOf(Scene.playerWrangler.Get(mate)!.Transform.Position + 0.5f * Vector3.UnitY));
            Game.Host.Step(60);
            // The pointer must really have found the mate, and hovering him must neither add nor
            // remove a badge.
            Assert.Equal((mate, badges), (Scene.playerSelection.HoveredPlayerInstance, CountBadges()));
            seen += badges;
        }
        // If no round showed a badge, the checks on names would have had nothing to look at.
        Assert.NotEqual(0, seen);

        static int CountBadges()
        {
            var badges = Scene.tiles.SelectMany(static column => column).Select(static tile => tile.Badge!).Where(static badge => badge.Object.ActiveInHierarchy).ToList();
            // Looks a little above the badge's origin, along the camera's own up direction, so the
            // offset points up in the picture whatever the camera's tilt.
            Assert.All(badges, static badge =>
                Assert.Null(Scene.viewScroller.findNamed!(MatchPosition.PixelOf(badge.Transform.Position + 0.15f * Scene.mainCamera.Transform.Up))));
            return badges.Count;
        }
    }

    [Fact]
    public void A_new_turn_shows_the_ball_the_goal_and_all_who_can_be_sent_there()
    {
        Scene.MoveCameraToBall();
        Game.Host.Step(120);
        // Besides four players this takes the middle of row 0, the goal line to attack. The
        // division drops the remainder: a width of 11 gives column 5.
        foreach (var place in new[] { 0, 1, 2, 3 }.Select(static i => Own(i).Position).Append(new FPoint(Match.Rules.FieldWidth / 2, 0)))
        {
            var shown = Scene.mainCamera.WorldToViewport(Scene.FieldToWorldCoords(place));
            Assert.InRange(shown.X, 0, 1);
            Assert.InRange(shown.Y, 0.15f, 0.9f);
        }
    }

    /// <summary>The pitch lies across in it, and nearly fits.</summary>
    [Theory]
    [InlineData(5, 15, false)]
    [InlineData(2, 14, false)]
    [InlineData(5, 9, false)]
    [InlineData(4, 2, false)]
    [InlineData(4, 13, true)]
    public void A_wide_window_shows_the_whole_goal_to_attack_and_the_own_goalkeeper(int column, int row, bool isAway)
    {
        // The side is changed first, because Own and the goalkeeper are looked up by the current
        // team.
        if (isAway) MatchPosition.PlayAway();
        Game.Host.Resize(1600, 900);
        Place(Own(0), new FPoint(column, row));
        Match.PlayerWithBall = Own(0);
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Game.Host.Step(180);
        // The world's origin is the middle of the pitch, so a goal 3 wide has its posts at -1.5
        // and 1.5. The sign in ahead turns the goal line to the other end for the away side.
        var (x, line, ahead) = (Match.Rules.GoalWidth / 2f, Match.Rules.FieldLength / 2f, isAway ? -1 : 1);
        var goalkeeper = OwnGoalkeeper;
        // The posts, their bar and where the net meets the ground.
        foreach (var place in (Vector3[])[
                     new(-x, 0, line), new(x, 0, line), new(-x, 1.3f, line), new(x, 1.3f, line), new(-x, 0, line + 0.78f), new(x, 0, line + 0.78f)])
            Assert.InRange(Scene.mainCamera.WorldToViewport(place with { Z = ahead * place.Z }).X, 0, 1);
        Assert.InRange(Scene.mainCamera.WorldToViewport(Scene.FieldToWorldCoords(goalkeeper.Position)).X, 0, 1);
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1200, 900)]
    [InlineData(2560, 1080)]
    [InlineData(560, 996)]
    public void No_offered_tile_lies_below_a_panel(int width, int height)
    {
        Game.Host.Resize(width, height);
        // Collects every covered tile instead of stopping at the first, so a failure lists the
        // ball's cell, the player's number and the tile for all of them.
        List<string> covered = [];
        foreach (var ball in (FPoint[])[new(0, 9), new(10, 9), new(10, 2), new(0, 16)])
        {
            Place(Own(0), ball);
            Match.PlayerWithBall = Own(0);
            Scene.UpdateViewFromMatch(false);
            Scene.MoveCameraToBall();
            for (var i = 0; i < 5; i++)
            {
                Scene.SelectPlayer(Own(i));
                Scene.tileManager.ShowPlayerMovementAndKickTiles(Own(i));
                Game.Host.Step(40);
                // Four balls with five players each take 800 frames; the turn must still be in
                // planning, or the tiles would prove nothing.
                Assert.Equal(MatchState.TurnStaging, MatchDirector.State);
                foreach (var tile in Scene.tiles.SelectMany(static column => column).Where(static tile => tile.GetMainIcon() >= 0))
                    if (IsCovered(tile.position)) covered.Add($"{ball}: {i} -> {tile.Cell}");
                Scene.SelectPlayer(null);
            }
        }
        Assert.Empty(covered);
    }

    /// <summary>With the ball at the lower edge of the pitch, opponents wait at its upper one.</summary>
    [Theory]
    [InlineData(1600, 900, false)]
    [InlineData(2560, 1080, false)]
    [InlineData(1600, 900, true)]
    public void No_scoreboard_hides_the_head_of_a_player_at_the_upper_edge(int width, int height, bool isAway)
    {
        if (isAway) MatchPosition.PlayAway();
        Game.Host.Resize(width, height);
        // The away side sees the pitch turned round, so the edge columns swap places.
        var (upper, lower) = isAway ? (Match.Rules.FieldWidth - 1, 0) : (0, Match.Rules.FieldWidth - 1);
        // Gives the column next to the lower edge for both sides: with a width of 11, 10 becomes 9
        // at home, and 0 becomes 1 away through the absolute value.
        Place(Own(0), new FPoint(Math.Abs(lower - 1), 12));
        Place(Own(1), new FPoint(lower, 7));
        Match.PlayerWithBall = Own(0);
        var opponents = new[] { 0, 1, 2 }.Select(i => Match.GetPlayer(isAway ? 0 : 1, i)!).ToList();
        // The three stand in rows 6, 8 and 10 of the upper edge.
        for (var i = 0; i < opponents.Count; i++) Place(opponents[i], new FPoint(upper, 6 + 2 * i));
        Scene.UpdateViewFromMatch(false);
        Scene.MoveCameraToBall();
        Game.Host.Step(180);
        // The point tested is 1.2 units above the ground, at the head, since the feet could be in
        // view while the head is not.
        Assert.All(opponents, static opponent => Assert.False(IsCovered(Scene.playerWrangler.Get(opponent)!.Transform.Position + 1.2f * Vector3.UnitY)));
        Assert.False(IsCovered(Scene.FieldToWorldCoords(Own(1).Position)));
    }

    private static bool IsCovered(Vector3 place)
    {
        List<SceneObject> found = [];
        // FindAll fills the list with what lies at this pixel, and one part of a panel among it is
        // enough.
        EventSystem.Current.FindAll(MatchPosition.PixelOf(place), found);
        return found.Exists(static part => IsPanel(part));
    }

    /// <summary>
    /// Climbs until it meets one of the two panel roots, or runs out of parents, which means the
    /// part belongs to no panel.
    /// </summary>
    private static bool IsPanel(SceneObject? part) => part != null && (part == Scene.gameplayUI || part == Scene.statsPanel.Object.Parent || IsPanel(part.Parent));
}
