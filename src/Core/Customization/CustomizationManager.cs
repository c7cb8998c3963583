/*
 * Holds the schemes, resource nodes and palettes and indexes nodes and palettes by tag for the
 * rest of the manager. The constructor takes ready-made objects, fills the lists and dictionaries
 * in the given order, and registers the manager last. The lists keep load order for writing back,
 * and the dictionaries answer lookups. Instance is shared by the whole process and is set by
 * Register.
 */
namespace Zendria.Core.Customization;

/// <summary>Everything that players, teams and stadiums can wear, indexed by the tags that chosen customizations store.</summary>
public sealed partial class CustomizationManager
{
    /// <summary>
    /// Also holds nodes whose tag is a duplicate, which the index by type leaves out.
    /// </summary>
    private readonly List<ResourceNode> _resNodes = [];
    private readonly List<ColorPalette> _palettes = [];
    private readonly Dictionary<string, NodeIndex> _nodesByType = [];
    private readonly Dictionary<string, ColorPalette> _palettesByTag = [];
    private ColorPalette? _bailoutPalette;

    public CustomizationManager(
        CustomizationScheme? playerCustScheme,
        CustomizationScheme? teamCustScheme,
        CustomizationScheme? stadiumCustScheme,
        IReadOnlyList<ResourceNode> resNodes,
        IReadOnlyList<ColorPalette> palettes,
        bool registerInstance)
    {
        PlayerCustomizationScheme = playerCustScheme;
        TeamCustomizationScheme = teamCustScheme;
        StadiumCustomizationScheme = stadiumCustScheme;
        foreach (var node in resNodes)
            Add(node);
        _palettes.AddRange(palettes);
        // The first palette with a tag wins the lookup; later ones stay in the list only.
        foreach (var palette in palettes)
            _palettesByTag.TryAdd(Known(palette.Tag), palette);
        // Comes last, so an exception above leaves the registered manager in place.
        if (registerInstance)
            Register(this);
    }

    public enum SchemeType
    {
        None = 0,
        Player = 1,
        Team = 2,
        Stadium = 3,
    }

    /// <summary>The registered manager; never made on demand.</summary>
    public static CustomizationManager? Instance { get; private set; }

    public CustomizationScheme? PlayerCustomizationScheme { get; }

    public CustomizationScheme? TeamCustomizationScheme { get; }

    public CustomizationScheme? StadiumCustomizationScheme { get; }

    /// <summary>
    /// Stricter than FromJSON, which accepts data without a stadium scheme.
    /// </summary>
    public bool IsOK => PlayerCustomizationScheme is not null && TeamCustomizationScheme is not null && StadiumCustomizationScheme is not null;

    /// <summary>Replaces the registered manager. Customizations made earlier keep the one they were made with.</summary>
    public static void Register(CustomizationManager? manager) => Instance = manager;

    public CustomizationScheme? GetScheme(SchemeType type) => type switch
    {
        SchemeType.Player => PlayerCustomizationScheme,
        SchemeType.Team => TeamCustomizationScheme,
        SchemeType.Stadium => StadiumCustomizationScheme,
        _ => null,
    };

    /// <summary>
    /// Hands the tag back so that the call can stand where a dictionary key is needed; an empty one
    /// raises an error.
    /// </summary>
    private static string Known(string tag) =>
        tag.Length > 0 ? tag : throw new InvalidDataException("A customization record has no tag");

    private void Add(ResourceNode node)
    {
        _resNodes.Add(node);
        if (!_nodesByType.TryGetValue(Known(node.SwitchableType), out var index))
            _nodesByType.Add(node.SwitchableType, index = new NodeIndex());
        // The first node keeps the tag. Load order matters too, as getDefaultResourceNodeFor takes
        // the type's first node.
        if (!index.TryAdd(Known(node.Tag), node))
            Log.Error($"Duplicate tag '{node.Tag}' within switchable type '{node.SwitchableType}'");
    }

    /// <summary>The nodes of one type by tag, in load order.</summary>
    private sealed class NodeIndex : OrderedDictionary<string, ResourceNode>;
}
