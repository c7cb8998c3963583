using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>The box in which all banners appear.</summary>
internal sealed class NotificationView
{
    private const float ActionWidth = 92, Width = 660, Height = 124;

    /// <summary>What the way back takes of a screen's upper edge.</summary>
    private const float BackWidth = 86;

    private readonly Panel _ribbon;
    private readonly Label _title;
    private readonly Label _text;
    private readonly Image _icon;
    private readonly Button _action;

    public NotificationView(SceneObject parent, Action onAction)
    {
        _ribbon = parent.AddPanel("Banner", Theme.Panels.Ribbon).At(Anchor.Top, 0, 0, Width, Height);
        Box = _ribbon.Object;
        Group = Box.AddComponent<CanvasGroup>();
        _icon = Box.AddImage("Icon", null).At(Anchor.Left, 18, 3, 92, 92);
        _title = Box.AddLabel("Title", "", Theme.Texts.Caption with { Size = 28 }, TextAlign.Left);
        _text = Box.AddLabel("Text", "", Theme.Texts.OnColor, TextAlign.Left);
        _action = Box.AddComponent<Button>(button => Building.Dress(button, Theme.Buttons.Small, () =>
        {
            UIManager.PlayClick();
            onAction();
        }));
        _action.Face!.Centered(Anchor.Right, -18, 3, ActionWidth - 12, 80);
        _action.Content!.Object.AddIcon(IconSet.Arrow).Share(0.68f);
        Box.SetActive(false);
    }

    public SceneObject Box { get; }

    public CanvasGroup Group { get; }

    /// <summary>Whether a tap beside the arrow counts, too. Otherwise it goes to what lies below.</summary>
    public bool AnswersAsWhole { set => _ribbon.CatchesPointer = value; }

    /// <param name="entry">What it tells.</param>
    /// <param name="icon">On its left.</param>
    /// <param name="leavesBack">Whether the screen has a button in its upper left corner.</param>
    public void Open(NotificationEntry entry, Sprite icon, bool leavesBack)
    {
        var back = leavesBack ? BackWidth : 0;
        _ribbon.At(Anchor.Top, back / 2, 0, Width - back, Height);
        var hasAction = entry.ActionHandler is not null;
        var right = hasAction ? ActionWidth + 24 : 24;
        _title.Row(14, 38, 126, right).Text = entry.Title;
        // Without a title the text stands alone, in the middle.
        (entry.Title.Length > 0 ? _text.Row(52, 56, 126, right) : _text.Row(14, 92, 126, right)).Text = entry.Message;
        _icon.Sprite = icon;
        _action.Face!.Object.SetActive(hasAction);
        _action.Enabled = hasAction;
        Box.SetActive(true);
    }
}
