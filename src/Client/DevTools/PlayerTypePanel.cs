/*
 * Draws the panel for the selected player's type and writes changes straight into that type, which
 * other players may share. Show draws the controls and acts on their clicks in one pass; name and
 * tag wait in ValueRows until "Set" is clicked. Refresh has to run before the first Show, since it
 * builds the list of types, and again when the selection changes. Changes made here to names, tags
 * or the set of types rebuild the list themselves.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Edits the type of the selected player, and with it all players of that type.</summary>
internal sealed partial class PlayerTypePanel
{
    private const int LongestName = 30, LongestTag = 10;

    /// <summary>
    /// The toolbar's index is an index into this array. "GK" has to stay last, because ShowSymbol
    /// maps "GLK" to the last entry.
    /// </summary>
    private static readonly string[] s_symbols = ["ATK", "MID", "DEF", "GK"];

    private readonly InGameEditor _editor;
    /// <summary>
    /// Ordered by edit mode: ShowPowerupMask looks up the entry at mode minus one.
    /// </summary>
    private readonly EditedMasks[] _masks;
    private readonly PowerupPanel _powerups;
    private readonly ValueRow _editName, _editTag;
    /// <summary>
    /// Null until the first Refresh. It is replaced, not updated, when the types change.
    /// </summary>
    private ComboBox? _types;

    public PlayerTypePanel(InGameEditor editor, EditedMasks[] masks)
    {
        (_editor, _masks, _powerups) = (editor, masks, new PowerupPanel());
        // The rows read through the static Type when they are reset, so one pair of rows serves
        // whichever player is selected.
        _editName = new ValueRow("Name", static () => Type?.Name ?? "", SetName, hasReset: false);
        _editTag = new ValueRow("Tag", static () => Type?.Tag ?? "", SetTag, hasReset: false);
    }

    private static GameRules Rules => MatchDirector.rules;

    /// <summary>
    /// Null when no player is selected; the rows then read as empty, and SetName and SetTag do
    /// nothing.
    /// </summary>
    private static PlayerType? Type => InGameEditor.Selected?.BasePlayer?.Type;

    /// <summary>To be called when another player or another type is edited.</summary>
    public void Refresh()
    {
        _editName.Reset();
        _editTag.Reset();
        RefreshPlayerTypes();
        _powerups.RefreshPowerups();
    }

    public void Show(ToolGui gui, PlayerManager view, PlayerInstance player)
    {
        // The panel is left out while the list is open, so its controls can't take a click that is
        // meant for the list.
        if (_types is not { IsOpen: true })
        {
            gui.Box(new Rect(5, 45, 310, 370));
            ShowType(gui, new ToolRows(new Rect(10, 50, 300, 360)), view, player.BasePlayer.Type);
            _powerups.Show(gui, view, player.BasePlayer.Type);
        }
        if (gui.Button(new Rect(285, 5, 30, 30), "+")) AddType(view, player.BasePlayer);
        // Read only after the "+" button, because AddType puts a new list into the field, one that
        // already holds the added type.
        if (_types is not { } types) return;
        // The selection is set from the player on each call, so a different result from Show can
        // only be the user's choice. It relies on a type's ID being its place in
        // Rules.PlayerTypes, from which the list is built.
        types.SelectedItemIndex = player.BasePlayer.Type.ID;
        var chosen = types.Show(gui);
        if (chosen != player.BasePlayer.Type.ID) ChangeType(view, player.BasePlayer, Rules.GetPlayerType(chosen));
    }

    private void ShowType(ToolGui gui, ToolRows rows, PlayerManager view, PlayerType type)
    {
        _editName.Show(gui, rows);
        ShowSymbol(gui, rows, view, type);
        _editTag.Show(gui, rows);
        foreach (var masks in _masks) ShowMasks(gui, rows, masks, type);
        type.IsDefensive = gui.Toggle(rows.Next(148), type.IsDefensive, "Defender");
        type.IsGoalkeeper = gui.Toggle(rows.Next(), type.IsGoalkeeper, "Goalkeeper");
        rows.NewRow();
        // Without a power-up there are no overrides to lead to, and the rows are left out.
        if (type.Powerup.IsPowerup)
        {
            ShowPowerupMask(gui, rows, "Powerup move", InGameEditor.EDIT_MOVE, type, type.Powerup.MoveMask);
            ShowPowerupMask(gui, rows, "Powerup kick", InGameEditor.EDIT_KICK, type, type.Powerup.KickMask);
        }
        if (gui.Button(rows.Next(148), "Hide others")) InGameEditor.HideOtherPlayers();
        if (gui.Button(rows.Next(), "Show all")) InGameEditor.ShowAllPlayers();
        rows.NewRow();
        if (gui.Button(rows.Next(148), "Copy JSON")) Copy(type, JsonOf(type), "");
        if (gui.Button(rows.Next(), "Escape JSON")) Copy(type, SaveSlots.Escape(JsonOf(type)), " (escaped)");
    }

    private static void ShowSymbol(ToolGui gui, ToolRows rows, PlayerManager view, PlayerType type)
    {
        gui.Label(rows.Next(ValueRow.LabelWidth), "Sym. name");
        // The shipped rules call goalkeepers "GLK".
        var symbol = type.SymbolicName == "GLK" ? s_symbols.Length - 1 : Math.Max(0, Array.IndexOf(s_symbols, type.SymbolicName));
        var chosen = gui.Toolbar(rows.Next(), symbol, s_symbols);
        rows.NewRow();
        // Nothing is written unless another button was clicked, so "GLK" or an unknown name
        // survives being displayed.
        if (chosen == symbol) return;
        type.SymbolicName = s_symbols[chosen];
        view.nameController?.pullData();
    }

    private void Copy(PlayerType type, string text, string note)
    {
        _editor.App.Platform.Clipboard.Text = text;
        InGameEditor.Notify($"Player type JSON data copied to system clipboard{note}.");
    }

    private static string JsonOf(PlayerType type) => type.SerializeToJSON().ToString(Formatting.Indented);

    /// <summary>
    /// Called by the row's "Set". A refused name leaves the type as it was and stays in the text
    /// field for correction.
    /// </summary>
    private void SetName(string name)
    {
        if (Type is not { } type || name == type.Name) return;
        // The first test that fails gives the message, and null means that the name is good. The
        // pattern ends in \z because $ would let a final line break through.
        var fault = name.Length == 0 ? "Can't set empty name!"
            : name.Length > LongestName ? "Too long, must be 30 characters or less!"
            : !Regex.IsMatch(name, @"^[A-Za-z0-9 ]+\z") ? "Only A-Z, a-z, 0-9 and spaces are allowed."
            : null;
        if (fault == null) type.Name = name;
        InGameEditor.Notify(fault ?? $"Name updated to '{name}'.");
        // The list holds finished texts with the name in them, so it is built anew.
        RefreshPlayerTypes();
    }

    private void SetTag(string tag)
    {
        // An unchanged tag stops here. Further down, IsTaken would find the type itself and report
        // a duplicate.
        if (Type is not { } type || tag == type.Tag) return;
        var fault = tag.Length == 0 ? "Can't set empty tag!"
            : tag.Length > LongestTag ? "Too long, must be 10 characters or less!"
            : !Regex.IsMatch(tag, @"^[a-z0-9_-]{3,10}\z") ? "Must be up to 5 [a-z] characters, followed by up to 3 [0-9] characters."
            : IsTaken(tag) ? $"Tag '{tag}' is already in use, can't have duplicates."
            : null;
        if (fault == null) Rename(type, tag);
        InGameEditor.Notify(fault ?? $"Tag updated to '{tag}'.");
        RefreshPlayerTypes();
    }

    // The formation asks for types by their tags. Without them the rules wouldn't be valid.
    private static void Rename(PlayerType type, string tag)
    {
        // The entries must change before the type does: Where compares with type.Tag while the
        // loop runs, and with the new tag there already it would miss the entries that hold the
        // old one.
        foreach (var entry in Rules.FormationEntries.Where(entry => entry.PlayerType == type.Tag)) entry.PlayerType = tag;
        type.Tag = tag;
    }

    // The rules find types by the tags that they came with.
    private static bool IsTaken(string tag) => Rules.GetPlayerType(tag) != null || Rules.PlayerTypes.Exists(type => type.Tag == tag);

    /// <summary>
    /// Row order follows Rules.PlayerTypes, which Show depends on when it turns the chosen index
    /// into a type.
    /// </summary>
    private void RefreshPlayerTypes() => _types = new ComboBox(
        new Rect(5, 5, 275, 30), [.. Rules.PlayerTypes.Select(static type => $"{type.Name} [{type.SymbolicName}] - {type.Tag}")], ToolStyle.Row);

    /// <summary>
    /// The type is assigned before Refresh, because the name and tag rows read their texts back
    /// through the selected player.
    /// </summary>
    private void ChangeType(PlayerManager view, TeamPlayer player, PlayerType? type)
    {
        player.Type = type;
        Refresh();
        _editor.ShowTiles();
        view.nameController?.pullData();
    }

    /// <summary>
    /// Copies the player's type by way of JSON, changing only the tag, which has to differ from
    /// those in use. The player moves to the copy, while others stay with the old type.
    /// </summary>
    private void AddType(PlayerManager view, TeamPlayer player)
    {
        var json = player.Type.SerializeToJSON();
        json["tag"] = FreeTag.After(player.Type.Tag, "00", IsTaken);
        // The copy carries the same power-up object as its model, so editing that power-up affects
        // both types.
        var added = new PlayerType(json) { Powerup = player.Type.Powerup };
        // Has to come before ChangeType, whose Refresh builds the list from the rules' types.
        Rules.AddPlayerType(added);
        InGameEditor.Notify($"New player type '{added.Tag}' created.");
        ChangeType(view, player, added);
    }
}
