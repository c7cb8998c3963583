/*
 * Converts a mask to and from JSON and binary. Both readers check the dimensions first, then call
 * Resize and fill the cells, so a table of the wrong shape is refused before the mask changes. The
 * binary form puts width and height ahead of the cells, while JSON implies them by its nested
 * arrays.
 */
namespace Zendria.Core.Model;

// Both forms list the cells row by row, although they are kept by column.
public sealed partial class MatrixMask
{
    /// <summary>What the binary form can tell. The paths of a larger mask would also fill the memory.</summary>
    private const int MaxSide = 254;

    public void DeserializeFromJSON(JObject node)
    {
        if (node["matrix"] is not JArray rows)
            throw new DeserializationException("JSON node was null", typeof(MatrixMask), node);

        ReadRows(rows);
    }

    public JObject SerializeToJSON()
    {
        // Picks cell y out of each column to make row y: a mask 3 wide and 2 high gives two arrays
        // of three.
        var rows = Enumerable.Range(0, Height).Select(y => new JArray(_values.Select(column => column[y])));
        return new JObject { ["matrix"] = new JArray(rows) };
    }

    public void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        int width = bb.ReadByteSpec();
        int height = bb.ReadByteSpec();
        if (width < 1 || height < 1)
        {
            throw new DeserializationException(
                $"Width ({width}) or height ({height}) is not >0", typeof(MatrixMask), block);
        }

        Resize(width, height);
        // The row loop has to be the outer one, as in SerializeToBinary, or the cells would land
        // transposed.
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                _values[x][y] = bb.ReadByteSpec();
        }
    }

    public ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutByteSpec(Width);
        bb.PutByteSpec(Height);
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
                bb.PutByteSpec(_values[x][y]);
        }

        return bb;
    }

    private void ReadRows(JArray rows)
    {
        if (rows.Count == 0)
            throw new DeserializationException("Height was 0", typeof(MatrixMask), rows);

        // The first row sets the width. If it is not an array the width is 0, and the check below
        // refuses it.
        var width = (rows[0] as JArray)?.Count ?? 0;
        // Longer rows pass and their surplus is ignored, shorter ones fail: lengths 3, 4, 3 give a
        // width of 3, but 3, 2 is refused.
        if (Math.Max(width, rows.Count) > MaxSide || rows.Any(row => row is not JArray cells || cells.Count < width))
        {
            throw new DeserializationException(
                $"The mask is not a table of at most {MaxSide} x {MaxSide} cells", typeof(MatrixMask), rows);
        }

        Resize(width, rows.Count);
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
                _values[x][y] = rows[y].ElementAt(x).IntValue();
        }
    }
}
