namespace Zendria.Core.Records.People;

/// <summary>An event that the backend reports. Sorts the earliest first.</summary>
public sealed class VorizaMessage : IComparable<VorizaMessage>
{
    public SimpleUser? Sender { get; set; }
    public bool Read { get; set; }
    public DateTime SendTime { get; set; }
    public string Type { get; set; } = null!;

    /// <summary>By type a text, an id or the JSON text of a record.</summary>
    public string Message { get; set; } = null!;

    public int CompareTo(VorizaMessage? other) => other is null ? 1 : SendTime.CompareTo(other.SendTime);
}
