/*
 * Stores one player's plan as two independent parts, a run and a kick, each a flag with a target
 * tile, plus a power-up. Clearing a flag through its property sets the target back to (-1,-1), but
 * setting a target doesn't raise the flag, so callers set both. The power-up is kept twice, as an
 * ID and as its definition; code that writes the ID field directly must refresh or clear the
 * definition, since PowerupID prefers the definition's ID.
 */
using System.Diagnostics.CodeAnalysis;

namespace Zendria.Core.Model;

/// <summary>What one player is told to do in one turn: run, kick, and use a power-up.</summary>
public sealed partial class PlayerAction : IJSONSerializable, IBinarySerializable
{
    private static readonly FPoint s_nowhere = new(-1, -1);

    private bool _moving;
    private bool _kicking;
    private int _powerupID = -1;
    private FPoint _moveTarget = s_nowhere;
    private FPoint _kickTarget = s_nowhere;
    private PowerupDefinition? _powerup;

    public PlayerAction()
    {
    }

    public PlayerAction(PlayerAction other) => CopyFrom(other);

    public PlayerAction(
        bool move, int moveTargetX, int moveTargetY,
        bool kick, bool highKick, int kickTargetX, int kickTargetY,
        int powerupID)
    {
        // Writes the fields, so the targets are kept as given even where a flag is false.
        _moving = move;
        _moveTarget = new FPoint(moveTargetX, moveTargetY);
        _kicking = kick;
        IsHighKicking = highKick;
        _kickTarget = new FPoint(kickTargetX, kickTargetY);
        _powerupID = powerupID;
        pullPowerupObject();
    }

    public bool IsMoving
    {
        get => _moving;
        set
        {
            _moving = value;
            if (!value)
                _moveTarget = s_nowhere;
        }
    }

    public bool IsKicking
    {
        get => _kicking;
        set
        {
            _kicking = value;
            if (!value)
                _kickTarget = s_nowhere;
        }
    }

    /// <summary>Has a meaning only while <see cref="IsKicking"/>.</summary>
    public bool IsHighKicking { get; set; }

    public bool IsIdle
    {
        // A power-up alone still counts as idle.
        get => !_moving && !_kicking;
        set
        {
            // Only true has an effect, and it leaves the power-up and the high-kick flag alone.
            if (value)
            {
                IsMoving = false;
                IsKicking = false;
            }
        }
    }

    public FPoint MoveTarget { get => _moveTarget; set => _moveTarget = value; }

    public FPoint KickTarget { get => _kickTarget; set => _kickTarget = value; }

    public int MoveTargetX { get => _moveTarget.X; set => _moveTarget = new FPoint(value, _moveTarget.Y); }

    public int MoveTargetY { get => _moveTarget.Y; set => _moveTarget = new FPoint(_moveTarget.X, value); }

    public int KickTargetX { get => _kickTarget.X; set => _kickTarget = new FPoint(value, _kickTarget.Y); }

    public int KickTargetY { get => _kickTarget.Y; set => _kickTarget = new FPoint(_kickTarget.X, value); }

    public int PowerupID
    {
        get => _powerup?.ID ?? _powerupID;
        set
        {
            // IDs below -1 become -1, the value for no power-up.
            _powerupID = Math.Max(value, -1);
            pullPowerupObject();
        }
    }

    /// <summary>Always a power-up of the default rules, whatever rules the match has.</summary>
    [AllowNull]
    public PowerupDefinition Powerup
    {
        get
        {
            // Tries again here, because default rules may have been set after the ID was.
            if (_powerup is null)
                pullPowerupObject();

            return _powerup ?? throw new InvalidOperationException(
                "Powerup object requested, but no default GameRules exist. Create and .SetAsDefault() some GameRules.");
        }
        set
        {
            // Clears the old choice first, so null ends as no power-up. A given object is then
            // stored as it is, without a lookup.
            PowerupID = -1;
            if (value is not null)
            {
                _powerupID = value.ID;
                _powerup = value;
            }
        }
    }

    public void CopyFrom(PlayerAction other)
    {
        // Copies fields, not properties, so a target survives even when its flag is false. The
        // power-up is looked up afresh by its ID, not taken from the other action.
        _moving = other._moving;
        _kicking = other._kicking;
        IsHighKicking = other.IsHighKicking;
        _moveTarget = other._moveTarget;
        _kickTarget = other._kickTarget;
        _powerupID = other._powerupID;
        pullPowerupObject();
    }

    public void Reset()
    {
        IsIdle = true;
        IsHighKicking = false;
        _powerupID = -1;
        // Drops the object, too, or PowerupID would go on returning its ID.
        _powerup = null;
    }

    /// <summary>Looks the chosen power-up up in the default rules, if there are any.</summary>
    public void pullPowerupObject() => _powerup = GameRules.DefaultRules?.GetPowerup(_powerupID);

    public override string ToString()
    {
        var move = IsMoving ? $"MOVE to {MoveTargetX}, {MoveTargetY} {(IsKicking ? "+ " : "")}" : "";
        var kick = IsKicking ? $"{(IsHighKicking ? "HIGH" : "LOW")} KICK to {KickTargetX}, {KickTargetY} " : "";
        return $"ACTION {{ {move}{kick}}}";
    }
}
