using Zendria.Client.Services.Localisation;
using Zendria.Core.Foundation;

namespace Zendria.Gallery.Hub;

/// <summary>What players see while the game starts.</summary>
internal sealed class OpeningPage : IGalleryScene
{
    public string Name => "Hub/Opening";

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        FaderPanelController.OpeningPicture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
        HubLayout.BuildMatch(scene);
        scene.Add("Wait").AddComponent<Waiting>();
    }

    public void Script(GalleryScript script) { }

    private sealed class Waiting : Component
    {
        protected override void OnFirstFrame() => UIManager.Fader.InstaShowLoading();
    }
}
