/*
 * Builds a hub with the screens for private leagues, so that several pages can share it and differ
 * in where they begin.
 */
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Competition;

/// <summary>The screens of private leagues in a hub of their own.</summary>
public static class LeagueScreens
{
    public static void Build(Scene scene, string first)
    {
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            // The name has to be that of a screen added below, such as "create-league".
            Entrance.AddTo(hub, first);
            hub.AddScreen<Hub.DemoScreen>("play", index: 2);
            // AddMain also makes a tab, whose text key comes from the last part of the name: here
            // TAB_LEAGUES.
            hub.AddMain<LeaguesPanel>("real-leagues", IconSet.Trophy, index: 3);
            hub.AddScreen<CreateLeaguePanel>("create-league", layer: 1);
            hub.AddScreen<LeagueDetailsPanel>("league", layer: 1);
            hub.AddScreen<LeaguePrizesPanel>("league-prizes", layer: 2);
            hub.AddScreen<RewardsPanel>("rewards", layer: 2);
        });
    }
}
