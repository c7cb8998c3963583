/*
 * Shows one slot at a time and lets the user change its node with two buttons and its colours
 * through a palette. setSlot has to come first: it stores the slot and the manager, fetches the
 * nodes and fills the controls through PullData. Each change, from Step or from OnColorPick when
 * the palette answers, is written into the slot, then drawn by PullData, then told to
 * custListener. The position in the list is read back from the slot at each redraw, so the slot's
 * ChosenNode decides what is selected.
 */
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>A small editor for one slot: steps through everything there is, owned or not, and opens palettes for up to three colours.</summary>
public sealed class CustomizationSlotController : Component
{
    private CustomizationInstance.SlotData? _mySlot;
    private CustomizationManager? _mgr;
    private IReadOnlyList<ResourceNode> _myNodes = [];
    private int _selectedID = -1;

    public PaletteController colorPicker { get => Need(field); set; }

    public Button btnPrev { get => Need(field); set; }

    public Button btnNext { get => Need(field); set; }

    public IReadOnlyList<Button> btnColor { get; set; } = [];

    public Label lblCaption { get => Need(field); set; }

    public CustomizationListener? custListener { get; set; }

    public void setSlot(CustomizationInstance.SlotData? slot)
    {
        (_mySlot, _mgr) = (slot, CustomizationManager.Instance);
        var switchable = slot?.BaseSlot.IsResourceSwitchable == true;
        foreach (var button in new[] { btnPrev, btnNext }) button.Object.SetActive(switchable);
        if (slot is null)
        {
            foreach (var button in btnColor) button.Object.SetActive(false);
            return;
        }
        lblCaption.Object.SetActive(switchable);
        // Only a switchable slot has nodes to look up, so a slot with colours alone passes here
        // without a manager.
        if (switchable && _mgr is null)
        {
            EngineLog.Error("CustomizationSlotController doesn't have a CustomizationManager");
            return;
        }
        _myNodes = _mgr?.getNodesForType(slot.SwitchableType) ?? [];
        PullData();
    }

    public void OnPrev() => Step(-1);

    public void OnNext() => Step(1);

    public void OnColorPick(int id, PresetColor color)
    {
        // A late answer from the palette is dropped if the slot is gone or has no colour with this
        // id.
        if (_mySlot is not { } slot || slot.BaseSlot.getColorSlot(id) is not { } choice) return;
        slot.SetColor(choice, color);
        PullData();
        custListener?.NotifyCustomizationSlotUpdated(slot.BaseSlot, slot);
    }

    /// <summary>The four faces of a button that stands for a colour.</summary>
    public static ControlColors colorBlockFromPresetColor(ControlColors block, PresetColor color)
    {
        // Channels are brightened by 20 and 40 steps of 255 and capped; disabled is half. A
        // channel of 240 gives 240, 255, 255 and 120, each divided by 255.
        return block with
        {
            Normal = Lit(0), Hovered = Lit(20), Pressed = Lit(40),
            Disabled = new Color(color.R / 2 / 255f, color.G / 2 / 255f, color.B / 2 / 255f),
        };

        Color Lit(int more) => new(Part(color.R + more), Part(color.G + more), Part(color.B + more));

        static float Part(int value) => Math.Min(value, 255) / 255f;
    }

    protected override void OnCreated()
    {
        btnPrev.Clicked += OnPrev;
        btnNext.Clicked += OnNext;
        // The loop variable is new in each round, so each handler keeps its own index as the
        // colour id. The buttons must be in the list by now.
        foreach (var (i, button) in btnColor.Index()) button.Clicked += () => OpenPalette(i);
    }

    private void PullData()
    {
        if (_mySlot is not { } slot || _mgr is null) return;
        if (slot.BaseSlot.IsResourceSwitchable)
        {
            // Gives -1 for a node that isn't in the list; the caption then counts from 0, as in
            // "(0/5)".
            _selectedID = _myNodes.ToList().IndexOf(slot.ChosenNode!);
            var count = _myNodes.Count == 0 ? "" : $" ({_selectedID + 1}/{_myNodes.Count})";
            lblCaption.Text = LocMan.Translate(slot.ChosenNode?.Name) + count;
            btnPrev.Interactable = btnNext.Interactable = _myNodes.Count > 1;
        }
        foreach (var (i, button) in btnColor.Index()) ShowColor(button, slot, slot.BaseSlot.getColorSlot(i));
    }

    private static void ShowColor(Button button, CustomizationInstance.SlotData slot, ColorSlot? choice)
    {
        // Buttons beyond the slot's colours are hidden. A colour that isn't set leaves the
        // button's former look.
        button.Object.SetActive(choice is not null);
        if (choice is not null && slot.getColor(choice.Tag) is { } color)
            button.Colors = colorBlockFromPresetColor(button.Colors ?? new(), color);
    }

    private void Step(int way)
    {
        if (_mySlot is not { BaseSlot.IsResourceSwitchable: true } slot || _myNodes.Count == 0) return;
        // Something unknown is left to the first or the last.
        var next = _selectedID < 0 && way < 0 ? _myNodes.Count - 1 : RingColorPicker.mod(_selectedID + way, _myNodes.Count);
        slot.ChosenNode = _myNodes[next];
        PullData();
        custListener?.NotifyCustomizationSlotUpdated(slot.BaseSlot, slot);
    }

    private void OpenPalette(int id)
    {
        EngineLog.Info($"CUSTOM Color{id}");
        if (_mySlot?.BaseSlot.getColorSlot(id) is { } choice) colorPicker.ShowForPalette(_mgr?.getPalette(choice.PaletteTag), this, id);
    }
}
