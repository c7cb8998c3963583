/*
 * Starts a local match with altered rules and leads it by script to one moment of planning. Build
 * sets the static launch data before it loads the match scene; Script waits for staging, gives the
 * ball away, runs the derived page's Plan and lets things settle. MatchEnd undoes the launch data
 * when the scene goes.
 */
using System.Numerics;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.Services;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Foundation;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Scenes;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Scenes.Planning;

/// <summary>A match against the bot, in which a turn is planned by tapping. The script leads to one moment of it.</summary>
internal abstract class PlanningPage : IGalleryScene
{
    public abstract string Name { get; }

    private protected static DoZiriVadeded Match => DoZiriVadeded.Current;

    public void Build(Scene scene)
    {
        var rules = JsonText.ParseObject(Util.loadDataAsset("DataFiles/default-rules"));
        (rules["introTime"], rules["powerupPtsStart"]) = (1, 80);
        // Launch rules and mode are static and have to be in place before the match scene is
        // loaded.
        StaticData.launchRules = new GameRules(rules);
        GameBootstrapper.launchMode = GameBootstrapper.LaunchMode.LocalDebug;
        // The layout reads its texts while it is built, so they must be there before.
        var texts = scene.App.Scenes.Lasting.Add("Texts");
        texts.AddComponent<LocMan>();
        scene.App.Scenes.Load(match =>
        {
            // The texts live in the lasting scene and so outlive the match; MatchEnd gets a
            // reference in order to destroy them.
            match.Add("End").AddComponent<MatchEnd>(end => end.Texts = texts);
            MatchSceneLayout.Build(match, StadiumLook.All[4]);
        });
    }

    public void Script(GalleryScript script)
    {
        // Instance is tested first, because the match scene may not exist yet when the script
        // starts.
        script.Until("the turn begins", static () => DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnStaging);
        script.Do("the home side has the ball", static () => MatchPosition.Arrange(static match => match.ResetBall(-1)));
        Wait(script, 90);
        Plan(script);
        Wait(script, 45);
    }

    private protected abstract void Plan(GalleryScript script);

    /// <summary>
    /// Looks at team 0 only. A missing player gives the default point instead of an error.
    /// </summary>
    private protected static FPoint PlaceOf(int player) => DoZiriVadeded.match.GetPlayer(0, player)?.Position ?? default;

    private protected static void Tap(GalleryScript script, string name, Func<FPoint> cell)
    {
        // The cell is worked out when the click needs it, not when the script is written, so it
        // follows changes made by earlier steps.
        script.ClickAt(name, () => PixelOf(cell()));
        Wait(script, 30);
    }

    private protected static void ChooseKicks(GalleryScript script)
    {
        script.Click("kicks", static () => Match.playerHUD.kickSwitch.Object);
        Wait(script, 30);
    }

    /// <summary>Lets things move into place.</summary>
    private static void Wait(GalleryScript script, int frames)
    {
        // Each call has its own counter, which the lambda keeps between checks; 0 frames would
        // pass at the first check.
        var left = frames;
        script.Until("all is in place", () => left-- <= 0);
    }

    private static Vector2 PixelOf(FPoint cell)
    {
        // The viewport position is a fraction of the picture, so it is multiplied by the size:
        // (0.5, 0.5) at 1280 by 720 gives (640, 360).
        var view = Match.mainCamera.WorldToViewport(Match.FieldToWorldCoords(cell));
        return new Vector2(view.X, view.Y) * Match.App.Graphics.Size;
    }

    /// <summary>Whoever leaves the page leaves the match.</summary>
    private sealed class MatchEnd : Component
    {
        public SceneObject? Texts { get; set; }

        /// <summary>
        /// Clears the static rules so that they don't carry over into a later match, and tells the
        /// bootstrapper that the user quit.
        /// </summary>
        protected override void OnDestroyed()
        {
            Texts?.Destroy();
            StaticData.launchRules = null;
            GameBootstrapper.notifyQuit(true, null);
        }
    }
}
