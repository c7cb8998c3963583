/*
 * Shows one sticker's picture and count, and passes a click on to the sender. The count is lowered
 * on the shared sticker itself, after the sender has been told, and the row is then drawn again.
 */
using Zendria.Client.Stickers;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>One sticker of the picker, with the number that is left of it.</summary>
public sealed class StickerButton : QovListItem<RuntimeStickers.LoadedSticker>
{
    private static readonly Color s_none = new(1, 0, 0);

    public Button button { get => Need(field); set; }

    public Image image { get => Need(field); set; }

    public SceneObject countPanel { get => Need(field); set; }

    public Label countText { get => Need(field); set; }

    public EmoteSender? parent { get; set; }

    public void OnClick()
    {
        var sticker = MyItem;
        if (sticker is { Countable: true, Count: < 1 }) return;
        parent?.OnStickerClicked(sticker.Tag);
        // A sticker without a limit keeps its -1.
        if (!sticker.Countable) return;
        sticker.Count--;
        ShowCount();
    }

    protected override void pullData()
    {
        image.Sprite = MyItem.Thumbnail;
        ShowCount();
    }

    private void ShowCount()
    {
        // When a countable sticker goes from 1 to 0, its number turns red and the button stops
        // working. One without a limit hides its badge and stays usable.
        var isLeft = MyItem is not { Countable: true, Count: 0 };
        countPanel.SetActive(MyItem.Countable);
        (countText.Text, countText.Color) = ($"{MyItem.Count}", isLeft ? Color.White : s_none);
        button.Interactable = isLeft;
    }
}
