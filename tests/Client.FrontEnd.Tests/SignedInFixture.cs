using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Client.FrontEnd.Tests;

/// <summary>Screens of the front end for a signed-in user, without a window.</summary>
internal abstract class SignedInFixture : IDisposable
{
    /// <param name="build">Fills the session and adds the screens.</param>
    protected SignedInFixture(Action<Scene, SampleSession> build)
    {
        SampleSession? session = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            build(scene, session = SampleSession.Open(scene));
        });
        Session = session ?? throw new InvalidOperationException("The scene wasn't built.");
    }

    public HeadlessHost Host { get; } = new CleanGame();

    public SampleSession Session { get; }

    public static string Shown => UIManager.instance?.CurrentPanel?.Tab.tabName ?? "";

    public static T Find<T>() where T : ManagedPanel => UIManager.instance!.panels.Values.OfType<T>().Single();

    public virtual void Dispose() => Host.Dispose();
}
