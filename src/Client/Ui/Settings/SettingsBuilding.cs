/*
 * Builds the scrolling settings list and the templates its rows are made from. AddSettingsList
 * gives the list one row template, s_row, whose SettingsEntryContainer carries a template for each
 * entry type and picks among them when an entry arrives. The Build methods create the controls of
 * one type, hand them to its widget and connect the control's events to the widget's handlers.
 * Texts and values start empty or neutral, because the widget fills them in from its entry.
 */
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.Ui.Settings;

/// <summary>Adds a list of settings with a row template for every type of entry.</summary>
public static class SettingsBuilding
{
    /// <summary>
    /// Goes into the list's itemSize, so it is one height for rows of different types.
    /// </summary>
    private const float RowHeight = 96;

    /// <summary>
    /// The lambda reads the other templates when it runs. At this point they are still null, since
    /// static fields are initialised from top to bottom.
    /// </summary>
    private static readonly Template s_row = new("Row", static row => row.AddComponent<SettingsEntryContainer>(container =>
    {
        container.prefSpacer = s_spacer;
        container.prefTitle = s_title;
        container.prefButton = s_button;
        container.prefCheck = s_check;
        container.prefCombo = s_combo;
        container.prefSlider = s_slider;
        container.prefText = s_text;
    }));

    /// <summary>
    /// No visuals: the empty row is the gap.
    /// </summary>
    private static readonly Template s_spacer = new("Spacer", static row => row.AddComponent<SMSpacer>());
    private static readonly Template s_title = new("Title", BuildTitle);
    private static readonly Template s_button = new("Button", BuildButton);
    private static readonly Template s_check = new("Check", BuildCheck);
    private static readonly Template s_combo = new("Combo", BuildCombo);
    private static readonly Template s_slider = new("Slider", BuildSlider);
    private static readonly Template s_text = new("Text", BuildText);

    public static SettingsList AddSettingsList(this SceneObject parent, string name) =>
        parent.AddScrollView(name, 0, Theme.Panels.Tray).Object.AddComponent<SettingsList>(static list =>
        {
            (list.listItemTemplate, list.itemSize) = (s_row, new(0, RowHeight));
            // The first row is a title, whose text stands at its lower edge.
            list.paddingTop = -24;
            list.paddingBottom = 12;
            list.paddingRight = 20;
            list.vSpacing = 10;
            (list.setHeight, list.trackVisiblity, list.velocityCutoff) = (true, true, 0);
        });

    /// <summary>
    /// Has no face panel, unlike the rows with a preference, so the heading stands directly on the
    /// tray.
    /// </summary>
    private static void BuildTitle(SceneObject row)
    {
        row.Rect.Stretch();
        var label = row.AddLabel("Title", "", Theme.Texts.Heading, TextAlign.BottomLeft).Fill(14, 6, 14, 0);
        row.AddComponent<SMTitle>(title => title.lblTitle = label);
    }

    private static void BuildButton(SceneObject row)
    {
        row.Rect.Stretch();
        var button = row.AddCustomButton("Button", Theme.Buttons.Normal);
        var label = button.AddCaption("");
        // The with expression changes a copy, so other users of the theme's button style keep
        // their number of lines.
        label.Style = Theme.Texts.Button with { MostLines = 1 };
        row.AddComponent<SMButton>(widget =>
        {
            widget.lblCaption = label;
            button.Clicked += widget.OnClick;
        });
    }

    private static void BuildCheck(SceneObject row)
    {
        var caption = AddFace(row, 170);
        var toggle = row.AddToggle("Toggle", false).At(Anchor.Right, -22, 2, 124, 62);
        toggle.Caption = caption;
        row.AddComponent<SMCheck>(widget =>
        {
            (widget.lblCaption, widget.chkCheck) = (caption, toggle);
            // Handlers run in the order they were added: the value is stored first, then the click
            // sounds.
            toggle.ValueChanged += _ => widget.OnValueChanged();
            toggle.ValueChanged += static _ => UIManager.PlayClick();
        });
    }

    private static void BuildCombo(SceneObject row)
    {
        var caption = AddFace(row, 320);
        // Starts with no options and -1 for no choice; SMCombo.Show fills in both.
        var dropdown = row.AddDropdown("Choice", [], -1).At(Anchor.Right, -16, 2, 290, 70);
        row.AddComponent<SMCombo>(widget =>
        {
            (widget.lblCaption, widget.cbDropdown) = (caption, dropdown);
            dropdown.ValueChanged += _ => widget.OnValueChanged();
            // Sounds on a press of the dropdown itself, and the handler below sounds again when a
            // choice is made.
            dropdown.Clicked += UIManager.PlayClick;
            dropdown.ValueChanged += static _ => UIManager.PlayClick();
        });
    }

    private static void BuildSlider(SceneObject row)
    {
        // The room of 380 covers both controls, counted from the right: the value label takes 20 +
        // 84 = 104, the slider starts at 112 and ends at 112 + 260 = 372.
        var caption = AddFace(row, 380);
        var value = row.AddLabel("Value", "", Theme.Texts.Strong, TextAlign.Right).At(Anchor.Right, -20, 2, 84, 50);
        var slider = row.AddSlider("Slider", 0, 1, 0).At(Anchor.Right, -112, 2, 260, 64);
        row.AddComponent<SMSlider>(widget =>
        {
            (widget.lblCaption, widget.lblValue, widget.sldSlider) = (caption, value, slider);
            // Without a handle the slider's own rectangle turns instead, so the widget has
            // something to rotate in either case.
            widget.rotatingBall = slider.Handle ?? slider.Object.Rect;
            slider.ValueChanged += _ => widget.OnValueChanged();
        });
    }

    private static void BuildText(SceneObject row)
    {
        var caption = AddFace(row, 320);
        var field = row.AddInputField("Text", "").At(Anchor.Right, -16, 2, 290, 68);
        row.AddComponent<SMText>(widget =>
        {
            (widget.lblCaption, widget.txtInput) = (caption, field);
            // Each TextChanged writes the preference; there is no separate confirming step.
            field.TextChanged += _ => widget.OnValueChanged();
        });
    }

    /// <summary>Returns the caption, which leaves room for a control at the right.</summary>
    private static Label AddFace(SceneObject row, float room)
    {
        row.Rect.Stretch();
        row.AddPanel("Face", Theme.Panels.Row);
        return row.AddLabel("Caption", "", Theme.Texts.Strong, TextAlign.Left).Fill(24, 8, room, 6);
    }
}
