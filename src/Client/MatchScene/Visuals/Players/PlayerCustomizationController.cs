using Zendria.Core.Customization;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>The body of a player's view: its model, its painted kit, and what its animator does.</summary>
public sealed partial class PlayerCustomizationController : Component
{
    private PlayerManager? _pod;
    private CustomizationInstance? _myCustomization;
    private SceneObject? _bodyInstance;

    /// <summary>The view that the body belongs to.</summary>
    public PlayerManager pod { get => _pod ?? throw new InvalidOperationException("This body belongs to no player."); set => _pod = value; }

    /// <summary>The parent of the body.</summary>
    public SceneObject? myRoot { get; set; }

    /// <summary>Other than 0 it is used in place of the preference.</summary>
    public float scaleOverride { get; set; }

    public float playerModelScale { get; private set; } = 1;

    public Animator? animator { get; private set; }

    // After its view, whose keyframe it follows.
    public override int Order => 1;

    public void SetModelScale(float scale)
    {
        playerModelScale = scale;
        _bodyInstance?.Transform.LocalScale = new Vector3(scale);
    }

    /// <summary>Turns the body towards a point, a little with every call; <see cref="RecenterModel"/> takes it back.</summary>
    public void TurnTowards(Vector3 point, float share)
    {
        if (_bodyInstance is not { } body || body.Parent is not { } holder) return;
        var way = holder.Transform.ToLocal(point) with { Y = 0 };
        body.Transform.LocalRotation = Quaternion.Slerp(body.Transform.LocalRotation, Angles.Facing(way, Vector3.UnitY), share);
    }

    public void RecenterModel()
    {
        if (_bodyInstance is not { } body) return;
        (body.Transform.LocalPosition, body.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        body.Transform.LocalScale = new Vector3(playerModelScale);
    }

    protected override void OnFirstFrame()
    {
        playerModelScale = scaleOverride != 0 ? scaleOverride : GamePrefs.playerScale;
        ReloadModel();
    }

    protected override void OnFrame() => DriveAnimator();
}
