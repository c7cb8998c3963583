/*
 * Builds the dimming image and a box for each dialog type once, so that the manager can fetch a
 * box by type whenever it opens, places or hides one.
 */
namespace Zendria.Client.Ui;

/// <summary>The dimmed ground behind the boxes, and a box of each kind.</summary>
internal sealed class DialogView
{
    private readonly Dictionary<DialogManager.DialogType, DialogBox> _boxes = [];

    public DialogView(SceneObject parent, DialogManager manager)
    {
        Group = parent.AddComponent<CanvasGroup>();
        Dim = parent.AddImage("Dim", null).Fill(-4, -4, -4, -4);
        (Dim.Color, Dim.CatchesPointer) = (Theme.Colors.Ink.WithAlpha(0), true);
        // None gets no box, so asking the indexer for it throws.
        foreach (var type in Enum.GetValues<DialogManager.DialogType>())
            if (type != DialogManager.DialogType.None) _boxes.Add(type, new DialogBox(parent, type, manager));
    }

    /// <summary>All of it.</summary>
    public CanvasGroup Group { get; }

    public Image Dim { get; }

    public DialogBox this[DialogManager.DialogType type] => _boxes[type];
}
