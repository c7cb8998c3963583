using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>One league with its table, and what the user can do there now.</summary>
public sealed partial class LeagueDetailsPanel : PushedPanel
{
    public const string KEY_League = "league";

    private const double FreshMinutes = 1;

    private SimplePrivateLeague? _myLeague;
    private VorizaPrivateLeague? _detailedLeague;
    private LeaguePhase? _phase;
    private float _lastUpdate;
    private float _lastPull;

    /// <summary>From there on the table stays where the user moves it.</summary>
    private bool _hasShownPlace;

    private LeagueDetailsView View => field ??= new(Object);

    private SimplePrivateLeague League => Need(_myLeague);

    private bool IsMember => Session.PrivateLeagues.IsUserIn(League.Id);

    private static IUserSession Session => Need(IUserSession.Current);

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public static void Open(SimplePrivateLeague league) => UIManager.PushPanel("league", new Dictionary<string, object?> { [KEY_League] = league });

    public static string SpanString(TimeSpan span) =>
        span.Days < 1 ? span.ToClock() : $"{LocMan.Format("LEAGUE_DAY_SPAN_NOM", span.Days)} +\n{span.ToClock()}";

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        (_myLeague, _phase) = ((SimplePrivateLeague)Need(data[KEY_League]), null);
        if (type != SwitchType.Pop) _hasShownPlace = false;
        // The details don't say whether there is a passcode. Of a league that is in no list yet, this record does.
        if (!Session.PrivateLeagues.PrivateLeagues.Contains(_myLeague)) Session.PrivateLeagues.PutSimpleLeague(_myLeague);
        PullData();
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnBack;
        View.Purse.Clicked += PlayPanel.OnMoney;
        View.Join.Clicked += OnJoin;
        View.Leave.Clicked += OnLeave;
        View.PlayNow.Clicked += OnPlayNow;
        View.Prizes.Clicked += OnViewPrize;
        View.Scores.itemsCreated += ShowOwnPlace;
    }

    protected override void OnFrame()
    {
        if (_myLeague is null) return;
        if (App.Clock.RealTime - _lastUpdate > 1) UpdateText();
        if (App.Clock.RealTime - _lastPull > LeaguesPanel.ReloadTime) Reload();
    }

    /// <summary>Whoever isn't in the league sees its best.</summary>
    private void ShowOwnPlace()
    {
        if (_hasShownPlace || View.Scores.Count == 0) return;
        View.Scores.ShowRow(Math.Max(0, View.Scores.ItemControllers.ToList().FindIndex(static row => row.MyItem.UserId == Session.UserID)));
        _hasShownPlace = true;
    }

    /// <summary>Others come and play while the user watches. Nobody waits for this answer, so nobody is told if there is none.</summary>
    private void Reload()
    {
        _lastPull = App.Clock.RealTime;
        Session.GetLeagueScoreboard(League.Id, response =>
        {
            if (response.success) ScoreboardReloadHandler(response);
        }, League.Id);
        Session.GetLeague(League.Id, DetailsHandler, League.Id);
    }

    private void PullData()
    {
        _lastPull = App.Clock.RealTime;
        View.ShowLeague(League, IsMember);
        PullScores();
        PullDetails();
        UpdateText();
    }

    private void PullScores()
    {
        Session.PrivateLeagues.LeagueScores.TryGetValue(League.Id, out var known);
        if (known is null) View.Loading.InstantShow();
        else View.Loading.InstantHide();
        View.ShowScores(known?.Data);
        if (!IsFresh(known)) RequestScores();
    }

    private void PullDetails()
    {
        Session.PrivateLeagues.LeagueDetails.TryGetValue(League.Id, out var known);
        _detailedLeague = known?.Data;
        View.ShowDetails(_detailedLeague);
        if (!IsFresh(known)) Session.GetLeague(League.Id, DetailsHandler, League.Id);
    }

    /// <summary>Neither from before the end, nor from before somebody came or went of whom the list of leagues knows.</summary>
    private bool IsFresh<T>(TimestampedData<T>? known) =>
        known?.NewerThanMinutes(FreshMinutes) == true && (CoreClock.UtcNow <= League.OpenedTo || known.NewerThan(League.OpenedTo))
        && Session.PrivateLeagues.LeagueDetails.GetValueOrDefault(League.Id)?.Data.AvailablePlaces == League.AvailablePlaces;

    private void RequestScores() => Session.GetLeagueScoreboard(League.Id, ScoreboardReloadHandler, League.Id);

    /// <summary>The answer may come when another league is shown.</summary>
    private bool IsAboutThis(VorizaRequest.Response response) => Equals(response.forwardedData, _myLeague?.Id);

    private void ScoreboardReloadHandler(VorizaRequest.Response response)
    {
        if (!IsAboutThis(response)) return;
        View.Loading.Hide();
        if (response.success) View.ShowScores((List<VorizaUserScore>)Need(response.responseData));
        else if (Object.ActiveInHierarchy) Dialogs.ShowMessageBox(LocMan.Get("LEAGUE_COULDNT_LOAD_SCORES"));
    }

    private void DetailsHandler(VorizaRequest.Response response)
    {
        if (!response.success || !IsAboutThis(response)) return;
        View.ShowDetails(_detailedLeague = (VorizaPrivateLeague)Need(response.responseData));
        // Its start may have moved on, and the list may have another record of it by now.
        League.PullFrom(_detailedLeague);
    }
}
