/*
 * Stands for one colour in a PaletteController, which calls Show after making the button; a click
 * hands the colour back to that palette.
 */
using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>One colour of a palette.</summary>
public sealed class PaletteColorButton : Component
{
    private PaletteController? _parentPalette;

    public PresetColor? myColor { get; private set; }

    public void OnClick()
    {
        if (myColor is { } color) _parentPalette?.OnColorSelect(color);
    }

    internal void Show(PaletteController palette, PresetColor color)
    {
        (_parentPalette, myColor) = (palette, color);
        if (Object.GetComponent<Button>() is not { } button) return;
        button.Colors = CustomizationSlotController.colorBlockFromPresetColor(button.Colors ?? new(), color);
        // Each call adds a handler, so Show is meant to run once per button; twice would report
        // each click twice.
        button.Clicked += OnClick;
    }
}
