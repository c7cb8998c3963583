/*
 * Builds a centred grid of colour buttons and returns the user's pick to the slot controller that
 * asked. ShowForPalette remembers the asker and the colour id, makes the buttons and fades the
 * panel in. A click comes back through OnColorSelect, which uses those two; OnBack closes without
 * an answer.
 */
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>Pops up with a button for each colour of a palette.</summary>
public sealed class PaletteController : Component
{
    private readonly List<PaletteColorButton> _buttons = [];
    private CustomizationSlotController? _parentController;
    private int _myID;

    /// <summary>A button with colours and a <see cref="PaletteColorButton"/>.</summary>
    public Template buttonPrefab { get => Need(field); set; }

    /// <summary>Width and height of a button.</summary>
    public float buttonSize { get; set; } = 60;

    /// <summary>Buttons in a row.</summary>
    public int slotWidth { get; set; } = 10;

    public ColorPalette? myPalette { get; set; }

    public IReadOnlyList<PaletteColorButton> buttonControllers => _buttons;

    public PanelController panelController
    {
        get => field ??= Object.GetComponent<PanelController>() ?? Object.AddComponent<PanelController>();
        set;
    }

    public void ShowForPalette(ColorPalette? palette, CustomizationSlotController slotController, int id)
    {
        myPalette = palette;
        // Without a palette the panel doesn't open, and the former asker stays.
        if (palette is null) return;
        (_parentController, _myID) = (slotController, id);
        CreateButtons();
        panelController.FadeIn();
    }

    public void OnColorSelect(PresetColor color)
    {
        panelController.FadeOut();
        _parentController?.OnColorPick(_myID, color);
    }

    public void OnBack()
    {
        EngineLog.Info("Back from color picking");
        panelController.FadeOut();
    }

    protected override void OnCreated() => CreateButtons();

    private void CreateButtons()
    {
        // Buttons are made anew each time, so none keeps a colour of the former palette.
        foreach (var button in _buttons) button.Object.Destroy();
        _buttons.Clear();
        if (myPalette is not { ColorCount: > 0 } palette) return;
        // Column and row of the far corner; half of it is the grid's middle. 23 colours at 10 a
        // row give (9, 2).
        var last = new Vector2(Math.Min(palette.ColorCount, slotWidth) - 1, (palette.ColorCount - 1) / slotWidth);
        foreach (var (i, color) in palette.Colors.Index())
        {
            // In that grid, colour 13 lies at (3, 1), less (4.5, 1) is (-1.5, 0), times 60 and
            // 1.05 is 94.5 left of the centre. Y is negated below, as rows count downwards.
            var place = (new Vector2(i % slotWidth, i / slotWidth) - last / 2) * buttonSize * 1.05f;
            var button = buttonPrefab.Instantiate<PaletteColorButton>(Object, made => made.Centered(Anchor.Center, place.X, -place.Y, buttonSize, buttonSize));
            button.Show(this, color);
            _buttons.Add(button);
        }
    }
}
