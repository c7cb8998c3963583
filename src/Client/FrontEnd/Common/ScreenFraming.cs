namespace Zendria.Client.FrontEnd.Common;

public static class ScreenFraming
{
    /// <summary>The first thing that a view adds. Screens of layer 0 have the tab bar below them.</summary>
    public static ScreenFrame AddFrame(this SceneObject screen, string title, bool hasTabs = false) => new(screen, title, hasTabs);
}
