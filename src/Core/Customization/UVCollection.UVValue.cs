/*
 * Parses a texture coordinate, converts it to pixels and writes it in the notation that it came
 * in. FromText decides by the slash: "1/4" keeps its two integers, "0.25" is a plain number.
 * Fractions go through integer arithmetic in WholePixel, plain numbers through ScalarF. The
 * notation counts in equality too.
 */
using System.Globalization;

namespace Zendria.Core.Customization;

public sealed partial class UVCollection
{
    /// <summary>A texture coordinate that remembers whether it was written as a fraction or as a number.</summary>
    public sealed class UVValue : IEquatable<UVValue>
    {
        private readonly int _over = 1;
        private readonly int _under = 1;
        private readonly bool _isFraction;

        public UVValue(double value)
        {
            ScalarD = value;
            ScalarF = (float)value;
        }

        /// <summary>
        /// ScalarD takes over the float's rounding: 0.1f gives about 0.10000000149, so the value
        /// doesn't equal one made from the double 0.1.
        /// </summary>
        public UVValue(float value)
        {
            ScalarD = value;
            ScalarF = value;
        }

        /// <summary>
        /// The divisor must not be 0. FromText sees to that; other callers have to do it
        /// themselves, as WholePixel divides by it.
        /// </summary>
        public UVValue(int over, int under)
        {
            (_over, _under, _isFraction) = (over, under, true);
            ScalarD = (double)over / under;
            ScalarF = (float)over / under;
        }

        public int FractionOver => _isFraction ? _over : 0;

        public int FractionUnder => _isFraction ? _under : 0;

        public float ScalarF { get; }

        public double ScalarD { get; }

        public static UVValue? FromText(string text)
        {
            if (text.Contains('/'))
                return FractionFromText(text.Split('/'));
            // Infinity and NaN can be parsed but are no coordinates, hence the test for a finite
            // number.
            return double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number)
                ? new UVValue(number)
                : null;
        }

        /// <summary>The coordinate as a whole pixel of a texture that is <paramref name="length"/> pixels long.</summary>
        public int GetPixelFor(int length, bool subOne) => WholePixel(length) - (_isFraction && subOne ? 1 : 0);

        /// <summary>
        /// Snaps to a pixel's edge: 1/3 of 1024 is pixel 341, which gives 341/1024, about 0.33301,
        /// rather than 0.33333.
        /// </summary>
        public float GetUVFor(int length) => (float)WholePixel(length) / length;

        /// <summary>
        /// Fractions aren't reduced: 1/2 equals neither 2/4 nor 0.5.
        /// </summary>
        public bool Equals(UVValue? other) => other is not null && _isFraction == other._isFraction
            && (_isFraction ? (_over, _under) == (other._over, other._under) : ScalarD.Equals(other.ScalarD));

        public override bool Equals(object? obj) => Equals(obj as UVValue);

        /// <summary>
        /// Equal fractions have equal quotients, so hashing ScalarD agrees with Equals; 1/2 and 2/4
        /// merely collide.
        /// </summary>
        public override int GetHashCode() => HashCode.Combine(_isFraction, ScalarD);

        public override string ToString() =>
            _isFraction ? $"{_over}/{_under}" : ScalarD.ToString(CultureInfo.InvariantCulture);

        private static UVValue? FractionFromText(string[] parts) =>
            parts.Length == 2 && TryInteger(parts[0], out var over) && TryInteger(parts[1], out var under) && under != 0
                ? new UVValue(over, under)
                : null;

        private static bool TryInteger(string text, out int value) =>
            int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

        /// <summary>
        /// Multiplies before dividing to keep precision, and as long because the product can exceed
        /// an int. Both ways cut towards zero. 1/4 of 1024 is 256, from which GetPixelFor with
        /// subOne makes 255, the last pixel before that edge.
        /// </summary>
        private int WholePixel(int length) =>
            _isFraction ? (int)((long)length * _over / _under) : (int)(length * ScalarF);
    }
}
