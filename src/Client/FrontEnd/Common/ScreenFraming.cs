using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Common;

public static class ScreenFraming
{
    /// <summary>How much larger a column is shown in a wide window.</summary>
    public const float ColumnScale = 1.25f;

    /// <summary>The first thing that a view adds. Screens of layer 0 have the tab bar below them.</summary>
    public static ScreenFrame AddFrame(this SceneObject screen, string title, bool hasTabs = false) => new(screen, title, hasTabs);

    /// <summary>
    /// Fills its place in a tall window. In a wide one it takes this size in the middle, and is shown as large as there is room.
    /// </summary>
    public static SceneObject GrowInWideWindow(this SceneObject element, float width, float height)
    {
        var grower = element.AddComponent<GrowToRoom>();
        element.WhenTurned(isWide =>
        {
            grower.Size = isWide ? new Vector2(width, height) : new Vector2(float.PositiveInfinity);
            if (isWide) element.Centered(Anchor.Center, 0, 0, width, height);
            else element.Rect.Stretch();
        });
        return element;
    }

    /// <summary>A column for what has to be read from top to bottom in every window. A wide one shows it larger.</summary>
    public static SceneObject AddLargeColumn(this SceneObject place)
    {
        var column = place.AddColumn();
        column.WhenTurned(isWide => column.FillScaled(isWide ? ColumnScale : 1));
        return column;
    }

    /// <summary>For the lens of a camera whose picture belongs into this part of the screen: its middle comes to lie there.</summary>
    public static Vector2 FindLensShift(this SceneObject room) =>
        room.Rect.WorldArea.Center / room.Scene.App.Graphics.Size - new Vector2(0.5f);
}
