using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>The rewards screen's own scene: the prize on its stand, light that turns behind it, and a camera that swings a little.</summary>
internal sealed class RewardStage
{
    // So high that nothing counts as a marker on the ground, which would be painted before the wall.
    private const float Floor = 10;

    private const float Middle = 1.3f, Distance = 15, SwingAngle = 10, ShaftHeight = 7;

    private const int Pieces = 24;

    private readonly SceneObject _pivot;
    private readonly SceneObject _platform;
    private readonly SceneObject _backRays;
    private readonly SceneObject _backGlow;
    private readonly Material _back;
    private readonly Material _flare;
    private readonly PrizeObject _bag;
    private readonly PrizeObject _trophy;
    private readonly List<FlyingSticker> _stickers = [];
    private readonly MeshRenderer _shaft;
    private float _light;
    private float _room;
    private float _roomToMake;

    public RewardStage(Scene scene)
    {
        Root = scene.Add("Reward stage");
        Root.SetActive(false);
        Root.Transform.LocalPosition = new Vector3(0, Floor, 0);
        PrizeObject.Light(Root);

        _pivot = Root.AddChild("Camera pivot");
        _pivot.Transform.LocalPosition = new Vector3(0, Middle, 0);
        var rig = _pivot.AddChild("Rig");
        rig.Transform.LocalAngles = new Vector3(14, 0, 0);
        var eye = rig.AddChild("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -Distance);
        Camera = eye.AddComponent<Camera>(static camera => (camera.FieldOfView, camera.IsFine, camera.Enabled) = (32, true, false));
        _back = RewardArt.Wall();
        StageWall.Add(Camera, _back, 2 * Distance);

        // What turns about its own axis stands upright behind the prize.
        var behind = Root.AddChild("Behind");
        (behind.Transform.LocalPosition, behind.Transform.LocalAngles) = (new Vector3(0, Middle, 3), new Vector3(-90, 0, 0));
        (_backRays, _backGlow) = (AddLight(behind, "Rays", RewardArt.Rays, 26).Object, AddLight(behind, "Glow", RewardArt.Glow, 15).Object);
        _flare = AddLight(behind, "Flare", RewardArt.Flare, 11).Material;

        _platform = Root.AddChild("Platform");
        _platform.AddChild("Stand").AddComponent<MeshRenderer>(static renderer =>
            (renderer.Mesh, renderer.Material) = (DataWrangler.GetModel("Models/Rewards/stand")?.Parts[0].Mesh, new Material(ShaderNames.Painted)));
        var grass = _platform.AddChild("Grass");
        grass.Transform.LocalPosition = new Vector3(0, 0.02f, 0);
        grass.AddComponent<MeshRenderer>(static renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(3.4f, 3.4f), new Material(ShaderNames.Flat) { MainTexture = RewardArt.Grass }));
        (_bag, _trophy) = (PrizeObject.Add(_platform, "bag"), PrizeObject.Add(_platform, "trophy"));
        (MainSystem, SpraySystem) = (RewardParticles.AddLights(Root), RewardParticles.AddFountain(Root));
        Prize = _bag;
        _shaft = AddLight(_platform, "Shaft", EffectArt.Ray, 1);
        (_shaft.Transform.LocalPosition, _shaft.Transform.LocalAngles) = (new Vector3(0, ShaftHeight / 2 + 1.2f, 0.8f), new Vector3(-90, 0, 0));
    }

    public SceneObject Root { get; }

    public Camera Camera { get; }

    /// <summary>The bag or the cup.</summary>
    public PrizeObject Prize { get; private set; }

    public IReadOnlyList<FlyingSticker> Stickers => _stickers;

    /// <summary>Lights that hover round the prize until it has opened.</summary>
    public ParticleEmitter MainSystem { get; }

    /// <summary>What shoots out of the prize when it opens.</summary>
    public ParticleEmitter SpraySystem { get; }

