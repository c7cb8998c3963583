/*
 * Follows events from the static queue in StaticData through the hub to its screens. Raise only
 * queues an event; the hub hands it out in the next step. Each screen answers through WhenTold,
 * where true means that it has taken the event and nobody after it is told.
 */
using Zendria.Client.Backend;
using Zendria.Core.Records.People;
using static Zendria.Client.Backend.MasterClient.ClientEventType;

namespace Zendria.Client.Tests.Ui;

public sealed class EventChainTests
{
    [Fact]
    public void Events_reach_background_listeners_first_then_the_shown_screen_and_stop_at_the_first_who_takes_them()
    {
        // No frame has run yet, so the store is already a background listener when the hub takes
        // its first step.
        using var hub = new HubFixture(0);
        var (back, shown) = (hub["store"], hub["play"]);
        back.ListensInBackground = true;
        hub.Host.Step();
        hub.Opened("play");
        var heard = new List<string>();
        (back.WhenTold, shown.WhenTold) = (args => Hear("back", args, args.type == BuyFail), args => Hear("shown", args, args.type == StoreLoaded));
        hub["team"].WhenTold = _ => throw new InvalidOperationException("A hidden screen was told.");

        // The store takes BuyFail, so the shown screen never hears of it. It lets StoreLoaded
        // pass, which therefore appears twice in the list.
        Raise(BuyFail);
        Raise(StoreLoaded);
        hub.Host.Step();
        Assert.Equal(["back BuyFail", "back StoreLoaded", "shown StoreLoaded"], heard);

        // Nobody sees the new client but the hub; a suspended hub leaves all to the next one.
        heard.Clear();
        Raise(MatchClientCreated);
        hub.Host.Step();
        hub.Hub.suspendEvents = true;
        Raise(BuyFail);
        hub.Host.Step();
        Assert.Empty(heard);
        Assert.True(StaticData.HasMasterClientEvents);
        hub.Hub.suspendEvents = false;
        // The queue is static and would outlive this hub, so the event held back is handed out
        // before the test ends.
        hub.Host.Step();

        bool Hear(string who, MasterClient.ClientEventArgs args, bool takes)
        {
            heard.Add($"{who} {args.type}");
            return takes;
        }
    }

    [Fact]
    public void A_screen_that_fails_or_raises_more_events_costs_nobody_a_banner()
    {
        using var hub = new HubFixture().Opened("play");
        hub["play"].WhenTold = args =>
        {
            if (args.type != FriendRequestReceived) return false;
            // The new event joins the queue while the first is still being handled, and the
            // exception follows at once. Both banners must come all the same, in the order of the
            // events.
            Raise(FriendCameOnline, new SimpleUser { Name = "Marta" });
            throw new InvalidOperationException("broken screen");
        };
        Raise(FriendRequestReceived, new SimpleUser { Name = "Igor" });
        hub.Host.Step(20);
        Assert.False(StaticData.HasMasterClientEvents);
        Assert.Equal(["Igor", "Marta"], hub.TakeBanners());
    }

    private static void Raise(MasterClient.ClientEventType type, object? data = null) =>
        StaticData.EnqeueueMasterClientEvent(new(type, data: data));
}
