/*
 * Holds a stadium's name together with the customizations kept by its base class, and moves both
 * to and from JSON and binary. The other constructors go through the primary one, which sets the
 * Stadium scheme before anything is created or read.
 */
using Zendria.Core.Customization;

namespace Zendria.Core.Model;

public sealed class Stadium() : CustomizableGameEntity(CustomizationManager.SchemeType.Stadium)
{
    public Stadium(string name) : this()
    {
        Name = name;
        // Without a manager the stadium has its name but gets no default customizations.
        if (CustomizationManager.Instance != null)
            CreateDefaultCustomizations();
    }

    public Stadium(JObject node) : this() => DeserializeFromJSON(node);

    public Stadium(ByteBuffer bb) : this() => DeserializeFromBinary(bb);

    public string Name { get; set; } = "";

    public override void DeserializeFromBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockReader();
        Name = bb.ReadString();
        // Follows the name, as in SerializeToBinary; swapping the two would misread both.
        ReadCustomizationFromBinary(bb);
    }

    public override void DeserializeFromJSON(JObject node)
    {
        Name = node.StrValue("name");
        ReadCustomizationFromJSON(node);
    }

    public override ByteBuffer SerializeToBinary(ByteBuffer bb)
    {
        using var block = bb.StartBlockWriter();
        bb.PutString(Name);
        WriteCustomizationToBinary(bb);
        return bb;
    }

    public override JObject SerializeToJSON()
    {
        var node = new JObject { ["name"] = Name };
        WriteCustomizationToJSON(node);
        return node;
    }
}
