namespace Zendria.Support.Lines;

/// <summary>What the parts of an evening count from.</summary>
public enum Moment
{
    Start,

    /// <summary>Both are at home, and free.</summary>
    Home,

    /// <summary>The backend has made a match of the two.</summary>
    Match,

    /// <summary>They plan a turn.</summary>
    Turn,

    Playback,

    /// <summary>The match is played out. With penalties it is so twice.</summary>
    Over,

    /// <summary>The first one has said yes to penalties.</summary>
    Vote,

    /// <summary>The first one has said yes to another match.</summary>
    Rematch,

    /// <summary>One has invited the other, and that one has accepted.</summary>
    Invitation,
    Acceptance,
}

/// <param name="Moment">What it counts from.</param>
/// <param name="Count">The first, the second...</param>
/// <param name="Seconds">After it.</param>
public sealed record When(Moment Moment, int Count, double Seconds)
{
    public override string ToString() => FormattableString.Invariant($"{Moment} {Count} + {Seconds:0.0}");
}

/// <summary>One thing that happens in an evening. Each can be left out.</summary>
/// <param name="Who">0 or 1.</param>
/// <param name="When">Deeds wait a while for their moment.</param>
public abstract record Part(int Who, When When);

/// <summary>What somebody does; see <see cref="EveningUser"/>.</summary>
public sealed record Deed(int Who, When When, string What, string Text = "") : Part(Who, When)
{
    public override string ToString() => $"{When}: {(Who == 0 ? 'A' : 'B')} {What} {Text}".TrimEnd();
}

/// <summary>What a line does.</summary>
/// <param name="Who">Whose line.</param>
/// <param name="When">It begins.</param>
/// <param name="Way">Towards the backend, or back.</param>
/// <param name="Trouble">Of which kind.</param>
/// <param name="Seconds">How long it lasts.</param>
/// <param name="Amount">Seconds of delay, bytes a second, or how many messages get lost.</param>
public sealed record Fault(int Who, When When, Way Way, Trouble Trouble, double Seconds, double Amount = 0) : Part(Who, When)
{
    public string Effect => FormattableString.Invariant($"{Trouble} {Way} {Seconds:0.0} s ({Amount:0.0})");

    public override string ToString() => $"{When}: {(Who == 0 ? 'A' : 'B')}'s line {Effect}";
}

[Flags]
public enum Way
{
    Up = 1,
    Down = 2,
    Both = Up | Down,
}

public enum Trouble
{
    /// <summary>All comes later.</summary>
    Slow,

    /// <summary>So many messages never arrive.</summary>
    Loses,

    /// <summary>Nothing arrives before the end, then all does.</summary>
    Stalls,

    /// <summary>Nothing arrives, and what was sent meanwhile never does.</summary>
    Drops,

    /// <summary>Whatever is on its way fails at once, and so does what is sent meanwhile.</summary>
    Breaks,

    /// <summary>Long answers take their time.</summary>
    Crawls,
}

/// <param name="Seed">Decides how the two play.</param>
/// <param name="GameTime">Of their matches, in seconds.</param>
/// <param name="Parts">In no order.</param>
public sealed record EveningPlan(int Seed, int GameTime, IReadOnlyList<Part> Parts);
