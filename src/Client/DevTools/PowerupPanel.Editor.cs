/*
 * Draws the editor for the selected type's power-up at the right edge of the screen, or only a
 * button to unfold it. Name, requirements, effects and mask overrides are written into the
 * power-up while they are drawn, whereas tag and cost wait in their ValueRows for "Set".
 * PowerupPanel.Show calls ShowEditor only when there is a real power-up, so the shared NoPowerup
 * isn't written to.
 */
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

// Everything about one power-up.
internal sealed partial class PowerupPanel
{
    private const int Width = 310;

    /// <summary>
    /// Positions carry meaning in both arrays: the first is cast to RequirementValue, and the
    /// second is the mask's index plus one.
    /// </summary>
    private static readonly string[] s_requirementTexts = ["Any", "Yes", "No"], s_maskTexts = ["N/A", "0", "1", "2"];

    private static readonly (string Label, ActivationRequirement Requirement)[] s_requirements =
    [
        ("Moving", ActivationRequirement.Moving),
        ("Kicking", ActivationRequirement.Kicking),
        ("Idle", ActivationRequirement.Idle),
        ("Own goal area", ActivationRequirement.OwnGoalArea),
        ("Own penalty area", ActivationRequirement.OwnPenaltyArea),
        ("Enemy penalty area", ActivationRequirement.OpponentPenaltyArea),
        ("Have ball", ActivationRequirement.HaveBall),
        ("Team have ball", ActivationRequirement.TeamPossesion),
    ];

    private static readonly ToolStyle s_heading = ToolStyle.Label with { Align = TextAlign.Center };

    private bool _pupShown = true;

    private void ShowEditor(ToolGui gui)
    {
        if (!_pupShown)
        {
            _pupShown = gui.Button(new Rect(gui.Size.X - Width, 10, 300, 25), "v    Show powerup editor    v");
            return;
        }
        // On a screen 1280 wide the box reaches from 965 to 1275 and its rows from 970 to 1270,
        // which leaves 5 on both sides.
        gui.Box(new Rect(gui.Size.X - Width - 5, 5, Width, 710));
        var rows = new ToolRows(new Rect(gui.Size.X - Width, 10, 300, 700), height: 25);
        // A click folds the editor from the next call on; the rest is still drawn in this one.
        _pupShown = !gui.Button(rows.Next(), "^    Powerup    ^");
        rows.NewRow();
        ShowName(gui, rows);
        _pupTag.Show(gui, rows);
        _pupCost.Show(gui, rows);
        ShowRequirements(gui, rows);
        ShowEffects(gui, rows);
        gui.Label(rows.Next(), "Mask overrides", s_heading);
        rows.NewRow();
        Powerup.MoveMask = ShowMask(gui, rows, "Move", Powerup.MoveMask);
        Powerup.KickMask = ShowMask(gui, rows, "Kick", Powerup.KickMask);
    }

    private void ShowName(ToolGui gui, ToolRows rows)
    {
        gui.Label(rows.Next(ValueRow.LabelWidth), "Name");
        var name = gui.TextField(rows.Next(), Powerup.FrontEndName);
        rows.NewRow();
        // The field takes over typing at once, without "Set", so the list is rebuilt only when the
        // text differs. RefreshPowerups also resets the tag and cost rows, and a text typed there
        // but not set is lost.
        if (name == Powerup.FrontEndName) return;
        Powerup.FrontEndName = name;
        RefreshPowerups();
    }

    private static void ShowRequirements(ToolGui gui, ToolRows rows)
    {
        rows.NewRow();
        gui.Label(rows.Next(), "Activation requirements", s_heading);
        rows.NewRow();
        foreach (var (label, requirement) in s_requirements)
        {
            gui.Label(rows.Next(150), label);
            // The enum's number serves as the toolbar's index and is cast back, so
            // RequirementValue has to keep the order of the texts: 0 for "Any", 1 for "Yes", 2 for
            // "No". The value is written back even without a click, which then changes nothing.
            var value = gui.Toolbar(rows.Next(), (int)Powerup.GetRequirement(requirement), s_requirementTexts);
            Powerup.SetRequirement(requirement, (RequirementValue)value);
            rows.NewRow();
        }
        rows.NewRow();
    }

    private static void ShowEffects(ToolGui gui, ToolRows rows)
    {
        // Looked up once, since the property goes through the selected player each time it is
        // read.
        var powerup = Powerup;
        powerup.BallImmunity = ShowEffect("Ball immunity", powerup.BallImmunity);
        powerup.MoveFieldSkip = ShowEffect("Move field skip", powerup.MoveFieldSkip);
        powerup.KickFieldSkip = ShowEffect("Kick field skip", powerup.KickFieldSkip);
        powerup.ActionDelay = ShowEffect("Action delay", powerup.ActionDelay);
        powerup.ProvokePenalty = ShowEffect("Provoke penalty", powerup.ProvokePenalty);
        powerup.RelayBall = ShowEffect("Relay ball", powerup.RelayBall);

        // Returns the toggle's new state, or the old one without a click, so the callers can
        // assign it unconditionally.
        bool ShowEffect(string label, bool value)
        {
            value = gui.Toggle(rows.Next(), value, label);
            rows.NewRow();
            return value;
        }
    }

    // None comes before the first one.
    private static int ShowMask(ToolGui gui, ToolRows rows, string label, int mask)
    {
        gui.Label(rows.Next(50), label);
        // The override -1 is shown as index 0, "N/A". A click on "2" has index 3 and returns 2, so
        // results run from -1 to 2.
        mask = gui.Toolbar(rows.Next(), mask + 1, s_maskTexts) - 1;
        rows.NewRow();
        return mask;
    }
}
