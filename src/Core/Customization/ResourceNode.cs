/*
 * Reads a selectable resource from JSON and works out which files belong to it. FromJSON checks
 * the record's "type" and then runs the constructor, whose errors reach the caller, unlike those
 * of CustomizationSlot. The files come from "relatedFiles" or, without such an array, from the one
 * default name made of base directory, switchable type, tag and extension.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>One thing that can be chosen for a switchable type: a shirt, a crest logo, a body.</summary>
public sealed partial class ResourceNode
{
    public const string DefaultTextureExtension = ".png";
    public const string DefaultModelExtension = ".fbx";
    public const string DefaultSoundExtension = ".ogg";

    /// <summary>
    /// Keeps the order of the JSON's properties, so that serializeToJSON writes them in that order.
    /// </summary>
    private readonly OrderedDictionary<string, string> _paletteOverrides = [];
    private readonly List<string> _relatedFiles;
    private readonly string _baseDir;

    private ResourceNode(JObject json, string baseDir)
    {
        _baseDir = baseDir;
        SwitchableType = json.StrOrEmpty("switchableType");
        Type = json.EnumValue<ResourceType>("resType");
        Tag = json.StrOrEmpty("tag");
        Name = json.StrOrEmpty("name");
        Flags = json.StrOrEmpty("flags");
        ReadPaletteOverrides(json["paletteOverrides"]);
        // Must come after the type, the tag and the base directory are set, because both branches
        // build paths from them. Listed names are relative to the folder of the switchable type:
        // "a.png" under "data" and "shirt" becomes "data/shirt/a.png".
        _relatedFiles = json["relatedFiles"] is JArray files
            ? [.. files.Select(file => $"{baseDir}/{SwitchableType}/{(string?)file}")]
            : [DefaultFile];
    }

    public string SwitchableType { get; }

    public ResourceType Type { get; }

    public string Tag { get; }

    public string Name { get; }

    public string Flags { get; }

    /// <summary>Colour-slot tag to a palette instruction; "NONE" closes that colour for this node.</summary>
    public IReadOnlyDictionary<string, string> PaletteOverrides => _paletteOverrides;

    public IReadOnlyList<string> RelatedFiles => _relatedFiles;

    /// <summary>
    /// Null when there are no files or several; use RelatedFiles for those.
    /// </summary>
    public string? RelatedFile => _relatedFiles.Count == 1 ? _relatedFiles[0] : null;

    private string DefaultFile => getDefaultFileNameFor(Type, _baseDir, SwitchableType, Tag);

    /// <summary>None for another kind of record; a bad resource type or palette override raises an error.</summary>
    public static ResourceNode? FromJSON(JObject json, string baseDir) =>
        json.StrOrEmpty("type") == "switchable-type" ? new ResourceNode(json, baseDir) : null;

    /// <summary>
    /// The switch binds tighter than the plus, so it only picks the extension: a Texture "plain" of
    /// type "shirt" in "data" gives "data/shirt/plain.png". None and TexturedModel have no
    /// extension of their own and get ".dat".
    /// </summary>
    public static string getDefaultFileNameFor(ResourceType type, string baseDir, string switchableType, string tag) =>
        $"{baseDir}/{switchableType}/{tag}" + type switch
        {
            ResourceType.Texture => DefaultTextureExtension,
            ResourceType.Model => DefaultModelExtension,
            ResourceType.Sound => DefaultSoundExtension,
            _ => ".dat",
        };

    public JObject serializeToJSON()
    {
        var json = new JObject
        {
            ["type"] = "switchable-type",
            ["switchableType"] = SwitchableType,
            ["tag"] = Tag,
            ["name"] = Name,
            ["resType"] = Type.ToString(),
            ["paletteOverrides"] = new JObject(_paletteOverrides.Select(pair => new JProperty(pair.Key, pair.Value))),
        };
        // The default name can be worked out again from the other fields, so it isn't stored. With
        // several files RelatedFile is null, which differs from the default, and the list is
        // written.
        if (_relatedFiles.Count > 0 && RelatedFile != DefaultFile)
            json["relatedFiles"] = new JArray(_relatedFiles);
        return json;
    }

    private void ReadPaletteOverrides(JToken? overrides)
    {
        if (overrides is null)
            return;
        // Only a missing key counts as no overrides. An explicit JSON null is a token, not an
        // object, and is refused here.
        if (overrides is not JObject json)
            throw new JsonException("'paletteOverrides' is not an object");
        // A property whose value is null is kept with an empty instruction.
        foreach (var property in json.Properties())
            _paletteOverrides.Add(property.Name, (string?)property.Value ?? "");
    }
}
