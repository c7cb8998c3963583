/*
 * Assembles a whole screen straight into a scene, on a canvas of its own. The buttons get their
 * actions as they are made, so nothing has to be returned or wired afterwards.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Entry;

/// <summary>What one comes back to from a match.</summary>
public static class StartScreen
{
    public static void Build(Scene scene)
    {
        var canvas = scene.AddRect("Start").AddComponent<Canvas>().Object;
        // Added first, so that the title and the buttons lie over it.
        canvas.AddGroup("Backdrop").AddComponent<Backdrop>();
        canvas.AddLabel("Title", LocMan.Get("GAME_NAME"), Theme.Texts.Title with { Size = 96 }, TextAlign.Center).Centered(Anchor.Center, 0, 260, 680, 140);
        canvas.AddButton("Play", LocMan.Get("GAME_PLAY_AGAIN"), Theme.Buttons.Hero, () => GameScenes.StartMatch(scene.App.Scenes), IconSet.Ball)
            .Centered(Anchor.Center, 0, 0, 480, 150);
        canvas.AddButton("Quit", LocMan.Get("GAME_QUIT"), Theme.Buttons.Plain, scene.App.Quit).Centered(Anchor.Center, 0, -160, 260, 90);
    }
}
