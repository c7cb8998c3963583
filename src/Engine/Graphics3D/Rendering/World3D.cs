namespace Zendria.Engine.Graphics3D;

/// <summary>What of the running scenes can be seen or hit in 3D.</summary>
internal sealed class World3D
{
    public Registry<Camera> Cameras { get; } = new();

    public Registry<Renderer> Renderers { get; } = new();

    public Registry<Collider> Colliders { get; } = new();

    public Registry<SceneLight> Lights { get; } = new();

    public Registry<ShadowCaster> ShadowCasters { get; } = new();

    public Camera? ScreenCamera => Cameras.All.LastOrDefault(camera => camera.Target == null);

    public static World3D Of(GameApp app) => app.System(static _ => new World3D());
}
