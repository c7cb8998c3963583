namespace Zendria.Client.FrontEnd.Common;

public static class ScreenFraming
{
    /// <summary>The first thing that a view adds. Screens of layer 0 have the tab bar below them.</summary>
    public static ScreenFrame AddFrame(this SceneObject screen, string title, bool hasTabs = false) => new(screen, title, hasTabs);

    /// <summary>For the lens of a camera whose picture belongs into this part of the screen: its middle comes to lie there.</summary>
    public static Vector2 FindLensShift(this SceneObject room) =>
        room.Rect.WorldArea.Center / room.Scene.App.Graphics.Size - new Vector2(0.5f);
}
