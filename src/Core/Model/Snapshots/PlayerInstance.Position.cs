namespace Zendria.Core.Model;

// The logical tile decides the game; the displayed one is where the player is drawn before the turn is applied.
public sealed partial class PlayerInstance
{
    /// <summary>The column, whether it is on the pitch or not.</summary>
    public int posX { get => _pos.X; set => _pos = new FPoint(value, _pos.Y); }

    /// <summary>The row, whether it is on the pitch or not.</summary>
    public int posY { get => _pos.Y; set => _pos = new FPoint(_pos.X, value); }

    /// <summary>As <see cref="posX"/>, but a value outside the pitch is ignored.</summary>
    public int PosX { get => _pos.X; set => _pos = new FPoint(IsColumn(value) ? value : _pos.X, _pos.Y); }

    /// <summary>As <see cref="posY"/>, but a value outside the pitch is ignored.</summary>
    public int PosY { get => _pos.Y; set => _pos = new FPoint(_pos.X, IsRow(value) ? value : _pos.Y); }

    public int VisX { get => _vis.X; set => _vis = new FPoint(IsColumn(value) ? value : _vis.X, _vis.Y); }

    public int VisY { get => _vis.Y; set => _vis = new FPoint(_vis.X, IsRow(value) ? value : _vis.Y); }

    public FPoint Position { get => _pos; set => _pos = value; }

    /// <summary>Whether this player holds the ball. Setting false does nothing.</summary>
    public bool BallPossesion
    {
        get => Match is not null && ReferenceEquals(Match.PlayerWithBall, this);
        set
        {
            if (value && Match is not null)
                Match.PlayerWithBall = this;
        }
    }

    public bool IsInOwnGoalArea => IsPositionInOwnGoalArea(PosX, PosY);

    public bool IsInOwnPenaltyArea => IsPositionInOwnPenaltyArea(PosX, PosY);

    public bool IsPositionInOwnGoalArea(int x, int y) => _rules.IsPositionInGoalArea(x, y, MatchTeamID);

    public bool IsPositionInOwnPenaltyArea(int x, int y) => _rules.IsPositionInPenaltyArea(x, y, MatchTeamID);

    private bool IsColumn(int x) => x >= 0 && x < _rules.FieldWidth;

    private bool IsRow(int y) => y >= 0 && y < _rules.FieldLength;

    private bool IsOnPitch(int x, int y) => IsColumn(x) && IsRow(y);
}
