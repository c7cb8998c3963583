/*
 * Builds a complete front end on a headless host for the tests of the hub. The constructor loads
 * the scene and runs the first frames, Opened brings a screen to rest, and TakeBanners steps on
 * and collects what the banners say. Session and shutdown flags are static, so each fixture has to
 * be disposed before the next test.
 */
using Zendria.Client.Backend.Http;
using Zendria.Client.Foundation;
using Zendria.Client.Services.Localisation;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Tests.Ui;

/// <summary>A front end with four main screens and two deeper ones, opened and past its start.</summary>
internal sealed class HubFixture : IDisposable
{
    private readonly Dictionary<string, TestScreen> _screens = [];

    /// <summary>
    /// With zero steps a test can still change the screens before their first frame.
    /// </summary>
    public HubFixture(int steps = 1)
    {
        UIManager? made = null;
        Host.App.Scenes.Load(scene =>
        {
            scene.Add("Texts").AddComponent<LocMan>();
            made = HubLayout.BuildFrontEnd(scene, AddScreens);
        });
        // The scene is built inside the call to Load, so the hub has to be there by now.
        Hub = made ?? throw new InvalidOperationException("The hub wasn't built.");
        Host.Step(steps);
    }

    public HeadlessHost Host { get; } = new();

    public UIManager Hub { get; }

    public TestScreen this[string name] => _screens[name];

    /// <summary>Skips the two switches that come without animation.</summary>
    public HubFixture Opened(string name)
    {
        Hub.SwitchTo(name);
        Host.Step(20);
        // Calls from the way to this screen are dropped, so a test sees only what it causes
        // itself.
        foreach (var screen in _screens.Values) screen.Calls.Clear();
        return this;
    }

    /// <summary>The titles of the next banners, until none comes any more.</summary>
    public List<string> TakeBanners()
    {
        var titles = new List<string>();
        var banner = Hub.notificationMgr.Object;
        // Ten looks of ten frames each without a title end the search, and every title found
        // starts the count anew. A banner stays for several looks, so a title equal to the last
        // one is taken for the same banner.
        for (var idle = 0; idle < 10; idle++)
        {
            Host.Step(10);
            if (banner.FindDeepChild("Title") is not { ActiveInHierarchy: true } title) continue;
            idle = 0;
            var text = title.GetComponent<Label>()?.Text ?? "";
            if (titles is not [.., var last] || last != text) titles.Add(text);
        }
        return titles;
    }

    public void Dispose()
    {
        Host.Dispose();
        // This comes after the host has gone, so that nothing in its shutdown can set the static
        // state again.
        NetWrapper.killAllEngineRequests();
        (StaticData.masterClient, StaticData.killingTime, NetWrapper.killingTime) = (null, false, false);
    }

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
            // Only screens of layer 0 get a tab, and they are added in the order of their index:
            // tab 1 is the team.
            if (layer == 0) hub.tabSwitcher?.AddTab(_screens[name].Tab, IconSet.Ball, name);
        }
    }
}
