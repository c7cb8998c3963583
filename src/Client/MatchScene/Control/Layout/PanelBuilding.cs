namespace Zendria.Client.MatchScene.Control.Layout;

internal static class PanelBuilding
{
    /// <summary>Lets a panel pop up and fade. It starts hidden.</summary>
    /// <param name="panel">With all that is in it.</param>
    /// <param name="growingPart">Only this pops up; the rest just fades.</param>
    public static Shutter AddHiddenShutter(this SceneObject panel, SceneObject? growingPart = null)
    {
        var shutter = panel.AddShutter(speed: 5, growingPart: growingPart);
        panel.SetActive(false);
        return shutter;
    }
}
