using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Gallery.Screens.Competition;

namespace Zendria.Gallery.Screens.Start;

/// <summary>Waits for a network that never answers.</summary>
internal sealed class BootPage : ScreenPage<BootPanel>
{
    protected override void Prepare(BootPanel screen) => NetWrapper.Transport = new DeadLine();
}
