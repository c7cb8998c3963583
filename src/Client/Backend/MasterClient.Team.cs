/*
 * Keeps the user's team in step with the backend and serves as the session that IUserSession
 * describes. HasUnsavedTeam drives the saving: while it is set, KeepUp calls PushTeamUpdates once
 * no squad change is under way and the last try is over five seconds old. RecheckSquad sets it
 * after finding a squad that differs from the known one.
 */
using Zendria.Client.Backend.Requests.Possessions;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient : IUserSession
{
    /// <summary>
    /// Goes with the counter into each team update, as (name, 1), then (name, 2). The random part
    /// tells this client's numbers from those of another, which also start at 1.
    /// </summary>
    private readonly string _name = $"{Random.Shared.NextInt64():x}";
    private int _teamChanges;

    public bool IsStoreReady => Store.StoreLoaded;

    public Division? MyDivision => MyGroup is { } group ? Metagame.GetDivision(group.DivisionId) : null;

    VorizaUser IUserSession.MyAccount => LoggedIn(MyAccount);

    public int GetAllMarketItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null) => Submit(new GetAllMarketItems(handler, fwData));

    public bool HasUnsavedTeam { get; internal set; }

    public bool CanSaveTeam => !Requests.IsAnswerExpected(RequestTypes.SubmitTeamUpdate) && !Requests.IsSquadChanging;

    public int PushTeamUpdates(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // Cleared before sending, so that a change made while the request is on its way can set it
        // again and gets sent later.
        HasUnsavedTeam = false;
        return Submit(new PushTeamUpdate(Team, TeamManager.DefaultFormation, (_name, ++_teamChanges), handler, fwData));
    }

    /// <summary>An answer that got lost may have changed the squad. With the old one, the backend would refuse every change of the team.</summary>
    /// <param name="moment">Of the profile.</param>
    internal void RecheckSquad(DateTime moment)
    {
        // An answer that is still to come changes the squad itself.
        if (Requests.IsSquadChanging || !KnowsLastBooking(moment) || MyAccount is not { } account || !TeamManager.TakeSquad(account)) return;
        // TakeSquad stands last in the condition because it alters the team, which must not happen
        // while an earlier check fails.
        Log("The squad has changed without our knowledge.");
        HasUnsavedTeam = true;
        RequestItems();
        InvokeEvent(this, new(ClientEventType.TeamReload));
    }

    public int UpgradePlayer(TeamPlayer player, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // TeamID is a position in TeamPlayerItems; one outside the list gives null and throws
        // before anything is submitted.
        var item = Inventory.TeamPlayerItems.ElementAtOrDefault(player.TeamID) ?? throw new InvalidOperationException($"{player.Name} belongs to nobody.");
        return Submit(new UpgradePlayer(player, item.ItemId, handler, fwData));
    }
}
