/*
 * Shows the profile of the user whose id Open passes along. PrepareToShow stores that id and calls
 * Load, which shows what the session already holds, requests what is missing or stale, or does
 * both. The answer arrives in UserProfileHandler, and either way PullData fills the view. _userGID
 * says who is wanted, _myUser who has been found, and the two differ while a profile is loading.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Profiles;

/// <summary>Everything that a user shows of himself, and what can be done about being friends with him.</summary>
public sealed partial class UserProfilePanel : PushedPanel
{
    public const string KEY_UserID = "id";

    /// <summary>
    /// An older profile is still shown, but requested again at the same time.
    /// </summary>
    private static readonly TimeSpan s_freshness = TimeSpan.FromMinutes(3);

    private string _userGID = "";
    /// <summary>
    /// Null until the wanted user is known to the session; the friendship code takes that as a sign
    /// to wait.
    /// </summary>
    private VorizaUser? _myUser;
    private VorizaUserScore? _myScore;

    public Shutter loadingPanel => View.Loading;

    public Shutter mainPanel => View.Main;

    public LeagueList leagueList => View.Leagues;

    public Label lblTitle => View.Frame.Title;

    /// <summary>
    /// Built on first use and then kept.
    /// </summary>
    private UserProfileView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    public static void Open(string userID) => UIManager.PushPanel("user-profile", new Dictionary<string, object?> { [KEY_UserID] = userID });

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        _userGID = (string)Need(data[KEY_UserID]);
        Load();
    }

    /// <summary>
    /// Picks up what has arrived since PrepareToShow, and asks again if the profile is still
    /// missing or stale.
    /// </summary>
    public override void FullyShown() => Load();

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        // Answers to friend requests from the hub's boxes come as plain successes.
        if (args.type is MasterClient.ClientEventType.FriendsListReload or MasterClient.ClientEventType.FriendsListStatusRefresh
            or MasterClient.ClientEventType.FriendRequestReceived or MasterClient.ClientEventType.RequestAccepted)
            UpdateRelationship();
        return false;
    }

    protected override void InternalAwake()
    {
        View.Frame.Back.Clicked += OnBack;
        View.Group.Clicked += OnViewGroup;
        View.Conversation.Clicked += OnConversation;
        View.AddFriend.Clicked += OnAddFriend;
        View.Unfriend.Clicked += OnUnfriend;
        View.Respond.Clicked += OnRespond;
        View.CancelRequest.Clicked += OnCancelRequest;
    }

    private void Load()
    {
        var users = Session.Users;
        if (!users.HasUser(_userGID))
        {
            (_myUser, _myScore) = (null, null);
            lblTitle.Text = LocMan.Get("PROFILE_STATUS_LOADING");
            loadingPanel.InstantShow();
            mainPanel.InstantHide();
            Request();
            return;
        }
        // Duration drops the sign, so a timestamp 4 minutes ahead of the clock counts as stale
        // just like one 4 minutes behind it.
        if ((CoreClock.UtcNow - users.GetUserTimestamp(_userGID)).Duration() > s_freshness) Request();
        loadingPanel.InstantHide();
        // Before the main panel appears, so that it doesn't open with the previous user's data.
        PullData();
        mainPanel.InstantShow();
    }

    /// <summary>
    /// The id is also sent as forwarded data, by which the handler can tell whom an answer is
    /// about.
    /// </summary>
    private void Request() => Session.GetUserProfile(_userGID, UserProfileHandler, _userGID);

    private void UserProfileHandler(VorizaRequest.Response response)
    {
        // A success without the user in the session's store is treated as a failure, since
        // PullData would find nobody.
        if (response.success && Session.Users.HasUser((string)Need(response.forwardedData)))
        {
            // The user may look at somebody else by now.
            if (!Equals(response.forwardedData, _userGID)) return;
            loadingPanel.Hide();
            PullData();
            mainPanel.Show();
            return;
        }
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("PROFILE_COULDNT_LOAD_PROFILE"));
        // Closes the panel only if it is on top and still wants this user; otherwise a late
        // failure would close something else.
        if (UIManager.instance?.CurrentPanel == this && Equals(response.forwardedData, _userGID)) UIManager.PopPanel();
    }

    private void PullData()
    {
        // Callers must have checked HasUser for this id first.
        _myUser = Need(Session.Users.GetUser(_userGID));
        _myScore = Session.Users.GetUserGlobalScore(_userGID);
        View.ShowUser(_myUser, _myScore, Session.ServerRules);
        var (group, division) = FindGroup();
        View.ShowGroup(group, division, Session.Users.GetUserGroupScore(_myUser.ID));
        EngineLog.Info($"RECENT MATCHES: {_myScore?.MatchResults?.Count ?? 0}");
        // A user without a list counts as having no leagues. Each league is marked by whether the
        // session's own user is in it as well.
        View.ShowLeagues((_myUser.Privateleagues ?? []).Select(static league =>
            new LeaguesPanel.LeagueContainer { league = league, myLeage = IUserSession.Current?.PrivateLeagues.IsUserIn(league.Id) == true }));
        // Needs the _myUser set above, whose id it compares.
        UpdateRelationship();
    }

    /// <summary>
    /// Both are null if he has no group or the metagame doesn't know it, so a division never comes
    /// without its group.
    /// </summary>
    private (Group? Group, Division? Division) FindGroup() =>
        _myUser?.GroupId is { } id && Session.Metagame.Groups.TryGetValue(id, out var group) ? (group, Session.Metagame.GetDivision(group.DivisionId)) : default;

    private void OnViewGroup()
    {
        // Without a loaded user, a known group and a score of his in it there is nothing to
        // highlight, and the click does nothing.
        if (_myUser is not { ID: var id } || FindGroup().Group is not { } group || Session.Users.GetUserGroupScore(id) is null) return;
        UIManager.PushPanel("new-scores", new Dictionary<string, object?> { [NuScoresPanel.KEY_Group] = group, [NuScoresPanel.KEY_Highlight] = id });
    }
}
