using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Kits;

internal sealed class CrestEditView
{
    private const float SheetHeight = 516, WheelHeight = 385, TabHeight = 92, CrestSize = 470;

    private static readonly ButtonStyle s_tab = new(Theme.Panels.Tile, Theme.Panels.RowChosen) { Text = Theme.Texts.Button with { Size = 30 } };

    public readonly ScreenFrame Frame;
    public readonly CrestDisplay Preview;
    public readonly NuCustomizationController Fore;
    public readonly NuCustomizationController Back;
    public readonly CustomButton[] Tabs;

    private readonly CanvasGroup _tabGroup;
    private float _room;

    public CrestEditView(SceneObject screen)
    {
        Frame = screen.AddFrame(LocMan.Get("DESIGN_CREST_TITLE"));
        var body = Frame.Body;
        Preview = body.AddCrest("Crest", hiRes: true).Centered(Anchor.Top, 0, 0, CrestSize, CrestSize);
        var tabs = body.AddRow("Tabs");
        (tabs.Rect.AnchorMax, tabs.Rect.OffsetMin, tabs.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(40, SheetHeight + 14), new Vector2(-40, SheetHeight + 14 + TabHeight));
        _tabGroup = tabs.AddComponent<CanvasGroup>();
        Tabs = [tabs.AddCustomButton("Emblem", LocMan.Get("DESIGN_CREST_EMBLEM"), s_tab), tabs.AddCustomButton("Shape", LocMan.Get("DESIGN_CREST_SHAPE"), s_tab)];
        Fore = body.AddCustomizationEditor("Emblem", SheetHeight, WheelHeight);
        Back = body.AddCustomizationEditor("Shape", SheetHeight, WheelHeight);
        for (var i = 0; i < Tabs.Length; i++)
        {
            var chosen = i;
            Tabs[i].Clicked += () => Open(chosen);
        }
        Open(0);
    }

    /// <summary>To be called every frame: while a wheel is open, the crest takes the room of the sheet.</summary>
    public void Ease()
    {
        var isFree = Fore.IsChoosingColor || Back.IsChoosingColor;
        _room += ((isFree ? 1 : 0) - _room) * 0.14f;
        _tabGroup.Alpha = 1 - 2 * _room;
        _tabGroup.CatchesPointer = !isFree;
        Preview.Transform.LocalScale = new Vector3(1 + 0.05f * _room);
        Preview.Object.Rect.AnchoredPosition = new Vector2(0, -CrestSize / 2 - 190 * _room);
    }

    private void Open(int chosen)
    {
        foreach (var (i, editor) in new[] { Fore, Back }.Index())
        {
            if (i != chosen) editor.closeRingPickers();
            editor.Object.SetActive(i == chosen);
            Tabs[i].Style = i == chosen ? Theme.Buttons.Prize : s_tab;
        }
    }
}
