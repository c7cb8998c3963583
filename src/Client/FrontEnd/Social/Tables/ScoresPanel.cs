/*
 * Lists the session's scoreboard. PrepareToShow asks for a reload but fills the list at once with
 * what the session already has; the ScoreboardReload event fills it again later. Each time the
 * tiles have been created, the list scrolls to the user's own score.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Social.Tables;

/// <summary>The best of all users with what they have won and lost, as the session last heard.</summary>
public sealed class ScoresPanel : PushedPanel
{
    public ScoresList scoresList => View.Scores;

    private ScoresView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        IUserSession.Current?.RequestScoreboardReload();
        RecreateItems();
    }

    public override void FullyShown() => UIManager.instance?.tutorialRunner.Offer(GameplayTutorials.ScoresPanelIntro());

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.ScoreboardReload) return false;
        RecreateItems();
        return true;
    }

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        scoresList.itemsCreated += ShowOwnPlace;
    }

    private void ShowOwnPlace()
    {
        // Without a session, or if the user isn't on the board, the list stays where it is.
        if (IUserSession.Current is { } session && session.Scoreboard.FirstOrDefault(score => score.UserId == session.UserID) is { } mine) scoresList.ScrollTo(mine);
    }

    private void RecreateItems()
    {
        // Without a session the rows stay as they were.
        if (IUserSession.Current is { } session) scoresList.Set(session.Scoreboard);
    }
}
