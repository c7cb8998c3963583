/*
 * Reads a whole scheme from a JSON array, checks that its groups fit together, and finds groups
 * and slots by index or tag. FromFile loads the text, FromString parses it and FromJSON runs the
 * private constructor, which sends each group through Add. Add gathers the slots of all groups
 * into one list and one dictionary. A throw on the way ends the constructor, so a half-filled
 * scheme is never handed out.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>What can be customized on one kind of entity: at most one static group and one with alternative sets.</summary>
public sealed class CustomizationScheme
{
    private readonly List<CustomizationGroup> _groups = [];
    private readonly Dictionary<string, CustomizationGroup> _groupsByTag = [];
    private readonly List<CustomizationSlot> _slots = [];
    private readonly Dictionary<string, CustomizationSlot> _slotsByTag = [];

    private CustomizationScheme(JArray array)
    {
        foreach (var json in array.Objects())
            Add(CustomizationGroup.FromJSON(json) ?? throw new JsonException("Bad group"));
    }

    public IReadOnlyList<CustomizationGroup> Groups => _groups;

    public CustomizationGroup? StaticGroup { get; private set; }

    public CustomizationGroup? NonStaticGroup { get; private set; }

    /// <summary>None when any group is rejected: there is no such thing as half a scheme.</summary>
    public static CustomizationScheme? FromJSON(JArray? array) =>
        array is null ? null : JsonRecord.OrNone(() => new CustomizationScheme(array));

    /// <summary>Raises an error when the text is not a JSON array.</summary>
    public static CustomizationScheme? FromString(string text) => FromJSON(JsonText.ParseArray(text));

    public static CustomizationScheme? FromFile(string fileName) => FromString(Util.loadDataAsset(fileName));

    public CustomizationGroup? getGroup(int index) => _groups.ElementAtOrDefault(index);

    public CustomizationGroup? getGroup(string setTag) => _groupsByTag.GetValueOrDefault(setTag);

    /// <summary>
    /// Counts through all groups, unlike a group's own getSlot: after a first group of 3 slots,
    /// index 4 is the second slot of the next group.
    /// </summary>
    public CustomizationSlot? getSlot(int index) => _slots.ElementAtOrDefault(index);

    public CustomizationSlot? getSlot(string tag) => _slotsByTag.GetValueOrDefault(tag);

    public JArray serializeToJSON() => new JArray(_groups.Select(group => group.serializeToJSON()));

    private void Add(CustomizationGroup group)
    {
        // The first group sets the target that the others must share.
        if (_groups.Count > 0 && group.Target != _groups[0].Target)
            throw new JsonException("The groups have different targets");
        group.ID = _groups.Count;
        _groups.Add(group);
        _groupsByTag.Add(group.SetTag, group);
        Place(group);
        foreach (var slot in group.Entries)
        {
            // Slot tags must be unique across both groups, as the dictionary throws on a
            // duplicate.
            _slotsByTag.Add(slot.Tag, slot);
            _slots.Add(slot);
        }
    }

    private void Place(CustomizationGroup group)
    {
        // A group is either static or not, so a third one can't find a free place.
        if ((group.IsStatic ? StaticGroup : NonStaticGroup) is not null)
            throw new JsonException("A scheme has one group of each kind");
        if (group.IsStatic)
            StaticGroup = group;
        else
            NonStaticGroup = group;
    }
}
