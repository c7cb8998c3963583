using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Entry;
using Zendria.Client.FrontEnd.TeamStore;
using Zendria.Client.FrontEnd.TeamStore.Lineup;

namespace Zendria.Client.FrontEnd;

/// <summary>The scene around the match: a hub with all screens. One line adds a screen.</summary>
public static class FrontEndScene
{
    public static void Build(Scene scene)
    {
        // For the footballers that some screens show.
        JerseyRenderer.Build(scene);
        HubLayout.BuildFrontEnd(scene, AddScreens);
    }

    private static void AddScreens(UIManager hub)
    {
        hub.AddScreen<StartPanel>("login", layer: 1);
        hub.AddScreen<NuTeamPanel>("team", index: 1);
        hub.AddScreen<TeamEditPanel>("edit-team", layer: 1);
        hub.AddScreen<KitEditPanel>("edit-kit", layer: 1);
        hub.AddScreen<CrestEditPanel>("edit-crest", layer: 1);
    }
}
