/*
 * Turns one slot's choice into JSON or binary and back. JSON names the slot, the set and the
 * colour slots by tag, while the binary form uses the slot's ID, a set code and the position of
 * each colour, so it needs a scheme in the same order to be read. Both readers finish through
 * ResolveNode and ResolveColor, which look the tags up in the manager and fall back to defaults.
 * Binary fields must be read in the order in which serializeToBytes puts them.
 */
using Newtonsoft.Json;

namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    public sealed partial class SlotData
    {
        /// <summary>
        /// Colours beyond the first two colour slots are left out of the binary form; JSON carries
        /// them all.
        /// </summary>
        private const int MaxBinaryColors = 2;

        /// <summary>None when the scheme has no such slot.</summary>
        public static SlotData? FromJSON(JObject json, CustomizationManager mgr, CustomizationScheme scheme)
        {
            if (scheme.getSlot(json.StrOrEmpty("slot")) is not { } slot)
                return null;
            var record = new SlotData(mgr, slot, scheme, json.StrValue("set"));
            record.ResolveNode(json.StrOrEmpty("chosenSwitchable"));
            foreach (var property in (json["chosenColors"] as JObject ?? throw new JsonException("'chosenColors' is not an object")).Properties())
                if (slot.getColorSlot(property.Name) is { } color)
                    record.ResolveColor(color, (string?)property.Value ?? "");
            return record;
        }

        public static SlotData FromBinary(ByteBuffer buffer, CustomizationManager mgr, CustomizationScheme scheme)
        {
            using var block = buffer.StartBlockReader();
            var slotId = buffer.ReadByteSpec();
            var setCode = buffer.ReadByteSpec();
            // Code 0 means the static group's only set; 1 and up mean the other group's sets, so 3
            // gives index 2 there.
            var group = setCode < 1 ? scheme.StaticGroup : scheme.NonStaticGroup;
            if (group?.getSlot(slotId) is not { } slot || group.getSet(Math.Max(setCode - 1, 0)) is not { } set)
                throw new InvalidDataException($"The scheme has no slot {slotId} in set {setCode}");
            var record = new SlotData(mgr, slot, scheme, set.Tag);
            record.ResolveNode(buffer.ReadString());
            record.ReadColors(buffer);
            return record;
        }

        public JObject serializeToJSON() => new()
        {
            ["slot"] = BaseSlot.Tag,
            ["set"] = SetTag,
            ["chosenSwitchable"] = ChosenNodeTag,
            ["chosenColors"] = new JObject(_chosenColors.Select(pair => new JProperty(pair.Key, pair.Value.Tag))),
        };

        public ByteBuffer serializeToBytes(ByteBuffer buffer)
        {
            using var block = buffer.StartBlockWriter();
            buffer.PutByteSpec(BaseSlot.ID);
            buffer.PutByteSpec(SetCode());
            buffer.PutString(ChosenNodeTag);
            WriteColors(buffer);
            return buffer;
        }

        private int SetCode()
        {
            if (SetTag == CustomizationGroup.StaticTag)
                return 0;
            var set = _scheme.NonStaticGroup?.getSet(SetTag) ?? throw new InvalidDataException($"The scheme has no set '{SetTag}'");
            return set.ID + 1;
        }

        private void ReadColors(ByteBuffer buffer)
        {
            var count = buffer.ReadByteSpec();
            for (var i = 0; i < count; i++)
            {
                // Read even when no colour slot matches, or the next string would start at the
                // wrong place.
                var tag = buffer.ReadString();
                if (BaseSlot.getColorSlot(i) is { } slot)
                    ResolveColor(slot, tag);
            }
        }

        /// <summary>
        /// The reader gives colours to the colour slots by position, so they are written in the slots' order,
        /// not in the order in which they were chosen.
        /// </summary>
        private void WriteColors(ByteBuffer buffer)
        {
            string[] tags = [.. BaseSlot.ColorSlots.Take(MaxBinaryColors).Select(slot => getColorTag(slot.Tag))];
            // Empty tags are dropped only at the end, since one in the middle holds a position: an
            // empty tag and then "red" give 2, "red" and then an empty tag give 1, and two empty
            // ones give -1 + 1 = 0.
            var count = Array.FindLastIndex(tags, tag => tag.Length > 0) + 1;
            buffer.PutByteSpec(count);
            foreach (var tag in tags.Take(count))
                buffer.PutString(tag);
        }

        private void ResolveNode(string tag)
        {
            // Sets the field and not the ChosenNode property, whose setter would overwrite the tag
            // with that of the default node.
            if (BaseSlot.IsResourceSwitchable)
                _chosenNode = _mgr.getResourceNode(SwitchableType, tag) ?? _mgr.getDefaultResourceNodeFor(SwitchableType);
            ChosenNodeTag = tag;
        }

        private void ResolveColor(ColorSlot slot, string tag)
        {
            var palette = _mgr.getPalette(slot.PaletteTag) ?? _mgr.getDefaultPaletteFor(BaseSlot.Tag, slot.Tag);
            _chosenColors[slot.Tag] = new ChosenColor(tag, palette.getColorByTag(tag) ?? palette.getDefaultColor());
        }
    }
}
