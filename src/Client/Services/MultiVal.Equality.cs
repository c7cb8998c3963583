/*
 * Compares a MultiVal with another one or with a plain value. Two of the same declared type are
 * compared by what they parse to, two of different types by their raw texts.
 */
using System.Runtime.CompilerServices;

namespace Zendria.Client.Services;

public partial class MultiVal
{
    /// <summary>
    /// A plain value needs the matching declared type: a MultiVal declared Integer with the text 5
    /// equals the number 5, while one declared String with that text equals only the string.
    /// </summary>
    public override bool Equals(object? obj) => obj switch
    {
        MultiVal other when other.ValueType == ValueType => EqualsSameType(other),
        MultiVal other => _rawValue == other._rawValue,
        int value => ValueType == MultiValType.Integer && AsInt == value,
        long value => ValueType == MultiValType.Long && AsLong == value,
        float value => ValueType == MultiValType.Float && AsFloat.Equals(value),
        double value => ValueType == MultiValType.Double && AsDouble.Equals(value),
        bool value => ValueType == MultiValType.Bool && AsBool == value,
        string value => ValueType == MultiValType.String && _rawValue == value,
        _ => false,
    };

    /// <summary>By identity: the value changes while the object may be a key.</summary>
    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    /// <summary>
    /// Parsing makes the Integer texts 7 and 07 equal, and Equals, unlike ==, makes NaN equal to
    /// NaN.
    /// </summary>
    private bool EqualsSameType(MultiVal other) => ValueType switch
    {
        MultiValType.Integer or MultiValType.Enum => AsInt == other.AsInt,
        MultiValType.Long => AsLong == other.AsLong,
        MultiValType.Float => AsFloat.Equals(other.AsFloat),
        MultiValType.Double => AsDouble.Equals(other.AsDouble),
        MultiValType.Bool => AsBool == other.AsBool,
        _ => _rawValue == other._rawValue,
    };
}
