using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

internal static class BallLayout
{
    public static void Build(SceneObject root, DoZiriVadeded match)
    {
        var model = root.AddChild("Model");
        match.ball = root.AddComponent<BallController>(ball => ball.ballObject = model);
    }
}
