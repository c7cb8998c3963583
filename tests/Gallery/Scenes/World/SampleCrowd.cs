/*
 * Loads the spectator model from the asset folder, anew on each call.
 */
using Zendria.Core.Foundation;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Scenes.World;

internal static class SampleCrowd
{
    public static Model Load() => Model.Load(Path.Combine(AssetFolder.Find(), "Models/spectator.glb"));
}
