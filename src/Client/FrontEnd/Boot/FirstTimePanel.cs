/*
 * Shows a new user his team and, on a click, opens matchmaking for a fake match in the first
 * arena. LoadingPanel asks IsFor whether to come here; PrepareToShow fills in the ribbon and the
 * team, and FullyShown starts the entrances.
 */
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Boot;

/// <summary>Greets who has never played, and sends him onto the pitch.</summary>
public sealed class FirstTimePanel : ManagedPanel
{
    public override bool UsesBackground => false;

    public override bool AllowNotifications => false;

    public TeamRibbonController myRibbon => View.Ribbon;

    private FirstTimeView View => field ??= new(Object);

    /// <summary>
    /// A missing score counts like one without matches: true for null and for 0 played, false from
    /// 1 on.
    /// </summary>
    public static bool IsFor(MasterClient session) => session.MyGlobalScore is not { MatchesPlayed: not 0 };

    /// <summary>Has the team photographed while the user waits anyway.</summary>
    public override void Initialize(bool initial, bool cold)
    {
        if (StaticData.masterClient is { } session && IsFor(session)) View.ShowTeam(session.TeamManager.DefaultFormation);
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Set before the session is checked, so it holds even when there is no team to show.
        StaticData.introMode = true;
        if (IUserSession.Current is not { } session) return;
        myRibbon.SetTeam(session.TeamManager.Team, hideRating: true);
        myRibbon.SetRating(0);
        View.ShowTeam(session.TeamManager.DefaultFormation);
    }

    public override void FullyShown() => View.Enter();

    public override bool HandleBack()
    {
        UIManager.instance?.ShowExitDialog();
        return true;
    }

    public void OnPlayClick()
    {
        // Without a session, or with an empty list of arenas, the click does nothing.
        if (StaticData.masterClient is { Metagame.Arenas: [var arena, ..] }) MatchmakingPanel.Open(arena, fake: true, myRibbon.Object);
    }

    protected override void InternalAwake() => View.Play.Clicked += OnPlayClick;
}
