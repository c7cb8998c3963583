/*
 * Builds each clip as a row of full poses that start as copies of the rest pose. Fill then
 * overwrites one part of one bone in all frames, with values that a Curve blends from the two keys
 * around each frame's time. Bones go by their place in the joints, so these must be in the order
 * from which the skeleton was built.
 */
using System.Text.Json;

namespace Zendria.Engine.Graphics3D;

/// <summary>Turns a file's movement curves into whole poses at even steps.</summary>
internal static class ClipReader
{
    public static IEnumerable<AnimationClip> Read(GlbFile file, Skeleton skeleton, Joint[] joints)
    {
        var bones = joints.Select((joint, bone) => (joint.Node, bone)).ToDictionary(pair => pair.Node, pair => pair.bone);
        return file.List("animations").Select(animation => ReadClip(file, animation, skeleton, bones)).ToArray();
    }

    private static AnimationClip ReadClip(GlbFile file, JsonElement animation, Skeleton skeleton, Dictionary<int, int> bones)
    {
        var samplers = animation.GetProperty("samplers").EnumerateArray().Select(sampler => new Curve(
            file.ReadFloats(sampler.GetProperty("input").GetInt32()),
            file.ReadFloats(sampler.GetProperty("output").GetInt32()))).ToArray();
        // The longest curve sets the length; shorter ones hold their last key until then.
        var length = samplers.Max(sampler => sampler.Times[^1]);
        // One frame more than there are steps, so that start and end both get one: 30 steps need
        // 31 frames.
        var frames = new BonePose[(int)MathF.Round(length * AnimationClip.FramesPerSecond) + 1][];
        // A separate copy for each frame, since Fill writes in place. What no channel moves stays
        // at rest.
        for (var i = 0; i < frames.Length; i++) frames[i] = skeleton.Rest.ToArray();

        foreach (var channel in animation.GetProperty("channels").EnumerateArray())
        {
            var target = channel.GetProperty("target");
            // A channel may move a node that is no bone, which has no place in a pose.
            if (!bones.TryGetValue(target.GetProperty("node").GetInt32(), out var bone)) continue;
            Fill(frames, bone, target.GetProperty("path").GetString(), samplers[channel.GetProperty("sampler").GetInt32()]);
        }

        return new AnimationClip(animation.GetProperty("name").GetString() ?? "", frames);
    }

    private static void Fill(BonePose[][] frames, int bone, string? path, Curve curve)
    {
        for (var i = 0; i < frames.Length; i++)
        {
            // By reference, because a pose is a struct and changing a copy would leave the frame
            // as it was.
            ref var pose = ref frames[i][bone];
            var time = i / AnimationClip.FramesPerSecond;
            pose = path switch
            {
                "translation" => pose with { Position = curve.VectorAt(time, mirror: true) },
                "rotation" => pose with { Rotation = curve.RotationAt(time) },
                "scale" => pose with { Scale = curve.VectorAt(time, mirror: false) },
                _ => pose,
            };
        }
    }

    private sealed record Curve(float[] Times, float[] Values)
    {
        public Vector3 VectorAt(float time, bool mirror)
        {
            var (a, b, mix) = Find(time);
            var value = Vector3.Lerp(new Vector3(Values.AsSpan(a * 3, 3)), new Vector3(Values.AsSpan(b * 3, 3)), mix);
            return mirror ? FileSpace.Vector(value.X, value.Y, value.Z) : value;
        }

        public Quaternion RotationAt(float time)
        {
            var (a, b, mix) = Find(time);
            return Quaternion.Slerp(Rotation(a), Rotation(b), mix);
        }

        private Quaternion Rotation(int key) =>
            FileSpace.Rotation(Values[key * 4], Values[key * 4 + 1], Values[key * 4 + 2], Values[key * 4 + 3]);

        /// <summary>
        /// With keys at 0, 0.5 and 1, a time of 0.6 gives keys 1 and 2 and a mix of 0.2. The key
        /// before the first match is earlier than the time, so the divisor is above zero.
        /// </summary>
        private (int Before, int After, float Mix) Find(float time)
        {
            var after = Array.FindIndex(Times, key => key >= time);
            if (after < 0) return (Times.Length - 1, Times.Length - 1, 0);
            if (after == 0) return (0, 0, 0);
            return (after - 1, after, (time - Times[after - 1]) / (Times[after] - Times[after - 1]));
        }
    }
}
