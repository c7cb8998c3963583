namespace Zendria.Client.FrontEnd.Common;

public static class ScreenFraming
{
    /// <summary>The first thing that a view adds. Screens of layer 0 have the tab bar below them.</summary>
    public static ScreenFrame AddFrame(this SceneObject screen, string title, bool hasTabs = false) => new(screen, title, hasTabs);

    /// <summary>For the lens of a camera whose picture belongs into this part of the screen: its middle comes to lie there.</summary>
    public static Vector2 FindLensShift(this SceneObject room)
    {
        var rect = room.Rect;
        var middle = rect.ToWorld(new Vector3((rect.Rect.Min + rect.Rect.Max) / 2, 0));
        return new Vector2(middle.X, middle.Y) / room.Scene.App.Graphics.Size - new Vector2(0.5f);
    }
}
