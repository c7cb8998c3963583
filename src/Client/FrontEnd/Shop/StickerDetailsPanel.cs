/*
 * Shows one sticker on a Showcase card and animates it by moving the image's UV rectangle over the
 * animation sheet. AddTo builds the controls; SetItem then picks the sticker by its tag and sets
 * the frame, the countdown and the flags that the other methods share. OnFrame runs the countdown
 * and calls Advance when it is used up, which wraps around or stops at the last frame. A press on
 * the picture reaches OnClick, which starts a sticker that doesn't repeat from its first frame.
 */
using Zendria.Client.Stickers;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Presents an emote sticker and plays its animation. One that plays once can be pressed to see it again.</summary>
public sealed class StickerDetailsPanel : Component
{
    private static readonly Rect s_whole = new(0, 0, 1, 1);

    private RuntimeStickers.LoadedSticker? _mySticker;
    private bool _animated;
    private bool _repeating;
    private int _frame;
    private float _timeToNext = 1;

    public RawImage mainImage { get => Need(field); set; }

    public Label itemName { get => Need(field); set; }

    public Label itemDescription { get => Need(field); set; }

    /// <summary>Shown when the animation has ended.</summary>
    public SceneObject replayNote { get => Need(field); set; }

    public static StickerDetailsPanel AddTo(SceneObject root) => root.AddComponent<StickerDetailsPanel>(panel =>
    {
        var showcase = new Showcase(root, BeamGround.Grape);
        (panel.itemName, panel.itemDescription) = (showcase.Name, showcase.Description);
        showcase.Kind.Text = LocMan.Get("STORE_KIND_STICKER");
        panel.mainImage = showcase.Stage.AddGroup("Sticker").AddComponent<RawImage>().Centered(Anchor.Center, 0, 22, Showcase.PictureSize, Showcase.PictureSize);
        panel.mainImage.Object.AddComponent<CustomButton>().Clicked += panel.OnClick;
        panel.replayNote = showcase.Ground.Object.AddPanel("Again", Theme.Panels.Glass).At(Anchor.Bottom, 0, 16, 300, 56).Object;
        panel.replayNote.AddLabel("Text", LocMan.Get("STORE_STICKER_REPLAY"), Theme.Texts.Caption).Fill(12, 4, 12, 6);
    });

    public void SetItem(VorizaItem? item)
    {
        // An item of another kind changes nothing, so the former texts and picture stay.
        if (item.Meta("type") != "Sticker" || item is null) return;
        (itemName.Text, itemDescription.Text) = (LocMan.Translate(item.Name), LocMan.Translate(item.Description));
        var tag = item.Meta("tag") ?? "";
        EngineLog.Info($"Got a sticker! Tag = '{tag}'");
        _mySticker = UIManager.runtimeStickers?.Get(tag);
        _frame = 0;
        replayNote.SetActive(false);
        if (_mySticker is { AnimationSheet: { } sheet, Base: var sticker })
        {
            EngineLog.Info("Displaying sticker");
            // One has to see it before it moves.
            (mainImage.Texture, _timeToNext) = (sheet.Texture, 0.5f);
            (_animated, _repeating) = (sticker.FrameCount > 1, sticker.Repeat);
            // The texture is new but the rectangle still belongs to the former sticker, so frame 0
            // is set at once.
            ShowFrame();
            return;
        }
        // The rectangle may still cut out one frame of the former sheet, so it is set back to the
        // whole picture. With both flags off, OnFrame and OnClick do nothing.
        EngineLog.Warning("Can't find the sticker!");
        (mainImage.Texture, mainImage.UvRect) = (ItemPictures.Unknown.Texture, s_whole);
        _animated = _repeating = false;
    }

    public void OnClick()
    {
        // This also works while the sticker still plays, which then starts over.
        if (!_animated || _repeating || _mySticker is not { Base: var sticker }) return;
        (_timeToNext, _frame) = (sticker.FrameTime / 1000f, 0);
        ShowFrame();
        replayNote.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!_animated || _mySticker is not { Base: var sticker }) return;
        _timeToNext -= App.Clock.Delta;
        if (_timeToNext <= 0)
        {
            // Adding keeps the overshoot: with a frame time of 100 ms, a countdown at -0.02
            // becomes 0.08. A call advances one frame at most, so a long delay is caught up over
            // the next calls.
            _timeToNext += sticker.FrameTime / 1000f;
            Advance(sticker);
        }
        ShowFrame();
    }

    private void Advance(Sticker sticker)
    {
        // Of 8 frames, the step from 7 gives 8, which becomes 0 when repeating and 7 otherwise. A
        // sticker that has ended still comes here after each frame time and is put back on its
        // last frame.
        if (++_frame < sticker.FrameCount) return;
        _frame = _repeating ? 0 : sticker.FrameCount - 1;
        if (!_repeating) replayNote.SetActive(true);
    }

    private void ShowFrame()
    {
        if (_mySticker is { } sticker) mainImage.UvRect = sticker.FindFrame(_frame);
    }
}
