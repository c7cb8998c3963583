/*
 * Wires up the editor of a single customization slot by hand and lets it change the emblem of a
 * crest. Build makes the crest, a hidden palette and the editor with its arrows, caption and three
 * colour buttons, then gives the editor its slot. Editor and crest work on the same look, and
 * Redrawer passes it to the crest again after each change the editor reports.
 */
using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Core.Customization;
using Zendria.Gallery.Kits;
using Zendria.Gallery.Ui;

namespace Zendria.Gallery.Widgets;

/// <summary>The small editor of one slot, which no screen has: here it changes a crest's emblem.</summary>
internal sealed class SlotEditorPage : IGalleryScene
{
    /// <summary>
    /// One colour of the palette. It has the same button as the slot's own colours, and
    /// PaletteColorButton on top.
    /// </summary>
    private static readonly Template s_color = new("Color", static node =>
    {
        AddColorButton(node);
        node.AddComponent<PaletteColorButton>();
    });

    private CustomizationSlotController? _editor;

    public string Name => "Widgets/Slot editor";

    public void Build(Scene scene)
    {
        var look = RandomTeam.Create(6).Customization;
        var card = Page.Build(scene, "Slot editor").AddPanel("Card", Theme.Panels.Card).Object;
        var crest = card.AddCrest("Crest", hiRes: true).At(Anchor.Top, 0, -40, 420, 420);
        var palette = card.AddPanel("Palette", Theme.Panels.Well).At(Anchor.Bottom, 0, 60, 600, 260).Object;
        palette.AddComponent<CanvasGroup>();
        // The palette starts hidden; Script clicks the first colour and waits for the panel to be
        // shown.
        palette.SetActive(false);
        var grid = palette.AddComponent<PaletteController>(static made => (made.buttonPrefab, made.buttonSize) = (s_color, 52));
        _editor = card.AddGroup("Editor").AddComponent<CustomizationSlotController>(made =>
        {
            made.colorPicker = grid;
            made.btnPrev = card.AddIconButton(IconSet.Arrow, Theme.Buttons.Normal).At(Anchor.Center, -240, 10, 84, 84);
            // Both arrows use the same icon, so the one for going back is turned half round.
            made.btnPrev.Content!.LocalAngles = new Vector3(0, 0, 180);
            made.btnNext = card.AddIconButton(IconSet.Arrow, Theme.Buttons.Normal).At(Anchor.Center, 240, 10, 84, 84);
            made.lblCaption = card.AddLabel("Caption", "", Theme.Texts.CardTitle).At(Anchor.Center, 0, 10, 360, 60);
            // Three buttons around the middle, at -120, 0 and 120.
            made.btnColor = [.. Enumerable.Range(0, 3).Select(i => AddColorButton(card.AddGroup($"Color {i}").At(Anchor.Center, (i - 1) * 120, -110, 96, 96)))];
            made.custListener = new Redrawer(crest, look);
        });
        // Set after the editor has its controls and its listener. Without a look the slot passed
        // is null.
        _editor.setSlot(look?.getSlotData("team-crest-foreground", "static"));
        crest.CrestData = look;
    }

    public void Script(GalleryScript script)
    {
        script.Click("Next", () => _editor!.btnNext.Object);
        script.Click("First color", () => _editor!.btnColor[0].Object);
        script.Until("The palette is there", () => _editor!.colorPicker.panelController.IsShown);
    }

    private static Button AddColorButton(SceneObject node) => node.AddComponent<Button>(button =>
    {
        var face = node.AddGroup("Face").AddComponent<ColorDot>();
        (button.Face, button.Colors) = (face, new ControlColors());
    });

    private sealed class Redrawer(CrestDisplay crest, CustomizationInstance? look) : CustomizationListener
    {
        /// <summary>
        /// Slot and data are not needed here: the slot was taken from this look, and assigning the
        /// look again is how the crest learns of the change.
        /// </summary>
        public void NotifyCustomizationSlotUpdated(CustomizationSlot slot, CustomizationInstance.SlotData data) => crest.CrestData = look;
    }
}
