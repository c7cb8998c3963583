using System.Globalization;

namespace Zendria.Core.Model;

/// <summary>Names a player of a match by side (0 home, 1 away) and index: "H1", "A3", or "--" for none.</summary>
public struct MatchCode(int t, int p) : IEquatable<MatchCode>
{
    public static readonly MatchCode None = new(-1, -1);

    private const string NoneText = "--";
    private const byte NoneByte = byte.MaxValue;

    public int T { get; set; } = t;
    public int P { get; set; } = p;

    public readonly bool IsNone => T < 0 || P < 0;

    public static bool operator ==(MatchCode a, MatchCode b) => a.T == b.T && a.P == b.P;

    public static bool operator !=(MatchCode a, MatchCode b) => !(a == b);

    /// <summary>Strict, for trusted text. Received text is looked up through the match snapshot instead.</summary>
    public static MatchCode FromString(string code)
    {
        if (code == NoneText)
            return None;
        var side = code.StartsWith('H') ? 0 : code.StartsWith('A') ? 1
            : throw new ArgumentException("Match code must start with 'H' or 'A'");
        return new MatchCode(side, int.Parse(code.AsSpan(1), NumberStyles.Integer, CultureInfo.InvariantCulture) - 1);
    }

    /// <summary>Takes every byte as a player, 255 too; <see cref="ReadByte"/> knows the none code.</summary>
    public static MatchCode FromByte(byte b) => new(b >> 7, b & 0x7F);

    public void ReadByte(byte b) => this = b == NoneByte ? None : FromByte(b);

    public readonly byte ToByte() => IsNone ? NoneByte : unchecked((byte)((T << 7) + P));

    public readonly bool Equals(MatchCode other) => this == other;

    public override readonly bool Equals(object? obj) => obj switch
    {
        string text => ToString() == text,
        MatchCode other => this == other,
        _ => false,
    };

    public override readonly int GetHashCode() => (T << 7) + P;

    public override readonly string ToString() => IsNone ? NoneText : $"{(T == 0 ? 'H' : 'A')}{P + 1}";
}
