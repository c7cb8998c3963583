/*
 * Reads and writes an action as JSON or as a binary block. Both forms carry targets only for what
 * the player does, and both readers overwrite flags, targets and power-up, so an instance can be
 * read into again without keeping its former plan. They end alike: a target with a negative
 * coordinate switches its part off, then the power-up object is looked up for the new ID.
 */
namespace Zendria.Core.Model;

public sealed partial class PlayerAction
{
    public PlayerAction(JObject json) => DeserializeFromJSON(json);

    public PlayerAction(ByteBuffer buffer) => DeserializeFromBinary(buffer);

    public void DeserializeFromJSON(JObject node)
    {
        // Half a target doesn't count. Setting the property to false also wipes an older target.
        IsMoving = node.HasKey("moveX") && node.HasKey("moveY");
        if (IsMoving)
            _moveTarget = new FPoint(node.IntValue("moveX"), node.IntValue("moveY"));

        IsKicking = node.HasKey("kickX") && node.HasKey("kickY");
        IsHighKicking = IsKicking && node.BoolValue("highKick");
        if (IsKicking)
            _kickTarget = new FPoint(node.IntValue("kickX"), node.IntValue("kickY"));

        _powerupID = node.IntValueOr("powerup", -1);
        DropNegativeTargets();
        pullPowerupObject();
    }

    public JObject SerializeToJSON()
    {
        var json = new JObject();
        if (IsMoving)
        {
            json["moveX"] = MoveTargetX;
            json["moveY"] = MoveTargetY;
        }

        if (IsKicking)
        {
            json["highKick"] = IsHighKicking;
            json["kickX"] = KickTargetX;
            json["kickY"] = KickTargetY;
        }

        // Without this key the reader falls back to -1.
        if (_powerupID >= 0)
            json["powerup"] = _powerupID;

        return json;
    }

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        IsMoving = bb.ReadBool();
        if (IsMoving)
            _moveTarget = new FPoint(bb.ReadByteSpec(), bb.ReadByteSpec());

        IsKicking = bb.ReadBool();
        // The writer puts this flag only for a kick. Without one, && skips the read, or all the
        // later values would shift.
        IsHighKicking = IsKicking && bb.ReadBool();
        if (IsKicking)
            _kickTarget = new FPoint(bb.ReadByteSpec(), bb.ReadByteSpec());

        // In this form 0 means no power-up, too.
        var powerup = bb.ReadByteSpec();
        _powerupID = powerup > 0 ? powerup : -1;
        DropNegativeTargets();
        pullPowerupObject();
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutBool(IsMoving);
        if (IsMoving)
        {
            bb.PutByteSpec(MoveTargetX);
            bb.PutByteSpec(MoveTargetY);
        }

        bb.PutBool(IsKicking);
        if (IsKicking)
        {
            bb.PutBool(IsHighKicking);
            bb.PutByteSpec(KickTargetX);
            bb.PutByteSpec(KickTargetY);
        }

        bb.PutByteSpec(_powerupID);
        return bb;
    }

    // The coordinates stay as they were read.
    private void DropNegativeTargets()
    {
        // Writes the fields, because the property setters would wipe the target: a move to (4,-1)
        // ends as no move, with the target still (4,-1).
        _moving &= _moveTarget is { X: >= 0, Y: >= 0 };
        _kicking &= _kickTarget is { X: >= 0, Y: >= 0 };
    }
}