    public void SetUp(RewardLook look, CardPackType pack, IReadOnlyList<CardRank> stickers)
    {
        Prize = look.Metal is null ? _bag : _trophy;
        foreach (var prize in (ReadOnlySpan<PrizeObject>)[_bag, _trophy]) prize.Object.SetActive(prize == Prize);
        if (look.Metal is { } metal) Prize.WearMetal(metal);
        else
        {
            EngineLog.Info($"[Rewards Panel] About to change material, pack type: {pack}");
            Prize.WearCloth(pack);
        }
        Prize.Animator.Rebind();
        _back.SetColor("_RemapR", look.Edge);
        _back.SetColor("_RemapG", look.Middle);
        _flare.SetColor("_TintColor", Color.White.WithAlpha(86 / 255f));
        (MainSystem.Emitting, SpraySystem.Emitting) = (true, false);
        (_room, _roomToMake, _light) = (0, 0, 0);
        MakeStickers(stickers);
    }

    /// <summary>The prize moves up, so that the cards have room below it.</summary>
    public void MakeRoom() => _roomToMake = 1;

    /// <summary>The prize leaves the picture to all that was in it.</summary>
    public void Clear() => _roomToMake = 2;

    /// <summary>Something jumps out of the prize.</summary>
    public void Puff()
    {
        SpraySystem.Burst(Pieces);
        _light = 1;
    }

    /// <param name="phase">0 when something jumps out of the prize, 1 when it is at rest again.</param>
    public void Shake(float phase)
    {
        var stretch = 0.16f * MathF.Sin(phase * MathF.Tau) * (1 - phase);
        Prize.Transform.LocalScale = new Vector3(1 - stretch, 1 + stretch, 1 - stretch);
    }

    /// <param name="time">Since the game was started.</param>
    /// <param name="delta">Since the last frame.</param>
    /// <param name="shift">Of the lens, once the prize has made room.</param>
    public void Turn(float time, float delta, Vector2 shift)
    {
        _backRays.Transform.LocalAngles = new Vector3(0, 7.3f * time, 0);
        _backGlow.Transform.LocalAngles = new Vector3(0, -10 * time, 0);
        _pivot.Transform.LocalAngles = new Vector3(0, SwingAngle * MathF.Sin(0.5f * time), 0);
        Shine(delta);
        _room = Math.Min(_roomToMake, _room + delta * 1.6f);
        var (room, away) = (Theme.Motions.Smooth(_room), Theme.Motions.Smooth(_room - 1));
        Camera.LensShift = Vector2.Lerp(Vector2.Lerp(new Vector2(0, 0.02f), shift, room), new Vector2(0, 0.07f), away);
        _platform.Transform.LocalScale = new Vector3(1 - away);
        _platform.Transform.LocalPosition = new Vector3(0, away, 0);
        // Beside the cards it may stay large.
        Camera.FieldOfView = float.Lerp(29, shift.X == 0 ? 40 : float.Lerp(32, 40, away), room);
    }

    /// <summary>Light breaks out of the open prize, and some of it stays.</summary>
    private void Shine(float delta)
    {
        var target = SpraySystem.Emitting ? 1 : Math.Min(_light, 0.35f);
        _light += (target - _light) * Math.Min(1, delta * (target > _light ? 12 : 3));
        _shaft.Material.Color = Theme.Colors.Sun.WithAlpha(0.5f * _light);
        _shaft.Transform.LocalScale = new Vector3(2 + 2.6f * _light, 1, ShaftHeight);
    }

    private void MakeStickers(IReadOnlyList<CardRank> ranks)
    {
        foreach (var sticker in _stickers) sticker.Object.Destroy();
        _stickers.Clear();
        for (var i = 0; i < ranks.Count; i++)
        {
            var sticker = FlyingSticker.Template.Instantiate<FlyingSticker>(Root);
            sticker.Prepare(ranks[i], i, ranks.Count);
            _stickers.Add(sticker);
        }
    }

    private static MeshRenderer AddLight(SceneObject behind, string name, Texture texture, float size) =>
        behind.AddChild(name).AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(size, size), new Material(ShaderNames.Glow) { MainTexture = texture }));
}
