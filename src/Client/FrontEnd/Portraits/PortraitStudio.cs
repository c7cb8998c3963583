using System.Runtime.CompilerServices;
using Zendria.Client.Customization;
using Zendria.Client.Figures;

namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>Photographs squad players in their own kits, one after the other, far away from everything else.</summary>
public sealed class PortraitStudio : Component
{
    private const float Distance = 5;

    private static readonly Vector3 s_place = new(500, 10, 0);
    private static PortraitStudio? s_instance;

    private readonly ConditionalWeakTable<TeamPlayer, PlayerPortrait> _portraits = [];
    private readonly ConditionalWeakTable<TeamPlayer, PlayerPortrait> _happyOnes = [];
    private readonly Queue<PlayerPortrait> _waiting = [];
    private PlayerPortrait? _posing;
    private string _kit = "";
    private int _before;

    private KitFigure Model { get => Need(field); set; }

    private Camera Camera { get => Need(field); set; }

    /// <summary>His portrait, which is taken anew if he or his kit has changed.</summary>
    /// <param name="scene">The scene in front of the studio.</param>
    /// <param name="player">Whom to photograph.</param>
    /// <param name="gesture">What he does for joy. Without one, he stands calmly.</param>
    public static PlayerPortrait Take(Scene scene, TeamPlayer player, Gesture? gesture = null) => (s_instance.OrNone() ?? Build(scene)).Take(player, gesture);

    private static PortraitStudio Build(Scene scene)
    {
        if (JerseyRenderer.Instance is null) JerseyRenderer.Build(scene);
        var place = scene.Add("Portrait studio");
        place.Transform.Position = s_place;
        var model = place.AddChild("Model");
        model.Transform.LocalAngles = new Vector3(0, 168, 0);
        var rig = place.AddChild("Rig");
        rig.Transform.LocalAngles = new Vector3(5, 0, 0);
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -Distance);
        // At once: while a scene is built, its components aren't created yet.
        return s_instance = place.AddComponent<PortraitStudio>(studio =>
        {
            studio.Model = model.AddComponent<KitFigure>();
            studio.Camera = eye.AddComponent<Camera>(static camera => (camera.Background, camera.Far, camera.Enabled) = (Color.Clear, 15, false));
        });
    }

    protected override void OnFrame()
    {
        // Whoever waits for his first screen shouldn't wait for portraits, too.
        if (App.IsHurried) return;
        if (_posing is null) InviteNext();
        else if (Model.IsDressed) Photograph(_posing);
    }

    protected override void OnDestroyed()
    {
        if (s_instance == this) s_instance = null;
    }

    private PlayerPortrait Take(TeamPlayer player, Gesture? gesture)
    {
        var portrait = gesture is null
            ? _portraits.GetValue(player, static player => new PlayerPortrait(player))
            : _happyOnes.GetValue(player, static player => new PlayerPortrait(player, isHappy: true));
        var kit = player.Team?.Customization?.ToCompactText() ?? "";
        var look = $"{gesture} {player.Name} {player.SquadNumber} {player.Type.Tag} {KitFigure.BodyOf(player)} {player.Team?.Name} {kit}";
        if (portrait.Look == look) return portrait;
        (portrait.Look, portrait.Kit, portrait.Gesture) = (look, kit, gesture);
        if (!_waiting.Contains(portrait)) _waiting.Enqueue(portrait);
        Enabled = true;
        return portrait;
    }

    private void InviteNext()
    {
        if (!_waiting.TryDequeue(out var next)) Enabled = false;
        else if (next.Player.TryGetTarget(out var player) && player.Team is { } team)
        {
            (_posing, _kit) = (next, next.Kit);
            Model.Wear(player, team, next.Gesture is null ? null : FigureLook.Of(player) with { Mouth = "MouthSmile", Brows = "BrowsSoft" });
            if (next.Gesture is not var (state, phase) || Model.Animator is not { } animator) return;
            animator.Play(state, phase: phase);
            animator.Speed = 0;
        }
    }

    // From near, then the whole man. A picture counts once it is drawn, which can take more than a frame.
    private void Photograph(PlayerPortrait portrait)
    {
        if (!Camera.Enabled && portrait.Gesture is not null) Aim(portrait.Whole, 0.53f, 14.4f);
        else if (!Camera.Enabled) Aim(portrait.Close, 0.58f, 6.4f);
        else if (Camera.Target!.Version == _before) return;
        else if (Camera.Target == portrait.Close) Aim(portrait.Whole, 0.42f, 10.6f);
        else (portrait.KitOnFilm, Camera.Enabled, _posing) = (_kit, false, null);
    }

    private void Aim(CameraTexture film, float height, float fieldOfView)
    {
        (Camera.Target, Camera.FieldOfView, _before) = (film, fieldOfView, film.Version);
        Camera.Object.Parent?.Transform.LocalPosition = new Vector3(0, height, 0);
        Camera.Enabled = true;
    }
}
