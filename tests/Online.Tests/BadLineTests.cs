/*
 * Puts two users into one match and disturbs the line of the first at a chosen moment. Meet brings
 * them together and names the user's session as the line's victim, so a test sets what the line
 * does only after that.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchScene.Control;

namespace Zendria.Online.Tests;

/// <summary>Two users in one match, and a line that breaks, stands still or loses answers in the worst moment.</summary>
public sealed class BadLineTests : IDisposable
{
    private readonly OnlineGame _game = new();

    private static MasterClient Session => OnlineGame.Session;

    private static string Shown => OnlineGame.Hub.CurrentPanel is { Tab: { Animating: false } tab } ? tab.tabName : "";

    private BackendLine Line => _game.World.Line;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Leaving_while_the_other_one_is_awaited_leads_home_at_once()
    {
        var friend = Meet();
        // A friend who goes on loading keeps the match from starting, which is what opens the
        // button for leaving while one waits.
        friend.IsLoading = true;
        _game.Until(() => _game.IsInMatch && MatchDirector.Current.btnWaitingLeave.IsOpen);
        Line.Holds = "";
        MatchDirector.Current.OnWaitingLeave();
        _game.Step(60);
        Assert.False(_game.IsInMatch);
    }

    private OnlineUser Meet()
    {
        var friend = _game.World.LogIn(2);
        friend.Session.EnterMatchmaking(friend.Session.Metagame.Arenas[0]);
        OnlineGame.Hub.StartMatchmaking(Session.Metagame.Arenas[0]);
        // The line gets its victim only when the match exists, so finding each other goes
        // undisturbed.
        _game.Until(static () => Session.HasActiveMatchClient);
        Line.Victim = Session;
        return friend;
    }
}
