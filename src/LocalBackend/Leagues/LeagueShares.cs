namespace Zendria.LocalBackend.Leagues;

/// <summary>How a pot is split, in percent, as the form for new leagues shows it.</summary>
public sealed record LeagueShares(int Cut)
{
    public int First => Round((100 - Cut) * 0.6);
    public int Second => Round((100 - Cut) * 0.25);
    public int Third => 100 - Cut - First - Second;

    /// <param name="place">From 1.</param>
    public int Of(int place) => place switch { 1 => First, 2 => Second, 3 => Third, _ => 0 };

    private static int Round(double share) => (int)Math.Round(share, MidpointRounding.ToEven);
}
