/*
 * Shows the session's scoreboard and scrolls once to the user's own row. PrepareToShow asks for
 * newer scores and meanwhile shows those at hand; the reload event then fills the list again. When
 * its items are created, the list calls ShowOwnPlace.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The best of all users with what they have won and lost, as the session last heard.</summary>
public sealed class ScoresPanel : PushedPanel
{
    /// <summary>From there on the list stays where the user moves it, unless the window turns.</summary>
    private bool _hasShownPlace;

    public ScoresList scoresList => View.Scores;

    private ScoresView View => field ??= new(Object);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Coming back from a panel further on keeps the place where the user left the list.
        if (type != SwitchType.Pop) _hasShownPlace = false;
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
        Object.WhenTurned(_ =>
        {
            // Must be reset before the list is filled, since filling it is what leads to
            // ShowOwnPlace.
            _hasShownPlace = false;
            RecreateItems();
        });
    }

    private void ShowOwnPlace()
    {
        if (_hasShownPlace || IUserSession.Current is not { } session) return;
        // If the user isn't on the board yet, the flag stays unset and the next reload tries
        // again.
        if (session.Scoreboard.FirstOrDefault(score => score.UserId == session.UserID) is not { } mine) return;
        scoresList.ScrollTo(mine);
        _hasShownPlace = true;
    }

    private void RecreateItems()
    {
        if (IUserSession.Current is { } session) scoresList.Set(session.Scoreboard);
    }
}
