/*
 * Stands in for the text files and the log while a test runs. Constructing it puts it in place as
 * the static text source, redirects the static log and clears the registered manager; Load then
 * reads the entries of Files through Find and Search, and messages end up in Told and Errors. As
 * this state is static, only one catalogue can be in use at a time, and it must be disposed to put
 * the log back.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Tests.Customization;

/// <summary>The smallest complete set of customization files, kept in memory; collects what loading logs.</summary>
internal sealed class SmallCatalogue : ITextAssets, IDisposable
{
    /// <summary>
    /// Keys under this folder carry no file extension, and tests must add theirs in the same form.
    /// </summary>
    public const string Folder = "DataFiles/master-server/customization/";

    /// <summary>
    /// A fragment without outer braces, which Slot splices in as the last member of its object.
    /// Both colours refer to the palette "kit-colors", so the base set has to define that tag.
    /// </summary>
    private const string Colors = """
        "switchableColor": [
            {"tag": "primary", "name": "Primary", "paletteTag": "kit-colors", "srcChannel": "R"},
            {"tag": "secondary", "name": "Secondary", "paletteTag": "kit-colors", "srcChannel": "G"}]
        """;

    /// <summary>
    /// Field initializers run before the constructor body, so this holds the sink that was active
    /// before the catalogue replaced it.
    /// </summary>
    private readonly ILogSink _sink = Log.Sink;
    private readonly LogLines _log = new();

    public SmallCatalogue()
    {
        TextAssets.Source = this;
        Log.Sink = _log;
        CustomizationManager.Register(null);
    }

    /// <summary>
    /// Keeps insertion order, which Search passes on: sets that a test adds are read after the base
    /// set, in the order of adding. Each switchable type named by a slot has at least one node in
    /// the base set.
    /// </summary>
    public OrderedDictionary<string, string> Files { get; } = new()
    {
        [Folder + "player-customization"] = """
            [{"group-type": "Static", "group-target": "Player", "entries": [
                {"tag": "player-body", "name": "Body", "switchableType": "player-bodies",
                 "targets": [{"type": "Model", "target": "PlayerBodyModel"}]}]}]
            """,
        [Folder + "team-customization"] = $$"""
            [{"group-type": "AltSet", "group-target": "Team", "set-tag": "jersey", "set-name": "Kit",
              "set-defs": [{"tag": "jersey-primary", "name": "Players"}, {"tag": "jersey-alternative", "name": "Goalkeeper"}],
              "entries": [{{KitSlot("jersey-shirt", "jersey-shirts")}}, {{KitSlot("jersey-shorts", "jersey-shorts")}},
                          {{KitSlot("jersey-socks", "jersey-socks")}}, {{KitSlot("jersey-cleats", "jersey-cleats")}}]},
             {"group-type": "Static", "group-target": "Team",
              "entries": [{{CrestSlot("team-crest-background", "team-crest-backgrounds")}}, {{CrestSlot("team-crest-foreground", "team-crests")}}]}]
            """,
        [Folder + "stadium-customization"] = """
            [{"group-type": "Static", "group-target": "Stadium", "entries": [
                {"tag": "stadium-base-type", "name": "Stadium", "switchableType": "stadium-base-types"}]}]
            """,
        [Folder + "sets/base-set"] = "[" + string.Join(",\n", [
            """
            {"type": "palette", "tag": "kit-colors", "entries": [
                {"tag": "red", "name": "Red", "rgb": "#d02020", "flags": ""},
                {"tag": "white", "name": "White", "rgb": "#ffffff", "flags": ""}]}
            """,
            .. Nodes("jersey-shirts", "plain"), .. Nodes("jersey-shorts", "plain"), .. Nodes("jersey-socks", "plain"),
            .. Nodes("jersey-cleats", "plain"), .. Nodes("team-crest-backgrounds", "shield"), .. Nodes("team-crests", "star"),
            .. Nodes("player-bodies", "NapadTelo", "OdbranaBody", "BrisomoTelo", "GolmanTelo"),
            .. Nodes("stadium-base-types", "01-mud-stadium", "02-dirt-stadium", "03-concrete-stadium", "04-pavement-stadium", "05-grass-stadium")]) + "]",
    };

    public IReadOnlyList<string> Told => _log.Told;

    public IReadOnlyList<string> Errors => _log.Errors;

    /// <summary>
    /// The tag doubles as the display name. Both arguments go into the JSON unescaped, so they must
    /// not contain quotes or backslashes.
    /// </summary>
    public static string Node(string type, string tag) =>
        $$"""{"type": "switchable-type", "switchableType": "{{type}}", "tag": "{{tag}}", "name": "{{tag}}", "resType": "Texture"}""";

    /// <summary>
    /// Static, yet it depends on a live catalogue, because the manager reads through
    /// TextAssets.Source. The manager it returns also becomes CustomizationManager.Instance.
    /// </summary>
    public static CustomizationManager Load() => new("DataFiles/master-server", true);

    /// <summary>
    /// The asset's name is the last part of the path, for example "base-set" for "sets/base-set";
    /// an unknown path gives null.
    /// </summary>
    public TextAsset? Find(string path) =>
        Files.TryGetValue(path, out var text) ? new TextAsset(path, path.Split('/')[^1], text) : null;

    /// <summary>
    /// The pattern is ignored, since the keys have no extensions to match. The added slash keeps
    /// "sets" from matching a sibling such as "sets-old", so basePath must come without one.
    /// </summary>
    public IReadOnlyList<string> Search(string basePath, string searchPattern) =>
        [.. Files.Keys.Where(path => path.StartsWith(basePath + "/", StringComparison.Ordinal))];

    public void Dispose()
    {
        // Clears the static manager so that the next test does not start with this one's.
        CustomizationManager.Register(null);
        Log.Sink = _sink;
        TextAssets.Source = null;
    }

    private static IEnumerable<string> Nodes(string type, params string[] tags) => tags.Select(tag => Node(type, tag));

    private static string KitSlot(string tag, string type) => Slot(tag, type, "JerseyTexture");

    private static string CrestSlot(string tag, string type) => Slot(tag, type, "TeamLogo");

    private static string Slot(string tag, string type, string target) => $$"""
        {"tag": "{{tag}}", "name": "{{tag}}", "switchableType": "{{type}}",
         "targets": [{"type": "Texture", "target": "{{target}}", "layer": 0, "copy": "Replace", "colorize": true}], {{Colors}}}
        """;

    /// <summary>
    /// Warnings join the informational messages in Told, which leaves Errors exact enough to be
    /// compared as a whole list.
    /// </summary>
    private sealed class LogLines : ILogSink
    {
        public List<string> Told { get; } = [];

        public List<string> Errors { get; } = [];

        public void Info(string message) => Told.Add(message);

        public void Warning(string message) => Told.Add(message);

        public void Error(string message) => Errors.Add(message);
    }
}
