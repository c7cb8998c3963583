/*
 * Tests how the hub changes from one screen to the next: the order of calls a screen receives, the
 * frames a transition takes, and what happens when it is refused, interrupted or fails. The
 * fixture's screens write their calls to a list and can be told to refuse, cover the background or
 * run code when prepared. Normally the old screen leaves first and is hidden, and only then is the
 * new one prepared. Opened returns a hub whose opened screen has an empty call list, which the
 * exact comparisons rely on.
 */
using Zendria.Client.Tests.Foundation;

namespace Zendria.Client.Tests.Ui;

public sealed class PanelSwitchTests
{
    /// <summary>
    /// There is no Step in this test, so both changes must be complete when the constructor and
    /// SwitchTo return.
    /// </summary>
    [Fact]
    public void The_first_two_screens_appear_without_animation()
    {
        using var hub = new HubFixture();
        Assert.Same(hub["login"], hub.Hub.CurrentPanel);
        Assert.Equal(["prepare to show", "shown"], hub["login"].Calls);

        hub.Hub.SwitchTo("play");
        Assert.Equal(["prepare to show", "shown", "prepare to hide", "hidden"], hub["login"].Calls);
        Assert.Same(hub["play"], hub.Hub.CurrentPanel);
        Assert.False(hub["login"].Object.ActiveSelf);
        Assert.Empty(hub.Host.Errors);
    }

    [Fact]
    public void A_transition_takes_six_steps_and_the_next_screen_comes_in_the_fourth_frame_after_it()
    {
        using var hub = new HubFixture().Opened("play");
        hub.Hub.SwitchTo("team");
        var phases = new List<float>();
        for (var i = 0; i < 6; i++)
        {
            hub.Host.Step();
            phases.Add(MathF.Round(hub["play"].Tab.AnimationPhase, 3));
        }
        // The first step only starts the movement at 0, and five more add 0.2 each. The old screen
        // is hidden in the same step that reaches 1.
        Assert.Equal([0, 0.2f, 0.4f, 0.6f, 0.8f, 1], phases);
        Assert.Equal(["prepare to hide", "hidden"], hub["play"].Calls);
        Assert.False(hub["play"].Object.ActiveSelf);

        // Three frames pass without any call to the next screen; its preparation starts in the
        // fourth, the tenth since the switch.
        hub.Host.Step(3);
        Assert.Empty(hub["team"].Calls);
        hub.Host.Step();
        Assert.Equal(["prepare to show"], hub["team"].Calls);
        hub.Host.StepUntil(() => hub["team"].Calls.Contains("shown"));
        Assert.True(hub["team"].Object.GetComponent<CanvasGroup>() is { Alpha: 1, CatchesPointer: true });
    }

    /// <summary>
    /// Between neighbours only the position changes: 90 of 360 degrees put "team" a quarter of its
    /// width to the right, -90 to the left. Between layers only the scale changes: "play" shrinks
    /// to 0.85 while "item" comes in from 1.25, and the way back swaps the two.
    /// </summary>
    [Theory]
    [InlineData("play", "team", 1, 1, 90)]
    [InlineData("store", "team", 1, 1, -90)]
    [InlineData("play", "item", 0.85f, 1.25f, 0)]
    [InlineData("item", "play", 1.25f, 0.85f, 0)]
    public void Layers_zoom_and_neighbours_slide(string from, string to, float leavesAt, float comesAt, float startsAt)
    {
        using var hub = new HubFixture().Opened(from);
        var width = hub[to].Object.Rect.Rect.Width;
        hub.Hub.SwitchTo(to);
        hub.Host.StepUntil(() => !hub[from].Object.ActiveSelf);
        Assert.Equal(leavesAt, hub[from].Transform.LocalScale.X, 3);
        hub.Host.StepUntil(() => hub.Hub.CurrentPanel == hub[to]);
        Assert.Equal(comesAt, hub[to].Transform.LocalScale.X, 3);
        Assert.Equal(startsAt / 360 * width, hub[to].Transform.LocalPosition.X, 2);
        hub.Host.Step(20);
        // The tab switcher is hidden on "item" and active on the other targets.
        Assert.Equal(to != "item", hub.Hub.tabSwitcher?.Object.ActiveSelf);
    }

    [Fact]
    public void The_background_is_left_out_only_while_a_screen_covers_it()
    {
        using var hub = new HubFixture().Opened("play");
        hub["play"].Covers = true;
        hub.Host.Step();
        Assert.False(hub.Hub.backgroundImage!.Enabled);
        foreach (var next in (string[])["team", "play"])
        {
            hub.Hub.SwitchTo(next);
            do
            {
                hub.Host.Step();
                // On the way to "team" the background is on in every frame. On the way back it
                // stays on until "play" is fully shown and goes off in that very frame, so no
                // frame has neither.
                Assert.Equal(next == "team" || !hub[next].Calls.Contains("shown"), hub.Hub.backgroundImage.Enabled);
            }
            while (!hub[next].Calls.Contains("shown"));
        }
    }

