namespace Zendria.Gallery.Screens;

internal static class HubPlaces
{
    extension(UIManager)
    {
        /// <summary>The screen of this name is shown, and stands still.</summary>
        public static bool IsAt(string name) => UIManager.instance?.CurrentPanel?.Tab is { Animating: false } tab && tab.tabName == name;
    }
}
