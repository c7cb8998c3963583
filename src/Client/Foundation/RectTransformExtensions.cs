namespace Zendria.Client.Foundation;

public static class RectTransformExtensions
{
    public static float GetWidth(this RectTransform rect) => rect.Rect.Width;

    public static float GetHeight(this RectTransform rect) => rect.Rect.Height;

    /// <summary>Grows or shrinks around the pivot.</summary>
    public static void SetWidth(this RectTransform rect, float width) => rect.SetSize(new Vector2(width, rect.GetHeight()));

    /// <summary>Puts the top left corner at a point of the parent.</summary>
    public static void SetLeftTopPosition(this RectTransform rect, Vector2 point)
    {
        var toPivot = new Vector2(rect.Pivot.X * rect.GetWidth(), (rect.Pivot.Y - 1) * rect.GetHeight());
        rect.LocalPosition = new Vector3(point + toPivot, rect.LocalPosition.Z);
    }
}
