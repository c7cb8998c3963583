/*
 * Lists the units in which the form's two lengths are counted.
 */
namespace Zendria.Client.FrontEnd.Leagues;

public sealed partial class CreateLeaguePanel
{
    public enum TimeUnit
    {
        Minutes,
        Hours,
        Days,
    }
}
