/*
 * Turns a league's four dates into a phase, its icon and a countdown text. PhaseAt tests the dates
 * from first to last, so it counts on them ascending. The bounds are inclusive: at exactly
 * RegistrationAvailableTo the phase is still Registration, with zero left.
 */
using Zendria.Core.Records.Competition;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

internal static class LeaguePhases
{
    /// <summary>The phase at a moment, and how long it will go on.</summary>
    public static (LeaguePhase Phase, TimeSpan Left) PhaseAt(this SimplePrivateLeague league, DateTime now) =>
        now <= league.RegistrationAvailableFrom ? (LeaguePhase.Announced, league.RegistrationAvailableFrom - now)
        : now <= league.RegistrationAvailableTo ? (LeaguePhase.Registration, league.RegistrationAvailableTo - now)
        : now <= league.OpenedFrom ? (LeaguePhase.Closed, league.OpenedFrom - now)
        : now <= league.OpenedTo ? (LeaguePhase.Played, league.OpenedTo - now)
        : (LeaguePhase.Over, TimeSpan.Zero);

    /// <summary>
    /// Announced and Closed share the clock, as in both one waits for the next date.
    /// </summary>
    public static Sprite Icon(this LeaguePhase phase) => phase switch
    {
        LeaguePhase.Registration => IconSet.Edit.Sprite,
        LeaguePhase.Played => IconSet.Ball.Sprite,
        LeaguePhase.Over => IconSet.Check.Sprite,
        _ => IconSet.Clock.Sprite,
    };

    /// <summary>Hours, minutes and seconds; days are left out.</summary>
    public static string ToClock(this TimeSpan span) => $@"{(span < TimeSpan.Zero ? TimeSpan.Zero : span):hh\:mm\:ss}";
}
