using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Ui.Tools;

namespace Zendria.Client.DevTools;

/// <summary>Writes the match's rules to a file, as a rule to the one that the match was started with.</summary>
internal sealed class RulesFile
{
    private readonly string _rulesDirName = Path.GetDirectoryName(StaticData.launchRulesFilename) ?? "";
    private string _rulesFileName = Path.GetFileName(StaticData.launchRulesFilename) is { Length: > 0 } launched ? launched : "rules.json";

    public void Show(ToolGui gui)
    {
        var corner = gui.Size - new Vector2(245, 75);
        gui.Box(new Rect(corner.X, corner.Y, 240, 70));
        var rows = new ToolRows(new Rect(corner.X + 5, corner.Y + 10, 230, 60));
        _rulesFileName = gui.TextField(rows.Next(), _rulesFileName);
        rows.NewRow();
        if (gui.Button(rows.Next(113), "Save rules")) Save(static json => json, "", "Rules saved to JSON.");
        if (gui.Button(rows.Next(), "Escaped rules")) Save(SaveSlots.Escape, ".txt", "Rules saved to escaped JSON.");
    }

    private void Save(Func<string, string> write, string suffix, string news)
    {
        try
        {
            var json = MatchDirector.rules.SerializeToJSON();
            // Whoever plays by the file may call his players and his team as he likes.
            (json["playerNameTests"], json["teamNameTests"]) = (new JArray(), new JArray());
            File.WriteAllText(Path.Combine(_rulesDirName, _rulesFileName) + suffix, write(json.ToString(Formatting.Indented)));
            InGameEditor.Notify(FindFault(json) is { } fault ? $"{news} But they can't be played: {fault}" : news);
        }
        catch (Exception e)
        {
            InGameEditor.Notify("Error: " + e.Message);
        }
    }

    // Half-finished rules are saved, too: somebody may want to go on with them.
    private static string? FindFault(JObject json)
    {
        try
        {
            using var scope = new DefaultRulesScope();
            _ = new GameRules(json);
            return null;
        }
        catch (Exception e)
        {
            return e.Message;
        }
    }
}
