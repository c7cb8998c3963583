using Zendria.Client.MatchScene.Control.Planning;

namespace Zendria.Client.MatchScene.Visuals.Tiles;

// Where the selected player can make a goal.
public sealed partial class TileManager
{
    /// <summary>The selected player can make a goal.</summary>
    public bool OffersShot { get; private set; }

    /// <summary>Whatever is shown now: a kick of his would make a goal if nobody stopped it.</summary>
    public bool CanShoot(PlayerInstance player) => _tiles.SelectMany(static column => column).Any(tile => IsGoalOf(player, tile)
        && player.GetKickValueForField(tile.posX, tile.posY, kickMaskOverride) > 0 && ShotTrial.Run(player, tile.Cell, true, kickMaskOverride).Scores);

    /// <summary>A goal if nobody moves into the way. Rather one that nobody guards.</summary>
    public GroundTileData? BestShot { get; private set; }

    /// <summary>There is no <see cref="BestShot"/>, because this team mate would get the ball.</summary>
    public PlayerInstance? ShotBlocker { get; private set; }

    /// <summary>In the goal that a kick is meant for.</summary>
    internal bool IsGoal(FPoint cell) => PlayerKickShown && myRules?.IsPositionInGoalArea(cell, 1 - mySide) == true;

    private void ForgetShots() => (OffersShot, BestShot, ShotBlocker) = (false, null, null);

    /// <returns>None where the ball would be no goal.</returns>
    private ShotTrial? TryShot(PlayerInstance player, GroundTileData tile, int icon)
    {
        var isKick = icon != TileIcon.Move;
        if (!isKick && !player.BallPossesion || !IsGoalOf(player, tile)) return null;
        var trial = ShotTrial.Run(player, tile.Cell, isKick, isKick ? kickMaskOverride : moveMaskOverride);
        OffersShot = true;
        ShotBlocker ??= trial.Blocker;
        if (trial.Scores && !(BestShot?.Occupant <= tile.Occupant)) BestShot = tile;
        return trial;
    }

    private bool IsGoalOf(PlayerInstance player, GroundTileData tile) => myRules?.IsPositionInGoalArea(tile.Cell, 1 - player.MatchTeamID) == true;
}
