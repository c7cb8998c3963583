using Zendria.Client.FrontEnd.Entry;

namespace Zendria.Client.FrontEnd;

/// <summary>The scene around the match: a hub with all screens. One line adds a screen.</summary>
public static class FrontEndScene
{
    public static void Build(Scene scene) => HubLayout.BuildFrontEnd(scene, AddScreens);

    private static void AddScreens(UIManager hub)
    {
        hub.AddScreen<StartPanel>("login", layer: 1);
    }
}
