/*
 * Reads a slot from JSON, answers lookups on its colours and writes it back. FromJSON runs the
 * constructor inside JsonRecord.OrNone, so the errors caught there give null instead of a
 * half-read slot. ReadColors fills a list, which keeps the order, and a dictionary, which finds a
 * colour by its tag; the two must stay in step. bind only passes the manager on to the colours.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

/// <summary>One customizable part: what can be put there, in which colours, and where it shows.</summary>
public sealed class CustomizationSlot
{
    /// <summary>
    /// The JSON's word for a slot without a type. The constructor turns it into an empty string,
    /// which IsResourceSwitchable tests, and serializeToJSON turns it back.
    /// </summary>
    private const string NoType = "NONE";

    private readonly List<CustomizationTarget> _targets = [];
    private readonly List<ColorSlot> _colors = [];
    private readonly Dictionary<string, ColorSlot> _colorsBySlotTag = [];

    private CustomizationSlot(JObject json, int id)
    {
        ID = id;
        Tag = json.StrValue("tag");
        Name = json.StrOrEmpty("name");
        var type = json.StrValue("switchableType");
        SwitchableType = type == NoType ? "" : type;
        // Targets that can't be read are dropped and the slot lives on, whereas one bad colour
        // rejects the whole slot.
        if (json.ContainsKey("targets"))
            _targets.AddRange(json.ArrayValue("targets").OfType<JObject>().Select(CustomizationTarget.FromJSON).OfType<CustomizationTarget>());
        if (json.ContainsKey("switchableColor"))
            ReadColors(json.ArrayValue("switchableColor"));
    }

    /// <summary>The slot's index within its group, which the binary form stores.</summary>
    public int ID { get; }

    public string Tag { get; }

    public string Name { get; }

    /// <summary>Empty when nothing but colours can be chosen.</summary>
    public string SwitchableType { get; }

    public bool IsResourceSwitchable => SwitchableType.Length > 0;

    public bool IsColorSwitchable => _colors.Count > 0;

    public IReadOnlyList<ColorSlot> ColorSlots => _colors;

    public int ColorSlotCount => _colors.Count;

    public IReadOnlyList<CustomizationTarget> ResourceTargets => _targets;

    public int ResourceTargetsCount => _targets.Count;

    public static CustomizationSlot? FromJSON(JObject json, int id) => JsonRecord.OrNone(() => new CustomizationSlot(json, id));

    /// <summary>
    /// Null when the index is negative or not below ColorSlotCount.
    /// </summary>
    public ColorSlot? getColorSlot(int index) => _colors.ElementAtOrDefault(index);

    public ColorSlot? getColorSlot(string tag) => _colorsBySlotTag.GetValueOrDefault(tag);

    /// <summary>
    /// Stops at the first colour that can't be bound, so those behind it aren't tried. True for a
    /// slot without colours.
    /// </summary>
    public bool bind(CustomizationManager manager) => _colors.TrueForAll(color => color.bind(manager));

    public JObject serializeToJSON()
    {
        var json = new JObject
        {
            ["tag"] = Tag, ["name"] = Name, ["switchableType"] = IsResourceSwitchable ? SwitchableType : NoType,
        };
        if (_targets.Count > 0)
            json["targets"] = new JArray(_targets.Select(target => target.serializeToJSON()));
        if (_colors.Count > 0)
            json["switchableColor"] = new JArray(_colors.Select(color => color.serializeToJSON()));
        return json;
    }

    private void ReadColors(JArray colors)
    {
        foreach (var json in colors.OfType<JObject>())
        {
            var color = ColorSlot.FromJSON(json) ?? throw new JsonException("Bad colour slot");
            // A repeated tag makes Add throw an ArgumentException, which OrNone turns into a
            // rejected slot.
            _colorsBySlotTag.Add(color.Tag, color);
            _colors.Add(color);
        }
    }
}
