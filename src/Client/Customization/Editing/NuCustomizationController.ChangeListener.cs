using Zendria.Core.Customization;

namespace Zendria.Client.Customization.Editing;

public sealed partial class NuCustomizationController
{
    /// <summary>The screen that shows what is edited, and saves it.</summary>
    public interface ChangeListener
    {
        void switchableDataChanged(NuCustomizationController sender, CustomizationInstance.SlotData slot, ResourceNode node);

        /// <param name="sender">The editor.</param>
        /// <param name="slot">What was edited.</param>
        /// <param name="colorID">0 or 1.</param>
        /// <param name="color">The new colour.</param>
        void colorDataChanged(NuCustomizationController sender, CustomizationInstance.SlotData slot, int colorID, PresetColor color);

        /// <summary>The user began to choose a colour.</summary>
        void focusChange(NuCustomizationController sender);
    }
}
