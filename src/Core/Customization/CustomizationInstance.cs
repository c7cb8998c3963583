namespace Zendria.Core.Customization;

/// <summary>What one player, team or stadium has chosen: a resource and colours for every slot in every set.</summary>
public sealed partial class CustomizationInstance
{
    private readonly CustomizationManager _mgr;
    private readonly List<SlotData> _slots = [];
    private readonly Dictionary<string, OrderedDictionary<string, SlotData>> _data = [];

    /// <summary>An empty instance, without slots.</summary>
    public CustomizationInstance(CustomizationManager mgr, CustomizationScheme scheme)
    {
        _mgr = mgr;
    }

    /// <summary>An instance with every slot of the scheme, on request with the first resource and colour of each.</summary>
    public CustomizationInstance(CustomizationManager mgr, CustomizationScheme scheme, bool setDefaults) : this(mgr, scheme)
    {
        foreach (var group in scheme.Groups)
            foreach (var slot in group.Entries)
                foreach (var set in group.Sets)
                    Add(new SlotData(mgr, slot, scheme, set.Tag));
        if (setDefaults)
            _slots.ForEach(SetDefaults);
    }

    public IReadOnlyList<SlotData> Slots => _slots;

    /// <param name="slotTag">The slot's tag in the scheme.</param>
    /// <param name="setTag">"static" for the slots that don't belong to a kit.</param>
    public SlotData? getSlotData(string slotTag, string setTag) => _data.GetValueOrDefault(slotTag)?.GetValueOrDefault(setTag);

    public IReadOnlyList<string>? getSlotSets(string slotTag) => _data.GetValueOrDefault(slotTag)?.Keys;

    private void Add(SlotData record)
    {
        if (!_data.TryGetValue(record.BaseSlot.Tag, out var sets))
            _data.Add(record.BaseSlot.Tag, sets = []);
        sets.Add(record.SetTag, record);
        _slots.Add(record);
    }

    private void SetDefaults(SlotData record)
    {
        if (_mgr.getDefaultResourceNodeFor(record.SwitchableType) is { } node)
            record.ChosenNode = node;
        foreach (var slot in record.BaseSlot.ColorSlots)
            if (_mgr.getColorsFromPalette(slot.PaletteTag) is [var first, ..])
                record.SetColor(slot, first);
    }
}
