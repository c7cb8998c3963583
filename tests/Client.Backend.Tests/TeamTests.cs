/*
 * Runs client sessions against a real backend and checks that team changes survive a new session,
 * that a late update can't undo a newer one, and that the store covers the shirts a player lacks.
 * The fixture's server takes its answers from a function, so a test can put its own in front of
 * the backend. Tests connect as a guest and wait for IsConnected before they touch the team.
 * StartSession begins a new session while the backend keeps its data, so the properties here go
 * through Session on each use.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;

namespace Zendria.Client.Backend.Tests;

/// <summary>Against the backend that the game delivers.</summary>
public sealed class TeamTests : IDisposable
{
    private readonly RealBackend _backend = new();
    private readonly BackendFixture _fixture = new();

    public TeamTests() => _fixture.Server.Answer = _backend.Answer;

    private MasterClient Session => _fixture.Session;

    private CustomizationInstance.SlotData Shirt => Session.Team.Customization!.getSlotData("jersey-shirt", "jersey-primary")!;

    private TeamPlayer Starter => Session.TeamManager.DefaultFormation.GetPlayerPosition(1)!.Player!;

    public void Dispose()
    {
        _fixture.Dispose();
        _backend.Dispose();
    }

    [Fact]
    public void A_changed_team_is_there_at_the_next_start_and_others_see_it()
    {
        Session.ConnectAsGuest();
        _fixture.Await(() => Session.IsConnected);
        Assert.Same(Session, IUserSession.Current);
        var colors = Shirt.BaseSlot.getColorSlot(0)!;
        colors.bind(Session.CustomizationMgr);
        // The colour must differ from the one worn now, or the check after the new start would
        // pass without anything having been saved.
        var color = colors.Palette!.Colors.First(color => color.Tag != Shirt.getColorTag(colors.Tag));
        Shirt.SetColor(colors, color);
        var (spot, substitute) = (Session.TeamManager.DefaultFormation.GetPlayerPosition(1)!, FindSubstitute(1));
        spot.Player = substitute;
        // The spot holds both the player and his ID, and both have to name the same one.
        spot.ID = substitute.TeamID;
        substitute.SquadNumber = 77;
        Session.Team.Name = "Night Owls";
        VorizaRequest.Response? reply = null;
        Session.PushTeamUpdates(response => reply = response);
        _fixture.Await(() => reply != null);
        Assert.Equal((true, ""), (reply?.success, reply?.message));
        Assert.Equal(Session.Team.Customization!.ToCompactText(), Session.MySimpleAccount?.Customizations);

        UIManager.SaveLoginInfo(null);
        _fixture.StartSession();
        // The new session has only what was written to the saved login, so the team it shows comes
        // from the backend.
        Session.ConnectWithSavedTokens(SavedLogin.Read()!);
        _fixture.Await(() => Session.IsConnected);
        Assert.Equal(color.Tag, Shirt.getColorTag(colors.Tag));
        Assert.Equal(("Night Owls", substitute.TeamID, 77), (Session.Team.Name, Starter.TeamID, Starter.SquadNumber));
    }

    [Fact]
    public void A_change_that_comes_after_a_newer_one_is_dropped()
    {
        HttpCall? late = null;
        _fixture.Server.Answer = call =>
        {
            // Holds back just the first team update: once late is set, later updates go through,
            // as do calls to other addresses.
            if (late is not null || !call.Url.Contains("user/update-team")) return _backend.Answer(call);
            late = call;
            return ScriptedServer.Silence;
        };
        Session.ConnectAsGuest();
        _fixture.Await(() => Session.IsConnected);
        Starter.SquadNumber = 76;
        Session.PushTeamUpdates();
        Starter.SquadNumber = 77;
        _fixture.Wait(11);
        // Both conditions are needed: the update with 77 must be saved before the held one with 76
        // is delivered, or the order under test wouldn't arise.
        _fixture.Await(() => !Session.HasUnsavedTeam && !Session.Requests.IsRequestPending(RequestTypes.SubmitTeamUpdate));
        var answer = "";
        // Not awaited here, since Await below has to keep the fixture running until the reply
        // fills answer.
        _ = Deliver();
        _fixture.Await(() => answer != "");
        Assert.Contains("\"status\":0", answer);

        var tokens = Session.StoredLoginInfo;
        _fixture.StartSession();
        Session.ConnectWithSavedTokens(tokens);
        _fixture.Await(() => Session.IsConnected);
        Assert.Equal(77, Starter.SquadNumber);

        async Task Deliver() => answer = (await _backend.Answer(late!)).Body;
    }

    [Fact]
    public void The_store_sells_what_the_editors_offer()
    {
        Session.ConnectAsGuest();
        _fixture.Await(() => Session.IsConnected);
        Assert.False(Session.IsStoreReady);
        Session.GetAllMarketItems();
        _fixture.Await(() => Session.IsStoreReady);
        var missing = Session.CustomizationMgr.getNodesForType("jersey-shirts")!
            .Where(shirt => Session.Inventory.IsCustomizationAvailable(shirt.SwitchableType, shirt.Tag) is null).ToList();
        // Assert.All passes on an empty list, so this makes sure that there is something to look
        // for.
        Assert.NotEmpty(missing);
        Assert.All(missing, shirt => Assert.NotNull(Session.Store.FindCustomizationItem(shirt.SwitchableType, shirt.Tag)));
    }

    private TeamPlayer FindSubstitute(int slot)
    {
        var formation = Session.TeamManager.DefaultFormation;
        // Takes the first player outside the formation who may swap with the one in the slot, and
        // throws if there is none.
        return Session.Team.Players.First(player => !formation.IsPlayerInFormation(player) && formation.CanSwap(player, formation.GetPlayerPosition(slot)!.Player!));
    }
}
