/*
 * Checks each record's node and colours against the loaded data and puts defaults in place of what
 * isn't found. validateAndFix calls FixNode once per record and FixColor once per colour slot, and
 * joins their answers into one flag.
 */
namespace Zendria.Core.Customization;

public sealed partial class CustomizationInstance
{
    /// <summary>Replaces whatever the loaded data doesn't know by its default. True when anything was changed.</summary>
    public bool validateAndFix()
    {
        var changed = false;
        foreach (var record in _slots)
        {
            // The |= operator doesn't short-circuit, so later repairs still run once the flag is
            // true.
            changed |= FixNode(record);
            foreach (var slot in record.BaseSlot.ColorSlots)
                changed |= FixColor(record, slot);
        }
        return changed;
    }

    private bool FixNode(SlotData record)
    {
        if (!record.BaseSlot.IsResourceSwitchable || _mgr.isResourceNodeAvailable(record.SwitchableType, record.ChosenNodeTag))
            return false;
        record.ChosenNode = _mgr.getDefaultResourceNodeFor(record.SwitchableType);
        return true;
    }

    private bool FixColor(SlotData record, ColorSlot slot)
    {
        var changed = false;
        // The palette is kept on the colour slot, which instances of the same scheme share, and
        // not on the record.
        if (slot.Palette is null && !slot.bind(_mgr))
        {
            slot.Palette = _mgr.getDefaultPaletteFor(record.BaseSlot.Tag, slot.Tag);
            changed = true;
        }
        if (slot.Palette is not { } palette || palette.getColorByTag(record.getColorTag(slot.Tag)) is not null)
            return changed;
        record.SetColor(slot, palette.getDefaultColor());
        return true;
    }
}
