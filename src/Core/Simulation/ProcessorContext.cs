using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

/// <summary>One run of the simulation: made for one turn and dropped afterwards.</summary>
internal sealed partial class ProcessorContext
{
    /// <summary>The binary form can't number more. Only endless chains of kicks come that far.</summary>
    private const int MaxSteps = 254;

    private readonly MatchSnapshot _match;
    private readonly GameRules _rules;

    /// <summary>Home players by index, then away players. Everything that goes through all players goes in this order.</summary>
    private readonly Actor[] _actors;

    private readonly PlayerTimeline[][] _lines;
    private readonly BallTimeline _ballLine;
    private readonly int[] _powerupCost = new int[2];
    private readonly MatchSnapshot.TeamStats[] _stats = [new(), new()];

    /// <summary>When the last player is done who does not wait for a kick.</summary>
    private readonly int _maxTimeline;

    /// <summary>How many steps the turn has, as far as it is known.</summary>
    private int _specualtiveMax;

    private readonly bool[] _goal = new bool[2];
    private readonly bool[] _foul = new bool[2];
    private int _lastKickTime = -1;
    private FPoint _kickStart = new(-1, -1);
    private PlayerInstance? _lastKicker;
    private PlayerInstance? _lastBallPossesion;

    public ProcessorContext(MatchSnapshot match)
    {
        _match = match;
        _rules = match.Rules;
        if (match.HomePenalty)
            PreparePenalty(0);
        else if (match.AwayPenalty)
            PreparePenalty(1);

        CheckPowerupCosts();
        _lines = [new PlayerTimeline[_rules.PlayerCount], new PlayerTimeline[_rules.PlayerCount]];
        _actors = new Actor[2 * _rules.PlayerCount];
        for (var i = 0; i < _actors.Length; i++)
        {
            var actor = CreateActor(PlayerAt(i));
            _actors[i] = actor;
            _lines[actor.Side][actor.Player.MatchPlayerID] = actor.Line;
            if (!actor.Powerup.ActionDelay)
                _maxTimeline = Math.Max(_maxTimeline, actor.Line.Length);
        }

        // When everybody waits for a kick, the turn still has a step.
        _specualtiveMax = Math.Max(_maxTimeline, 1);
        _ballLine = new BallTimeline(match);
        _lastBallPossesion = match.LastBallPossesion;
        _stats[0].TurnTime = match.HomeTurnTime;
        _stats[1].TurnTime = match.AwayTurnTime;
    }

    private PlayerInstance PlayerAt(int i) => PlayerAt(i / _rules.PlayerCount, i % _rules.PlayerCount);

    private PlayerInstance PlayerAt(int side, int i) =>
        _match.GetPlayer(side, i) ?? throw new TurnProcessingException($"There is no player {new MatchCode(side, i)} in the match.");

    /// <summary>Only the taker and the keeper play. A taker without a plan kicks to the middle of the goal.</summary>
    private void PreparePenalty(int takingSide)
    {
        for (var i = 1; i < _rules.PlayerCount; i++)
            PlayerAt(takingSide, i).ResetAction();

        var taker = PlayerAt(takingSide, 0);
        CancelPowerup(taker);
        if (!taker.IsKicking)
            taker.EnqueueKickTo(_rules.FieldWidth / 2, takingSide == 0 ? 0 : _rules.FieldLength - 1);

        for (var i = 0; i < _rules.PlayerCount; i++)
        {
            var defender = PlayerAt(1 - takingSide, i);
            if (defender.IsGoalkeeper)
                CancelPowerup(defender);
            else
                defender.ResetAction();
        }
    }

    private static void CancelPowerup(PlayerInstance player)
    {
        if (player.Action.PowerupID > 0)
            player.CancelPowerup();
    }

    private void CheckPowerupCosts()
    {
        for (var i = 0; i < 2 * _rules.PlayerCount; i++)
        {
            var player = PlayerAt(i);
            _powerupCost[player.MatchTeamID] += player.Action.Powerup.Cost;
            if (player.Action.PowerupID > 0)
                _stats[player.MatchTeamID].PowerupsUsed++;
            player.CalculateActionSteps();
        }
        CheckPowerupCost(0, "Home", _match.HomeTeam);
        CheckPowerupCost(1, "Away", _match.AwayTeam);
    }

    private void CheckPowerupCost(int side, string name, UserTeam team)
    {
        var available = _match.GetPowerupPts(side);
        if (_powerupCost[side] > available)
            throw new TurnProcessingException(
                $"{name} team is trying to use {_powerupCost[side]} powerup points, but only has {available}", side, team);
    }

    private Actor CreateActor(PlayerInstance player)
    {
        try
        {
            return new Actor(player, player.Action.Powerup, PlayerTimeline.ConstructFromAction(player, player.Action));
        }
        catch (Exception e)
        {
            throw new TurnProcessingException(
                $"[TURN {_match.TurnID}] Player timeline couldn't be constructed, invalid action ({player.MatchCode}):\n{e.Message}\n"
                + $"{player.BasePlayer.Type.Tag} | {player.PosX}, {player.PosY}{(player.BallPossesion ? "C" : "")} : {player.Action}", e);
        }
    }
}
