using System.Collections;
using Zendria.Client.FrontEnd.Arenas;

namespace Zendria.Client.FrontEnd.Home;

// A new arena is celebrated once home is fully shown: on to its card, and with that to a screen of its own.
public sealed partial class PlayPanel
{
    private const float UnlockTransitionSpeed = 2;

    private bool _celebrates;

    /// <summary>The arena is still due if a guide runs: the two would fight for the user's presses.</summary>
    private bool CanCelebrate => arenaUnlock > 0 && arenaUnlock + 1 < arenaCarousel.Count && Tutorial?.Running != true && UIManager.HasPanel("arena-unlock");

    /// <summary>Until then the new card looks as it did, and the last one that was open is in the middle.</summary>
    private void ScrollToStart()
    {
        if (!CanCelebrate)
        {
            ScrollToLastArena();
            return;
        }
        arenaCarousel.ScrollTo(arenaUnlock);
        var card = (ArenaItem)arenaCarousel.ItemControllers[arenaUnlock + 1];
        card.forceLocked = true;
        card.RefreshData();
    }

    private IEnumerator ArenaUnlockAnimation()
    {
        var (index, list) = (arenaUnlock, arenaCarousel);
        list.snapHorizontal = false;
        ScrollToStart();
        var (start, end) = (list.CalculateNormalizedHorizontalPosition(index), list.CalculateNormalizedHorizontalPosition(index + 1));
        Tutorial?.EnableBlocker(null);
        yield return Wait.Seconds(1);
        for (var phase = 0f; phase < 1;)
        {
            phase = Math.Min(1, phase + App.Clock.Delta);
            list.myScroller!.HorizontalPosition = float.Lerp(start, end, Theme.Motions.Smooth(phase));
            yield return null;
        }
        list.StopSnapping();
        yield return null;
        list.myScroller!.HorizontalPosition = end;
        yield return null;
        list.snapHorizontal = true;
        (lastUnlockedArena, arenaUnlock) = (index, -1);
        Celebrate((ArenaItem)list.ItemControllers[index + 1]);
    }

    private void Celebrate(ArenaItem card)
    {
        selectedArena = card.Object;
        SettingsManager.Instance[LastArena].AsInt = card.MyItem.ArenaId + 1;
        Tab.speed = UnlockTransitionSpeed;
        ArenaUnlockingPanel.Open(card);
    }
}
