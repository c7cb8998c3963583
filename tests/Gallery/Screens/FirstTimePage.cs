/*
 * Shows FirstTimePanel with a sample session opened in the panel's scene beforehand.
 */
using Zendria.Client.FrontEnd.Entry;

namespace Zendria.Gallery.Screens;

internal sealed class FirstTimePage : ScreenPage<FirstTimePanel>
{
    protected override void Prepare(FirstTimePanel screen) => SampleSession.Open(screen.Object.Scene);
}
