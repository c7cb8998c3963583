namespace Zendria.Engine.Graphics3D;

/// <summary>Which bones hold each vertex: four bone numbers and four weights (0 to 255, together 255) per vertex.</summary>
public sealed class MeshSkin
{
    public MeshSkin(byte[] bones, byte[] weights)
    {
        (Bones, Weights) = (bones, weights);
        RigidBone = FindRigidBone();
    }

    public byte[] Bones { get; }

    public byte[] Weights { get; }

    /// <summary>The one bone that holds the whole mesh (hair on a head), or -1.</summary>
    public int RigidBone { get; }

    private int FindRigidBone()
    {
        var found = -1;
        for (var i = 0; i < Weights.Length; i++)
        {
            if (Weights[i] == 0) continue;
            if (found >= 0 && found != Bones[i]) return -1;
            found = Bones[i];
        }

        return found;
    }
}
