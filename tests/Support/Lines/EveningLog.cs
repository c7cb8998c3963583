using System.Globalization;

namespace Zendria.Support.Lines;

/// <summary>All that happens in an evening, in its order.</summary>
public sealed class EveningLog(TimeProvider clock)
{
    private readonly DateTimeOffset _start = clock.GetUtcNow();
    private readonly List<Entry> _entries = [];

    /// <param name="Seconds">Since the beginning.</param>
    /// <param name="Who">A, B, or nobody.</param>
    /// <param name="Kind">What the text is.</param>
    public sealed record Entry(double Seconds, string Who, string Kind, string Text)
    {
        /// <summary>Its text without figures, which makes it one of many.</summary>
        public string Gist => string.Concat(Text.TakeWhile(static letter => !char.IsAsciiDigit(letter))).TrimEnd();

        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Seconds,7:0.00} {Who,-1} {Kind,-12} {Text}");
    }

    public IReadOnlyList<Entry> Entries => _entries;

    public double Seconds => SecondsAt(clock.GetUtcNow());

    public double SecondsAt(DateTimeOffset time) => (time - _start).TotalSeconds;

    /// <summary>The same for evenings that went the same way.</summary>
    public long Hash { get; private set; }

    public void Add(string who, string kind, string text)
    {
        _entries.Add(new(Seconds, who, kind, text));
        if (kind == "log") return;
        Hash = SeededChance.Mix(Hash, (long)(Seconds * 1000));
        foreach (var letter in $"{who}{kind}{text}") Hash = SeededChance.Mix(Hash, letter);
    }
}
