namespace Zendria.Engine.Ui;

/// <summary>Says in one line where an element goes. Distances are in canvas units, y up.</summary>
public static class Placing
{
    private static readonly float s_columnWidth = Canvas.DesignSize.Y * 3 / 4;

    /// <summary>Puts the element's own anchor point at that of the parent, moved by x and y.</summary>
    public static T At<T>(this T element, Vector2 anchor, float x, float y, float width, float height) where T : Component
    {
        element.Object.At(anchor, x, y, width, height);
        return element;
    }

    public static SceneObject At(this SceneObject element, Vector2 anchor, float x, float y, float width, float height)
    {
        var rect = element.Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = anchor;
        rect.SizeDelta = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return element;
    }

    /// <summary>The same, scaled and turned about its centre.</summary>
    public static T Centered<T>(this T element, Vector2 anchor, float x, float y, float width, float height) where T : Component
    {
        element.Object.Centered(anchor, x, y, width, height);
        return element;
    }

    public static SceneObject Centered(this SceneObject element, Vector2 anchor, float x, float y, float width, float height)
    {
        var rect = element.At(anchor, x, y, width, height).Rect;
        rect.Pivot = Anchor.Center;
        rect.AnchoredPosition += (Anchor.Center - anchor) * rect.SizeDelta;
        return element;
    }

    public static T Fill<T>(this T element, float left = 0, float bottom = 0, float right = 0, float top = 0) where T : Component
    {
        element.Object.Rect.Stretch(left, bottom, right, top);
        return element;
    }

    /// <summary>Fills this share of the parent, around its middle.</summary>
    public static T Share<T>(this T element, float share) where T : Component
    {
        var rect = element.Object.Rect;
        rect.Stretch();
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2((1 - share) / 2), new Vector2((1 + share) / 2));
        return element;
    }

    /// <summary>Fills the parent, but shows everything in it larger or smaller.</summary>
    public static void FillScaled(this SceneObject element, float scale)
    {
        (element.Rect.AnchorMin, element.Rect.AnchorMax) = (new Vector2(0.5f - 0.5f / scale), new Vector2(0.5f + 0.5f / scale));
        element.Rect.LocalScale = new Vector3(scale);
    }

    /// <summary>Spans the parent's width, measured from its upper edge down.</summary>
    public static T Row<T>(this T element, float top, float height, float left = 0, float right = 0) where T : Component
    {
        element.Object.Row(top, height, left, right);
        return element;
    }

    public static SceneObject Row(this SceneObject element, float top, float height, float left = 0, float right = 0)
    {
        var rect = element.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.TopLeft, Anchor.TopRight, Anchor.Top);
        rect.OffsetMin = new Vector2(left, -top - height);
        rect.OffsetMax = new Vector2(-right, -top);
        return element;
    }

    /// <summary>Room for what would look stretched across a wide window: as much as a tablet held upright has.</summary>
    public static SceneObject AddColumn(this SceneObject parent)
    {
        var column = parent.AddGroup("Column");
        column.Rect.MostWidth = s_columnWidth;
        return column;
    }

    /// <summary>Lets a column take the whole width of a wide window.</summary>
    public static SceneObject Widen(this SceneObject column)
    {
        column.WhenTurned(isWide => column.Rect.MostWidth = isWide ? float.PositiveInfinity : s_columnWidth);
        return column;
    }

    /// <summary>Arranges something by the window's shape, now and whenever that turns. True is wide.</summary>
    public static void WhenTurned(this SceneObject element, Action<bool> arrange) => element.AddComponent<WindowTurn>().Start(arrange);
}
