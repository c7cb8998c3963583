using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;

namespace Zendria.Gallery.Screens.Play;

/// <summary>Home after a match that has led into the next arena: it is celebrated, and its card comes back open.</summary>
internal sealed class NewArenaPage : IGalleryScene
{
    public string Name => "Screens/New arena";

    private static ArenaUnlockingPanel? Screen => UIManager.FindPanel<ArenaUnlockingPanel>("arena-unlock");

    public void Build(Scene scene)
    {
        PlayPanel.lastUnlockedArena = 1;
        PlayPage.BuildHome(scene, static hub => hub.AddScreen<ArenaUnlockingPanel>("arena-unlock", layer: 1));
    }

    public void Script(GalleryScript script)
    {
        script.Until("the new card opens", static () => Screen?.arenaItem.unlocking == true);
        script.Until("all is shown", static () => Screen?.IsWaiting == true);
        script.ClickAt("go on", static () => new Vector2(30, 30));
        script.Until("home again", static () => PlayPanel.canStartArena);
    }
}
