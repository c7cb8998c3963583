/*
 * Places the team ribbon at the top and the practice button at the foot for PlayPanel, which fills
 * and wires them.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Entry;

internal sealed class PlayView
{
    public readonly TeamRibbonController Ribbon;
    public readonly Button Practice;

    public PlayView(SceneObject screen)
    {
        Ribbon = screen.AddTeamRibbon("Ribbon").At(Anchor.Top, 0, -40, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
        // Measured from the tab bar's height, so the bar does not cover it.
        Practice = screen.AddButton("Practice", LocMan.Get("PLAY_PRACTICE"), Theme.Buttons.Hero, icon: IconSet.Ball)
            .At(Anchor.Bottom, 0, TabBarLayout.Height + 60, 600, 156);
    }
}
