namespace Zendria.Engine.Graphics3D;

/// <summary>
/// Moves a model's bones by a controller's graph. States advance with every step; the pose itself is worked out only
/// when something draws it.
/// </summary>
public sealed partial class Animator : Component
{
    private AnimatorPlayback? _playback;
    private HeadLook? _look;
    private BonePose[] _local = [];
    private Matrix4x4[] _posed = [];
    private long _posedFrame = -1;

    public Model? Model
    {
        get;
        set
        {
            field = value;
            var bones = value?.Skeleton?.Count ?? 0;
            (_local, _posed, BoneRows) = (new BonePose[bones], new Matrix4x4[bones], new Vector4[bones * 3]);
            _look = value?.Skeleton is { } skeleton ? new HeadLook(skeleton) : null;
            Rebind();
        }
    }

    public AnimatorController? Controller
    {
        get;
        set
        {
            field = value;
            Rebind();
        }
    }

    /// <summary>1 plays clips as they were made.</summary>
    public float Speed { get; set; } = 1f;

    public AnimatorState? State => _playback?.State;

    /// <summary>How much of the state's movement has been played; above 1 when it loops.</summary>
    public float Phase => _playback?.Phase ?? 0;

    /// <summary>The world point that the head turns to, as far as a neck can.</summary>
    public Vector3 LookPoint { get; set; }

    /// <summary>0 leaves the head to the clip, 1 looks at <see cref="LookPoint"/>.</summary>
    public float LookWeight { get; set; }

    /// <summary>Three rows for each bone, as the shader takes them.</summary>
    internal Vector4[] BoneRows { get; private set; } = [];

    /// <summary>Back to the first state, with every parameter and trigger cleared.</summary>
    public void Rebind()
    {
        var fits = Model?.Skeleton != null && Model.Clips.Count > 0 && Controller is { States.Count: > 0 };
        _playback = fits ? new AnimatorPlayback(Controller!, Model!) : null;
        _posedFrame = -1;
    }

    /// <summary>Enters a state whatever the graph says.</summary>
    /// <param name="state">Its name.</param>
    /// <param name="fade">Seconds from the present pose to it.</param>
    /// <param name="phase">How much of its movement counts as played already.</param>
    public void Play(string state, float fade = 0, float phase = 0)
    {
        if (Controller?.States.FirstOrDefault(candidate => candidate.Name == state) is { } found) _playback?.Play(found, fade, phase);
        else EngineLog.Warning($"No animator state '{state}'.");
    }

    protected override void OnAfterFrame() => _playback?.Advance(App.Clock.Delta * Speed);

    /// <summary>What moves a part from its place in the resting model to its place on a bone.</summary>
    public Matrix4x4 SkinMatrix(int bone)
    {
        Pose();
        return Model?.Skeleton?.SkinMatrix(bone, _posed[bone]) ?? Matrix4x4.Identity;
    }

    /// <summary>The place of a bone's joint in the world.</summary>
    public Vector3? FindBone(string name)
    {
        if (Model?.Skeleton?.Find(name) is not { } bone || bone < 0) return null;
        Pose();
        return Transform.ToWorld(_posed[bone].Translation);
    }

    /// <summary>Works out the pose of this frame, once.</summary>
    internal void Pose()
    {
        if (Model?.Skeleton is not { } skeleton || _posedFrame == App.Clock.FrameCount) return;
        _posedFrame = App.Clock.FrameCount;
        if (_playback == null) skeleton.Rest.CopyTo(_local);
        else _playback.Sample(_local);
        skeleton.ToModelSpace(_local, _posed);
        if (LookWeight > 0) _look?.Turn(_posed, Transform.ToLocal(LookPoint), LookWeight);
        for (var bone = 0; bone < skeleton.Count; bone++) WriteRows(skeleton.SkinMatrix(bone, _posed[bone]), bone * 3);
    }

    private void WriteRows(in Matrix4x4 m, int row)
    {
        BoneRows[row] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        BoneRows[row + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        BoneRows[row + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
    }
}
