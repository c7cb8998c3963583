namespace Zendria.Engine.Ui;

/// <summary>Builds rows and columns, and gives their children a length.</summary>
public static class Stacking
{
    /// <summary>Children below each other, with a margin around them all.</summary>
    public static SceneObject AddStack(this SceneObject parent, string name, float gap = 16, float margin = 24) =>
        parent.AddStack(name, gap, margin, isRow: false);

    /// <summary>Children side by side.</summary>
    public static SceneObject AddRow(this SceneObject parent, string name, float gap = 16, float margin = 0) =>
        parent.AddStack(name, gap, margin, isRow: true);

    /// <summary>
    /// Children below each other in a tall window, side by side in a wide one. There, heights don't count: they share
    /// the width, unless they are given one.
    /// </summary>
    public static SceneObject AddHalves(this SceneObject parent, string name, float gap = 24)
    {
        var halves = parent.AddStack(name, gap, margin: 0);
        halves.GetComponent<Stack>()!.FollowsWindow = true;
        return halves;
    }

    /// <summary>Turns the content of a scroll view into a stack that is as high as its children.</summary>
    public static SceneObject StackContent(this ScrollView view, float gap = 12)
    {
        view.Content.Object.AddComponent<Stack>(stack => (stack.Gap, stack.Grows) = (gap, true));
        return view.Content.Object;
    }

    /// <summary>The height of something in a stack. What has none shares the rest.</summary>
    public static T Tall<T>(this T element, float height) where T : Component
    {
        element.Object.Tall(height);
        return element;
    }

    /// <summary>The width of something in a row.</summary>
    public static T Wide<T>(this T element, float width) where T : Component
    {
        element.Object.Wide(width);
        return element;
    }

    public static SceneObject Tall(this SceneObject element, float height) => SetLength(element, height, isRow: false);

    public static SceneObject Wide(this SceneObject element, float width) => SetLength(element, width, isRow: true);

    private static SceneObject AddStack(this SceneObject parent, string name, float gap, float margin, bool isRow)
    {
        var node = parent.AddGroup(name);
        // Inside another stack the place comes from there.
        if (parent.GetComponent<Stack>() is null) node.Rect.Stretch(margin, margin, margin, margin);
        node.AddComponent<Stack>(stack => (stack.Gap, stack.IsRow) = (gap, isRow));
        return node;
    }

    private static SceneObject SetLength(SceneObject element, float length, bool isRow)
    {
        var stack = element.Parent?.GetComponent<Stack>() ?? throw new InvalidOperationException($"\"{element.Name}\" stands in no stack.");
        stack.SetLength(element, length, isRow);
        return element;
    }
}
