/*
 * Fills one row of a list of leagues, either with a title or with a league. pullData draws the
 * whole row, and afterwards OnFrame has UpdateText renew only the phase and the time left, about
 * once a second. A click on a league opens its details.
 */
using System.Globalization;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A league with the time that is left to join or play it, or a title.</summary>
public sealed class LeagueNameItem : QovListItem<LeaguesPanel.LeagueContainer>
{
    private static readonly Color s_full = Theme.Colors.BerryDeep;

    private float _lastUpdate;

    private LeagueRowView View => field ??= new(Object, OnClick);

    /// <summary>
    /// From one day on only whole days count, so 2 days and 5 hours give 2. Less than a day is
    /// shown as a clock.
    /// </summary>
    public static string SpanString(TimeSpan span) => span.Days >= 1 ? LocMan.Format("LEAGUE_DAY_SPAN", span.Days) : span.ToClock();

    public void OnClick()
    {
        if (MyItem.league is { } league) LeagueDetailsPanel.Open(league);
    }

    public void UpdateText()
    {
        if (MyItem.league is not { } league) return;
        var (phase, left) = league.PhaseAt(CoreClock.UtcNow);
        View.Status.Sprite = phase.Icon();
        View.Description.Text = phase == LeaguePhase.Over ? LocMan.Get("LEAGUE_DONE") : LocMan.Format(Describe(phase, league), SpanString(left));
    }

    protected override void pullData()
    {
        // Also called without a title, before the league is drawn. If an item has both, the title
        // wins.
        View.ShowTitle(MyItem.title);
        if (string.IsNullOrEmpty(MyItem.title) && MyItem.league is { } league)
        {
            View.ShowLeague(league, MyItem.myLeage);
            ShowPlayers(league);
            UpdateText();
        }
        // A row just drawn is up to date, so its next update is due in a second.
        _lastUpdate = Object.Scene.App.Clock.RealTime;
    }

    protected override void OnFrame()
    {
        // Rows with a title get here too, but UpdateText returns at once for an item without a
        // league.
        if (App.Clock.RealTime - _lastUpdate <= 1) return;
        _lastUpdate = App.Clock.RealTime;
        UpdateText();
    }

    /// <summary>
    /// UpdateText deals with a league that is over before it asks, so the last case is the one
    /// being played. During registration the text mentions joining only to someone who isn't in and
    /// finds a free place.
    /// </summary>
    private string Describe(LeaguePhase phase, SimplePrivateLeague league) => phase switch
    {
        LeaguePhase.Announced => "LEAGUE_REG_OPENS_IN",
        LeaguePhase.Registration => MyItem.myLeage || league.AvailablePlaces < 1 ? "LEAGUE_REG_CLOSES_IN" : "LEAGUE_REG_JOIN_CLOSES_IN",
        LeaguePhase.Closed => "LEAGUE_REG_CLOSED",
        _ => MyItem.myLeage ? "LEAGUE_PLAY_NOW_ENDS_IN" : "LEAGUE_PHASE_ENDS_IN",
    };

    /// <summary>Who is in, and while others can join also how many still can.</summary>
    private void ShowPlayers(SimplePrivateLeague league)
    {
        var (now, joined) = (CoreClock.UtcNow, league.MaxPlayers - league.AvailablePlaces);
        // The start belongs to the registration, its end doesn't. Outside of it the free places
        // are passed as null. With 10 places and 3 free, 7 have joined.
        var isOpen = now >= league.RegistrationAvailableFrom && now < league.RegistrationAvailableTo;
        View.ShowPlayers(joined, isOpen ? league.AvailablePlaces : null, league.AvailablePlaces == 0 && !MyItem.myLeage ? s_full : Color.White);
    }
}
