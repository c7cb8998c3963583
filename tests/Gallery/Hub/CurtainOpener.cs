using Zendria.Client.Ui;
using Zendria.Engine.Scenes;

namespace Zendria.Gallery.Hub;

/// <summary>Every scene begins behind a closed curtain; somebody has to open it.</summary>
internal sealed class CurtainOpener : Component
{
    protected override void OnFirstFrame() => UIManager.Fader.Open();
}
