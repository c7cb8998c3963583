using System.Text;

namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    /// <summary>
    /// The choice for one slot in one set. Tags are kept as they were read and written back unchanged,
    /// also when they are unknown and resolve to a default.
    /// </summary>
    public sealed partial class SlotData
    {
        private readonly CustomizationManager _mgr;
        private readonly CustomizationScheme _scheme;
        private readonly OrderedDictionary<string, ChosenColor> _chosenColors = [];
        private ResourceNode? _chosenNode;

        public SlotData(CustomizationManager mgr, CustomizationSlot slot, CustomizationScheme scheme, string setTag)
        {
            _mgr = mgr;
            _scheme = scheme;
            BaseSlot = slot;
            SetTag = setTag;
        }

        public CustomizationSlot BaseSlot { get; }

        public string SwitchableType => BaseSlot.SwitchableType;

        public string SetTag { get; }

        public string ChosenNodeTag { get; private set; } = "";

        /// <summary>Ignores a node of another type.</summary>
        public ResourceNode? ChosenNode
        {
            get => _chosenNode;
            set
            {
                if (value is not null && value.SwitchableType != SwitchableType)
                    return;
                _chosenNode = value;
                ChosenNodeTag = value?.Tag ?? "";
            }
        }

        /// <summary>Ignores a colour slot that doesn't belong to this slot.</summary>
        public void SetColor(ColorSlot cslot, PresetColor color)
        {
            if (BaseSlot.ColorSlots.Contains(cslot))
                _chosenColors[cslot.Tag] = new ChosenColor(color.Tag, color);
        }

        public PresetColor? getColor(string slotTag) =>
            _chosenColors.TryGetValue(slotTag, out var chosen) ? chosen.Color : null;

        public string getColorTag(string slotTag) =>
            _chosenColors.TryGetValue(slotTag, out var chosen) ? chosen.Tag : "";

        public override string ToString()
        {
            var text = new StringBuilder($"{BaseSlot.Tag} [{SetTag}] = ");
            if (BaseSlot.IsResourceSwitchable)
                text.Append($"{SwitchableType}.{_chosenNode?.Tag ?? "NULL"}");
            if (_chosenColors.Count > 0)
                text.Append(" { ").AppendJoin("", _chosenColors.Select(pair => $"{pair.Key} = {pair.Value.Tag}, ")).Append(" } ");
            return text.ToString();
        }

        private readonly record struct ChosenColor(string Tag, PresetColor Color);
    }
}
