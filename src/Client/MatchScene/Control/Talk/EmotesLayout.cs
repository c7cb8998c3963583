/*
 * Builds the sticker table, the emote button, its picker and the template of a flying sticker, and
 * hands them to the match director and the sender. The picker's list makes its rows from the cell
 * template and then tells the sender, which connects them to itself. The button and the picker
 * change their places when the window turns between wide and tall.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.Stickers;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Talk;

/// <summary>The stickers: their table, the button with its picker, and the template of one that flies in.</summary>
internal static class EmotesLayout
{
    private const int Columns = 6;
    private const float CellSize = 92, ButtonSize = 80;

    /// <summary>Where the button ends in a tall window, from the lower left corner of the picture.</summary>
    public static readonly Vector2 ButtonCorner = new(TurnPanelLayout.Edge + ButtonSize, TurnPanelLayout.StripBottom + ButtonSize);

    private static readonly Template s_cell = new("Sticker", BuildCell);

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var group = panels.AddGroup("Emotes");
        match.runtimeStickers = group.AddComponent<RuntimeStickers>();
        // The button, both shutters and the list are assigned while the sender is being set up,
        // since its OnFrame reads the picker's shutter from the first frame on.
        match.emoteSender = group.AddComponent<EmoteSender>(sender =>
        {
            var button = group.AddCustomButton("Open", Theme.Buttons.Plain, sender.OnClick);
            // Opposite the menu, where a wide window has room beside the bar.
            button.Object.WhenTurned(isWide => button.Centered(
                isWide ? Anchor.BottomRight : Anchor.BottomLeft, isWide ? -TurnPanelLayout.Edge : TurnPanelLayout.Edge, isWide ? TurnPanelLayout.Edge : TurnPanelLayout.StripBottom, ButtonSize, ButtonSize));
            button.Content!.Object.AddImage("Face", DataWrangler.GetSprite("DataFiles/stickers/thumbs/emo-laugh-thumb")).Share(0.84f);
            // It stays hidden until the sender shows it, from the intro on or after a change of
            // selection.
            sender.parentShutter = button.Object.AddHiddenShutter();
            AddPicker(group, sender);
        });
        // Only the recipe is kept here; ReceivedTalk makes a new object from such a template for
        // each sticker that arrives.
        match.flyingEmoTemplate = new Template("Flying sticker", BuildFlying);
        match.emoUnknown = IconSet.Chat.Sprite.Texture;
        match.icoChat = IconSet.Chat.Sprite;
    }

    private static void AddPicker(SceneObject group, EmoteSender sender)
    {
        var picker = group.AddPanel("Picker", Theme.Panels.Card).Object;
        // The width is 6 * 92 + 44 = 596, which leaves exactly six cells between side margins of
        // 22. The height is 3 * 92 + 42 = 318, enough for three rows and the margins. In a tall
        // window the picker starts 88 above the strip, which clears the button of 80 by 8.
        picker.WhenTurned(isWide => picker.Centered(
            isWide ? Anchor.BottomRight : Anchor.Bottom, isWide ? -TurnPanelLayout.Edge : 0, TurnPanelLayout.StripBottom + (isWide ? 0 : 88), Columns * CellSize + 44, 3 * CellSize + 42));
        sender.stickerList = picker.AddList<StickerList, RuntimeStickers.LoadedSticker>("Stickers", static list =>
            (list.listItemTemplate, list.itemSize, list.columns) = (s_cell, new(CellSize), Columns)).Fill(22, 22, 10, 16);
        // The rows don't exist before the list creates them, so their parent can be set only on
        // this event.
        sender.stickerList.itemsCreated += sender.OnItemsCreated;
        sender.emoticonsPanel = picker.AddHiddenShutter();
    }

    private static void BuildCell(SceneObject cell) => cell.AddComponent<StickerButton>(sticker =>
    {
        sticker.button = cell.AddComponent<Button>(button => button.Clicked += sticker.OnClick);
        sticker.image = cell.AddImage("Picture", null).Fill(2, 2, 2, 2);
        (sticker.image.CatchesPointer, sticker.countPanel) = (true, cell.AddPanel("Count", Theme.Panels.Badge).Centered(Anchor.BottomRight, -4, 4, 44, 34).Object);
        // It sits on the picture, which catches the pointer for it, and not on the cell: the count
        // badge must not grow along.
        sticker.image.Object.AddComponent<EmoteButtonController>();
        sticker.countText = sticker.countPanel.AddLabel("Number", "", Theme.Texts.Caption with { Size = 20 }).Fill();
    });

    /// <summary>
    /// At a speed of 0.18 a sticker lasts 1 / 0.18, about 5.6 seconds, before its controller
    /// destroys the object.
    /// </summary>
    private static void BuildFlying(SceneObject sticker) => sticker.AddComponent<FlyingEmoticonController>(flying =>
    {
        // A sticker that flies over the match must not take clicks from what lies under it.
        flying.myCanvasGroup = sticker.AddComponent<CanvasGroup>(static group => group.CatchesPointer = false);
        flying.myIcon = sticker.AddGroup("Picture").AddComponent<RawImage>().Fill();
        flying.myText = sticker.AddLabel("Sender", "", Theme.Texts.Caption with { Size = 18 }).Centered(Anchor.Bottom, 0, -22, 150, 24);
        // One goes on planning meanwhile: it stays where it is, until one has looked up.
        (flying.totalScale, flying.direction, flying.speed) = (1.2f, new Vector3(0, -0.05f, 0), 0.18f);
    }).Centered(Anchor.Center, 0, 0, 104, 104);
}
