/*
 * Sets up the type, default and limits of a MultiVal for derived classes. Each numeric overload
 * turns its default into text, lets DeclareRange record it, and keeps the returned limits in the
 * field of its own type, where the matching typed assignment finds them. Overloads with limits
 * also turn on IsRangeSet; a value declared by type alone takes typed assignments of other types
 * too, and unlimited.
 */
namespace Zendria.Client.Services;

public partial class MultiVal
{
    public int MinInt => _intRange.Min;

    public int MaxInt => _intRange.Max;

    public long MinLong => _longRange.Min;

    public long MaxLong => _longRange.Max;

    public float MinFloat => _floatRange.Min;

    public float MaxFloat => _floatRange.Max;

    public double MinDouble => _doubleRange.Min;

    public double MaxDouble => _doubleRange.Max;

    /// <summary>The default is not held against the limits.</summary>
    protected void Declare(MultiValType type, string defaultValue)
    {
        // The current value starts out as the default, so declaring discards whatever was set
        // before.
        ValueType = type;
        _defaultValue = defaultValue;
        _rawValue = defaultValue;
    }

    protected void Declare(int defaultValue, int min, int max) =>
        _intRange = DeclareRange(MultiValType.Integer, InvariantText.Of(defaultValue), min, max);

    protected void Declare(long defaultValue, long min, long max) =>
        _longRange = DeclareRange(MultiValType.Long, InvariantText.Of(defaultValue), min, max);

    protected void Declare(float defaultValue, float min, float max) =>
        _floatRange = DeclareRange(MultiValType.Float, InvariantText.Of(defaultValue), min, max);

    protected void Declare(double defaultValue, double min, double max) =>
        _doubleRange = DeclareRange(MultiValType.Double, InvariantText.Of(defaultValue), min, max);

    protected void Declare(string defaultValue, int maximumLength)
    {
        Declare(MultiValType.String, defaultValue);
        // Only assignments through AsString are cut to this length; LoadText and the default may
        // exceed it.
        _maxLength = maximumLength;
        IsRangeSet = true;
    }

    /// <summary>Takes a text as it is, whatever the type.</summary>
    internal void LoadText(string text) => _rawValue = text;

    private ValueRange<T> DeclareRange<T>(MultiValType type, string defaultValue, T min, T max)
        where T : IComparable<T>
    {
        Declare(type, defaultValue);
        IsRangeSet = true;
        return new ValueRange<T>(min, max);
    }
}
