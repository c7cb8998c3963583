using Zendria.Client.Services.Localisation;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Support.Screens;

/// <summary>A front end with four main screens and two deeper ones, opened and past its start.</summary>
public sealed class HubFixture : IDisposable
{
    private readonly Dictionary<string, TestScreen> _screens = [];

    /// <param name="steps">The first ones.</param>
    /// <param name="host">An app that has more than a hub.</param>
    public HubFixture(int steps = 1, HeadlessHost? host = null)
    {
        Host = host ?? new CleanGame();
        UIManager? made = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            made = HubLayout.BuildFrontEnd(scene, AddScreens);
        });
        Hub = made ?? throw new InvalidOperationException("The hub wasn't built.");
        Host.Step(steps);
    }

    public HeadlessHost Host { get; }

    public UIManager Hub { get; }

    public TestScreen this[string name] => _screens[name];

    /// <summary>Skips the two switches that come without animation.</summary>
    public HubFixture Opened(string name)
    {
        Hub.SwitchTo(name);
        Host.Step(20);
        foreach (var screen in _screens.Values) screen.Calls.Clear();
        return this;
    }

    /// <summary>The titles of the next banners, until none comes any more.</summary>
    public List<string> TakeBanners()
    {
        var titles = new List<string>();
        for (var idle = 0; idle < 10; idle++)
        {
            Host.Step(10);
            if (ReadText(Hub.notificationMgr, "Title") is not { } title) continue;
            idle = 0;
            if (titles is not [.., var last] || last != title) titles.Add(title);
        }
        return titles;
    }

    /// <summary>What the box on the screen says; none without a box.</summary>
    public string? ReadDialog() => Hub.dlgMgr.DialogActive ? ReadText(Hub.dlgMgr, "Message") : null;

    public static string? ReadText(Component part, string name) => part.Object.GetComponentsInChildren<Label>()
        .FirstOrDefault(label => label.Object.Name == name && label.Object.ActiveInHierarchy)?.Text;

    public void Dispose() => Host.Dispose();

    private void AddScreens(UIManager hub)
    {
        Add("login", 0, 1);
        Add("play", 0, 0);
        Add("team", 1, 0);
        Add("store", 2, 0);
        Add("item", 0, 1);
        Add("detail", 0, 1);

        void Add(string name, int index, int layer)
        {
            _screens[name] = hub.AddScreen<TestScreen>(name, index, layer);
            _screens[name].Tab.speed = 6;
            if (layer == 0) hub.tabSwitcher?.AddTab(_screens[name].Tab, IconSet.Ball, name);
        }
    }
}
