/*
 * Closes the curtain, in white with a loading line or in black without, and opens it again a
 * little later. The buttons and the script all go through Close, whose callback starts OpenLater
 * on the fader.
 */
namespace Zendria.Gallery.Hub;

internal sealed class FaderPage : IGalleryScene
{
    public string Name => "Hub/Fader";

    public void Build(Scene scene)
    {
        HubPage.Build(scene, "Curtain", (body, hub) =>
        {
            body.AddButton("White", "TO THE MATCH", Theme.Buttons.Play, () => Close(hub.fader, true)).Row(100, 120, 100, 100);
            body.AddButton("Black", "QUIT", Theme.Buttons.Danger, () => Close(hub.fader, false)).Row(260, 120, 100, 100);
            body.AddPanel("Card", Theme.Panels.Card).Row(440, 500);
        });
    }

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        script.Do("Close", () => Close(UIManager.Fader, true));
        script.Until("The loading line is there", () => UIManager.Fader.loadingPanel is { IsOpen: true, IsTransitioning: false });
        // Makes sense only after the step before: with the curtain still open and at rest, this
        // would hold at once and prove nothing.
        script.Until("It opens again", () => !UIManager.Fader.IsAnimating && !UIManager.Fader.loadingPanel.IsShown);
    }

    private static void Close(FaderPanelController fader, bool white)
    {
        fader.SetColor(white ? Theme.Colors.Snow : Theme.Colors.Ink);
        // Set before Close, so that it is in place when the curtain shuts. The 1.2 seconds count
        // from the callback, not from the click.
        fader.SetCloseCallback(_ => fader.StartRoutine(OpenLater(fader)), null);
        fader.Close(showLoading: white);
    }

    private static IEnumerator<Wait> OpenLater(FaderPanelController fader)
    {
        yield return Wait.Seconds(1.2f);
        fader.Open();
    }
}
