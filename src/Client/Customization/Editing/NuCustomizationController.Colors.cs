/*
 * Lets the user choose a slot's colours on two wheels or on boards, and keeps both in step.
 * PullColors loads the palettes; after that a choice travels as an index into them. Wheels report
 * through the ValueListener methods and boards through TakeColor, and both end in
 * CheckColorChange, which alone writes to the slot and tells the listener. The list of designs is
 * hidden while a wheel is open and redrawn in the new colours once the choice is over.
 */
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

public sealed partial class NuCustomizationController : RingColorPicker.ValueListener
{
    private const string NoColor = "NONE";

    /// <summary>
    /// Runs parallel to Pickers and to the slot's colour ids. A wheel's selection is an index into
    /// the list of its own id.
    /// </summary>
    private readonly IReadOnlyList<PresetColor>[] _colors = [[], []];

    /// <summary>For the slot's first colour.</summary>
    public RingColorPicker colorPicker1 { get => Need(field); set; }

    /// <summary>For the second.</summary>
    public RingColorPicker colorPicker2 { get => Need(field); set; }

    /// <summary>Instead of the wheels where there is room for all colours.</summary>
    public IReadOnlyList<ColorBoard> colorBoards { get; set; } = [];

    /// <summary>Where the first colour is chosen now.</summary>
    public Component firstColor => App.Graphics.IsWide && colorBoards is [var board, ..] ? board : colorPicker1;

    /// <summary>Show the offered designs in the colours that are chosen.</summary>
    public IReadOnlyList<Material> previewMaterials { get; set; } = [];

    /// <summary>One of the wheels is open.</summary>
    public bool IsChoosingColor => colorPicker1.IsOpen || colorPicker2.IsOpen;

    /// <summary>
    /// The order matters: a wheel's place here is its colour id.
    /// </summary>
    private RingColorPicker[] Pickers => [colorPicker1, colorPicker2];

    public void closeRingPickers()
    {
        foreach (var picker in Pickers) picker.closeRingPicker();
    }

    void RingColorPicker.ValueListener.ColorEditingStart(RingColorPicker sender, int value, Color color)
    {
        // Closing an open wheel raises its ColorEditingEnd, which shows the panel again. So the
        // panel is hidden only after this loop.
        foreach (var other in Pickers)
            if (other != sender) other.closeRingPicker();
        listener?.focusChange(this);
        nodePanel.Hide();
    }

    /// <summary>
    /// Comes again and again while the wheel rests; CheckColorChange lets only a real change
    /// through.
    /// </summary>
    void RingColorPicker.ValueListener.ColorEditingValueChanged(RingColorPicker sender, int value, Color color) =>
        CheckColorChange(sender, value);

    void RingColorPicker.ValueListener.ColorEditingEnd(RingColorPicker sender, int value, Color color)
    {
        nodePanel.Show();
        // The wheel may be closed before it has reported its last value, so that is taken here,
        // before the previews are redrawn.
        CheckColorChange(sender, value);
        ShowColors();
        EngineLog.Info("Color editing end");
    }

    private void TakeColor(int id, int value)
    {
        // resetTo moves the wheel without an event, so the change is checked by hand.
        Pickers[id].resetTo(value);
        CheckColorChange(Pickers[id], value);
        ShowColors();
    }

    private void ShowColors()
    {
        if (_mySlot is { } slot) ColorPreviews(slot);
        custList.RefreshExistingData();
    }

    private void PullColors(CustomizationInstance.SlotData slot, CustomizationManager mgr)
    {
        foreach (var (i, picker) in Pickers.Index())
        {
            if (slot.BaseSlot.getColorSlot(i) is not { } choice) continue;
            // A colour slot gets its palette from the manager on first use.
            if (choice.Palette is null) choice.bind(mgr);
            _colors[i] = choice.Palette?.Colors ?? [];
            // The wheel takes its options modulo their count, so an empty palette must not reach
            // it; it keeps what it had.
            if (_colors[i].Count == 0) continue;
            picker.colorOptions = [.. _colors[i].Select(static color => Util.fromPreset(color))];
            // Options are set first, because resetTo paints the dots from them. A colour that is
            // not this palette's own object gives -1, and no option counts as chosen.
            picker.resetTo(_colors[i].ToList().FindIndex(color => ReferenceEquals(color, slot.getColor(choice.Tag))));
            colorBoards.ElementAtOrDefault(i)?.Show(picker.colorOptions, picker.selection);
        }
    }

    private void ColorPreviews(CustomizationInstance.SlotData slot)
    {
        foreach (var material in previewMaterials)
            PreviewMaterials.SetColors(material, ColorOf(slot, 0), ColorOf(slot, 1));
    }

    private static Color ColorOf(CustomizationInstance.SlotData slot, int id) =>
        LayerPicture.ToColor(slot.BaseSlot.getColorSlot(id) is { } choice ? slot.getColor(choice.Tag) : null);

    /// <summary>Some designs have one colour only, or none.</summary>
    private void CheckPaletteOverrides()
    {
        foreach (var (i, picker) in Pickers.Index())
        {
            // A colour is offered if a design is selected, the slot has this colour, and the
            // design doesn't override its tag with NONE. A tag without an override counts as
            // offered.
            var isOffered = _selectedNode is { } node && _mySlot?.BaseSlot.getColorSlot(i) is { } choice
                && node.PaletteOverrides.GetValueOrDefault(choice.Tag) != NoColor;
            picker.Object.SetActive(isOffered);
            colorBoards.ElementAtOrDefault(i)?.Object.SetActive(isOffered);
        }
    }

    private void CheckColorChange(RingColorPicker sender, int value)
    {
        var id = Array.IndexOf(Pickers, sender);
        if (_mySlot is not { } slot || id < 0 || slot.BaseSlot.getColorSlot(id) is not { } choice) return;
        // An index outside the palette, such as -1, finds nothing and changes nothing. An equal
        // colour stops here too, or the listener would be called at every frame of rest.
        if (_colors[id].ElementAtOrDefault(value) is not { } color || color.Equals(slot.getColor(choice.Tag))) return;
        slot.SetColor(choice, color);
        colorBoards.ElementAtOrDefault(id)?.Choose(value);
        listener?.colorDataChanged(this, slot, id, color);
    }
}
