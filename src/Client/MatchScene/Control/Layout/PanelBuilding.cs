namespace Zendria.Client.MatchScene.Control.Layout;

internal static class PanelBuilding
{
    /// <summary>Lets a panel pop up and fade. It starts hidden.</summary>
    public static Shutter AddHiddenShutter(this SceneObject panel)
    {
        var shutter = panel.AddShutter(speed: 5);
        panel.SetActive(false);
        return shutter;
    }
}
