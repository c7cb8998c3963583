using System.Numerics;
using Zendria.Client.Foundation;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Audio;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

public static class BallLayout
{
    private static readonly string[] s_kicks = ["Sounds/kick-low-1", "Sounds/kick-low-2", "Sounds/kick-low-3"];

    public static void Build(SceneObject root, DoZiriVadeded match)
    {
        var model = BallBuilder.Build(root);
        AddMarker(model);
        match.ball = root.AddComponent<BallController>(ball =>
        {
            (ball.ballObject, ball.wrangler) = (model, match.playerWrangler);
            ball.kickSounds = [.. s_kicks.Select(static name => DataWrangler.GetSound(name)).OfType<AudioClip>()];
            ball.myAudioSource = root.AddComponent<AudioSource>();
        });
    }

    /// <summary>A glow in the colour of the side that has the ball. It turns with the ball, so it has to be round from everywhere.</summary>
    private static void AddMarker(SceneObject model) => model.AddChild("Marker").AddComponent<MeshRenderer>(static marker =>
        (marker.Mesh, marker.Material) = (MeshShapes.Ball(BallBuilder.Radius * 1.25f), new Material(ShaderNames.Glow) { Color = new Color(0, 0, 0, 0) }));
}
