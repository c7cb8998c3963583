using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

/// <summary>The owner of a <see cref="CustomizationSlotController"/>.</summary>
public interface CustomizationListener
{
    void NotifyCustomizationSlotUpdated(CustomizationSlot slot, CustomizationInstance.SlotData data);
}
