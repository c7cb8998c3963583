using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui.Controls;

/// <summary>Adds the client's controls in the theme's look: the toolkit's own, but heard as well as seen.</summary>
public static class ControlBuilding
{
    public static CustomButton AddCustomButton(this SceneObject parent, string name, ButtonStyle style, Action? onClick = null) =>
        parent.AddGroup(name).AddComponent<CustomButton>(button => Building.Dress(button, style, onClick));

    public static CustomButton AddCustomButton(
        this SceneObject parent, string name, string text, ButtonStyle style, Action? onClick = null, Icon? icon = null)
    {
        var button = parent.AddCustomButton(name, style, onClick);
        button.AddCaption(text, icon);
        return button;
    }

    public static CustomButton AddCustomButton(this SceneObject parent, Icon icon, ButtonStyle style, Action? onClick = null)
    {
        var button = parent.AddCustomButton(icon.Name, style, onClick);
        button.Content?.Object.AddIcon(icon).Share(0.68f);
        return button;
    }

    public static HiddenButton AddHiddenButton(this SceneObject parent, string name) => parent.AddCatcher(name).Object.AddComponent<HiddenButton>();

    /// <summary>Keeps off presses that come too soon after an element has appeared. Everything in it must be there already.</summary>
    public static PressShield AddPressShield(this SceneObject element) => element.AddCatcher("Shield").Object.AddComponent<PressShield>();

    /// <summary>Makes a button of something that is shown anyway. It gives way as a whole.</summary>
    public static CustomButton AddArea(this SceneObject shown)
    {
        shown.AddCatcher("Area");
        shown.AddComponent<Pokable>();
        return shown.AddComponent<CustomButton>();
    }

    /// <summary>A number between a button for less and one for more.</summary>
    public static NumberSpinner AddNumberSpinner(this SceneObject parent, string name, int min, int max, int value)
    {
        const float side = 76;
        var node = parent.AddGroup(name);
        var field = node.AddInputField("Number", "").Fill(side + 8, 4, side + 8, 4);
        field.View?.Centers = true;
        return node.AddComponent<NumberSpinner>(spinner =>
        {
            (spinner.txtNumber, spinner.minNumber, spinner.maxNumber) = (field, min, max);
            spinner.btnLess = node.AddCustomButton(IconSet.Minus, Theme.Buttons.Small).At(Anchor.Left, 0, 0, side, side);
            spinner.btnMore = node.AddCustomButton(IconSet.Plus, Theme.Buttons.Small).At(Anchor.Right, 0, 0, side, side);
            spinner.Value = value;
        });
    }

    /// <summary>Lets a button with a text show that it is busy.</summary>
    public static ButtonSpinner AddBusySign(this CustomButton button)
    {
        var content = button.Content?.Object ?? button.Object;
        var sign = content.AddIcon(IconSet.Ball).Centered(Anchor.Center, 0, 0, 64, 64);
        return button.Object.AddComponent<ButtonSpinner>(spinner =>
        {
            (spinner.spinnerImage, spinner.buttonText) = (sign, content.GetComponentInChildren<Label>());
            spinner.buttonIcon = content.GetComponentsInChildren<Image>().Find(image => image != sign);
        });
    }
}
