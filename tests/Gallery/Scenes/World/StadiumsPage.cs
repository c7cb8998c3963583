/*
 * Shows one stadium with a moving crowd and lets the user look round and change it. Build and the
 * number keys both go through Show, which builds the stadium, dresses its crowd and adds a camera
 * carrying a Chooser. The Chooser reads pointer and keys in each frame, and a key loads a new
 * scene by calling Show again.
 */
using System.Numerics;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics;
using Zendria.Engine.Input;
using Zendria.Engine.Scenes;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Scenes.World;

/// <summary>The five stadiums: keys 1 to 5 choose one, the pointer turns the view.</summary>
internal sealed class StadiumsPage : IGalleryScene
{
    public string Name => "World/Stadiums";

    /// <summary>
    /// Index 4 is the fifth stadium, the one that key 5 chooses.
    /// </summary>
    public void Build(Scene scene) => Show(scene, 4);

    private static void Show(Scene scene, int look)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[look], FieldPlan.Default);
        // Has to follow the stadium, because it searches the scene for the crowd.
        SampleCheers.Add(scene);
        SampleCamera.Add(scene, Vector3.Zero, pitch: 24, distance: 16).Object.AddComponent<Chooser>();
        scene.App.Graphics.Background = Color.Black;
    }

    private sealed class Chooser : Component
    {
        protected override void OnFrame()
        {
            var pointer = App.Input.PointerPosition / App.Graphics.Size;
            // Across the window the yaw goes from -180 to 180 degrees, and the pitch from 10 to
            // 70. The camera's parent is turned, not the camera.
            if (Object.Parent is { } rig) rig.Transform.LocalAngles = new Vector3(10 + 60 * pointer.Y, 360 * pointer.X - 180, 0);
            for (var look = 0; look < StadiumLook.All.Count; look++)
            {
                // A for loop has one variable for all its lambdas, so a load that ran after the
                // loop would otherwise read the final count.
                var chosen = look;
                if (App.Input.WasPressed(Key.Digit1 + look)) App.Scenes.Load(scene => Show(scene, chosen));
            }
        }
    }
}
