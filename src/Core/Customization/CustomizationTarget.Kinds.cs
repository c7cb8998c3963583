/*
 * Holds the words that a target's JSON uses: serializeToJSON writes the members' names, not their
 * numbers, so renaming one changes the stored form.
 */
namespace Zendria.Core.Customization;

public sealed partial record CustomizationTarget
{
    public enum TargetType
    {
        None = 0,
        Texture = 1,
        Model = 2,
        Sound = 3,
    }

    public enum TargetResource
    {
        None = 0,
        JerseyTexture = 1,
        PlayerTexture = 2,
        TeamLogo = 3,
        TeamFlag = 4,
        PlayerHeadModel = 5,
        PlayerBodyModel = 6,
    }

    public enum TextureCopyMode
    {
        None = 0,
        Replace = 1,
        Blend = 2,
        Modify = 3,
    }
}
