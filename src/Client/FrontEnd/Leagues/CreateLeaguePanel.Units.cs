namespace Zendria.Client.FrontEnd.Leagues;

// Both lengths are numbers in units that a press changes.
public sealed partial class CreateLeaguePanel
{
    private TimeUnit _regUnit = TimeUnit.Hours;
    private TimeUnit _playUnit = TimeUnit.Days;

    public static TimeSpan GetTimeSpan(TimeUnit unit, int value) => unit switch
    {
        TimeUnit.Minutes => TimeSpan.FromMinutes(value),
        TimeUnit.Hours => TimeSpan.FromHours(value),
        TimeUnit.Days => TimeSpan.FromDays(value),
        _ => TimeSpan.Zero,
    };

    // A new range counts as a change of the number, so that all is worked out again.
    public void OnRegistrationUnitChange()
    {
        (_regUnit, var most) = _regUnit switch
        {
            TimeUnit.Minutes => (TimeUnit.Hours, 72),
            TimeUnit.Hours => (TimeUnit.Days, 5),
            _ => (TimeUnit.Minutes, 180),
        };
        View.RegistrationUnitText.Text = Name(_regUnit);
        View.Registration.SetRange(1, most);
    }

    public void OnPlayUnitChange()
    {
        (_playUnit, var most) = _playUnit == TimeUnit.Hours ? (TimeUnit.Days, 30) : (TimeUnit.Hours, 72);
        View.PlayUnitText.Text = Name(_playUnit);
        View.Play.SetRange(1, most);
    }

    private static string Name(TimeUnit unit) => LocMan.Get($"LEAGUE_FORM_{unit.ToString().ToUpperInvariant()}");
}
