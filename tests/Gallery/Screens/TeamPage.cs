/*
 * Shows NuTeamPanel once Prepare has opened a sample session for it.
 */
using Zendria.Client.FrontEnd.TeamStore;

namespace Zendria.Gallery.Screens;

internal sealed class TeamPage : ScreenPage<NuTeamPanel>
{
    protected override void Prepare(NuTeamPanel screen) => SampleSession.Open(screen.Object.Scene);
}
