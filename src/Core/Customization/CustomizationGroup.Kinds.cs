/*
 * Gives CustomizationGroup its enums for kind and target, both with None as the default value.
 */
namespace Zendria.Core.Customization;

public sealed partial class CustomizationGroup
{
    public enum GroupType
    {
        None = 0,
        AltSet = 1,
        Static = 2,
    }

    public enum GroupTarget
    {
        None = 0,
        Player = 1,
        Team = 2,
        Stadium = 3,
    }
}
