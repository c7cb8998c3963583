using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui.Effects;

/// <summary>Adds effects that are ready to run. Those that come later in the tree lie above.</summary>
public static class EffectBuilding
{
    private const float CoinSize = 84;

    /// <param name="parent">What the effect belongs to.</param>
    /// <param name="name">The effect's name.</param>
    /// <param name="look">One of <see cref="ConfettiLooks"/>, or settings of one's own.</param>
    public static Confetti AddConfetti(this SceneObject parent, string name, Action<Confetti> look) =>
        parent.AddGroup(name).AddComponent(look);

    /// <summary>A soft light behind what comes after it.</summary>
    public static RawImage AddLight(this SceneObject parent, string name, Color color) => parent.AddGroup(name).AddComponent<RawImage>(light =>
    {
        light.Texture = EffectArt.Spark;
        light.Material = new Material(FlatShaders.Glow);
        light.Color = color;
        light.CatchesPointer = false;
    });

    public static DezozTransfer AddCoinTransfer(this SceneObject parent, string name)
    {
        var node = parent.AddGroup(name);
        var (flares, coins) = (node.AddGroup("Flares"), node.AddGroup("Coins"));
        var imposter = node.AddChild("Imposter");
        var glow = imposter.AddChild("Glow");
        MakeCoin(imposter.AddChild("Coin"));
        imposter.SetActive(false);
        return node.AddComponent<DezozTransfer>(transfer =>
        {
            (transfer.flareContainer, transfer.coinContainer) = (flares, coins);
            (transfer.destImposter, transfer.destFlare) = (imposter, MakeGlow(glow));
            transfer.coinTemplate = new Template("Coin", MakeCoin);
            transfer.flareTemplate = new Template("Flare", static flare => MakeGlow(flare));
            transfer.sndStart = AddSound(node, "coin-start");
            transfer.sndRun = AddSound(node, "coin-run");
            transfer.sndFinish = AddSound(node, "coin-finish");
        });
    }

    private static void MakeCoin(SceneObject coin)
    {
        coin.Rect.SizeDelta = new Vector2(CoinSize);
        coin.AddComponent<Image>(image => (image.Sprite, image.CatchesPointer) = (IconSet.Coin.Sprite, false));
    }

    // A mesh, since its colour changes every frame: an image would be painted afresh each time.
    private static ElementMesh MakeGlow(SceneObject glow) => glow.AddComponent<ElementMesh>(mesh =>
    {
        const float half = CoinSize / 2;
        mesh.Positions = [new(-half, -half), new(half, -half), new(half, half), new(-half, half)];
        mesh.Uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        mesh.Triangles = [0, 1, 2, 2, 3, 0];
        (mesh.Texture, mesh.Material, mesh.CatchesPointer) = (EffectArt.Spark, new Material(FlatShaders.Glow), false);
    });

    /// <summary>A sound of the interface that can be delayed.</summary>
    public static AudioSource AddSound(this SceneObject node, string name) => node.AddComponent<AudioSource>(source =>
        (source.Clip, source.Group) = (DataWrangler.GetSound($"Sounds/{name}", false), "UI"));
}
