/*
 * Stacks the title and two buttons in the middle of the screen. It gives the buttons no actions;
 * StartPanel attaches them through the fields.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Entry;

internal sealed class StartView
{
    public readonly Button Play;
    public readonly Button Quit;

    public StartView(SceneObject screen)
    {
        // The stack sets the rows 28 apart, so they need no positions of their own.
        var rows = screen.AddGroup("Middle").Centered(Anchor.Center, 0, 60, 560, 500).AddStack("Rows", gap: 28, margin: 0);
        rows.AddLabel("Title", LocMan.Get("GAME_NAME"), Theme.Texts.Title with { Size = 96 });
        Play = rows.AddButton("Play", LocMan.Get("GAME_PLAY_AGAIN"), Theme.Buttons.Hero, icon: IconSet.Ball).Tall(150);
        Quit = rows.AddButton("Quit", LocMan.Get("GAME_QUIT"), Theme.Buttons.Plain).Tall(90);
    }
}
