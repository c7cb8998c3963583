/*
 * Applies the number and name typed on the card to the selected player. Each handler trims the
 * text, passes it to Renumber or Rename if there is any, and then writes the player's actual value
 * back into the field. Both methods check first and change last, so a refused entry leaves the
 * player as he was, while an accepted one refreshes his texture and marks the editor dirty.
 */
using System.Globalization;

namespace Zendria.Client.FrontEnd.Lineup;

// What is typed counts once the user has finished.
public sealed partial class PlayerInfoController
{
    // A shirt has room for two digits, whatever the rules allow.
    private const int LowestNumber = 1, HighestNumber = 99;

    public void OnNumberEdited()
    {
        if (_myPlayer is not { } player) return;
        var text = View.Number.Text.Trim();
        if (text.Length > 0) Renumber(player, text);
        // Runs after success and refusal alike: "007" becomes 7, and an empty or refused text
        // gives way to the old number.
        View.Number.SetText($"{player.SquadNumber}", sound: false);
    }

    public void OnNameEdited()
    {
        if (_myPlayer is not { } player) return;
        var name = View.Name.Text.Trim();
        if (name.Length > 0 && name != player.Name) Rename(player, name);
        View.Name.SetText(player.Name, sound: false);
    }

    private void Renumber(TeamPlayer player, string text)
    {
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var number) || number is < LowestNumber or > HighestNumber)
        {
            Refuse(LocMan.Get("LINEUP_NUMBER_RANGE"));
            return;
        }
        // An unchanged number is neither tested against the taken ones nor marks the editor dirty.
        if (number == player.SquadNumber) return;
        if (_myTeam?.IsSquadNumberTaken(number) == true)
        {
            Refuse(LocMan.Format("LINEUP_NUMBER_IN_USE", number));
            return;
        }
        player.SquadNumber = number;
        parentPanel.UpdatePlayer(player, texture: true, model: false);
        parentPanel.MarkDirty();
        parentPanel.RefreshPortrait(player);
    }

    private void Rename(TeamPlayer player, string name)
    {
        // Only a clear no refuses the name; a player without rules passes.
        if (player.Rules?.IsPlayerNameValid(name) == false)
        {
            Refuse(LocMan.Get("LINEUP_NAME_INVALID"));
            return;
        }
        if (_myTeam?.IsNameTaken(name) == true)
        {
            Refuse(LocMan.Format("LINEUP_NAME_IN_USE", name));
            return;
        }
        player.Name = name;
        parentPanel.UpdatePlayer(player, texture: true, model: false);
        parentPanel.MarkDirty();
        parentPanel.RefreshLineup();
    }

    private static void Refuse(string reason) => UIManager.DialogMgr.ShowMessageBox(reason);
}