    /// <summary>
    /// The simultaneous switch prepares "team" inside the call, and that starts the next switch.
    /// "team" is told to hide before any step and is never fully shown.
    /// </summary>
    [Fact]
    public void A_switch_asked_for_in_the_middle_of_another_one_follows_it_at_once()
    {
        using var hub = new HubFixture().Opened("play");
        hub["team"].WhenPrepared = () => hub.Hub.SwitchTo("store");
        hub.Hub.SwitchTo("team", simultaneous: true);
        Assert.Equal(["prepare to show", "prepare to hide"], hub["team"].Calls);
        hub.Host.Step(30);
        Assert.Same(hub["store"], hub.Hub.CurrentPanel);
    }

    /// <summary>
    /// A refused switch returns false and makes no calls to the screen; force goes past the
    /// refusal.
    /// </summary>
    [Fact]
    public void A_screen_may_refuse_to_leave_unless_it_is_forced()
    {
        using var log = new LogLines();
        using var hub = new HubFixture().Opened("play");
        hub["play"].Stays = true;
        Assert.False(hub.Hub.SwitchTo("team"));
        Assert.Contains("Panel switch denied!", log.Lines);
        Assert.Empty(hub["play"].Calls);
        Assert.True(hub.Hub.SwitchTo("team", force: true));
        hub.Host.Step(30);
        Assert.Same(hub["team"], hub.Hub.CurrentPanel);
    }

    /// <summary>
    /// The exception ends up in the host's error list, once. The failed screen still becomes the
    /// current one, so the hub is not left in the middle of a switch.
    /// </summary>
    [Fact]
    public void A_screen_that_fails_does_not_freeze_later_switches()
    {
        using var hub = new HubFixture().Opened("play");
        hub["team"].WhenPrepared = () => throw new InvalidOperationException("broken screen");
        hub.Hub.SwitchTo("team");
        hub.Host.Step(30);
        Assert.Same(hub["team"], hub.Hub.CurrentPanel);
        Assert.Single(hub.Host.Errors);
        hub.Hub.SwitchTo("store");
        hub.Host.Step(30);
        Assert.Same(hub["store"], hub.Hub.CurrentPanel);
    }

    /// <summary>
    /// After 3 steps "play" is still moving; after 8 it is hidden, but "team" is not yet prepared,
    /// which takes 10. In both cases "team" gets no call and "play" is not told to hide twice.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    public void A_second_target_replaces_the_first_while_the_old_screen_leaves(int steps)
    {
        using var hub = new HubFixture().Opened("play");
        hub.Hub.SwitchTo("team");
        hub.Host.Step(steps);
        hub.Hub.SwitchTo("item");
        hub.Host.Step(30);
        Assert.Empty(hub["team"].Calls);
        Assert.Equal(["prepare to hide", "hidden"], hub["play"].Calls);
        Assert.Same(hub["item"], hub.Hub.CurrentPanel);
        Assert.False(hub.Hub.tabSwitcher?.Object.ActiveSelf);
    }

    /// <summary>
    /// "item" first leaves towards "play" with a transition. Its return from "detail" is then
    /// checked without a step, and it must be fully opaque although it was last left by an
    /// animation.
    /// </summary>
    [Fact]
    public void Between_equal_places_the_screen_changes_at_once_and_is_visible()
    {
        using var hub = new HubFixture().Opened("item");
        hub.Hub.SwitchTo("play");
        hub.Host.Step(30);
        hub.Hub.SwitchTo("detail");
        hub.Host.Step(30);
        hub.Hub.SwitchTo("item");
        Assert.Same(hub["item"], hub.Hub.CurrentPanel);
        Assert.Equal(1, hub["item"].Object.GetComponent<CanvasGroup>()?.Alpha);
        Assert.False(hub["detail"].Object.ActiveSelf);
    }

    /// <summary>
    /// The switch returns false and logs the name, and the current screen stays.
    /// </summary>
    [Fact]
    public void An_unknown_name_changes_nothing()
    {
        using var log = new LogLines();
        using var hub = new HubFixture().Opened("play");
        Assert.False(hub.Hub.SwitchTo("nowhere"));
        Assert.Contains("Can't find a panel named \"nowhere\"", log.Lines);
        Assert.Same(hub["play"], hub.Hub.CurrentPanel);
    }
}
