using Zendria.Engine;

namespace Zendria.Gallery.Hub;

/// <summary>Every scene begins behind a closed curtain; somebody has to open it.</summary>
internal sealed class CurtainOpener : Component
{
    private bool _isOpen;

    /// <summary>Before that, the curtain takes all clicks.</summary>
    public static void WaitForIt(GalleryScript script) =>
        script.Until("The curtain is open", static () => GameApp.Current.Scenes.Find<CurtainOpener>()?._isOpen == true);

    protected override void OnFirstFrame() => UIManager.Fader.Open();

    // Not by the curtain's callback, which belongs to the screens.
    protected override void OnFrame() => _isOpen |= !UIManager.Fader.IsAnimating;
}
