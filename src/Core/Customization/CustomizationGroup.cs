/*
 * Reads one group of a scheme from JSON, answers lookups for its sets and slots, and writes it
 * back. The private constructor, reached through FromJSON, settles the type first, then the sets,
 * then the entries. Each set goes through Add into both a list, which gives order and index, and a
 * dictionary, which gives lookup by tag. ID stays -1 until a scheme takes the group in.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>Slots that share their sets, such as everything that belongs to a kit.</summary>
public sealed partial class CustomizationGroup
{
    public const string StaticTag = "static";

    private readonly List<SetItem> _setDefs = [];
    private readonly Dictionary<string, SetItem> _setsByTag = [];
    private readonly List<CustomizationSlot> _entries = [];

    private CustomizationGroup(JObject json)
    {
        Type = json.EnumValue<GroupType>("group-type");
        Target = json.EnumValue<GroupTarget>("group-target");
        // Type must be set by now, as IsStatic reads it. A static group gets one built-in set at
        // index 0; the argument also assigns SetName, while SetTag keeps its initial value.
        if (IsStatic)
            Add(new SetItem(StaticTag, SetName = "Static", 0));
        else
            ReadSets(json);
        ReadEntries(json.ArrayValue("entries"));
    }

    public GroupType Type { get; }

    public GroupTarget Target { get; }

    public string SetTag { get; private set; } = StaticTag;

    public string SetName { get; private set; } = "";

    public bool IsStatic => Type == GroupType.Static;

    /// <summary>The group's index in its scheme.</summary>
    public int ID { get; internal set; } = -1;

    public IReadOnlyList<SetItem> Sets => _setDefs;

    public int SetCount => _setDefs.Count;

    public IReadOnlyList<CustomizationSlot> Entries => _entries;

    public int EntryCount => _entries.Count;

    public static CustomizationGroup? FromJSON(JObject json) => JsonRecord.OrNone(() => new CustomizationGroup(json));

    public SetItem? getSet(int id) => _setDefs.ElementAtOrDefault(id);

    public SetItem? getSet(string tag) => _setsByTag.GetValueOrDefault(tag);

    public CustomizationSlot? getSlot(int id) => _entries.ElementAtOrDefault(id);

    public JObject serializeToJSON()
    {
        var json = new JObject { ["group-type"] = Type.ToString(), ["group-target"] = Target.ToString() };
        // A static group writes no set fields, because the constructor rebuilds its one set
        // without reading them.
        if (Type == GroupType.AltSet)
        {
            json["set-tag"] = SetTag;
            json["set-name"] = SetName;
            json["set-defs"] = new JArray(_setDefs.Select(set => set.serializeToJSON()));
        }
        if (_entries.Count > 0)
            json["entries"] = new JArray(_entries.Select(slot => slot.serializeToJSON()));
        return json;
    }

    private void ReadSets(JObject json)
    {
        SetTag = json.StrValue("set-tag");
        SetName = json.StrOrEmpty("set-name");
        // The count so far is passed as the new set's index: 0 for the first, 1 for the second.
        foreach (var set in json.ArrayValue("set-defs").Objects())
            Add(SetItem.FromJSON(set, _setDefs.Count) ?? throw new JsonException("Bad set"));
    }

    private void ReadEntries(JArray entries)
    {
        foreach (var entry in entries.Objects())
            _entries.Add(CustomizationSlot.FromJSON(entry, _entries.Count) ?? throw new JsonException("Bad slot"));
    }

    private void Add(SetItem set)
    {
        // The dictionary comes first: it throws on a duplicate tag before the list has changed.
        _setsByTag.Add(set.Tag, set);
        _setDefs.Add(set);
    }
}
