/*
 * Turns a glTF file into a Model. Read opens the container, has SkeletonReader find the joints and
 * build the skeleton, and makes a part of each node that has a mesh; clips are read only if there
 * is a skeleton. The same joints array serves the skeleton, the skins and the clips, and its order
 * numbers the bones that the skins refer to. Positions, normals and morph offsets are mirrored
 * here through FileSpace, while texture coordinates and colours stay as stored.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Zendria.Engine.Graphics3D;

/// <summary>Reads the parts, the skeleton and the clips of a glTF model. One skeleton per file.</summary>
internal static class ModelReader
{
    public static Model Read(string path)
    {
        var file = new GlbFile(File.ReadAllBytes(path));
        var nodes = file.List("nodes").ToArray();
        var joints = SkeletonReader.FindJoints(file, nodes);
        var skeleton = SkeletonReader.Read(file, nodes, joints);
        // This only describes the parts; ToArray below runs the query, once.
        var parts = nodes.Where(node => node.TryGetProperty("mesh", out _)).Select(node => ReadPart(file, node, joints));
        var clips = skeleton is null ? [] : ClipReader.Read(file, skeleton, joints);
        return new Model(Path.GetFileNameWithoutExtension(path), parts.ToArray(), skeleton, clips);
    }

    private static ModelPart ReadPart(GlbFile file, JsonElement node, Joint[] joints)
    {
        var source = file.Root.GetProperty("meshes")[node.GetProperty("mesh").GetInt32()];
        var name = node.TryGetProperty("name", out var text) ? text.GetString() : null;
        // The bones place a skinned mesh, and glTF ignores the transform of its node, so that must
        // not be applied as well.
        var placement = node.TryGetProperty("skin", out _) ? Matrix4x4.Identity : SkeletonReader.ReadPose(node).ToMatrix();
        return new ModelPart(name ?? "", ReadMesh(file, source, joints), placement);
    }

    private static Mesh ReadMesh(GlbFile file, JsonElement source, Joint[] joints)
    {
        // Only the first primitive is read, so a mesh should have just one. It needs indices:
        // GetProperty throws without them.
        var primitive = source.GetProperty("primitives")[0];
        var attributes = primitive.GetProperty("attributes");
        var mesh = new Mesh();
        mesh.SetVertices(ReadVectors(file, attributes, "POSITION"));
        mesh.SetNormals(ReadVectors(file, attributes, "NORMAL"));
        mesh.SetUv(Cast<Vector2>(file, attributes, "TEXCOORD_0"));
        mesh.SetColors(Cast<Vector4>(file, attributes, "COLOR_0"));
        mesh.SetTriangles(file.ReadIntegers(primitive.GetProperty("indices").GetInt32()));
        mesh.Skin = ReadSkin(file, attributes, joints);
        mesh.Morphs = ReadMorphs(file, source, primitive);
        return mesh;
    }

    private static MeshSkin? ReadSkin(GlbFile file, JsonElement attributes, Joint[] joints)
    {
        if (!attributes.TryGetProperty("JOINTS_0", out var bones) || joints.Length == 0) return null;
        // The file counts joints in the skin's order, the mesh in the order of the joints array.
        // If the joint at place 2 has SkinIndex 5, a stored 5 becomes 2; a number that no joint
        // has throws.
        var order = joints.Select((joint, bone) => (joint.SkinIndex, bone)).ToDictionary(pair => pair.SkinIndex, pair => (byte)pair.bone);
        var weights = file.ReadFloats(attributes.GetProperty("WEIGHTS_0").GetInt32());
        return new MeshSkin(
            file.ReadIntegers(bones.GetInt32()).Select(bone => order[bone]).ToArray(),
            weights.Select(weight => (byte)MathF.Round(weight * 255)).ToArray());
    }

    private static MorphTarget[] ReadMorphs(GlbFile file, JsonElement source, JsonElement primitive)
    {
        if (!primitive.TryGetProperty("targets", out var targets)) return [];
        // Exporters put the names of blend shapes into the mesh's extras by convention. Where the
        // list is missing or too short, the third shape is called "shape 2".
        string?[] names = source.TryGetProperty("extras", out var extras) && extras.TryGetProperty("targetNames", out var list)
            ? list.EnumerateArray().Select(name => name.GetString()).ToArray()
            : [];
        return targets.EnumerateArray()
            .Select((target, i) => new MorphTarget(names.ElementAtOrDefault(i) ?? $"shape {i}", ReadVectors(file, target, "POSITION")))
            .ToArray();
    }

    /// <summary>
    /// Serves morph offsets too: their z must be mirrored like that of the positions, or the shapes
    /// would move the wrong way.
    /// </summary>
    private static Vector3[] ReadVectors(GlbFile file, JsonElement attributes, string name)
    {
        var vectors = Cast<Vector3>(file, attributes, name);
        for (var i = 0; i < vectors.Length; i++)
            vectors[i] = FileSpace.Vector(vectors[i].X, vectors[i].Y, vectors[i].Z);
        return vectors;
    }

    /// <summary>
    /// Regroups the floats without converting them: 12 floats make 4 Vector3. T must therefore be
    /// as wide as the accessor's elements. A missing attribute gives an empty array.
    /// </summary>
    private static T[] Cast<T>(GlbFile file, JsonElement attributes, string name) where T : struct =>
        attributes.TryGetProperty(name, out var accessor)
            ? MemoryMarshal.Cast<float, T>(file.ReadFloats(accessor.GetInt32())).ToArray()
            : [];
}
