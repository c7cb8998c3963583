namespace Zendria.Core.Model;

/// <summary>
/// A small grid centred on a player's tile: 0 is out of reach, 1 in reach along the ground
/// (in a kick mask a low kick), 2 in reach on the straight line (a high kick).
/// </summary>
public sealed partial class MatrixMask : IJSONSerializable, IBinarySerializable
{
    private readonly int _fillValue;

    /// <summary>Column first: [x][y].</summary>
    private int[][] _values = [];

    public MatrixMask(int fill) => _fillValue = fill;

    public MatrixMask(int w, int h, int fill)
    {
        _fillValue = fill;
        Resize(w, h);
        foreach (var column in _values)
            Array.Fill(column, fill);
    }

    /// <param name="plainMatrix">Columns from left to right, each from top to bottom.</param>
    public MatrixMask(int[][] plainMatrix)
    {
        Resize(plainMatrix.Length, plainMatrix.Length == 0 ? 0 : plainMatrix[0].Length);
        for (var x = 0; x < Width; x++)
            Array.Copy(plainMatrix[x], _values[x], Height);
    }

    public MatrixMask(JObject node) => DeserializeFromJSON(node);

    public MatrixMask(JArray rows) => ReadRows(rows);

    public MatrixMask(ByteBuffer bb) => DeserializeFromBinary(bb);

    public int Width { get; private set; }

    public int Height { get; private set; }

    public int CenterX { get; private set; }

    public int CenterY { get; private set; }

    public int GetMaskValueUL(int x, int y, bool invert) =>
        Locate(x, y, invert) is { } cell ? _values[cell.X][cell.Y] : _fillValue;

    public int GetMaskValueC(int x, int y, bool invert) =>
        LocateFromCenter(x, y, invert) is { } cell ? _values[cell.X][cell.Y] : _fillValue;

    public void SetMaskValueUL(int x, int y, int val, bool invert) => Write(Locate(x, y, invert), val);

    public void SetMaskValueC(int x, int y, int val, bool invert) => Write(LocateFromCenter(x, y, invert), val);

    public bool inBounds(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height;

    /// <summary>The same mask in another size, the old grid centred in the new one. It has no step paths yet.</summary>
    public MatrixMask GetResized(int nW, int nH)
    {
        var resized = new MatrixMask(nW, nH, _fillValue);
        var left = (Width - nW) / 2;
        var top = (Height - nH) / 2;
        for (var x = 0; x < nW; x++)
        {
            for (var y = 0; y < nH; y++)
                resized._values[x][y] = GetMaskValueUL(left + x, top + y, false);
        }

        return resized;
    }

    private FPoint? Locate(int x, int y, bool invert)
    {
        if (!inBounds(x, y))
            return null;

        return invert ? new FPoint(Width - 1 - x, Height - 1 - y) : new FPoint(x, y);
    }

    private FPoint? LocateFromCenter(int x, int y, bool invert) =>
        x < -CenterX || x > CenterX || y < -CenterY || y > CenterY ? null : Locate(CenterX + x, CenterY + y, invert);

    private void Write(FPoint? cell, int value)
    {
        if (cell is { } found)
            _values[found.X][found.Y] = value;
    }

    private void Resize(int width, int height)
    {
        Width = width;
        Height = height;
        CenterX = width / 2;
        CenterY = height / 2;
        _values = new int[width][];
        for (var x = 0; x < width; x++)
            _values[x] = new int[height];
    }
}
