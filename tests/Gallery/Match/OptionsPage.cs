/*
 * Shows the menu shutter and then the options over turn staging.
 */
using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match;

internal sealed class OptionsPage() : HudPage("Options", MatchState.TurnStaging)
{
    protected override void Show(MatchDirector scene)
    {
        scene.menuShutter.Show();
        scene.OnOptions();
    }
}
