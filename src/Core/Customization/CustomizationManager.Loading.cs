using Newtonsoft.Json;

namespace Zendria.Core.Customization;

public sealed partial class CustomizationManager
{
    /// <summary>Where the game's own data lies; pictures are found by it, whoever sends the rest.</summary>
    public const string ShippedRoot = "DataFiles/master-server";

    /// <summary>Loads the data files below a root folder such as "DataFiles/master-server".</summary>
    public CustomizationManager(string serverRoot, bool registerInstance)
    {
        var folder = serverRoot + "/customization";
        PlayerCustomizationScheme = CustomizationScheme.FromFile(folder + "/player-customization.json");
        TeamCustomizationScheme = CustomizationScheme.FromFile(folder + "/team-customization.json");
        StadiumCustomizationScheme = CustomizationScheme.FromFile(folder + "/stadium-customization.json");
        Log.Info("Customization data loaded!");
        foreach (var (name, text) in Util.loadAllDataFiles(folder + "/sets", "*.json", true))
            LoadSetsFile(name, text, folder + "/resources");
        Log.Info($"Loaded {_resNodes.Count} resource node(s) and {_palettes.Count} palette(s).");

        // Only now: a load that fails must not leave an empty manager behind that nobody replaces.
        if (registerInstance)
            Register(this);
    }

    /// <summary>Registers the shipped data, unless a manager is registered already.</summary>
    public static void EnsureRegistered()
    {
        if (Instance is null)
            _ = new CustomizationManager(ShippedRoot, registerInstance: true);
    }

    /// <summary>A broken file costs only the rest of that file.</summary>
    private void LoadSetsFile(string name, string text, string resourcesFolder)
    {
        try
        {
            foreach (var json in JsonText.ParseArray(text).Objects())
                LoadRecord(name, json, resourcesFolder);
            Log.Info($"Loaded sets file '{name}'");
        }
        catch (Exception e) when (e is JsonException or ArgumentException or FormatException or InvalidCastException or InvalidDataException)
        {
            Log.Error($"Error reading sets file '{name}'");
        }
    }

    private void LoadRecord(string fileName, JObject json, string resourcesFolder)
    {
        var type = json.StrOrEmpty("type");
        if (type == "switchable-type")
            LoadNode(fileName, ResourceNode.FromJSON(json, resourcesFolder));
        else if (type == "palette")
            LoadPalette(ColorPalette.FromJSON(json));
        else
            Log.Error($"Unspecified or unknown entity type in sets file '{fileName}' : {type}");
    }

    private void LoadNode(string fileName, ResourceNode? node)
    {
        if (node is null)
            Log.Error($"Error parsing resource node from '{fileName}'");
        else
            Add(node);
    }

    private void LoadPalette(ColorPalette? palette)
    {
        if (palette is not null && _palettesByTag.TryAdd(Known(palette.Tag), palette))
            _palettes.Add(palette);
    }
}
