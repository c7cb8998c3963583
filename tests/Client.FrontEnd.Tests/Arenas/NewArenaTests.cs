/*
 * Follows the celebration of a new arena from the return to the home screen until the user can
 * play again. ComeHome raises the rating behind another screen and comes back, whereupon a blocker
 * goes up, the arena-unlock screen appears and its dismissal sets everything free. PackFixture
 * supplies the session, the home screen and the notes of what was reported.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Tests.Packs;

namespace Zendria.Client.FrontEnd.Tests.Arenas;

/// <summary>The user had reached the third arena; meanwhile he has reached the fifth.</summary>
public sealed class NewArenaTests : IDisposable
{
    private readonly PackFixture _packs = new();

    private static ArenaItem Card => (ArenaItem)PackFixture.Home.arenaCarousel.ItemControllers[5];

    private static bool IsBlocked => UIManager.instance!.tutorialRunner!.blockerPanel!.Object.ActiveSelf;

    public void Dispose() => _packs.Dispose();

    [Fact]
    public void Only_the_highest_new_arena_is_celebrated_and_only_once()
    {
        ComeHome();
        _packs.Await(static () => !IsBlocked || PackFixture.Shown == "arena-unlock");
        // Until the celebration is over, the new card is kept locked and no arena can be started,
        // although the rating already suffices.
        Assert.Equal((true, false, true), (IsBlocked, PlayPanel.canStartArena, Card.forceLocked));

        var screen = UIManager.FindPanel<ArenaUnlockingPanel>("arena-unlock")!;
        Assert.Same(Card.MyItem, screen.arenaItem.MyItem);
        _packs.Await(() => !screen.Tab.Animating);
        Assert.InRange(_packs.Await(() => screen.IsWaiting), 325, 340);
        // As large as there is room, however the window turns meanwhile.
        foreach (var (width, height, share) in new[] { (1600, 900, 0.75f), (540, 960, 0.6f) })
        {
            _packs.Host.Resize(width, height);
            _packs.Host.Step(2);
            var card = screen.arenaItem.Object.Rect.WorldArea;
            Assert.True(card.Height > share * height && card.Min.X >= 0 && card.Max.X <= width, $"{card}");
        }
        screen.OnBlocker();
        // The second press comes before a single step has run and must not disturb the way home.
        screen.OnBlocker();
        _packs.Host.Step(120);
        Assert.Equal(("play", true, false, false), (PackFixture.Shown, PlayPanel.canStartArena, Card.forceLocked, IsBlocked));
        // The two values differ by one for the same arena: 4 in lastUnlockedArena, 5 in the saved
        // setting.
        Assert.Equal((4, 5), (PlayPanel.lastUnlockedArena, SettingsManager.Instance["frontEnd.lastArena"].AsInt));
        Assert.Equal(5, PackFixture.Home.arenaCarousel.GetClosestItemIndexForCurrentPosition());
        Assert.Single(_packs.Reports, static report => report.Event == QAEv.ArenaUnlocked);

        // Leaving and returning with the same rating must not celebrate again; 200 steps give the
        // screen time to appear if it wanted to.
        UIManager.PushPanel("store-item");
        _packs.Host.Step(60);
        UIManager.PopPanel();
        _packs.Host.Step(200);
        Assert.Equal("play", PackFixture.Shown);
    }

    private void ComeHome()
    {
        UIManager.PushPanel("store-item");
        _packs.Host.Step(60);
        // Has to change while another screen covers home, since it is the return by PopPanel that
        // finds the new arena.
        _packs.Session.MyGlobalScore!.MaxRating = 2000;
        UIManager.PopPanel();
        _packs.Await(static () => IsBlocked);
    }
}
