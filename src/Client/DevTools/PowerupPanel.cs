/*
 * Lists the rules' power-ups with an entry for none in front, gives the chosen one to the player
 * type, and copies or edits it. The definitions are shared objects, so an edit reaches the types
 * that carry the same one. RefreshPowerups must run before Show can draw the list, and again after
 * a change to what the list displays. Choose, the setters and the name field do so themselves.
 */
using System.Text.RegularExpressions;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Chooses the power-up of the selected player's type, and edits it for all who carry it.</summary>
internal sealed partial class PowerupPanel
{
    /// <summary>Rules count in tenths of the points that are shown.</summary>
    public const int Tenths = 10;

    private readonly ValueRow _pupTag, _pupCost;
    private ComboBox? _list;

    public PowerupPanel()
    {
        _pupTag = new ValueRow("Tag", static () => Powerup.Tag, SetTag);
        _pupCost = new ValueRow("Cost", static () => $"{Powerup.Cost / Tenths}", SetCost);
    }

    private static GameRules Rules => MatchDirector.rules;

    /// <summary>
    /// Looked up anew at each use, so it follows the selection and a choice made moments before.
    /// NoPowerup stands in when no player is selected.
    /// </summary>
    private static PowerupDefinition Powerup => InGameEditor.Selected?.BasePlayer?.Type.Powerup ?? PowerupDefinition.NoPowerup;

    /// <summary>
    /// Lazy: each pass asks the rules again, so power-ups added since are included.
    /// </summary>
    private static IEnumerable<PowerupDefinition> All => Enumerable.Range(0, Rules.PowerupCount).Select(Rules.GetPowerupByOrdinal);

    public void RefreshPowerups()
    {
        _pupTag.Reset();
        _pupCost.Reset();
        var rows = All.Select(static powerup => $"{powerup.FrontEndName} [{powerup.Cost / Tenths} pts] - {powerup.Tag}");
        _list = new ComboBox(new Rect(5, 415, 275, 30), ["< no powerup >", .. rows], ToolStyle.Row);
    }

    public void Show(ToolGui gui, PlayerManager view, PlayerType type)
    {
        // The button is drawn either way, but "X" does nothing when clicked, as there is nothing
        // to copy.
        if (gui.Button(new Rect(285, 415, 30, 30), Powerup.IsPowerup ? "+" : "X") && Powerup.IsPowerup) Choose(view, type, CreateCopy());
        if (_list is not { } list) return;
        // IndexOf gives -1 for a power-up outside the rules' list, and adding one makes that 0,
        // the entry for none. The third power-up has ordinal 2 and row 3.
        var current = All.ToList().IndexOf(Powerup) + 1;
        list.SelectedItemIndex = current;
        var chosen = list.Show(gui);
        // The entry for none asks the rules for ordinal -1, and counts on getting the definition
        // for no power-up.
        if (chosen != current) Choose(view, type, Rules.GetPowerupByOrdinal(chosen - 1));
        if (!list.IsOpen && Powerup.IsPowerup) ShowEditor(gui);
    }

    private void Choose(PlayerManager view, PlayerType type, PowerupDefinition powerup)
    {
        type.Powerup = powerup;
        RefreshPowerups();
        view.nameController?.pullData();
    }

    /// <summary>
    /// Adds the copy to the rules but leaves the type alone; Show passes the result to Choose for
    /// that.
    /// </summary>
    private static PowerupDefinition CreateCopy()
    {
        var json = Powerup.SerializeToJSON();
        json["tag"] = FreeTag.After(Powerup.Tag, "0", IsTaken);
        var copy = new PowerupDefinition(json);
        Rules.AddPowerup(copy);
        InGameEditor.Notify($"New powerup type '{copy.Tag}' created.");
        return copy;
    }

    private void SetTag(string tag)
    {
        if (!Regex.IsMatch(tag, @"^[a-z0-9-]{3,10}\z")) InGameEditor.Notify("Must be [a-z0-9-], from 3 to 10 characters.");
        else if (IsTaken(tag)) InGameEditor.Notify($"Tag '{tag}' is already in use.");
        else
        {
            var powerup = Powerup;
            powerup.Tag = tag;
            // Types note the tag of what they carry.
            foreach (var type in Rules.PlayerTypes.Where(type => type.Powerup == powerup)) type.Powerup = powerup;
            RefreshPowerups();
        }
    }

    private void SetCost(string text)
    {
        // Whole points only: a maximum of 105 tenths allows 10. An entry of 7 is stored as 70.
        // Text too large for an int is refused as no valid integer.
        var most = Rules.PowerupPtsMax / Tenths;
        if (!int.TryParse(text, out var points)) InGameEditor.Notify("Must be a valid integer.");
        else if (points < 0 || points > most) InGameEditor.Notify($"Must be in range [0 - {most}].");
        else
        {
            Powerup.Cost = points * Tenths;
            RefreshPowerups();
        }
    }

    // The rules find power-ups by the tags that they came with.
    private static bool IsTaken(string tag) => Rules.HasPowerup(tag) || All.Any(powerup => powerup.Tag == tag);
}
