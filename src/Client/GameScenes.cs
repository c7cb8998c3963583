using Zendria.Client.Backend.Http;
using Zendria.Client.FrontEnd;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client;

/// <summary>All scenes of the game by number: the front end, and a match scene for each look of a stadium.</summary>
public static class GameScenes
{
    public static void Register(SceneManager scenes)
    {
        scenes.Register(StaticData.CLIENT_SCENE_ID, FrontEndScene.Build);
        for (var i = 0; i < StadiumLook.All.Count; i++)
        {
            var look = StadiumLook.All[i];
            scenes.Register(StaticData.GAMEPLAY_SCENE_ID + i, scene => MatchSceneLayout.Build(scene, look));
        }
        // Every scene reads its texts while it is built.
        scenes.Lasting.Add("Texts").AddComponent<LocMan>(texts => texts.DefaultLanguageTag = Languages.Choose(GameApp.Current.Platform.Language));
        scenes.Lasting.Add("Network").AddComponent<NetworkHelper>();
        MatchExit.HasFrontEnd = true;
    }
}
