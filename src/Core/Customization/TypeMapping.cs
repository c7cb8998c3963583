namespace Zendria.Core.Customization;

/// <summary>Gives every kind of player the body that belongs to it.</summary>
public sealed class TypeMapping
{
    private readonly OrderedDictionary<string, List<Mapping>> _mappings = [];

    private TypeMapping()
    {
        put(new Mapping("atk", "player-body", "NapadTelo"));
        put(new Mapping("def", "player-body", "OdbranaBody"));
        put(new Mapping("mid", "player-body", "BrisomoTelo"));
        put(new Mapping("glk", "player-body", "GolmanTelo"));
        put(new Mapping("gk", "player-body", "GolmanTelo"));
    }

    public static TypeMapping Instance { get; } = new();

    /// <summary>True when a mapping exists for the player type, also when its slot or node is missing.</summary>
    public static bool Apply(TeamPlayer player) => Instance.MapTo(player);

    public static void log(string txt) => Log.Info("[TypeMapping] " + txt);

    public bool MapTo(TeamPlayer player)
    {
        if (player.Customization is not { } customization)
            return false;
        var tag = player.Type.Tag;
        var mappings = _mappings.FirstOrDefault(pair => tag.StartsWith(pair.Key, StringComparison.Ordinal)).Value;
        if (mappings is null)
        {
            log($"Mappings for type '{tag}' not found.");
            return false;
        }
        foreach (var mapping in mappings)
            Choose(mapping, customization);
        return true;
    }

    public void put(Mapping m)
    {
        if (!_mappings.TryGetValue(m.TypeTag, out var list))
            _mappings.Add(m.TypeTag, list = []);
        list.Add(m);
    }

    private static void Choose(Mapping mapping, CustomizationInstance customization)
    {
        if (customization.getSlotData(mapping.TargetSlot, CustomizationGroup.StaticTag) is not { } record)
            log($"Slot '{mapping.TargetSlot}' not found.");
        else if (CustomizationManager.Instance?.getResourceNode(record.SwitchableType, mapping.TargetValue) is { } node)
            record.ChosenNode = node;
        else
            log($"Node {record.SwitchableType} / {mapping.TargetValue} not found.");
    }

    /// <param name="TypeTag">What the tags of the player types begin with.</param>
    /// <param name="TargetSlot">The slot that gets the node.</param>
    /// <param name="TargetValue">The node's tag.</param>
    public sealed record Mapping(string TypeTag, string TargetSlot, string TargetValue);
}
