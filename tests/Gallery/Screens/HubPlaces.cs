using Zendria.Client.Services.Localisation;

namespace Zendria.Gallery.Screens;

internal static class HubPlaces
{
    extension(UIManager hub)
    {
        /// <summary>The screen of this name is shown, and stands still.</summary>
        public static bool IsAt(string name) => UIManager.instance?.CurrentPanel?.Tab is { Animating: false } tab && tab.tabName == name;

        /// <summary>A screen with the next place in the tab bar.</summary>
        /// <param name="name">The screen's.</param>
        /// <param name="icon">On the tab.</param>
        /// <param name="index">Where it stands if not behind the others.</param>
        public void AddMain<T>(string name, Icon icon, int? index = null) where T : ManagedPanel, new()
        {
            var bar = hub.tabSwitcher!;
            var button = bar.AddTab(hub.AddScreen<T>(name, index ?? bar.Buttons.Count).Tab, icon, "");
            button.Object.AddComponent<TabName>(tab => tab.Key = "TAB_" + name.Split('-')[^1].ToUpperInvariant());
        }
    }

    // While a page is built there may be no texts yet.
    private sealed class TabName : Component
    {
        public string Key { get; set; } = "";

        protected override void OnFirstFrame() => Object.GetComponent<TabButtonController>()!.myText!.Text = LocMan.Get(Key);
    }
}
