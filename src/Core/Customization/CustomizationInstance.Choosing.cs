/*
 * Gives the records of an instance random nodes and colours, either from everything the manager
 * holds or from a stock of owned items. Both ways walk _slots in order and use RandomizeColors, so
 * ownership limits nodes but not colours. The stock is the caller's own dictionary and shrinks
 * while the records are served.
 */
namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    public void randomize()
    {
        foreach (var record in _slots)
        {
            // A type without nodes leaves the record's choice as it was.
            if (_mgr.getNodesForType(record.SwitchableType) is { Count: > 0 } nodes)
                record.ChosenNode = nodes[Random.Shared.Next(nodes.Count)];
            RandomizeColors(record);
        }
    }

    /// <summary>Chooses only among owned items and uses them up.</summary>
    /// <param name="available">Switchable type to item tag to owned count; a count of 0 never runs out.</param>
    public void constrainedRandomize(IDictionary<string, OrderedDictionary<string, int>> available)
    {
        foreach (var record in _slots)
        {
            if (record.BaseSlot.IsResourceSwitchable)
                record.ChosenNode = DrawOwned(record.SwitchableType, available);
            RandomizeColors(record);
        }
    }

    private ResourceNode DrawOwned(string type, IDictionary<string, OrderedDictionary<string, int>> available)
    {
        if (!available.TryGetValue(type, out var owned) || owned.Count == 0)
            throw new InvalidOperationException($"We don't have any switchables of type '{type}'!");
        // The draw is over tags, not pieces: a tag owned five times is no likelier than one owned
        // once.
        var (tag, count) = owned.GetAt(Random.Shared.Next(owned.Count));
        var node = _mgr.getResourceNode(type, tag) ?? throw new InvalidOperationException(
            $"Couldn't use node '{type}' / '{tag}' - it was in inventory, but not in customization manager.");
        // A count of 2 becomes 1, a count of 1 removes the tag, and 0 matches neither branch and
        // stays.
        if (count > 1)
            owned[tag] = count - 1;
        else if (count == 1)
            owned.Remove(tag);
        if (owned.Count == 0)
            available.Remove(type);
        return node;
    }

    private void RandomizeColors(SlotData record)
    {
        foreach (var slot in record.BaseSlot.ColorSlots)
            if (_mgr.getColorsFromPalette(slot.PaletteTag) is { Count: > 0 } colors)
                record.SetColor(slot, colors[Random.Shared.Next(colors.Count)]);
    }
}
