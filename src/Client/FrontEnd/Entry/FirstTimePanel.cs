/*
 * Drives the welcome screen: fills the team ribbon from the current session whenever the panel is
 * about to show, and starts a practice match on a click. FirstTimeView builds the controls.
 */
namespace Zendria.Client.FrontEnd.Entry;

/// <summary>Greets who has never played, and sends him onto the pitch.</summary>
public sealed class FirstTimePanel : ManagedPanel
{
    public override bool AllowNotifications => false;

    public TeamRibbonController myRibbon => View.Ribbon;

    /// <summary>
    /// Built on first use, so it does not matter which of the panel's callbacks comes first.
    /// </summary>
    private FirstTimeView View => field ??= new(Object);

    /// <summary>Has the team photographed while the user waits anyway.</summary>
    public override void Initialize(bool initial, bool cold) => View.Team.Show(StaticData.masterClient?.TeamManager.DefaultFormation);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Set before the session is checked, so it holds even when there is no team to show.
        StaticData.introMode = true;
        if (StaticData.masterClient is not { } session) return;
        myRibbon.SetTeam(session.Team, hideRating: true);
        myRibbon.SetRating(0);
        View.Team.Show(session.TeamManager.DefaultFormation);
    }

    public override void FullyShown() => View.Enter();

    public override bool HandleBack()
    {
        UIManager.instance?.ShowExitDialog();
        return true;
    }

    public static void OnPlayClick() => PracticeMatch.Start();

    protected override void InternalAwake() => View.Play.Clicked += OnPlayClick;
}
