namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>A card that flies out of the prize and out of the picture.</summary>
public sealed class FlyingSticker : Component
{
    private const float Rise = 10, Fan = 3, Yaw = 30, Jitter = 10;

    private Vector3 _start;
    private Vector3 _target;
    private Quaternion _startingRotation;
    private Quaternion _spin;
    private bool _left;

    public static Template Template { get; } = new("Sticker", static sticker =>
    {
        sticker.AddComponent<MeshRenderer>(static renderer => (renderer.Mesh, renderer.Material) =
            (DataWrangler.GetModel("Models/Rewards/card")?.Parts[0].Mesh, new Material(ShaderNames.Surface)));
        sticker.AddComponent<TrailRenderer>(static trail =>
        {
            (trail.Material, trail.Length, trail.Width) = (new Material(ShaderNames.Glow), 0.3f, 0.8f);
            trail.Material.Color = Theme.Colors.Sun.WithAlpha(0.3f);
        });
        sticker.AddComponent<FlyingSticker>();
        sticker.SetActive(false);
    });

    /// <param name="rank">What kind of card it is.</param>
    /// <param name="i">Which of the cards it is.</param>
    /// <param name="count">They spread like a fan.</param>
    internal void Prepare(CardRank rank, int i, int count)
    {
        Object.GetComponent<MeshRenderer>()?.Material.MainTexture = rank.Back;
        var aside = count > 1 ? (float)i / (count - 1) - 0.5f : 0;
        Transform.LocalPosition += new Vector3(0, 0, 0.1f * i);
        (_start, _target) = (Transform.LocalPosition, Transform.LocalPosition + new Vector3(aside * Fan, Rise, 0));
        _startingRotation = Transform.LocalRotation;
        var pitch = Tilt();
        _spin = _startingRotation * Angles.ToRotation(new Vector3(pitch, aside * Yaw, Tilt()));
    }

    /// <returns>Whether it has just left the prize.</returns>
    public bool Fly(float way)
    {
        Transform.LocalPosition = Vector3.Lerp(_start, _target, way);
        Transform.LocalRotation = Quaternion.Lerp(_startingRotation, _spin, way);
        var leaves = way > 0 && !_left;
        _left |= leaves;
        return leaves;
    }

    private static float Tilt() => (Util.Rnd.NextSingle() - 0.5f) * Jitter;
}
