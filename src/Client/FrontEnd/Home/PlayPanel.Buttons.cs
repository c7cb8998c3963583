/*
 * Leads from home to other screens, which the handlers name by the keys that UIManager knows them
 * by. BindButtons connects the view's buttons to their handlers. The handlers here are static and
 * read the session only when they are called, so they use the user and group of that moment.
 */
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Home;

// Where one can go from home. Buttons to screens that don't exist stay hidden.
public sealed partial class PlayPanel
{
    public static void OnPractice() => PracticeMatch.Start();

    /// <summary>Where money is spent, and sold.</summary>
    public static void OnMoney() => UIManager.SwitchToPanel("store");

    public static void OnFriendsClick() => UIManager.SwitchToPanel("friends");

    public static void OnChatClick() => UIManager.PushPanel("chat");

    public static void OnSettings() => UIManager.PushPanel("settings");

    public static void OnViewRating() => UIManager.PushPanel("view-rating");

    public static void OnScores() => UIManager.PushPanel("new-scores");

    /// <summary>
    /// Opens the same screen as OnScores, but hands it the user's own group.
    /// </summary>
    public static void OnGroup() => UIManager.PushPanel("new-scores", new Dictionary<string, object?> { [NuScoresPanel.KEY_Group] = Session.MyGroup });

    public static void OnViewMyProfile() => UserProfilePanel.Open(Session.UserID);

    public static void OnNews() => UIManager.DialogMgr.ShowMessageBox("Get your latest fake news here!");

    /// <summary>The newcomer has been welcomed, and meets his team.</summary>
    public static void OnContinueTutorial()
    {
        // The guide needs both the tabs and the team's panel. If either is missing, nothing
        // happens.
        if (UIManager.instance is { tabSwitcher: { } tabs } hub && UIManager.FindPanel<NuTeamPanel>("team") is { } team)
            hub.tutorialRunner.Play(GameplayTutorials.PostMatchTutorial(tabs, team));
    }

    /// <summary>
    /// To be called once for each view: a second call would add the handlers again, and one press
    /// would then open its screen twice.
    /// </summary>
    private void BindButtons()
    {
        View.Practice.Clicked += OnPractice;
        // Each purse leads to the same store.
        foreach (var purse in View.Purses) purse.Clicked += OnMoney;
        View.Chat.Clicked += OnChatClick;
        View.Settings.Clicked += OnSettings;
        View.Profile.Clicked += OnViewMyProfile;
        View.Division.Clicked += OnGroup;
        View.Rating.Clicked += OnScores;
        View.Facebook.Clicked += OnFacebook;
    }
}
