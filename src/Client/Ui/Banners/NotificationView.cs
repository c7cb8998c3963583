using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>The box in which all banners appear.</summary>
internal sealed class NotificationView
{
    private const float ActionWidth = 92;

    private readonly Panel _ribbon;
    private readonly Label _title;
    private readonly Label _text;
    private readonly Image _icon;
    private readonly Button _action;

    public NotificationView(SceneObject parent, Action onAction)
    {
        _ribbon = parent.AddPanel("Banner", Theme.Panels.Ribbon);
        Box = _ribbon.Object;
        Group = Box.AddComponent<CanvasGroup>();
        _icon = Box.AddImage("Icon", null);
        _title = Box.AddLabel("Title", "", Theme.Texts.Caption with { Size = 28 }, TextAlign.Left);
        _text = Box.AddLabel("Text", "", Theme.Texts.OnColor, TextAlign.Left);
        _action = Box.AddComponent<Button>(button => Building.Dress(button, Theme.Buttons.Small, () =>
        {
            UIManager.PlayClick();
            onAction();
        }));
        _action.Content!.Object.AddIcon(IconSet.Arrow).Share(0.68f);
        Box.SetActive(false);
        Shield = parent.AddPressShield();
        // The way to its small arrow can be long.
        Shield.Length = 0.8f;
    }

    public SceneObject Box { get; }

    public CanvasGroup Group { get; }

    /// <summary>A tap that comes a moment too late was still meant for the banner, not for what it uncovers.</summary>
    public PressShield Shield { get; }

    /// <param name="entry">What it tells.</param>
    /// <param name="sprite">On its left.</param>
    /// <param name="place">Where it hangs.</param>
    public void Open(NotificationEntry entry, Sprite sprite, BannerPlace place)
    {
        _ribbon.At(Anchor.Top, place.Middle, 0, place.Width, place.Height);
        // Up to the edge, from which the banner keeps a little away.
        Shield.At(Anchor.Top, place.Middle, 0, place.Width, place.Height + 20);
        var (icon, button, titleTop, textTop, bottom) = place.IsLow ? (66, 60, 5, 38, 14) : (92, 80, 14, 52, 16);
        _icon.At(Anchor.Left, 18, 3, icon, icon);
        _action.Face!.Centered(Anchor.Right, -18, 3, ActionWidth - 12, button);
        var hasAction = entry.ActionHandler is not null;
        var (left, right) = (icon + 34, hasAction ? ActionWidth + 24 : 24);
        _title.Row(titleTop, 38, left, right).Text = entry.Title;
        // Without a title the text stands alone, in the middle.
        _text.Fill(left, bottom, right, entry.Title.Length > 0 ? textTop : bottom - 4).Text = entry.Message;
        _icon.Sprite = sprite;
        _action.Face!.Object.SetActive(hasAction);
        // A tap beside the arrow counts, too. What can't be answered lets it through.
        _action.Enabled = _ribbon.CatchesPointer = hasAction;
        Box.SetActive(true);
    }
}
