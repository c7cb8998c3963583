/*
 * Tests how news and chat that the backend queues for a user reach the running game. Texts enter
 * the backend's event queue through Tell or TellAll, and the game is stepped until they show as
 * chat lines or message boxes. Waiting then reads back which news the queue still holds, so that a
 * test can compare the screen with the queue. A box leaves the queue through OnMessageBoxOK, not
 * by being shown.
 */
using Zendria.Client.Backend;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Records;
using Zendria.Core.Records.People;

namespace Zendria.Online.Tests;

public sealed class NewsTests : IDisposable
{
    private readonly OnlineGame _game = new();

    private OnlineWorld World => _game.World;

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void All_that_has_waited_comes_over_a_slow_line()
    {
        List<string> lines = [];
        OnlineGame.Session.ClientEvent += (_, args) =>
        {
            // Bots chat, too.
            if (args is { type: MasterClient.ClientEventType.ChatMessage, data: VorizaChatMessage { Message: ['#', ..] line } }) lines.Add(line);
        };
        World.Line.Delay = TimeSpan.FromSeconds(2);
        for (var i = 0; i < 200; i++) World.Backend.Backend.World.Events.Tell(OnlineGame.Session.UserID, "chat-global", text: $$"""{"Message":"#{{i}}"}""");
        var start = World.Now;
        _game.Until(() => lines.Count >= 200);
        // At one reply for each line, 200 lines with 2 seconds of delay would need 400 seconds, so
        // this limit holds only if many lines come together.
        Assert.InRange((World.Now - start).TotalSeconds, 0, 15);
        // A line that is delivered twice gets time to arrive here, and the exact comparison below
        // would then show it.
        _game.Step(400);
        Assert.Equal(Enumerable.Range(0, 200).Select(static i => $"#{i}"), lines);
    }

    [Fact]
    public void A_box_that_nobody_has_read_comes_again_with_the_next_game()
    {
        World.Backend.Backend.World.Events.TellAll("You have won.");
        _game.Until(static () => Dialogs.DialogActive);
        // Others come meanwhile, and the box only once.
        World.Backend.Backend.World.Events.TellAll("Your league is over.");
        _game.Step(600);
        Dialogs.OnMessageBoxOK();
        _game.Until(static () => Dialogs.DialogActive);
        _game.Step(240);
        // The second box is on the screen by now and still waits in the queue, while the OK has
        // removed the first.
        Assert.Equal(["Your league is over."], Waiting());
        Dialogs.OnMessageBoxOK();
        _game.Step(60);
        Assert.False(Dialogs.HasDialogs);
        // He closes the game before the next poll.
        OnlineGame.Session.Stop();
        _game.Step(5);
        Assert.Empty(Waiting());
    }

    [Fact]
    public void A_box_that_a_match_has_closed_comes_again_after_it()
    {
        foreach (var text in new[] { "You have won.", "Your league is over." }) World.Backend.Backend.World.Events.TellAll(text);
        _game.Until(static () => Dialogs.DialogActive);
        var (world, opponent) = (World.Backend.Backend.World, World.LogIn(2).Session);
        var match = world.Store.InTransaction(() => world.Matches.Open(world.Fixtures.Friendly(), world.Accounts.Get(OnlineGame.Session.UserID), world.Accounts.Get(opponent.UserID)));
        foreach (var session in new[] { OnlineGame.Session, opponent }) session.StartMatchFromConfirm(match.Id);
        _game.Until(() => _game.IsInMatch && MatchDirector.netClient is { State: MatchState.TurnStaging });
        Assert.False(Dialogs.HasDialogs);
        MatchDirector.Current.OnManualLeave();
        _game.Until(() => !_game.IsInMatch && Dialogs.DialogActive);
        // The match took the box off the screen without an OK, so both texts are still queued, in
        // their old order.
        Assert.Equal(["You have won.", "Your league is over."], Waiting());
        Dialogs.OnMessageBoxOK();
        _game.Until(() => Waiting().Count() == 1);
        Assert.Equal(["Your league is over."], Waiting());
    }

    /// <summary>
    /// Asks the queue anew at each call, so a condition that is polled must call it again and not
    /// keep the result.
    /// </summary>
    private IEnumerable<string> Waiting() => World.Backend.Backend.World.Events.Waiting(OnlineGame.Session.UserID).Messages
        .Where(static message => message.Type == MessageTypes.News).Select(static message => message.Message);
}
