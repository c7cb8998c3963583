/*
 * Builds the match interface with a title picture for the curtain, and adds no CurtainOpener as
 * HubPage does, so the script has nothing to wait for.
 */
using Zendria.Client.Services.Localisation;
using Zendria.Core.Foundation.Machine;

namespace Zendria.Gallery.Hub;

/// <summary>What players see while the game starts.</summary>
internal sealed class OpeningPage : IGalleryScene
{
    public string Name => "Hub/Opening";

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        // Set on the class, so it can be in place before BuildMatch runs.
        FaderPanelController.OpeningPicture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
        HubLayout.BuildMatch(scene);
    }

    public void Script(GalleryScript script) { }
}
