/*
 * Tests the stack of screens behind UIManager: pushing, popping, replacing and making up for a
 * refused push. Each test opens its own hub on a first screen, moves through Go and compares the
 * hub's current panel with the expected one. Go waits for each transition, so the moves never
 * overlap.
 */
using Zendria.Client.Tests.Foundation;

namespace Zendria.Client.Tests.Ui;

public sealed class NavigationTests
{
    /// <summary>
    /// From "play", the pushes are item, team, item. Normally the second "item" removes the first,
    /// leaving play, team, item; a reentrant one is kept twice. The last pop of the loop meets
    /// "play" alone on the stack and must still succeed.
    /// </summary>
    [Theory]
    [InlineData(false, "item", "team", "play")]
    [InlineData(true, "item", "team", "item", "play")]
    public void A_pushed_screen_is_on_the_stack_once_unless_it_is_reentrant(bool reentrant, params string[] popped)
    {
        using var hub = new HubFixture().Opened("play");
        hub["item"].Reenters = reentrant;
        foreach (var name in new[] { "item", "team", "item" }) Go(hub, () => UIManager.PushPanel(name));
        Assert.Equal("team", UIManager.StackPreviousPanelName);
        foreach (var name in popped)
        {
            Assert.Same(hub[name], hub.Hub.CurrentPanel);
            Go(hub, UIManager.PopPanel);
        }
        Assert.Equal("", UIManager.StackPreviousPanelName);
    }

    /// <summary>
    /// The screen gets back the same dictionary instance, not a copy, and learns that it was
    /// reached by a pop.
    /// </summary>
    [Fact]
    public void A_pop_brings_back_the_screen_with_its_data()
    {
        using var hub = new HubFixture().Opened("play");
        var data = new Dictionary<string, object?> { ["id"] = 7 };
        Go(hub, () => UIManager.PushPanel("item", data));
        Go(hub, () => UIManager.PushPanel("detail"));
        Go(hub, UIManager.PopPanel);
        Assert.Same(data, hub["item"].Data);
        Assert.Equal(ManagedPanel.SwitchType.Pop, hub["item"].Way);
    }

    /// <summary>
    /// "team" replaces "item" on the stack, so one pop leads past both to "play".
    /// </summary>
    [Fact]
    public void A_plain_switch_takes_the_place_of_the_top_frame()
    {
        using var hub = new HubFixture().Opened("play");
        Go(hub, () => UIManager.PushPanel("item"));
        Go(hub, () => UIManager.SwitchToPanel("team"));
        Go(hub, UIManager.PopPanel);
        Assert.Same(hub["play"], hub.Hub.CurrentPanel);
    }

    [Fact]
    public void A_pop_from_the_last_screen_leads_home()
    {
        using var log = new LogLines();
        using var hub = new HubFixture().Opened("team");
        Go(hub, UIManager.PopPanel);
        Assert.Same(hub["play"], hub.Hub.CurrentPanel);
        Assert.Contains("UI panel stack underflow! Switching to 'play' as a failsafe...", log.Lines);
    }

    [Fact]
    public void A_refused_push_can_be_made_up_for()
    {
        using var hub = new HubFixture().Opened("play");
        hub["play"].Stays = true;
        Assert.False(UIManager.PushPanel("item"));
        hub["play"].Stays = false;
        // SwitchToDeniedPanel returns nothing, so the lambda supplies the true that Go expects.
        // The later pop to "play" proves that the denied move is repeated as a push and not as a
        // plain switch.
        Go(hub, () => { UIManager.SwitchToDeniedPanel(); return true; });
        Assert.Same(hub["item"], hub.Hub.CurrentPanel);
        Go(hub, UIManager.PopPanel);
        Assert.Same(hub["play"], hub.Hub.CurrentPanel);
    }

    /// <summary>
    /// Forty steps let the transition end, so that the next move starts from a screen at rest.
    /// </summary>
    private static void Go(HubFixture hub, Func<bool> way)
    {
        Assert.True(way());
        hub.Host.Step(40);
    }
}
