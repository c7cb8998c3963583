using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Matchmaking;

namespace Zendria.Client.FrontEnd.Home;

public sealed partial class PlayPanel
{
    private const string LastArena = "frontEnd.lastArena";

    /// <summary>Number of an arena that was reached but not celebrated yet; below 1 for none.</summary>
    public static int arenaUnlock { get; set; } = -1;

    /// <summary>Number of the highest arena that was celebrated, or open from the start; -1 before the first look.</summary>
    public static int lastUnlockedArena { get; set; } = -1;

    /// <summary>Cards lead into their arenas: only while the screen is fully shown, and until one of them has.</summary>
    public static bool canStartArena { get; set; }

    /// <summary>The card that the user chose, for those who fly theirs back to it.</summary>
    public SceneObject? selectedArena { get; set; }

    private IEnumerable<ArenaItem> Cards => arenaCarousel.ItemControllers.Cast<ArenaItem>();

    public void SetupArenas()
    {
        View.FitCards();
        arenaCarousel.Set([Session.Metagame.FriendlyArena, .. Session.Metagame.Arenas]);
    }

    public void OnArenasCreated()
    {
        if (!_celebrates) ScrollToStart();
    }

    /// <summary>Looks for an opponent.</summary>
    internal void EnterArena(ArenaItem card)
    {
        (selectedArena, canStartArena) = (card.Object, false);
        SettingsManager.Instance[LastArena].AsInt = card.MyItem.ArenaId + 1;
        card.backFrameShutter.Hide();
        MatchmakingPanel.Open(card.MyItem, fake: false, teamRibbonObject, card);
    }

    internal static void EnterFriendlyArena()
    {
        if (UIManager.HasPanel("friendly-arena")) UIManager.PushPanel("friendly-arena");
        else OnPractice();
    }

    private void RefreshArenas()
    {
        if (arenaCarousel.Count > 0) arenaCarousel.RefreshExistingData();
        else SetupArenas();
    }

    // His team on another server may have come further.
    private void ScrollToLastArena() => arenaCarousel.ScrollTo(Math.Clamp(SettingsManager.Instance[LastArena].AsInt, 0, FindHighestArena() + 1));

    /// <summary>Arenas count in their order: the first one out of reach hides those behind it.</summary>
    private static int FindHighestArena()
    {
        var best = Session.MyGlobalScore?.MaxRating ?? 0;
        return Math.Max(0, Session.Metagame.Arenas.TakeWhile(arena => arena.MinRating <= best).Count() - 1);
    }

    private static void FindNewArena()
    {
        var reached = FindHighestArena();
        if (lastUnlockedArena < 0) lastUnlockedArena = reached;
        else arenaUnlock = reached == lastUnlockedArena ? -1 : reached;
    }
}
