/*
 * Splits a binary glTF file into its JSON description and its binary data and hands out accessors
 * as plain arrays. The constructor checks the magic number, finds where the data begins and parses
 * the JSON. ReadFloats and ReadIntegers ask Describe for an accessor's layout, then let Read walk
 * the bytes while ReadNumber decodes one stored number at a time. Coordinates come out in the
 * file's own handedness, so callers have to convert them.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Zendria.Engine.Graphics3D;

/// <summary>The container of a binary glTF file: its description and typed views of its data.</summary>
internal sealed class GlbFile
{
    /// <summary>
    /// The 12 bytes of the file header and the 8 of the first chunk's header come before the JSON.
    /// </summary>
    private const int JsonStart = 20;
    private readonly byte[] _bytes;
    private readonly int _dataStart;

    public GlbFile(byte[] bytes)
    {
        if (bytes.Length < JsonStart || BinaryPrimitives.ReadUInt32LittleEndian(bytes) != 0x46546C67)
            throw new InvalidDataException("This is no binary glTF file.");
        // The data begins after the JSON and the 8-byte header of the next chunk: with 1000 bytes
        // of JSON, at 20 + 1000 + 8 = 1028.
        var length = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(12));
        (_bytes, _dataStart) = (bytes, JsonStart + length + 8);
        using var document = JsonDocument.Parse(bytes.AsMemory(JsonStart, length));
        // The document is disposed when the constructor ends and its elements die with it; the
        // clone lives on.
        Root = document.RootElement.Clone();
    }

    public JsonElement Root { get; }

    public IEnumerable<JsonElement> List(string name) =>
        Root.TryGetProperty(name, out var list) ? list.EnumerateArray() : [];

    /// <summary>All numbers of an accessor in order, whatever their stored type; normalised integers become 0 to 1.</summary>
    public float[] ReadFloats(int accessor)
    {
        var (type, count, width, normalized) = Describe(accessor);
        // A normalised byte of 51 becomes 51 / 255 = 0.2.
        var scale = normalized ? type switch { 5121 => 1f / 255, 5123 => 1f / 65535, _ => 1f } : 1f;
        return Read(accessor, type, count, width, (bytes, kind) => (float)ReadNumber(bytes, kind) * scale);
    }

    public int[] ReadIntegers(int accessor)
    {
        var (type, count, width, _) = Describe(accessor);
        // The numbers pass through double, which holds each 32-bit integer exactly; float would
        // round large ones.
        return Read(accessor, type, count, width, (bytes, kind) => (int)ReadNumber(bytes, kind));
    }

    private (int Type, int Count, int Width, bool Normalized) Describe(int index)
    {
        var accessor = Root.GetProperty("accessors")[index];
        var width = accessor.GetProperty("type").GetString() switch
        {
            "VEC2" => 2, "VEC3" => 3, "VEC4" => 4, "MAT4" => 16, _ => 1,
        };
        var normalized = accessor.TryGetProperty("normalized", out var flag) && flag.GetBoolean();
        return (accessor.GetProperty("componentType").GetInt32(), accessor.GetProperty("count").GetInt32(), width, normalized);
    }

    private T[] Read<T>(int index, int type, int count, int width, NumberReader<T> read)
    {
        var result = new T[count * width];
        var accessor = Root.GetProperty("accessors")[index];
        // glTF lets an accessor go without a view; its numbers are then zeros, as in the new
        // array.
        if (!accessor.TryGetProperty("bufferView", out var viewIndex)) return result;

        var view = Root.GetProperty("bufferViews")[viewIndex.GetInt32()];
        var size = type switch { 5120 or 5121 => 1, 5122 or 5123 => 2, _ => 4 };
        var start = _dataStart + Optional(view, "byteOffset", 0) + Optional(accessor, "byteOffset", 0);
        // Without a stride the elements are tightly packed. For VEC3 floats with a stride of 32,
        // number 4 is the y of the second element, 1 * 32 + 1 * 4 = 36 bytes after the start.
        var stride = Optional(view, "byteStride", size * width);
        for (var i = 0; i < result.Length; i++)
            result[i] = read(_bytes.AsSpan(start + i / width * stride + i % width * size, size), type);
        return result;
    }

    private static double ReadNumber(ReadOnlySpan<byte> bytes, int type) => type switch
    {
        5120 => (sbyte)bytes[0],
        5121 => bytes[0],
        5122 => MemoryMarshal.Read<short>(bytes),
        5123 => MemoryMarshal.Read<ushort>(bytes),
        5125 => MemoryMarshal.Read<uint>(bytes),
        _ => MemoryMarshal.Read<float>(bytes),
    };

    private static int Optional(JsonElement element, string name, int otherwise) =>
        element.TryGetProperty(name, out var value) ? value.GetInt32() : otherwise;

    private delegate T NumberReader<T>(ReadOnlySpan<byte> bytes, int type);
}
