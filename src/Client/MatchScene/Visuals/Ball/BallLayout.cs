/*
 * Builds the ball as a chain of objects, each moved by its own component: BallController moves the
 * root over the ground, CarriedBallSide shifts the side object below it, and the model under that
 * carries height and spin. The shift therefore never alters the root's place.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Effects;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Engine.Audio;

namespace Zendria.Client.MatchScene.Visuals.Ball;

public static class BallLayout
{
    private static readonly string[] s_kicks = ["Sounds/kick-low-1", "Sounds/kick-low-2", "Sounds/kick-low-3"];

    public static void Build(SceneObject root, MatchDirector match)
    {
        var side = root.AddChild("Side");
        // The model inherits this scale, so its radius of 0.12 is shown as 0.162, and
        // BallController.Reduce divides the height of the hands by it.
        side.Transform.LocalScale = new Vector3(CarriedBallSide.Size);
        side.AddComponent<CarriedBallSide>();
        var model = BallBuilder.Build(side);
        AddMarker(model);
        HiddenBall.Add(model, match.playerWrangler);
        match.impacts = ImpactEffects.Add(root, side);
        match.goalPaper = root.AddChild("Goal paper").AddComponent<GoalPaper>();
        match.ball = root.AddComponent<BallController>(ball =>
        {
            (ball.ballObject, ball.wrangler) = (model, match.playerWrangler);
            // Sounds that aren't found are dropped; with none left, kicks are silent.
            ball.kickSounds = [.. s_kicks.Select(static name => DataWrangler.GetSound(name)).OfType<AudioClip>()];
            ball.myAudioSource = root.AddComponent<AudioSource>();
        });
    }

    private static void AddMarker(SceneObject model)
    {
        var marker = model.AddChild("Marker");
        marker.AddComponent<MeshRenderer>(static renderer => (renderer.Mesh, renderer.Material) =
            (MeshShapes.Level(0.6f, 0.6f), new Material(ShaderNames.Flat) { MainTexture = MarkerPictures.Ball }));
        marker.AddComponent<BallMarker>();
    }
}
