using System.Collections;
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>All private leagues, the user's own first.</summary>
public sealed partial class LeaguesPanel : ManagedPanel
{
    /// <summary>The most leagues that a user may be in.</summary>
    public const int LEAGUES_MAX = PrivateLeaguesManager.PrivateLeaguesLimit;

    /// <summary>Seconds until a screen that stays open asks who has come and gone.</summary>
    internal const float ReloadTime = 15;

    /// <summary>And until it asks once more for an answer that may have got lost.</summary>
    private const float Patience = 5;

    public LeagueList leagueList => View.Leagues;

    public Button btnCreate => View.Create;

    public Shutter pnlLoading => View.Loading;

    public Shutter pnlMain => View.Main;

    /// <summary>The user has opened a league. Only details name the founder.</summary>
    internal static bool HasCreated => Session.PrivateLeagues.LeagueDetails.Values.Any(static league => league.Data.CreatedBy?.UserID == Session.UserID);

    private LeaguesView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Others join meanwhile, and new leagues open: what is known is only the beginning.
        Session.RequestPrivateLeaguesReload();
        if (Session.IsLeaguesReady)
        {
            RecreateList();
            pnlLoading.InstantHide();
            pnlMain.InstantShow();
            return;
        }
        pnlLoading.Show();
        pnlMain.InstantHide();
    }

    public override void FullyShown()
    {
        if (Session.IsLeaguesReady) Introduce();
        StartRoutine(KeepAsking());
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.PrivateLeaguesRefresh) return false;
        RecreateList();
        pnlLoading.Hide();
        pnlMain.Show();
        Introduce();
        return true;
    }

    public override bool HandleBack()
    {
        UIManager.SwitchToPanel("play");
        return true;
    }

    /// <summary>Whoever can't have another league learns it before he fills in the form.</summary>
    public static void OnCreate()
    {
        if (Session.PrivateLeagues.MyLeagues.Count < LEAGUES_MAX) UIManager.PushPanel("create-league");
        else UIManager.DialogMgr.ShowMessageBox(LocMan.Format("LEAGUE_FORM_TOO_MANY", LEAGUES_MAX));
    }

    public void RecreateList()
    {
        EngineLog.Info("RECREATING LIST!");
        var leagues = Session.PrivateLeagues;
        var groups = leagues.PrivateLeagues
            .Select(league => new LeagueContainer { league = league, myLeage = leagues.IsUserIn(league.Id) })
            .ToLookup(static entry => entry.myLeage);
        var (own, others) = (groups[true].ToList(), groups[false].ToList());
        var hasBoth = own.Count > 0 && others.Count > 0;
        if (hasBoth)
        {
            own.Insert(0, new() { title = LocMan.Format("LEAGUES_MINE", own.Count, LEAGUES_MAX) });
            others.Insert(0, new() { title = LocMan.Get("LEAGUES_OTHERS") });
        }
        // A title keeps its distance from the rows above it; the first one has none.
        leagueList.paddingTop = hasBoth ? -20 : 6;
        leagueList.secondColumn = hasBoth ? own.Count : 0;
        leagueList.Set([.. own, .. others]);
    }

    private static IEnumerator KeepAsking()
    {
        while (true)
        {
            yield return Wait.Seconds(Session.IsLeaguesReady ? ReloadTime : Patience);
            Session.RequestPrivateLeaguesReload();
        }
    }

    private void Introduce() => UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.LeaguesPanelIntro(this));

    protected override void InternalAwake() => View.Create.Clicked += OnCreate;
}
