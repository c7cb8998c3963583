/*
 * Names the units of time from Minutes = 0 up to Days = 2.
 */
namespace Zendria.Client.FrontEnd.Social.Leagues;

public sealed partial class CreateLeaguePanel
{
    public enum TimeUnit
    {
        Minutes,
        Hours,
        Days,
    }
}
