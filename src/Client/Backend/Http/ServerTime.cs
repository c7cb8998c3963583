namespace Zendria.Client.Backend.Http;

/// <summary>
/// The time at the server, by which leagues begin, packs open and offers end. On another computer its clock may be minutes off
/// from the one here.
/// </summary>
/// <param name="own">The clock of this computer.</param>
public sealed class ServerTime(TimeProvider own) : TimeProvider
{
    /// <summary>Servers tell their time in whole seconds, and the line takes some, too.</summary>
    private static readonly TimeSpan s_tolerance = TimeSpan.FromSeconds(5);

    /// <summary>
    /// No honest server is further off, not even from a computer whose clock has begun again at 1970. From the last of all years on,
    /// nobody could reckon any more.
    /// </summary>
    private static readonly TimeSpan s_longestLead = TimeSpan.FromDays(36_500);

    // Replies come on several threads.
    private long _lead;

    public override long TimestampFrequency => own.TimestampFrequency;

    public override TimeZoneInfo LocalTimeZone => own.LocalTimeZone;

    public override DateTimeOffset GetUtcNow() => own.GetUtcNow().AddTicks(Volatile.Read(ref _lead));

    public override long GetTimestamp() => own.GetTimestamp();

    /// <param name="date">What a reply that has just come says.</param>
    public void Note(DateTimeOffset date)
    {
        var lead = date - own.GetUtcNow();
        if (lead.Duration() < s_longestLead && (date - GetUtcNow()).Duration() > s_tolerance) Volatile.Write(ref _lead, lead.Ticks);
    }
}
