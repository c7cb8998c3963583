using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.World;

/// <summary>The teams of accounts. Each player in one stands for an item that the account owns.</summary>
public sealed class Teams(GameWorld world)
{
    /// <summary>Of its text. A full squad has more than half of that, and everybody else waits while a text is read.</summary>
    private const int Longest = 64 << 10;

    private static readonly int s_slots = new CustomizationInstance(Manager, Manager.TeamCustomizationScheme!, true).Slots.Count;

    /// <summary>The last one of each account.</summary>
    private readonly Dictionary<string, (string Session, int Number)> _changes = [];

    private static CustomizationManager Manager => CustomizationManager.Instance!;

    public Squad Of(Account account) => Read(account.Team, account.Formation);

    /// <summary>Takes the team as its manager has changed it, as far as he owns what is in it.</summary>
    /// <param name="change">Its number in a session. A line may bring one so late that a newer one is there already.</param>
    public void Change(string id, string teamText, string formationText, (string Session, int Number) change)
    {
        if (_changes.TryGetValue(id, out var last) && last.Session == change.Session && last.Number > change.Number) return;
        if (Math.Max(teamText.Length, formationText.Length) > Longest) throw new RefusedException("This team is too large.");
        var account = world.Accounts.Get(id);
        var squad = Read(teamText, formationText);
        CheckOwned(squad.Team, world.Items.Of(id));
        var places = Enumerable.Range(0, world.Rules.PlayerCount).Select(place => squad.Formation.GetPlayerPosition(place)!.ID);
        if (places.Distinct().Count() < world.Rules.PlayerCount) throw new RefusedException("Each player can stand in one place only.");
        var renamed = squad.Team.Name != account.TeamName;
        if (renamed && account.RenamedAt != null) throw new RefusedException("Your team has been renamed already.");
        Keep(id, squad);
        if (renamed) world.Store.Execute("UPDATE accounts SET renamed_at = @Now WHERE id = @id", new { world.Now, id });
        _changes[id] = change;
    }

    /// <summary>Puts a new player into the team, exactly as the client does.</summary>
    public VorizaUserItem Hire(string id, VorizaItem item)
    {
        var squad = Of(world.Accounts.Get(id));
        if (StoreUtils.IsSquadFull(squad.Team, world.Rules)) throw new RefusedException("Your team is full: no number is free.");
        try
        {
            var player = StoreUtils.PurchasePlayerForTeam(squad.Team, item, world.Rules, Manager);
            Keep(id, squad);
            return world.Items.Give(id, Goods.Owned(player));
        }
        catch (InvalidOperationException failure)
        {
            throw new RefusedException(failure.Message);
        }
    }

    /// <summary>Makes another kind of player of one.</summary>
    public void Retrain(string id, int place, PlayerType type)
    {
        var squad = Of(world.Accounts.Get(id));
        var player = squad.Team.Players[place];
        player.Type = type;
        TypeMapping.Apply(player);
        Keep(id, squad);
    }

    private Squad Read(string teamText, string formationText)
    {
        try
        {
            return Squad.Read(world.Rules, new() { ["team"] = JsonText.ParseObject(teamText), ["formation"] = JsonText.ParseObject(formationText) });
        }
        // Whatever is wrong with a text, it is the sender's fault.
        catch (Exception failure)
        {
            throw new RefusedException(failure.Message);
        }
    }

    private static void CheckOwned(UserTeam team, List<VorizaUserItem> items)
    {
        var players = items.FindAll(item => item.Item.CategoryId == "player");
        if (team.PlayerCount != players.Count || !team.Players.All(player => players.Exists(item => Stands(item, player))))
            throw new RefusedException("This team has players who aren't yours.");

        if (team.Customization?.Slots.Count != s_slots) throw new RefusedException("This team's look isn't complete.");
        Dictionary<string, int> worn = [];
        StoreUtils.EnumerateCustomizationInstance(team.Customization, worn);
        if (worn.Keys.Except(items.Select(item => item.ItemId)).Any()) throw new RefusedException("This team wears what isn't yours.");
        team.Customization.validateAndFix();
    }

    private static bool Stands(VorizaUserItem item, TeamPlayer player) =>
        StoreUtils.isItemSpecificPlayer(item, player.TeamID) && item.Item.Meta("tag") == player.Type.Tag
        && item.Item.Meta("player-body") == player.Customization?.getSlotData("player-body", CustomizationGroup.StaticTag)?.ChosenNodeTag;

    private void Keep(string id, Squad squad) => world.Store.Execute(
        "UPDATE accounts SET team = @TeamText, formation = @FormationText, look = @Look WHERE id = @id",
        new { squad.TeamText, squad.FormationText, squad.Look, id });
}
