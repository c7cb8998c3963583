using Zendria.Client.Ui.Controls;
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
        Shield = parent.AddPressShield();
    }

    public SceneObject Box { get; }

    public CanvasGroup Group { get; }

    /// <summary>A tap that comes a moment too late was still meant for the banner, not for what it uncovers.</summary>
    public PressShield Shield { get; }

    /// <param name="entry">What it tells.</param>
    /// <param name="icon">On its left.</param>
    /// <param name="leavesBack">Whether the screen has a button in its upper left corner.</param>
    /// <param name="isAside">Right of the middle.</param>
    public void Open(NotificationEntry entry, Sprite icon, bool leavesBack, bool isAside)
    {
        var back = leavesBack ? BackWidth : 0;
        var place = isAside ? Width / 2 : back / 2;
        _ribbon.At(Anchor.Top, place, 0, Width - back, Height);
        // Up to the edge, from which the banner keeps a little away.
        Shield.At(Anchor.Top, place, 0, Width - back, Height + 20);
        var hasAction = entry.ActionHandler is not null;
        var right = hasAction ? ActionWidth + 24 : 24;
        _title.Row(14, 38, 126, right).Text = entry.Title;
        // Without a title the text stands alone, in the middle.
        (entry.Title.Length > 0 ? _text.Row(52, 56, 126, right) : _text.Row(14, 92, 126, right)).Text = entry.Message;
        _icon.Sprite = icon;
        _action.Face!.Object.SetActive(hasAction);
        // A tap beside the arrow counts, too. What can't be answered lets it through.
        _action.Enabled = _ribbon.CatchesPointer = hasAction;
        Box.SetActive(true);
    }
}
