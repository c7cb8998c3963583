/*
 * Describes the timing and sheet layout of an emote and converts it to and from JSON and a binary
 * block. The setters are private, so values change only through the constructors and the two
 * readers, which each replace the whole description. It only holds the data and does not play the
 * animation.
 */
namespace Zendria.Core.Model;

/// <summary>An animated emote: frames of a sprite sheet, numbered row by row from the top left.</summary>
public sealed class Sticker : GameEntity
{
    /// <summary>
    /// Takes the values as they are, with no check of ranges or of the frame count against the
    /// grid.
    /// </summary>
    public Sticker(string name, string tag, int startDelay, int frameCount, int frameTime, bool repeat, int framesX, int framesY)
    {
        Name = name;
        Tag = tag;
        StartDelay = startDelay;
        FrameCount = frameCount;
        FrameTime = frameTime;
        (Repeat, FramesX, FramesY) = (repeat, framesX, framesY);
    }

    public Sticker(JObject node) => DeserializeFromJSON(node);

    public Sticker(ByteBuffer bb) => DeserializeFromBinary(bb);

    public string Name { get; private set; } = "";

    /// <summary>Names the sticker and its sprite sheet.</summary>
    public string Tag { get; private set; } = "";

    /// <summary>Milliseconds before the first change of frame.</summary>
    public int StartDelay { get; private set; }

    /// <summary>
    /// Kept apart from the grid size, so the last row need not be full: 10 frames fit a sheet of 4
    /// by 3.
    /// </summary>
    public int FrameCount { get; private set; }

    /// <summary>Milliseconds.</summary>
    public int FrameTime { get; private set; }

    public bool Repeat { get; private set; }

    /// <summary>
    /// Frames in one row of the sheet. Counting from 0 with 4 in a row, frame 5 lies in column 5 %
    /// 4 = 1 and row 5 / 4 = 1.
    /// </summary>
    public int FramesX { get; private set; } = 1;

    public int FramesY { get; private set; } = 1;

    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        Name = bb.ReadString();
        Tag = bb.ReadString();
        // The start delay is read as a short but the frame time below with ReadByteSpec, though
        // both are milliseconds. A change of either call needs the same change in
        // SerializeToBinary.
        StartDelay = bb.ReadShort();
        FrameCount = bb.ReadByteSpec();
        FrameTime = bb.ReadByteSpec();
        Repeat = bb.ReadBool();
        FramesX = bb.ReadByteSpec();
        FramesY = bb.ReadByteSpec();
    }

    public override void DeserializeFromJSON(JObject node)
    {
        Name = node.StrValue("name");
        Tag = node.StrValue("tag");
        StartDelay = node.IntValue("startDelay");
        FrameCount = node.IntValue("frameCount");
        FrameTime = node.IntValue("frameTime");
        Repeat = node.BoolValue("repeat");
        FramesX = node.IntValue("framesX");
        FramesY = node.IntValue("framesY");
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        // Disposed as the method returns, after the last put, so the block is finished before the
        // caller gets the buffer back.
        using var block = bb.StartBlockWriter();
        bb.PutString(Name);
        bb.PutString(Tag);
        bb.PutShort(StartDelay);
        bb.PutByteSpec(FrameCount);
        bb.PutByteSpec(FrameTime);
        bb.PutBool(Repeat);
        bb.PutByteSpec(FramesX);
        bb.PutByteSpec(FramesY);
        return bb;
    }

    /// <summary>
    /// Builds a new object on each call, under the keys that DeserializeFromJSON reads. The numbers
    /// go in as plain integers, without the narrower types of the binary form.
    /// </summary>
    public override JObject SerializeToJSON() => new()
    {
        ["name"] = Name,
        ["tag"] = Tag,
        ["startDelay"] = StartDelay,
        ["frameCount"] = FrameCount,
        ["frameTime"] = FrameTime,
        ["repeat"] = Repeat,
        ["framesX"] = FramesX,
        ["framesY"] = FramesY,
    };
}
