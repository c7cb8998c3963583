/*
 * Reads and writes one target of a slot. The constructor takes the two kinds first, and only a
 * texture goes on to ReadTexture and WriteTexture; other types keep the defaults and write just
 * "type" and "target". Errors inside the constructor become null through JsonRecord.OrNone, and
 * the slot then leaves the target out.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>One thing that a slot's choice feeds into: a painted layer, a model, a sound.</summary>
public sealed partial record CustomizationTarget
{
    private CustomizationTarget(JObject json)
    {
        Type = json.EnumValue<TargetType>("type");
        ResourceType = json.EnumValue<TargetResource>("target");
        if (Type == TargetType.Texture)
            ReadTexture(json);
    }

    public TargetType Type { get; }

    public TargetResource ResourceType { get; }

    public int Layer { get; private set; }

    /// <summary>Ends the picture's name; begins with "-" unless it is empty.</summary>
    public string SourceSuffix { get; private set; } = "";

    public TextureCopyMode CopyMode { get; private set; }

    public bool Colorize { get; private set; }

    public UVCollection? TargetUVs { get; private set; }

    public static CustomizationTarget? FromJSON(JObject json) => JsonRecord.OrNone(() => new CustomizationTarget(json));

    public JObject serializeToJSON()
    {
        var json = new JObject { ["type"] = Type.ToString(), ["target"] = ResourceType.ToString() };
        if (Type == TargetType.Texture)
            WriteTexture(json);
        return json;
    }

    private void ReadTexture(JObject json)
    {
        var suffix = json.StrOrEmpty("srcSuffix");
        // Both spellings are accepted: "home" and "-home" give "-home". WriteTexture cuts the
        // first character off again, so "home" is what gets stored.
        SourceSuffix = suffix.Length == 0 || suffix.StartsWith('-') ? suffix : "-" + suffix;
        Layer = ReadLayer(json["layer"]);
        CopyMode = json.EnumValue<TextureCopyMode>("copy");
        Colorize = (bool?)json["colorize"] ?? false;
        // A missing area is fine and leaves null, but one that is present and unreadable rejects
        // the target.
        if (json.ContainsKey("targetUVs"))
            TargetUVs = UVCollection.FromJSON(json["targetUVs"] as JArray) ?? throw new JsonException("Bad target area");
    }

    /// <summary>
    /// Takes 3 as well as "3", since WriteTexture stores the layer as a string. Only a missing key
    /// means 0: an explicit JSON null is a token of its own and ends in the exception.
    /// </summary>
    private static int ReadLayer(JToken? layer) => layer switch
    {
        null => 0,
        { Type: JTokenType.Integer } => (int)layer,
        { Type: JTokenType.String } => int.Parse((string)layer!, NumberStyles.Integer, CultureInfo.InvariantCulture),
        _ => throw new JsonException("'layer' is not an integer"),
    };

    private void WriteTexture(JObject json)
    {
        json["layer"] = Layer.ToString(CultureInfo.InvariantCulture);
        json["copy"] = CopyMode.ToString();
        json["colorize"] = Colorize;
        if (TargetUVs is not null)
            json["targetUVs"] = TargetUVs.serializeToJSON();
        if (SourceSuffix.Length > 0)
            json["srcSuffix"] = SourceSuffix[1..];
    }
}
