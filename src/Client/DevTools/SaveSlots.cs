/*
 * Saves and loads the dynamic state of a match in numbered slots. A save goes to memory, then to a
 * preference as base64, and last to a snapshot file whose content depends on the held keys. Load
 * takes the state from memory or else from the preference, and hands it to the editor; the files
 * are not read back.
 */
using Newtonsoft.Json;
using Zendria.Client.MatchNetwork;
using Zendria.Core.Foundation.Bytes;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Ten places for states of a match. They are kept beyond the match, and each save also writes a file.</summary>
internal sealed class SaveSlots(InGameEditor editor)
{
    private static readonly string[] s_labels = [.. Enumerable.Range(1, 10).Select(static number => $"{number}")];

    /// <summary>
    /// Null means not read yet, or nothing readable in the preference. The array is as long as the
    /// labels.
    /// </summary>
    private readonly ByteBuffer?[] _debugSavedStates = new ByteBuffer?[s_labels.Length];
    /// <summary>
    /// Counts from zero, while labels and messages count from one: the button "1" uses the
    /// preference debug.saveState0.
    /// </summary>
    private int _saveSlot;

    private SettingsManager.Preference Preference => SettingsManager.Instance[$"debug.saveState{_saveSlot}"];

    /// <summary>For pasting into a text in source code.</summary>
    public static string Escape(string json) => json.Replace("\"", "\\\"");

    public void Show(ToolGui gui)
    {
        var height = gui.Size.Y;
        _saveSlot = gui.Toolbar(new Rect(5, height - 45, 350, 40), _saveSlot, s_labels);
        if (gui.Button(new Rect(5, height - 115, 100, 30), "Load")) Load();
        if (gui.Button(new Rect(5, height - 80, 100, 30), "Save") && GameBootstrapper.netServer?.CurrentMatch is { } match) Save(match);
    }

    private void Load()
    {
        // The preference is read only while memory has nothing for the slot. An empty buffer
        // counts as an empty slot, like null.
        if ((_debugSavedStates[_saveSlot] ??= ReadPreference()) is not { Length: > 0 } state) InGameEditor.Notify($"Slot {_saveSlot + 1} is empty");
        else if (editor.PushSavedState(state)) InGameEditor.Notify($"Loaded from slot {_saveSlot + 1}");
    }

    private ByteBuffer? ReadPreference()
    {
        try
        {
            return ByteBuffer.FromBase64(Preference.AsString);
        }
        catch (FormatException)
        {
            // Not written by this.
            return null;
        }
    }

    private void Save(MatchSnapshot match)
    {
        // Writing leaves the buffer at its end, so it is rewound for reading.
        var state = match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true).Rewind();
        // Memory and preference come before the file, so the slot can be loaded even if writing
        // the file fails.
        _debugSavedStates[_saveSlot] = state;
        LogActions(match);
        Preference.AsString = state.GetBase64();
        SettingsManager.Instance.Save();
        try
        {
            WriteFile(match);
            InGameEditor.Notify($"Saved to slot {_saveSlot + 1}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            InGameEditor.Notify("Error: " + e.Message);
        }
    }

    private void WriteFile(MatchSnapshot match)
    {
        // Shift takes the complete state instead of the dynamic one, and Control compressed base64
        // instead of escaped JSON. Button "3" with Shift alone writes snapshot-2-complete.json.
        var (suffix, text) = (editor.App.Input.Shift, editor.App.Input.Control) switch
        {
            (true, true) => ("complete-cbase64.txt", match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, true).GetCompressedBase64()),
            (true, false) => ("complete.json", Escape(match.SerializeCompleteStateToJSON(true, true, true).ToString(Formatting.Indented))),
            (false, true) => ("dynamic-cbase64.txt", match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true).GetCompressedBase64()),
            _ => ("dynamic.json", Escape(match.SerializeDynamicDataToJSON(true, true).ToString(Formatting.Indented))),
        };
        // The path is relative, so the file lands in the working directory and replaces an earlier
        // one of the same slot and kind.
        File.WriteAllText($"snapshot-{_saveSlot}-{suffix}", text);
    }

    private static void LogActions(MatchSnapshot match)
    {
        for (var team = 0; team < 2; team++)
        for (var i = 0; i < match.Rules.PlayerCount; i++)
            if (match.GetPlayer(team, i) is { } player) EngineLog.Info($"PLAYER {player.MatchCode} ACTION = {player.Action}");
    }
}
