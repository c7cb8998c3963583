/*
 * Shows FirstTimePanel once Prepare has opened a sample session in its scene.
 */
using Zendria.Client.FrontEnd.Boot;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Start;

internal sealed class FirstTimePage : ScreenPage<FirstTimePanel>
{
    protected override void Prepare(FirstTimePanel screen) => SampleSession.Open(screen.Object.Scene);
}
