/*
 * Checks two calculations of the slot editor: the shades of a button made from one preset colour,
 * and the places of the buttons in a palette.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.Customization.Editing;
using Zendria.Client.Tests.Ui;
using Zendria.Core.Customization;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.Tests.Customization.Editing;

public sealed class SlotEditorTests
{
    [Fact]
    public void A_colored_button_lights_up_and_dims()
    {
        var block = CustomizationSlotController.colorBlockFromPresetColor(new ControlColors { FadeTime = 3 }, Preset("#fa6407"));
        Assert.Equal(3, block.FadeTime);
        // The preset is (250, 100, 7). Hovered adds 20 to each channel and pressed 40, with 255 as
        // the limit, so 250 becomes 255 in both. Disabled halves them and drops the rest: 7
        // becomes 3.
        Assert.Equal(
            [(250, 100, 7, 255), (255, 120, 27, 255), (255, 140, 47, 255), (125, 50, 3, 255)],
            new[] { block.Normal, block.Hovered, block.Pressed, block.Disabled }.Select(color => color.ToBytes()));
    }

    [Fact]
    public void A_palette_is_a_centered_grid()
    {
        using var stage = new Stage();
        var grid = stage.Root.AddGroup("Palette").AddComponent<PaletteController>(made =>
        {
            made.buttonPrefab = new Template("Color", static node => node.AddComponent<PaletteColorButton>());
            made.myPalette = ColorPalette.FromJSON(new JObject
            {
                ["type"] = "palette", ["tag"] = "many",
                ["entries"] = new JArray(Enumerable.Range(0, 23).Select(i => new JObject { ["tag"] = $"{i}", ["rgb"] = "#000000" })),
            });
        });
        var places = grid.buttonControllers.Select(button => button.Transform.LocalPosition).ToList();
        // Rounding keeps tiny differences in height from splitting a row. The 23 colours fill rows
        // of ten, and three are left.
        Assert.Equal([10, 10, 3], places.GroupBy(place => MathF.Round(place.Y)).Select(row => row.Count()));
        // Buttons are 63 apart. Ten of them span nine gaps, so the first lies 4.5 * 63 = 283.5
        // left of the middle, and the first of three rows one gap above it.
        Assert.Equal((-283.5f, 63f), (places[0].X, MathF.Round(places[0].Y)));
        // Button 20 opens the last row. That row starts at the left edge like the others and isn't
        // centred by itself.
        Assert.Equal(places[0].X, places[20].X);
    }

    private static PresetColor Preset(string rgb) => new(new JObject { ["tag"] = "test", ["rgb"] = rgb });
}
