/*
 * Names the kinds of resource, from which ResourceNode picks a default file extension.
 */
namespace Zendria.Core.Customization;

public sealed partial class ResourceNode
{
    public enum ResourceType
    {
        None = 0,
        Texture = 1,
        Model = 2,
        TexturedModel = 3,
        Sound = 4,
    }
}
