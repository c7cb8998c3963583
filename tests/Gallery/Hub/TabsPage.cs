/*
 * Builds a hub with a login screen, five tabs and a "Match" screen that lies a layer deeper and is
 * reached from "Play". AddTab makes each tab's screen together with its button in the bar. The
 * script goes from login to "Play", on to "Match" and back, and then taps "Friends" in the bar.
 * After each click it waits through IsAt, because the next button belongs to the screen that is
 * just arriving.
 */
namespace Zendria.Gallery.Hub;

/// <summary>The tab bar, its screens, and one that lies deeper.</summary>
internal sealed class TabsPage : IGalleryScene
{
    /// <summary>
    /// The name is the screen's key, its title and the text in the bar. SwitchTo, AddTab and the
    /// script's paths spell some of them out, so a new name has to be changed there too.
    /// </summary>
    private static readonly (string Name, Icon Icon)[] s_tabs =
        [("Store", IconSet.Store), ("Team", IconSet.Team), ("Play", IconSet.Ball), ("Friends", IconSet.Friends), ("Cups", IconSet.Trophy)];

    public string Name => "Hub/Tabs";

    public void Build(Scene scene)
    {
        HubPage.Build(scene, "Welcome", (body, hub) =>
        {
            // "Play" doesn't exist yet at this point; it is looked up on the click, after the loop
            // below has added it.
            body.AddButton("Enter", "ENTER", Theme.Buttons.Hero, () => hub.SwitchTo("Play")).Centered(Anchor.Center, 0, 0, 420, 140);
            for (var i = 0; i < s_tabs.Length; i++) AddTab(hub, i);
            // Layer 1 instead of 0, so HubPage leaves no room for the tab bar at the bottom.
            var deeper = HubPage.AddScreen(hub, "Match", "Summer Cup", 0, 1);
            deeper.AddPanel("Card", Theme.Panels.Card).Row(40, 700);
            deeper.AddIcon(IconSet.Trophy).Centered(Anchor.Top, 0, -150, 440, 440);
            deeper.AddButton("Back", "BACK", Theme.Buttons.Danger, () => hub.SwitchTo("Play"), IconSet.Back).At(Anchor.Bottom, 0, 60, 360, 108);
        });
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        Switch("Enter", "Play");
        Switch("Play/Body/Deeper", "Match");
        Switch("Match/Body/Back", "Play");
        script.Click("Tap a tab", () => Find("/Interface/Tab bar/Column/Friends"));
        script.Until("Its screen is there", () => IsAt("Friends"));

        void Switch(string button, string screen)
        {
            // "Enter" is completed to /Interface/Hub/login/Body/Enter; the others already bring
            // their screen along, as in "Play/Body/Deeper".
            script.Click($"Click {button}", () => Find($"/Interface/Hub/{(button == "Enter" ? "login/Body/" : "")}{button}"));
            script.Until($"{screen} is there", () => IsAt(screen));
        }
    }

    /// <summary>
    /// The right tab isn't enough: its own animation and the hub's change of panels must both be
    /// over. Without a hub or a current panel the answer is false, so the script goes on waiting.
    /// </summary>
    private static bool IsAt(string name) => UIManager.instance?.CurrentPanel?.Tab is { Animating: false } tab && tab.tabName == name && !UIManager.IsTransitioningPanels;

    /// <summary>
    /// Fails with the path in the message, which tells more than a null further on.
    /// </summary>
    private static SceneObject Find(string path) =>
        UIManager.instance?.Object.Scene.FindPath(path) ?? throw new InvalidOperationException($"There is no {path}.");

    private static void AddTab(UIManager hub, int index)
    {
        var (name, icon) = s_tabs[index];
        var body = HubPage.AddScreen(hub, name, name, index, 0);
        var card = body.AddPanel("Card", Theme.Panels.Card).Row(20, 620).Object;
        card.AddIcon(icon).Centered(Anchor.Center, 0, 30, 300, 300);
        if (name == "Play")
            body.AddButton("Deeper", "SUMMER CUP", Theme.Buttons.Play, () => hub.SwitchTo("Match"), IconSet.Trophy).At(Anchor.Bottom, 0, 80, 460, 120);
        // AddScreen returned the body, so the UITab is found on its parent, the screen. Without a
        // bar or a tab, the screen stays but gets no button.
        if (hub.tabSwitcher is not { } bar || body.Parent?.GetComponent<UITab>() is not { } tab) return;
        var button = bar.AddTab(tab, icon, name);
        // Only "Friends" goes on from here, to get a badge that starts at 3.
        if (name != "Friends") return;
        bar.AddBadge(button);
        bar.inboxBadge?.startingNumber = 3;
    }
}
