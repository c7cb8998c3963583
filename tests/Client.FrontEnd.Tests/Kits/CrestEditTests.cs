/*
 * Changes the color of the crest with the wheel of the editor and leaves the screen with Escape.
 * Leaving is what saves the team and reports the edit, so the checks come after Leave.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Client.FrontEnd.Tests.Team;
using Zendria.Engine.Input;

namespace Zendria.Client.FrontEnd.Tests.Kits;

public sealed class CrestEditTests : IDisposable
{
    private readonly TeamScreens<CrestEditPanel> _screens = new();

    public void Dispose() => _screens.Dispose();

    [Fact]
    public void A_new_color_is_saved_and_reported_when_the_screen_is_left()
    {
        var emblem = _screens.Session.Team.Customization!.getSlotData("team-crest-foreground", "static")!;
        var before = emblem.getColorTag("primary");
        var wheel = _screens.Screen.Object.GetComponentInChildren<NuCustomizationController>()!.colorPicker1;
        wheel.OnPointerDown(new());
        // Turned relative to where it stands, so that the color really changes.
        wheel.resetTo(wheel.selection + 2);
        Leave();
        Assert.NotEqual(before, emblem.getColorTag("primary"));
        Assert.Equal(1, _screens.Session.Saves);
        Assert.Equal((QAEv.CrestEdited, emblem.getColorTag("primary")), (_screens.Reports.Single().Event, _screens.Reports[0].Data["crest.fore.col0"]));

        // A visit without a change must not save again.
        _screens.Show();
        Leave();
        Assert.Equal(1, _screens.Session.Saves);
    }

    /// <summary>
    /// Settling afterwards gives the screen time to close and save.
    /// </summary>
    private void Leave()
    {
        _screens.Host.Press(Key.Escape);
        _screens.Settle();
    }
}
