using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Cameras;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Tiles;

namespace Zendria.Client.Tutorial;

/// <summary>What the subjects of a match's lessons take of the screen, in pixels.</summary>
internal sealed class LessonSubjects(MatchDirector match)
{
    private Camera Eye => match.currentCamera ?? match.mainCamera;

    /// <summary>While the teams come out, nobody is spoken of yet.</summary>
    public IEnumerable<Rect> Everybody =>
        MatchDirector.State < MatchState.TurnStaging ? [] : [.. match.Views.Select(view => Figure(view)), Ball, .. Passes];

    /// <summary>With its ring.</summary>
    public Rect Ball => Eye.See(match.ball.Transform.Position, UnmovedLens.HalfWidth, 0);

    /// <summary>Nobody wants to lose sight of the ball, the score and what ends the turn.</summary>
    public IEnumerable<Rect> Always => MatchDirector.State < MatchState.TurnStaging ? [] : ((Component?[])[.. match.semaphores, match.gameTimePanel.txtGameTime, match.turnPanel.pnlTurnTime, match.turnPanel.submitButton])
        .OfType<Component>().Select(static part => part.Object.Rect.WorldArea).Append(Ball);

    /// <summary>Whose turn it is to be told something.</summary>
    public IEnumerable<Rect> Selected => match.playerSelection.SelectedPlayer is { } view ? [Figure(view)] : [];

    /// <summary>Whoever has an order, and the way that it leads.</summary>
    public IEnumerable<Rect> Plan
    {
        get
        {
            foreach (var view in match.playerWrangler.teamMgrs[0])
            {
                if (view.PlayerInstance is not { Action: { IsIdle: false } order } player) continue;
                yield return Figure(view);
                if (order.IsMoving) yield return Tile(order.MoveTarget);
                if (order.IsKicking) yield return Tile(order.KickTarget);
                for (var i = 0; i < player.MoveQueueLength; i++) yield return Tile(player.GetMoveQueueStep(i));
            }
            foreach (var part in Passes) yield return part;
        }
    }

    /// <summary>Where balls will roll.</summary>
    private IEnumerable<Rect> Passes => match.playerWrangler.teamMgrs[0].Select(static view => view.PlayerInstance).OfType<PlayerInstance>()
        .Where(static player => player.Action is { IsKicking: true })
        .SelectMany(player => Enumerable.Range(0, player.KickQueueLength).Select(step => Tile(player.GetKickQueueStep(step))));

    /// <summary>Where a kick of the selected player would fly.</summary>
    public IEnumerable<Rect> Lobs => match.tileManager.Offered.Where(static tile => tile.GetMainIcon() is TileIcon.Lob or TileIcon.MoveAndLob).Select(tile => Tile(tile.Cell));

    /// <summary>All that the selected player can do. A tall window has no room beside it.</summary>
    public IEnumerable<Rect> Offered => match.App.Graphics.IsWide ? match.tileManager.Offered.Select(tile => Tile(tile.Cell)) : [];

    /// <summary>The button that opens them. A tall window has no room beside it.</summary>
    public IEnumerable<Rect> Stickers => match.App.Graphics.IsWide ? [match.emoteSender.parentShutter.Object.Rect.WorldArea] : [];

    public Rect Tile(FPoint cell) => Eye.See(match.FieldToWorldCoords(cell), UnmovedLens.HalfWidth, 0);

    /// <summary>All tiles that a player could run or kick to. A broad window has room beside those of his whole team, as the user may point at any of them.</summary>
    public IEnumerable<Rect> ReachOf(PlayerManager subject)
    {
        PlayerManager[] views = match.App.Graphics.IsBroad ? [.. match.Views.Where(view => view.MatchTeamID == subject.MatchTeamID)] : [subject];
        return match.tiles.SelectMany(static column => column)
            .Where(tile => views.Any(view => view.PlayerInstance is { } player && player.CanUse(tile.Cell, 0))).Select(tile => Tile(tile.Cell));
    }

    private Rect Figure(PlayerManager view) => Eye.SeeFigure(view.Feet);
}
