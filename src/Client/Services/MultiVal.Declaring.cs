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
        ValueType = type;
        _defaultValue = defaultValue;
        _rawValue = defaultValue;
    }

    protected void Declare(int defaultValue, int min, int max)
    {
        Declare(MultiValType.Integer, InvariantText.Of(defaultValue));
        _intRange = new ValueRange<int>(min, max);
        IsRangeSet = true;
    }

    protected void Declare(long defaultValue, long min, long max)
    {
        Declare(MultiValType.Long, InvariantText.Of(defaultValue));
        _longRange = new ValueRange<long>(min, max);
        IsRangeSet = true;
    }

    protected void Declare(float defaultValue, float min, float max)
    {
        Declare(MultiValType.Float, InvariantText.Of(defaultValue));
        _floatRange = new ValueRange<float>(min, max);
        IsRangeSet = true;
    }

    protected void Declare(double defaultValue, double min, double max)
    {
        Declare(MultiValType.Double, InvariantText.Of(defaultValue));
        _doubleRange = new ValueRange<double>(min, max);
        IsRangeSet = true;
    }

    protected void Declare(string defaultValue, int maximumLength)
    {
        Declare(MultiValType.String, defaultValue);
        _maxLength = maximumLength;
        IsRangeSet = true;
    }

    /// <summary>Takes a text as it is, whatever the type.</summary>
    internal void LoadText(string text) => _rawValue = text;
}
