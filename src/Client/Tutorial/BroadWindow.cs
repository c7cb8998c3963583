using Zendria.Engine.Graphics;

namespace Zendria.Client.Tutorial;

internal static class BroadWindow
{
    extension(Display display)
    {
        /// <summary>So much wider than high that messages find room which a nearly square window lacks.</summary>
        public bool IsBroad => display.Width > 1.5f * display.Height;
    }
}
