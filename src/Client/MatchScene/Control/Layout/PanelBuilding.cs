namespace Zendria.Client.MatchScene.Control.Layout;

internal static class PanelBuilding
{
    /// <summary>Lets a panel pop up and fade. It starts hidden.</summary>
    public static Shutter AddHiddenShutter(this SceneObject panel)
    {
        panel.AddComponent<CanvasGroup>();
        var shutter = panel.AddComponent<Shutter>(static shutter =>
            (shutter.initialShown, shutter.speed, shutter.animateWidth, shutter.animateHeight) = (false, 5, true, true));
        panel.SetActive(false);
        return shutter;
    }
}
