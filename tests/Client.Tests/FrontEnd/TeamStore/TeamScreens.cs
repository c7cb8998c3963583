using Zendria.Client.Customization;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tests.Services;
using Zendria.Client.Tests.Ui;
using Zendria.Gallery.Screens;

namespace Zendria.Client.Tests.FrontEnd.TeamStore;

/// <summary>The front end of a signed-in user with one screen of his team, and stand-ins for those around it.</summary>
internal sealed class TeamScreens<T> : IDisposable where T : ManagedPanel, new()
{
    private const string Name = "editor";

    /// <summary>
    /// Filled while the scene is built, with the five names listed there.
    /// </summary>
    private readonly Dictionary<string, TestScreen> _others = [];

    public TeamScreens(Action<T>? beforeShown = null)
    {
        T? screen = null;
        SampleSession? session = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            session = SampleSession.Open(scene);
            JerseyRenderer.Build(scene);
            HubLayout.BuildFrontEnd(scene, hub =>
            {
                screen = hub.AddScreen<T>(Name, layer: 1);
                foreach (var name in new[] { "login", "team", "edit-team", "store-item", "store-list" }) _others[name] = hub.AddScreen<TestScreen>(name, layer: 1);
            });
        });
        Session = session ?? throw new InvalidOperationException("The scene wasn't built.");
        Screen = screen ?? throw new InvalidOperationException("The screen wasn't built.");
        Host.Step();
        // The screen has been through one step but hasn't been switched to yet, so changes made
        // here are in place when it is first shown.
        beforeShown?.Invoke(Screen);
        Show();
    }

    public HeadlessHost Host { get; } = new();

    public SampleSession Session { get; }

    public T Screen { get; }

    public ReportNotes Reports { get; } = [];

    /// <summary>
    /// A name that wasn't registered in the constructor throws `KeyNotFoundException`.
    /// </summary>
    public TestScreen this[string name] => _others[name];

    /// <summary>
    /// Can be called again after a test has moved to a neighbour, to come back to the screen under
    /// test.
    /// </summary>
    public void Show()
    {
        UIManager.SwitchToPanel(Name);
        Settle();
    }

    public void Settle() => Host.Step(120);

    public void Dispose()
    {
        Reports.Dispose();
        Host.Dispose();
    }
}
