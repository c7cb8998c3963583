/*
 * Builds the screen for designing the crest: a preview, two tabs, and an editor behind each tab.
 * Open shows one editor and hides the other, and Arrange places tabs and editors whenever the
 * window turns wide or tall. Ease, called every frame, moves the crest and fades the tabs
 * according to _room and _isWide.
 */
using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Kits;

internal sealed class CrestEditView
{
    private const float WheelHeight = 385, TabHeight = 92, TabGap = 14, CrestSize = 470;

    // In a tall window they stand on the sheet.
    private const float TabFoot = CustomizationEditorLayout.SheetHeight + TabGap;

    // In a wide window the crest has half of it.
    private const float WideMiddle = 540, MostScale = 1.8f, WideAir = 60;

    private static readonly ButtonStyle s_tab = new(Theme.Panels.Tile, Theme.Panels.RowChosen) { Text = Theme.Texts.Button with { Size = 30 } };

    public readonly ScreenFrame Frame;
    public readonly CrestDisplay Preview;
    public readonly NuCustomizationController Fore;
    public readonly NuCustomizationController Back;
    public readonly CustomButton[] Tabs;

    private readonly SceneObject _stage;
    private readonly SceneObject _tabs;
    private readonly SceneObject _editors;
    private readonly CanvasGroup _tabGroup;
    /// <summary>
    /// How far the crest has moved into the sheet's room: 0 with all wheels closed, close to 1 with
    /// one open.
    /// </summary>
    private float _room;
    private bool _isWide;

    public CrestEditView(SceneObject screen)
    {
        Frame = screen.AddFrame(LocMan.Get("DESIGN_CREST_TITLE"));
        // In a tall window the crest hangs over the editors, between their wheels.
        (_stage, var body) = Frame.AddHalves(gap: 0);
        Preview = _stage.Tall(0).AddCrest("Crest", hiRes: true).Centered(Anchor.Top, 0, 0, CrestSize, CrestSize);
        _tabs = body.AddRow("Tabs");
        _tabGroup = _tabs.AddComponent<CanvasGroup>();
        Tabs = [_tabs.AddCustomButton("Emblem", LocMan.Get("DESIGN_CREST_EMBLEM"), s_tab), _tabs.AddCustomButton("Shape", LocMan.Get("DESIGN_CREST_SHAPE"), s_tab)];
        _editors = body.AddGroup("Editors");
        Fore = _editors.AddCustomizationEditor("Emblem", WheelHeight);
        Back = _editors.AddCustomizationEditor("Shape", WheelHeight);
        for (var i = 0; i < Tabs.Length; i++)
        {
            // A copy for each handler: the loop variable itself would be 2 for both by the time a
            // tab is clicked.
            var chosen = i;
            Tabs[i].Clicked += () => Open(chosen);
        }
        Open(0);
        screen.WhenTurned(Arrange);
    }

    /// <summary>To be called every frame: while a wheel is open, the crest takes the room of the sheet.</summary>
    public void Ease()
    {
        var isFree = Fore.IsChoosingColor || Back.IsChoosingColor;
        // Goes 14% of the remaining way with each call, fast at first and then slower: 0, 0.14,
        // 0.26 and so on.
        _room += ((isFree ? 1 : 0) - _room) * 0.14f;
        // Reaches 0 when half the way is done, so the tabs are gone before the crest arrives. They
        // stop taking presses at once.
        _tabGroup.Alpha = 1 - 2 * _room;
        _tabGroup.CatchesPointer = !isFree;
        Preview.Transform.LocalScale = new Vector3(_isWide ? FindWideScale() : 1 + 0.05f * _room);
        // In a tall window the crest's centre sinks from 235 below the top to 425 while it grows
        // by 5%. In a wide one it stays at 540.
        Preview.Object.Rect.AnchoredPosition = new Vector2(0, _isWide ? -WideMiddle : -CrestSize / 2 - 190 * _room);
    }

    /// <summary>
    /// A stage 800 wide gives (800 - 60) / 470, about 1.57; from 906 on, the limit of 1.8 holds.
    /// </summary>
    private float FindWideScale() => Math.Min(MostScale, (_stage.Rect.Rect.Width - WideAir) / CrestSize);

    // The tabs lie between crest and sheet; in a wide window the sheet begins below them.
    private void Arrange(bool isWide)
    {
        _isWide = isWide;
        if (isWide) _tabs.Row(0, TabHeight, 40, 40);
        else (_tabs.Rect.AnchorMin, _tabs.Rect.AnchorMax, _tabs.Rect.OffsetMin, _tabs.Rect.OffsetMax) =
            (Anchor.BottomLeft, Anchor.BottomRight, new Vector2(40, TabFoot), new Vector2(-40, TabFoot + TabHeight));
        // In a wide window the editors begin 106 down, below the tabs and their gap; in a tall one
        // they fill the body, and the tabs lie over them.
        _editors.Rect.Stretch(top: isWide ? TabHeight + TabGap : 0);
    }

    private void Open(int chosen)
    {
        // The order has to match that of Tabs, as one index serves both.
        foreach (var (i, editor) in new[] { Fore, Back }.Index())
        {
            // Ease asks both editors, hidden or not, so a wheel left open in the hidden one would
            // keep the tabs faded and out of reach.
            if (i != chosen) editor.closeRingPickers();
            editor.Object.SetActive(i == chosen);
            Tabs[i].Style = i == chosen ? Theme.Buttons.Prize : s_tab;
        }
    }
}
