using System.Diagnostics.CodeAnalysis;

namespace Zendria.Core.Model;

/// <summary>One player on the pitch: where he is, and what he does this turn.</summary>
public sealed partial class PlayerInstance : GameEntity
{
    /// <summary>Written in place of a plan that the receiver may not see. Never changed.</summary>
    public static readonly PlayerAction IdleAction = new(false, 0, 0, false, false, 0, 0, -1);

    private readonly GameRules _rules;
    private TeamPlayer? _player;
    private FPoint _pos;
    private FPoint _vis;

    public PlayerInstance(TeamPlayer player, int posX, int posY)
    {
        _player = player;
        _rules = player.Rules ?? throw new ArgumentException("The player has no rules.", nameof(player));
        _pos = new FPoint(posX, posY);
        _vis = _pos;
        calcMaxSteps();
    }

    /// <summary>The squad player. A match never keeps an instance without one.</summary>
    public TeamPlayer BasePlayer
    {
        get => _player ?? throw new InvalidOperationException($"{MatchCode} stands for no squad player.");
        set => _player = value;
    }

    [MemberNotNullWhen(true, nameof(_player))]
    public bool HasBasePlayer => _player is not null;

    public MatchSnapshot? Match { get; private set; }

    public MatchCode MatchCode { get; private set; } = MatchCode.None;

    /// <summary>The side: 0 home, 1 away.</summary>
    public int MatchTeamID => MatchCode.T;

    /// <summary>The place within the side.</summary>
    public int MatchPlayerID => MatchCode.P;

    public string StringID => $"{MatchCode} [{BasePlayer.SquadNumber}:{BasePlayer.Name}]";

    public bool IsGoalkeeper => BasePlayer.Type.IsGoalkeeper;

    public bool Goalkeeper => IsGoalkeeper;

    private bool IsAway => MatchTeamID == 1;

    public void setMatchInfo(MatchSnapshot match, int playerID, int teamID)
    {
        Match = match;
        MatchCode = new MatchCode(teamID, playerID);
    }

    public override string ToString() => StringID;
}
