/*
 * Builds the controls of the debug flags screen as a column: a card for the flags, a card for the
 * console, then the buttons for the whole game. It only lays things out and holds no state of the
 * flags. DebugFlagsPanel creates it, subscribes to its buttons and writes the signs.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.DevTools;

internal sealed class DebugFlagsView
{
    private const float ButtonHeight = 92;

    public readonly ScreenFrame Frame;
    public readonly Dropdown Flags;
    public readonly Switch Flag;
    public readonly CustomButton ClearAll;
    public readonly Switch Console;
    public readonly CustomButton Restart;
    public readonly CustomButton Animations;
    public readonly CustomButton Exit;

    public DebugFlagsView(SceneObject screen)
    {
        Frame = screen.AddFrame("Debug flags");
        var rows = Frame.Body.AddStack("Rows", gap: 24, margin: 0);
        var flags = AddCard(rows, 422);
        // Starts without options. The panel must fill it and choose one before it uses the value
        // as an index.
        Flags = flags.AddDropdown("Flags", [], -1).Tall(84);
        // Adds its sign and its buttons straight to the card, so they come between the drop-down
        // and the button that clears all.
        Flag = new Switch(flags);
        ClearAll = flags.AddCustomButton("Clear all", "Clear all flags", Theme.Buttons.Normal).Tall(ButtonHeight);
        Console = new Switch(AddCard(rows, 230));
        Restart = rows.AddCustomButton("Restart", "Restart the game", Theme.Buttons.Play, icon: IconSet.Replay).Tall(110);
        var others = rows.AddRow("Others").Tall(ButtonHeight);
        Animations = others.AddCustomButton("Animations", "Animations", Theme.Buttons.Normal);
        Exit = others.AddCustomButton("Exit", "Exit the game", Theme.Buttons.Danger);
    }

    /// <summary>
    /// Gives back the stack inside the panel, so that rows keep the margin. The height is fixed by
    /// the caller: whoever adds a row to a card must raise it there.
    /// </summary>
    private static SceneObject AddCard(SceneObject rows, float height) =>
        rows.AddPanel("Card", Theme.Panels.Ribbon).Tall(height).Object.AddStack("Rows", gap: 16, margin: 28);

    /// <summary>Says how something is, and changes it.</summary>
    internal sealed class Switch
    {
        public readonly Label Status;
        public readonly CustomButton Enable;
        public readonly CustomButton Disable;

        public Switch(SceneObject card)
        {
            // Empty until the panel's Show writes text and colour.
            Status = card.AddPanel("Sign", Theme.Panels.Glass with { Shadow = 0 }).Tall(58).Object.AddLabel("Status", "", Theme.Texts.OnColor with { Size = 30 }).Fill(16, 2, 16, 4);
            var buttons = card.AddRow("Buttons").Tall(ButtonHeight);
            // Both buttons stay in place; Show lets only the one be pressed that would change
            // something.
            Enable = buttons.AddCustomButton("Enable", "Enable", Theme.Buttons.Play);
            Disable = buttons.AddCustomButton("Disable", "Disable", Theme.Buttons.Danger);
        }
    }
}
