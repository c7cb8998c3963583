namespace Zendria.LocalBackend.World;

/// <summary>The calendar of the seasons: rounds of a few days, each with a pause at its end.</summary>
public sealed class Rounds(GameWorld world)
{
    private WorldData.RoundData Data => world.Data.Round;

    private long First => new DateTimeOffset(Data.First, TimeSpan.Zero).ToUnixTimeMilliseconds();

    public long Current => (world.Now - First) / (Data.Hours * Hour);

    public long Pause => Data.PauseHours * Hour;

    public long Opening(long round) => First + (round * Data.Hours * Hour);

    public long Closing(long round) => Opening(round + 1) - Pause;
}
