namespace Zendria.Client.Metagame;

public sealed partial class CardSlotManager
{
    public enum SlotState
    {
        Empty,

        /// <summary>Unlocking hasn't started.</summary>
        Closed,

        Opening,

        /// <summary>Ready to claim.</summary>
        Open,
    }
}
