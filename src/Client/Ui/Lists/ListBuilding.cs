namespace Zendria.Client.Ui.Lists;

/// <summary>Adds lists, each with the scroll view that it needs.</summary>
public static class ListBuilding
{
    /// <summary>Rows or a grid, from top to bottom. Set the template, its size and the columns.</summary>
    public static TList AddList<TList, T>(this SceneObject parent, string name, Action<TList> configure)
        where TList : QovListContainer<T>, new() =>
        parent.AddScrollView(name, 0).Object.AddComponent<TList>(list =>
        {
            // Coasting is the scroll view's business: nothing snaps here.
            (list.setHeight, list.velocityCutoff) = (true, 0);
            configure(list);
        });

    /// <summary>For lists that move by themselves.</summary>
    public static void HideBar(this ScrollView view)
    {
        view.Bar?.Object.SetActive(false);
        view.Bar = null;
    }

    /// <summary>One row from left to right that comes to rest with an item in the middle.</summary>
    /// <param name="parent">What holds the carousel.</param>
    /// <param name="name">The carousel's name.</param>
    /// <param name="width">The carousel's width, which gives the first and the last item their way to the middle.</param>
    /// <param name="configure">Sets the template and its size.</param>
    public static TList AddCarousel<TList, T>(this SceneObject parent, string name, float width, Action<TList> configure)
        where TList : QovListContainer<T>, new() =>
        parent.AddStrip<TList, T>(name, list =>
        {
            (list.snapHorizontal, list.velocityCutoff) = (true, 500);
            configure(list);
            list.paddingLeft = list.paddingRight = (width - list.itemSize.X) / 2;
        });

    /// <summary>One row from left to right that glides freely.</summary>
    public static TList AddStrip<TList, T>(this SceneObject parent, string name, Action<TList> configure)
        where TList : QovListContainer<T>, new()
    {
        var view = parent.AddScrollView(name, 0);
        (view.Horizontal, view.Vertical) = (true, false);
        (view.Content.AnchorMin, view.Content.AnchorMax, view.Content.Pivot) = (Anchor.BottomLeft, Anchor.TopLeft, Anchor.TopLeft);
        (view.Content.AnchoredPosition, view.Content.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        return view.Object.AddComponent<TList>(list =>
        {
            (list.rows, list.setWidth, list.velocityCutoff) = (1, true, 0);
            configure(list);
        });
    }
}
