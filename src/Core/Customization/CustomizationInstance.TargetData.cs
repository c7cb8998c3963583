namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    /// <summary>What a painter needs for one layer: the picture's resource and the colour of each channel.</summary>
    public sealed class TargetData(SlotData slot, CustomizationTarget target)
    {
        public SlotData Slot { get; } = slot;

        public CustomizationTarget Target { get; } = target;

        public ResourceNode? Resource { get; } = slot.ChosenNode;

        public PresetColor? cR { get; } = ColorOf(slot, ColorSlot.ColorChannel.R);

        public PresetColor? cG { get; } = ColorOf(slot, ColorSlot.ColorChannel.G);

        public PresetColor? cB { get; } = ColorOf(slot, ColorSlot.ColorChannel.B);

        public PresetColor? cA { get; } = ColorOf(slot, ColorSlot.ColorChannel.A);

        /// <summary>Equal when both would be painted alike.</summary>
        public override bool Equals(object? obj) => obj is TargetData other && Look == other.Look;

        public override int GetHashCode() => Look.GetHashCode();

        private (string Type, string Set, CustomizationTarget Target, string? Node, string? R, string? G, string? B, string? A) Look =>
            (Slot.SwitchableType, Slot.SetTag, Target, Resource?.Tag, cR?.HexaColor, cG?.HexaColor, cB?.HexaColor, cA?.HexaColor);

        private static PresetColor? ColorOf(SlotData slot, ColorSlot.ColorChannel channel) =>
            slot.BaseSlot.ColorSlots.LastOrDefault(color => color.Channel == channel) is { } last ? slot.getColor(last.Tag) : null;
    }

    /// <summary>Everything chosen in a set, or in no set at all, that feeds into one kind of target.</summary>
    public List<TargetData> gatherTarget(CustomizationTarget.TargetResource targetResource, string setTag) =>
    [
        .. from record in _slots
           where record.SetTag == setTag || record.SetTag == CustomizationGroup.StaticTag
           from target in record.BaseSlot.ResourceTargets
           where target.ResourceType == targetResource
           select new TargetData(record, target),
    ];
}
