using Zendria.Client.FrontEnd;
using Zendria.Client.FrontEnd.Entry.Arenas;
using Zendria.Client.FrontEnd.Entry.Home;
using Zendria.Client.Services.Localisation;

namespace Zendria.Gallery.Screens;

/// <summary>The front end's home, with a tab bar.</summary>
internal sealed class PlayPage : IGalleryScene
{
    public string Name => "Screens/Play";

    private static PlayPanel Home => UIManager.FindPanel<PlayPanel>("play")!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        SampleSession.Open(scene);
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            hub.AddScreen<Entrance>("login", layer: 1);
            foreach (var (name, index) in new[] { ("store", 0), ("team", 1), ("leagues", 3), ("friends", 4) }) hub.AddScreen<Entrance>(name, index);
            // Takes index 2, which the list above leaves free between team and leagues.
            hub.AddScreen<PlayPanel>("play", index: 2);
        });
    }

    public void Script(GalleryScript script)
    {
        // The script reads the carousel's items later, so it also waits until there are some.
        script.Until("the screen is shown", static () => PlayPanel.canStartArena && Home.arenaCarousel.ItemControllers.Count > 0);
        script.Drag("flick to the next arena", static () => new(500, 600), static () => new(150, 600));
        script.Until("it stands in the middle", static () => Home.arenaCarousel.GetClosestItemIndexForCurrentPosition() == 2);
        script.Drag("further", static () => new(500, 600), static () => new(50, 600));
    }

    internal static ArenaItem Card(int number) => (ArenaItem)Home.arenaCarousel.ItemControllers[number];

    private sealed class Entrance : ManagedPanel
    {
        protected override void OnFirstFrame()
        {
            // The same class fills the other tabs, and those must not add a second tab bar or
            // switch away.
            if (Tab.tabName != "login") return;
            FrontEndTabs.Add(UIManager.instance!);
            UIManager.SwitchToPanel("play");
        }
    }
}
