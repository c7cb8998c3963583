/*
 * Creates child objects that carry one visible component each, and builds buttons from them. Every
 * element starts in AddGroup as a rectangle that fills its parent, so a caller only places what
 * should be smaller. Most methods return the component instead of the object, which lets placing
 * calls follow in the same expression. Buttons get their face and content from Dress, which has to
 * run before a caption or an icon can be put on them.
 */
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

/// <summary>Adds ready-made elements in the theme's look. Place them with <see cref="Placing"/>.</summary>
public static partial class Building
{
    /// <summary>An empty rectangle that fills its parent.</summary>
    public static SceneObject AddGroup(this SceneObject parent, string name)
    {
        var group = parent.AddChild(name);
        group.Rect.Stretch();
        return group;
    }

    /// <summary>Something invisible that catches the pointer.</summary>
    public static Image AddCatcher(this SceneObject parent, string name) =>
        parent.AddGroup(name).AddComponent<Image>(image => image.Color = Color.Clear);

    public static Panel AddPanel(this SceneObject parent, string name, PanelStyle style) =>
        parent.AddGroup(name).AddComponent<Panel>(panel => panel.Style = style);

    public static Label AddLabel(this SceneObject parent, string name, string text, TextStyle style, TextAlign align = TextAlign.Center) =>
        parent.AddGroup(name).AddComponent<Label>(label =>
        {
            (label.Text, label.Style, label.Align) = (text, style, align);
            // Lets a press on the text go through to the button or panel it stands on.
            label.CatchesPointer = false;
        });

    public static Image AddImage(this SceneObject parent, string name, Sprite? sprite) =>
        parent.AddGroup(name).AddComponent<Image>(image => (image.Sprite, image.KeepsAspect, image.CatchesPointer) = (sprite, true, false));

    public static Image AddIcon(this SceneObject parent, Icon icon) => parent.AddImage(icon.Name, icon.Sprite);

    public static Button AddButton(this SceneObject parent, string name, ButtonStyle style, Action? onClick = null) =>
        parent.AddGroup(name).AddComponent<Button>(button => Dress(button, style, onClick));

    /// <summary>A button with a text, and an icon before it if there is one.</summary>
    public static Button AddButton(this SceneObject parent, string name, string text, ButtonStyle style, Action? onClick = null, Icon? icon = null)
    {
        var button = parent.AddButton(name, style, onClick);
        button.AddCaption(text, icon);
        return button;
    }

    /// <summary>Puts a text on a button that was dressed.</summary>
    public static Label AddCaption(this Button button, string text, Icon? icon = null)
    {
        // Both are null until Dress has run, so a button that wasn't dressed fails here.
        var (content, style) = (button.Content!.Object, button.Style!.Text);
        var label = content.AddLabel("Text", text, style).Fill(CaptionRow.Padding, 4, CaptionRow.Padding, 4);
        if (icon == null) return label;
        // The icon is a little higher than the text: a text size of 30 gives a square of 48 units.
        var size = style.Size * 1.6f;
        var image = content.AddIcon(icon).Centered(Anchor.Center, 0, 0, size, size);
        content.AddComponent<CaptionRow>(row => (row.Label, row.Icon) = (label, image.Object.Rect));
        return label;
    }

    public static Button AddIconButton(this SceneObject parent, Icon icon, ButtonStyle style, Action? onClick = null)
    {
        var button = parent.AddButton(icon.Name, style, onClick);
        // Anchors at 0.16 and 0.84 of the content leave an equal share free on each side, and the
        // icon grows with the button.
        button.Content!.Object.AddIcon(icon).Share(0.68f);
        return button;
    }

    /// <summary>Gives a button of any kind its face.</summary>
    public static void Dress(Button button, ButtonStyle style, Action? onClick)
    {
        // The content hangs below the face, so whatever is put on the button follows when the face
        // is moved or scaled.
        var face = button.Object.AddPanel("Face", style.Face(ControlState.Normal));
        (button.Style, button.Face, button.Content) = (style, face, face.Object.AddGroup("Content").Rect);
        // Lets caption and icon be faded together while the face, which lies above this group in
        // the tree, keeps its own opacity.
        button.Content.Object.AddComponent<CanvasGroup>();
        button.Clicked += onClick;
    }
}
