/*
 * Starts a local debug match between two exhibition teams in the last stadium of the list.
 */
using Zendria.Client;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Gallery.Match;

/// <summary>A match against the bot without a session, in the great arena.</summary>
public static class ExhibitionMatch
{
    public static void Start(SceneManager scenes)
    {
        // The teams are stored in static fields, so they are chosen before the scene is loaded.
        ChooseTeams();
        GameBootstrapper.launchMode = GameBootstrapper.LaunchMode.LocalDebug;
        // Stadium scenes are numbered on from the first: with three looks, the last is the first
        // id plus 2.
        scenes.Load(StaticData.GAMEPLAY_SCENE_ID + StadiumLook.All.Count - 1);
    }

    public static void ChooseTeams()
    {
        var rules = GameRules.LoadShipped();
        (GameBootstrapper.homeTeam, GameBootstrapper.homeFormation) = ExhibitionTeams.Create(rules, 0);
        (StaticData.launchTeamAway, StaticData.launchTeamAwayFormation) = ExhibitionTeams.Create(rules, 1);
    }
}
