/*
 * Builds a manager from one JSON object and writes one back under the same keys. FromJSON reads
 * the three schemes and two lists, checks that the required ones are there, and only then calls
 * the constructor, so incomplete data never reaches registration. ReadList drops records whose
 * reader returns null instead of failing, whereas a scheme is taken whole or not at all.
 */
namespace Zendria.Core.Customization;

public sealed partial class CustomizationManager
{
    /// <summary>Reads the data that the backend sends at log-in. Only the stadium scheme may be missing.</summary>
    public static CustomizationManager FromJSON(JObject json, string serverRoot, bool registerInstance)
    {
        var resourcesFolder = serverRoot + "/customization/resources";
        var player = CustomizationScheme.FromJSON(json["playerCustScheme"] as JArray);
        var team = CustomizationScheme.FromJSON(json["teamCustScheme"] as JArray);
        var stadium = CustomizationScheme.FromJSON(json["stadiumCustScheme"] as JArray);
        var nodes = ReadList(json["resourceNodes"], node => ResourceNode.FromJSON(node, resourcesFolder));
        var palettes = ReadList(json["colorPalettes"], ColorPalette.FromJSON);
        // A list whose records were all dropped counts as missing, just like one that isn't there.
        if (player is null || team is null || nodes.Count == 0 || palettes.Count == 0)
        {
            throw new InvalidDataException(
                $"Something's missing (playerCustScheme = {Describe(player)}, teamCustScheme = {Describe(team)}, "
                + $"nodeList.Count = {nodes.Count}, paletteList.Count = {palettes.Count})");
        }
        return new CustomizationManager(player, team, stadium, nodes, palettes, registerInstance);
    }

    public JObject serializeToJSON()
    {
        var json = new JObject
        {
            ["playerCustScheme"] = PlayerCustomizationScheme?.serializeToJSON(),
            ["teamCustScheme"] = TeamCustomizationScheme?.serializeToJSON(),
        };
        // The key is left out when there is no stadium scheme, which FromJSON accepts.
        if (StadiumCustomizationScheme is not null)
            json["stadiumCustScheme"] = StadiumCustomizationScheme.serializeToJSON();
        json["resourceNodes"] = new JArray(_resNodes.Select(node => node.serializeToJSON()));
        json["colorPalettes"] = new JArray(_palettes.Select(palette => palette.serializeToJSON()));
        return json;
    }

    private static List<T> ReadList<T>(JToken? list, Func<JObject, T?> read) where T : class =>
        list is JArray array ? [.. array.Objects().Select(read).OfType<T>()] : [];

    /// <summary>
    /// In the error message an empty text stands for a missing scheme.
    /// </summary>
    private static string Describe(CustomizationScheme? scheme) => scheme is null ? "" : nameof(CustomizationScheme);
}
