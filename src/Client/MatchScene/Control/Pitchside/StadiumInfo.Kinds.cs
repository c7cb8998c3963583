/*
 * The kinds of ground and crowd that a stadium's fieldMaterial and crowdSize can take.
 */
namespace Zendria.Client.MatchScene.Control.Pitchside;

public sealed partial class StadiumInfo
{
    public enum FieldMaterial
    {
        Mud = 0,
        Dirt = 1,
        Concrete = 2,
        Grass = 3,
    }

    public enum CrowdSize
    {
        Small = 0,
        Medium = 1,
        Large = 2,
    }
}
