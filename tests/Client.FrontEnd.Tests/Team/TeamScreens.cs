/*
 * Builds a front end around the screen T, with test screens under the names it may lead to, and
 * shows T at the end of the constructor. A test can then reach it through Screen and open it again
 * with Show.
 */
using Zendria.Client.Customization;

namespace Zendria.Client.FrontEnd.Tests.Team;

/// <summary>The front end of a signed-in user with one screen of his team, and stand-ins for those around it.</summary>
internal sealed class TeamScreens<T> : SignedInFixture where T : ManagedPanel, new()
{
    private const string Name = "editor";

    public TeamScreens(Action<T>? beforeShown = null) : base(static (scene, _) =>
    {
        JerseyRenderer.Build(scene);
        HubLayout.BuildFrontEnd(scene, static hub =>
        {
            hub.AddScreen<T>(Name, layer: 1);
            foreach (var name in new[] { "login", "team", "edit-team", "store-item", "store-list" }) hub.AddScreen<TestScreen>(name, layer: 1);
        });
    })
    {
        // A step comes before the screen is looked up, and beforeShown runs before Show, so it can
        // still prepare the screen.
        Host.Step();
        Screen = Find<T>();
        beforeShown?.Invoke(Screen);
        Show();
    }

    public T Screen { get; }

    public ReportNotes Reports { get; } = [];

    public TestScreen this[string name] => (TestScreen)UIManager.instance!.panels[name];

    public void Show(IReadOnlyDictionary<string, object?>? data = null)
    {
        UIManager.SwitchToPanel(Name, data);
        Settle();
    }

    public void Settle() => Host.Step(120);
}
