namespace Zendria.CoreSupport;

/// <summary>The home side as somebody plays it who leads and has no mind to go on: it brings the ball back, and then somebody just keeps it.</summary>
public sealed class WaitingSide(MatchSnapshot match, WaitingSide.Way way, Random random)
{
    private readonly PlayerInstance[] _players = [.. Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(0, i)!)];

    public enum Way
    {
        KeeperStands,
        KeeperDodges,
        DefenderStands,

        /// <summary>Whoever has the ball, and wherever.</summary>
        AnybodyStands,
        AnybodyDodges,
    }

    public bool Waits => match.PlayerWithBall is { MatchTeamID: 0 } holder && way switch
    {
        Way.AnybodyStands or Way.AnybodyDodges => true,
        Way.DefenderStands => holder.PosY >= match.Rules.FieldLength * 3 / 4,
        _ => holder.IsGoalkeeper,
    };

    private PlayerInstance Keeper => Array.Find(_players, static player => player.IsGoalkeeper)!;

    public void Plan()
    {
        if (!Waits) BringBack(match.PlayerWithBall!);
        else if (way == Way.KeeperDodges) Keeper.EnqueueMoveTo(Keeper.PosX + random.Next(-1, 2), match.Rules.FieldLength - 1);
        else if (way == Way.AnybodyDodges) match.PlayerWithBall!.EnqueueMoveTo(match.BallX + random.Next(-1, 2), match.BallY + random.Next(-1, 2));
    }

    /// <summary>As after a save: an attacker has run into whoever has the ball now, and others stand around.</summary>
    public void MeetAttackers()
    {
        var (x, y) = (match.BallX, match.BallY);
        (match.GetPlayer(1, 0)!.Position, match.GetPlayer(1, 1)!.Position, match.GetPlayer(1, 2)!.Position) = (new FPoint(x, y - 1), new FPoint(x, y), new FPoint(4, y));
    }

    private void BringBack(PlayerInstance holder)
    {
        var aims = _players.Where(mate => !mate.IsGoalkeeper || way != Way.DefenderStands)
            .OrderByDescending(static mate => mate.PosY).TakeWhile(mate => mate.PosY > holder.PosY);
        if (!aims.Any(mate => holder.EnqueueKickTo(mate.PosX, mate.PosY))) holder.EnqueueMoveTo(holder.PosX, holder.PosY + 1);
    }
}
