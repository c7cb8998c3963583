/*
 * Finds the bones in a file's first skin and makes a skeleton of them. FindJoints goes first and
 * fixes the order of bones; Read then takes names, rest poses and bind matrices in that order. A
 * file without skins gives no joints, and so no skeleton.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Zendria.Engine.Graphics3D;

/// <summary>A bone of the file: its node, its place in the file's own bone list, and its parent in ours.</summary>
internal readonly record struct Joint(int Node, int SkinIndex, int Parent);

internal static class SkeletonReader
{
    /// <summary>The file lists bones in any order; ours has parents first.</summary>
    public static Joint[] FindJoints(GlbFile file, JsonElement[] nodes)
    {
        if (!file.Root.TryGetProperty("skins", out var skins)) return [];
        var listed = skins[0].GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32()).ToList();
        var children = listed.ToDictionary(node => node, node => ChildrenOf(nodes[node]));
        // Roots are the joints that no other joint has as a child.
        var roots = listed.Except(children.Values.SelectMany(list => list));
        var result = new List<Joint>();
        foreach (var root in roots) Add(root, -1);
        return result.ToArray();

        // Goes down depth first and adds a node before its children, as Skeleton demands. If the
        // file lists 5, 3 and node 3 holds 5, the result is (3, 1, -1), then (5, 0, 0).
        void Add(int node, int parent)
        {
            // A child that isn't in the skin is left out, with all that hangs from it.
            if (!children.TryGetValue(node, out var below)) return;
            result.Add(new Joint(node, listed.IndexOf(node), parent));
            var self = result.Count - 1;
            foreach (var child in below) Add(child, self);
        }
    }

    public static Skeleton? Read(GlbFile file, JsonElement[] nodes, Joint[] joints)
    {
        if (joints.Length == 0) return null;
        var binds = file.ReadFloats(file.Root.GetProperty("skins")[0].GetProperty("inverseBindMatrices").GetInt32());
        // Sixteen floats make one matrix.
        var matrices = MemoryMarshal.Cast<float, Matrix4x4>(binds).ToArray();
        return new Skeleton(
            joints.Select(joint => nodes[joint.Node].GetProperty("name").GetString() ?? "").ToArray(),
            joints.Select(joint => joint.Parent).ToArray(),
            joints.Select(joint => ReadPose(nodes[joint.Node])).ToArray(),
            joints.Select(joint => FileSpace.Matrix(matrices[joint.SkinIndex])).ToArray());
    }

    /// <summary>
    /// Parts that the node leaves out fall back to no shift, no turn and a scale of one.
    /// </summary>
    public static BonePose ReadPose(JsonElement node)
    {
        var position = Numbers(node, "translation", [0, 0, 0]);
        var rotation = Numbers(node, "rotation", [0, 0, 0, 1]);
        var scale = Numbers(node, "scale", [1, 1, 1]);
        return new BonePose(
            FileSpace.Vector(position[0], position[1], position[2]),
            FileSpace.Rotation(rotation[0], rotation[1], rotation[2], rotation[3]),
            new Vector3(scale[0], scale[1], scale[2]));
    }

    private static int[] ChildrenOf(JsonElement node) =>
        node.TryGetProperty("children", out var list) ? list.EnumerateArray().Select(child => child.GetInt32()).ToArray() : [];

    private static float[] Numbers(JsonElement node, string name, float[] otherwise) =>
        node.TryGetProperty(name, out var list) ? list.EnumerateArray().Select(number => number.GetSingle()).ToArray() : otherwise;
}
