/*
 * Holds a value as invariant text and parses it again on each typed read. Reads try the current
 * text, then the default, then fall back to zero or false. Typed assignments go through Accepts,
 * which checks the type once limits are set, and are then limited before they are formatted back
 * to text. The Set methods and LoadText write the text directly, past both checks. SettingsManager
 * stores and backs up preferences through this text form.
 */
using System.Globalization;

namespace Zendria.Client.Services;

/// <summary>
/// One value, kept as text, with a view for every type. A text that doesn't suit a view gives the default.
/// </summary>
public partial class MultiVal
{
    private string _rawValue = "";
    private string _defaultValue = "";
    private int _maxLength;
    private ValueRange<int> _intRange;
    private ValueRange<long> _longRange;
    private ValueRange<float> _floatRange;
    private ValueRange<double> _doubleRange;

    public MultiVal()
    {
    }

    public MultiVal(MultiVal other) => SetTo(other);

    /// <summary>
    /// The constructors from plain values leave ValueType at String, the zero of its enum, and set
    /// no limits, so such an object accepts typed assignments of any type.
    /// </summary>
    public MultiVal(int value) => SetInt(value);

    public MultiVal(long value) => SetLong(value);

    public MultiVal(float value) => SetFloat(value);

    public MultiVal(double value) => SetDouble(value);

    public MultiVal(bool value) => SetBool(value);

    public MultiVal(string value) => _rawValue = value;

    public MultiValType ValueType { get; private set; }

    /// <summary>Typed assignments are limited, and only the declared type may be assigned.</summary>
    public bool IsRangeSet { get; private set; }

    public bool HasValue => _rawValue.Length > 0;

    public int AsInt
    {
        get => ParseNumber<int>();
        set => Assign(MultiValType.Integer, value, _intRange, InvariantText.Of, "multival");
    }

    public long AsLong
    {
        get => ParseNumber<long>();
        set => Assign(MultiValType.Long, value, _longRange, InvariantText.Of, "preference");
    }

    public float AsFloat
    {
        get => ParseNumber<float>();
        set => Assign(MultiValType.Float, value, _floatRange, InvariantText.Of, "multival");
    }

    public double AsDouble
    {
        get => ParseNumber<double>();
        set => Assign(MultiValType.Double, value, _doubleRange, InvariantText.Of, "preference");
    }

    public string AsString
    {
        get => _rawValue;
        set
        {
            // The type is checked first, so a limited number refuses text altogether; only a
            // limited String is cut to its length.
            if (Accepts(MultiValType.String, value, "multival"))
                _rawValue = IsRangeSet && value.Length > _maxLength ? value[.._maxLength] : value;
        }
    }

    public bool AsBool
    {
        // A text that is no bool, such as an empty one, falls through to the default and at last
        // to false.
        get => InvariantText.ParseBool(_rawValue) ?? InvariantText.ParseBool(_defaultValue) ?? false;
        set => SetBool(value);
    }

    public void ResetToDefault() => _rawValue = _defaultValue;

    /// <summary>Takes over everything: value, default, type and limits.</summary>
    public void SetTo(MultiVal other)
    {
        // Copying the type and limits with the text matters for backups: a restored preference
        // accepts the same assignments as before.
        _rawValue = other._rawValue;
        _defaultValue = other._defaultValue;
        ValueType = other.ValueType;
        IsRangeSet = other.IsRangeSet;
        _maxLength = other._maxLength;
        _intRange = other._intRange;
        _longRange = other._longRange;
        _floatRange = other._floatRange;
        _doubleRange = other._doubleRange;
    }

    /// <summary>
    /// The Set methods keep ValueType as it is and check neither type nor limits. AsBool assigns
    /// through SetBool, so it isn't checked either.
    /// </summary>
    public void SetInt(int value) => _rawValue = InvariantText.Of(value);

    public void SetLong(long value) => _rawValue = InvariantText.Of(value);

    public void SetFloat(float value) => _rawValue = InvariantText.Of(value);

    public void SetDouble(double value) => _rawValue = InvariantText.Of(value);

    public void SetBool(bool value) => _rawValue = InvariantText.Of(value);

    private void Assign<T>(MultiValType type, T value, ValueRange<T> range, Func<T, string> format, string holder)
        where T : IComparable<T>
    {
        // A refused value leaves the old text in place. With limits of 0 to 100, assigning 150
        // stores 100; without limits it stores 150.
        if (Accepts(type, value, holder)) _rawValue = format(IsRangeSet ? range.Clamp(value) : value);
    }

    private bool Accepts<T>(MultiValType type, T value, string holder)
    {
        if (!IsRangeSet || ValueType == type) return true;

        // A wrong type is logged and dropped rather than thrown, so the caller carries on with the
        // old value.
        EngineLog.Error(string.Create(
            CultureInfo.InvariantCulture,
            $"Assignment of {type} value ({value}) to non-{type.ToString().ToLowerInvariant()} ({ValueType}) {holder}"));
        return false;
    }

    /// <summary>
    /// With the text 1.5 and the default 0.75, AsInt fails on both and gives 0, while AsFloat gives
    /// 1.5.
    /// </summary>
    private T ParseNumber<T>() where T : struct, INumber<T> =>
        TryParse(_rawValue, out T value) || TryParse(_defaultValue, out value) ? value : T.Zero;

    /// <summary>
    /// The invariant culture keeps stored texts readable under any system language. Any also admits
    /// group separators and exponents, so 1,000 reads as 1000.
    /// </summary>
    private static bool TryParse<T>(string text, out T value) where T : struct, INumber<T> =>
        T.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out value);
}
