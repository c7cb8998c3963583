/*
 * Builds a settings form with toggles, a slider, a dropdown and text fields, some of them locked,
 * and plays a short visit to it. AddRow makes the captioned strip, and Build puts a control at its
 * right end. The controls that Script needs are kept in fields, so Build has to come first. Script
 * then switches, types and opens the list, and waits for the result after most of these steps.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Input;

namespace Zendria.Gallery.Ui;

internal sealed class ControlsPage : IGalleryScene
{
    /// <summary>
    /// Distance from one row's top to the next. The panel itself is 10 lower, which leaves the gap.
    /// </summary>
    private const float RowHeight = 104;

    private Toggle? _crowd;
    private InputField? _name;
    private Dropdown? _language;
    private Label? _volume;

    public string Name => "Ui/Controls";

    public void Build(Scene scene)
    {
        var card = Page.Build(scene, "Settings").AddPanel("Card", Theme.Panels.Card).Object;
        _crowd = AddRow(card, 0, "Crowd").AddToggle("Crowd", true).At(Anchor.Right, -20, 0, 124, 62);
        AddRow(card, 1, "Vibration").AddToggle("Vibration", false).At(Anchor.Right, -20, 0, 124, 62);
        // This row shows a toggle that is on but can't be used. Its caption is the label found
        // under the row, which AddRow has already made.
        var notToday = AddRow(card, 2, "Not today");
        var off = notToday.AddToggle("Off", true).At(Anchor.Right, -20, 0, 124, 62);
        (off.Interactable, off.Caption) = (false, notToday.GetComponentInChildren<Label>());

        var sound = AddRow(card, 3, "Volume");
        _volume = sound.AddLabel("Percent", "70%", Theme.Texts.Strong, TextAlign.Right).At(Anchor.Right, -20, 0, 70, 50);
        // The callback writes to _volume without a null check, so the label is made first. Its
        // "70%" repeats the slider's starting value by hand; change both together.
        sound.AddSlider("Volume", 0, 100, 70, value => _volume.Text = $"{value:0}%").At(Anchor.Right, -100, 0, 300, 64).WholeNumbers = true;

        _language = AddRow(card, 4, "Language")
            .AddDropdown("Language", ["English", "Deutsch", "Español", "Français", "Hrvatski", "Italiano", "Polski", "Srpski"], 0).At(Anchor.Right, -16, 0, 330, 72);

        _name = AddRow(card, 5, "Team name").AddInputField("Name", "Type a name", 20).At(Anchor.Right, -16, 0, 380, 70);
        // The tuple below assigns from left to right, so the field already hides its text when the
        // text arrives.
        var password = AddRow(card, 6, "Password").AddInputField("Password", "").At(Anchor.Right, -16, 0, 380, 70);
        (password.IsPassword, password.Text) = (true, "football");
        var locked = AddRow(card, 7, "Club code").AddInputField("Code", "").At(Anchor.Right, -16, 0, 380, 70);
        (locked.Text, locked.Interactable) = ("ZND-2041", false);

        card.AddButton("Cancel", "CANCEL", Theme.Buttons.Danger).At(Anchor.BottomLeft, 28, 34, 290, 96);
        card.AddButton("Save", "SAVE", Theme.Buttons.Play).At(Anchor.BottomRight, -28, 34, 290, 96);
    }

    public void Script(GalleryScript script)
    {
        // Build starts this toggle switched on, so a single click turns it off.
        script.Click("switch the crowd off", () => _crowd!.Object);
        script.Until("it is off", () => !_crowd!.IsOn);
        script.Click("go to the name", () => _name!.Object);
        script.Type("type", "Rovers");
        script.Until("the name is there", () => _name!.Text == "Rovers");
        script.Press("finish", Key.Enter);
        script.Click("open the languages", () => _language!.Object);
        script.Until("the list is open", () => _language!.IsOpen);
    }

    private static SceneObject AddRow(SceneObject card, int index, string text)
    {
        // Row 1, for example, starts at 28 + 104 = 132 and is 94 high.
        var row = card.AddPanel(text, Theme.Panels.Row).Row(28 + index * RowHeight, RowHeight - 10, 24, 24).Object;
        row.AddLabel("Caption", text, Theme.Texts.Strong, TextAlign.Left).At(Anchor.Left, 24, 0, 220, 60);
        return row;
    }
}
