using Zendria.Core.Foundation;

namespace Zendria.Gallery.Hub;

/// <summary>What players see while the game starts.</summary>
internal sealed class OpeningPage : IGalleryScene
{
    public string Name => "Hub/Opening";

    public void Build(Scene scene)
    {
        FaderPanelController.OpeningPicture = Path.Combine(AssetFolder.Find(), "Pictures/title.jpg");
        HubLayout.BuildMatch(scene).fader.InstaShowLoading();
    }

    public void Script(GalleryScript script) { }
}
