/*
 * Lays out the welcome screen from its foot upwards and keeps the two controls that FirstTimePanel
 * fills and listens to.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Entry;

internal sealed class FirstTimeView
{
    public readonly TeamRibbonController Ribbon;
    public readonly Button Play;

    public FirstTimeView(SceneObject screen)
    {
        TitlePicture.Add(screen);
        TitleView.AddLogo(screen);
        screen.AddLabel("Welcome", LocMan.Get("FIRST_TIME_WELCOME"), Theme.Texts.Heading).At(Anchor.Bottom, 0, 436, 660, 60);
        Ribbon = screen.AddTeamRibbon("Ribbon").At(Anchor.Bottom, 0, 268, TeamRibbonLayout.Size.X, TeamRibbonLayout.Size.Y);
        // Reaches from 80 to 236, which leaves 32 free below the ribbon at 268.
        Play = screen.AddButton("Play", LocMan.Get("FIRST_TIME_PLAY"), Theme.Buttons.Hero, icon: IconSet.Ball).At(Anchor.Bottom, 0, 80, 600, 156);
    }
}
