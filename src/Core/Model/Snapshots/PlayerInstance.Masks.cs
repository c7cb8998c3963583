namespace Zendria.Core.Model;

public sealed partial class PlayerInstance
{
    private StepPath _moveSteps = new(0);
    private StepPath _kickSteps = new(0);

    public int MoveMaskID => Math.Max(Action.Powerup.MoveMask, 0);

    public int KickMaskID => Math.Max(Action.Powerup.KickMask, 0);

    public MatrixMask CurrentMovementMask => RequireMask(FindMovementMask());

    public MatrixMask CurrentKickMask => RequireMask(FindKickMask());

    public int MoveQueueLength => _moveSteps.Count;

    public int KickQueueLength => _kickSteps.Count;

    public int MaxQueueLength => Math.Max(MoveQueueLength, KickQueueLength);

    /// <summary>Whether the player may run to a tile: 0 is no.</summary>
    /// <param name="maskOverride">A mask of the player's type, or -1 for the current one.</param>
    /// <param name="applyRules">Also keeps players out of their own areas.</param>
    public int GetMoveValueForField(int x, int y, int maskOverride, bool applyRules)
    {
        if (!HasBasePlayer || !IsOnPitch(x, y) || (applyRules && IsForbiddenArea(x, y)))
            return 0;

        var mask = maskOverride >= 0 ? BasePlayer.Type.GetMovementMask(maskOverride) : FindMovementMask();
        return mask?.GetMaskValueC(x - PosX, y - PosY, IsAway) ?? 0;
    }

    /// <summary>How the player may kick to a tile: 0 not at all, 1 low, 2 high.</summary>
    /// <param name="maskOverride">A mask of the player's type, or -1 for the current one.</param>
    public int GetKickValueForField(int x, int y, int maskOverride)
    {
        if (!HasBasePlayer || !IsOnPitch(x, y))
            return 0;

        var mask = maskOverride >= 0 ? BasePlayer.Type.GetKickMask(maskOverride) : FindKickMask();
        return mask?.GetMaskValueC(x - PosX, y - PosY, IsAway) ?? 0;
    }

    /// <summary>Whether the player may run or kick to a tile.</summary>
    /// <param name="maskOverride">Masks of the player's type, or -1 for the current ones.</param>
    public bool CanUse(FPoint tile, int maskOverride) =>
        GetMoveValueForField(tile.X, tile.Y, maskOverride, true) > 0 || GetKickValueForField(tile.X, tile.Y, maskOverride) > 0;

    /// <summary>Makes room for the longest way through any mask of the player's type.</summary>
    public void calcMaxSteps()
    {
        var type = BasePlayer.Type;
        var masks = Enumerable.Range(0, type.MovementMasksCount).Select(type.GetMovementMask)
            .Concat(Enumerable.Range(0, type.KickMasksCount).Select(type.GetKickMask));
        var longest = masks.Max(mask => Math.Max(RequireMask(mask).Width, RequireMask(mask).Height));
        _moveSteps = new StepPath(longest);
        _kickSteps = new StepPath(longest);
    }

    public void CalculateActionSteps() => calculateTransformedSteps();

    public void calculateTransformedSteps()
    {
        _moveSteps.Clear(_pos);
        _kickSteps.Clear(_pos);
        if (IsMoving && (MoveTargetX < 0 || MoveTargetY < 0))
            Action.IsMoving = false;

        if (IsKicking && (KickTargetX < 0 || KickTargetY < 0))
            Action.IsKicking = false;

        if (IsMoving)
            _moveSteps.Follow(FindMovementMask(), _pos, MoveTarget, IsAway);

        if (IsKicking)
            _kickSteps.Follow(FindKickMask(), _pos, KickTarget, IsAway);
    }

    public FPoint GetMoveQueueStep(int i) => GetStep(_moveSteps, i, "movement");

    public FPoint GetKickQueueStep(int i) => GetStep(_kickSteps, i, "kick");

    // None when the chosen power-up asks for a mask that the player's type doesn't have.
    private MatrixMask? FindMovementMask()
    {
        if (Match is not { PenaltyMode: true })
            return BasePlayer.Type.GetMovementMask(MoveMaskID);

        return IsGoalkeeper && Match.PenaltyTeam != MatchTeamID ? _rules.PenaltyMoveMask : _rules.DummyMask;
    }

    private MatrixMask? FindKickMask()
    {
        if (Match is not { PenaltyMode: true })
            return BasePlayer.Type.GetKickMask(KickMaskID);

        return MatchPlayerID == 0 && Match.PenaltyTeam == MatchTeamID ? _rules.PenaltyKickMask : _rules.DummyMask;
    }

    private static MatrixMask RequireMask(MatrixMask? mask) =>
        mask ?? throw new InvalidOperationException("The player type has no such mask.");

    internal bool IsForbiddenArea(int x, int y) =>
        (_rules.PreventBunkering && !IsGoalkeeper && IsPositionInOwnGoalArea(x, y))
        || (_rules.OnlyDefendersInPenaltyArea && !BasePlayer.Type.IsDefensive && IsPositionInOwnPenaltyArea(x, y));

    private FPoint GetStep(StepPath path, int i, string kind)
    {
        if (i < 0)
            throw new InvalidOperationException($"Asking for player {kind} step < 0 (= {i}) - {MatchCode}");

        if (i >= path.Count)
        {
            throw new InvalidOperationException(
                $"Asking for player {kind} step >= {path.Count} (= {i}) - {MatchCode}");
        }

        return path[i];
    }
}
