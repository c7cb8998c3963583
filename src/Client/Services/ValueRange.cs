namespace Zendria.Client.Services;

/// <summary>Limits of a number, both included.</summary>
internal readonly record struct ValueRange<T>(T Min, T Max) where T : IComparable<T>
{
    public T Clamp(T value)
    {
        if (value.CompareTo(Min) < 0) return Min;

        return value.CompareTo(Max) > 0 ? Max : value;
    }
}
