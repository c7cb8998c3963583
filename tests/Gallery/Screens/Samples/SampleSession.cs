/*
 * Plays the signed-in user, with account, team, wallet, store and inventory built in the
 * constructor, where later steps read what earlier ones have set. Open makes the session current,
 * marks the tutorials as done and adds a Closer, which resets the static state when the scene is
 * destroyed. Team saves, catalogue and scoreboard requests leave their handler in one field until
 * the test calls Answer. Upgrades are answered at once, and the matchmaking calls do nothing.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client;
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.Metagame;
using Zendria.Client.Services;
using Zendria.Core.Customization;
using Zendria.Core.Foundation;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;
using Zendria.Engine;
using Zendria.Gallery.Match;

namespace Zendria.Gallery.Screens.Samples;

/// <summary>A signed-in user with a team and some of everything. Requests are counted, and answered when the test wants.</summary>
public sealed partial class SampleSession : IMetagameSession, IUserSession
{
    // Of each kind, every third thing is still to be bought.
    private const int Missing = 3;

    /// <summary>
    /// Holds one handler: a later request replaces it, even with null. Answer does not clear it, so
    /// a second Answer calls the same handler again.
    /// </summary>
    private VorizaRequest.ResponseHandler? _waiting;

    public SampleSession()
    {
        // Comes first, because FillBench and the account below read the home team from
        // GameBootstrapper.
        ExhibitionMatch.ChooseTeams();
        ServerRules.SetAsDefault();
        // Has to run before the account is made, which stores the team as JSON; players added
        // later would be missing from it.
        FillBench();
        MyAccount = new VorizaUser
        {
            ID = UserID, Name = "Robin",
            UserTeam = $"{GameBootstrapper.homeTeam?.SerializeToJSON()}", TeamFormation = $"{GameBootstrapper.homeFormation?.SerializeToJSON()}",
        };
        Users = new(this, MyAccount, new() { UserId = UserID });
        // Gets a session that is half built: MyAccount and Users are set, but Wallet, Team, Store
        // and Inventory are still null.
        Metagame = SampleLadder.Create(this);
        MyGroup = Metagame.Groups[SampleLadder.GroupID];
        Wallet = new(this, JObject.FromObject(new { Money = new { COIN = VorizaMoneyValue.MakeCoins(12480), BOND = VorizaMoneyValue.MakeBonds(36) } }));
        TeamManager = new(this, MyAccount);
        // IsWorn and Parts read Team, so it must be set before the inventory is put together.
        Team = TeamManager.Team;
        Store = new(this);
        Store.Put(SampleSquad.Offers(ServerRules));
        // The index runs through Parts as one sequence, so 2, 5, 8 and so on are left out, unless
        // the team wears them. The squad's items and the cards are added without this filter.
        Inventory = new(this, new JObject { ["items"] = RecordJson.ToToken(
            Parts().Where((part, i) => i % Missing != Missing - 1 || IsWorn(part)).Concat(SampleSquad.Owned(Team)).Concat(SampleSquad.Cards(ServerRules))) });
        // Index 3 passes the filter above, so this part is already owned when it arrives as a new
        // purchase. With fewer than four parts there is no gift.
        if (Parts().ElementAtOrDefault(3) is { } gift) Inventory.ProcessUserItem(gift, newPurchase: true);
    }

    public string UserID => "robin";
    public DateTime Moment => CoreClock.UtcNow;
    public VorizaUser? MyAccount { get; }
    public Division? MyDivision => MyGroup is { } group ? Metagame.GetDivision(group.DivisionId) : null;
    public GameRules ServerRules { get; } = GameRules.LoadShipped();
    public CustomizationManager CustomizationMgr => CustomizationManager.Instance!;
    public UserTeam Team { get; }
    public TeamManager TeamManager { get; }
    public MetagameManager Metagame { get; }
    public string Username => "robin";
    public VorizaServerInfo? ServerInfo => null;
    public Group? MyGroup { get; set; }
    public VorizaUserScore? MyGlobalScore => Users.GetUserGlobalScore(UserID);
    public SimpleUser? MySimpleAccount => Users.GetSimpleUser(UserID);
    public HashList<MatchInfo> PlayedMatches { get; } = new();
    public VorizaNetworkClient? CurrentMatchClient => null;
    public UserProfiles Users { get; }
    public Wallet Wallet { get; }
    public UserInventory Inventory { get; }
    public StoreInventory Store { get; }
    /// <summary>
    /// True from the start, when the store holds just the player offers; FillStore brings the full
    /// catalogue.
    /// </summary>
    public bool IsStoreReady { get; set; } = true;

    /// <summary>How often the team was sent.</summary>
    public int Saves { get; private set; }

    /// <summary>How often the store's catalogue was asked for.</summary>
    public int CatalogueRequests { get; private set; }

    /// <summary>Makes it the session that all screens find.</summary>
    public static SampleSession Open(Scene scene)
    {
        // The constructor runs before Current is set, so nothing called from it can find this
        // session there.
        var session = new SampleSession();
        IUserSession.Current = session;
        // He knows his way about.
        foreach (var screen in (ReadOnlySpan<string>)["play", "leagues", "friends", "scores", "store", "crest", "kit", "formation"])
            SettingsManager.Instance[$"tutorial.{screen}-panel"].AsBool = true;
        // Set apart from the loop because its key has no "-panel" at the end.
        SettingsManager.Instance["tutorial.names"].AsBool = true;
        // Belongs to the scene, so the clean-up comes with the scene's end and no test has to call
        // it.
        scene.Add("Session").AddComponent<Closer>();
        return session;
    }

    /// <summary>A part of a kit or crest as somebody owns it.</summary>
    public static VorizaUserItem Own(ResourceNode part) => new()
    {
        ItemId = StoreUtils.CustomizationId(part.SwitchableType, part.Tag), Count = 1,
        Item = new VorizaItem
        {
            Id = StoreUtils.CustomizationId(part.SwitchableType, part.Tag), Name = part.Name, Description = SampleStore.Line(part.SwitchableType), CategoryId = part.SwitchableType,
            MetaData = new() { ["type"] = "SwitchableCustomization", ["switchableType"] = part.SwitchableType, ["tag"] = part.Tag },
        },
    };

    public bool HasUnsavedTeam { get; set; }

    public bool CanSaveTeam { get; set; } = true;

    /// <summary>
    /// Returns the new count, 1 for the first save. HasUnsavedTeam is left as it was.
    /// </summary>
    public int PushTeamUpdates(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        _waiting = handler;
        return ++Saves;
    }

    public int EnterMatchmaking(Arena arena) => 0;

    public int LeaveMatchmaking() => 0;

    public void ForceKillMatchClient() { }

    public void StopOldMatch() { }

    public void LeaveForGood(string matchID) { }

    public void ProcessRewards(string userID, VorizaMatchRewards? rewards, MatchMakingOrigin origin, DateTime moment, bool tutorial) { }

    public int GetAllMarketItems(VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        _waiting = handler;
        return ++CatalogueRequests;
    }

    /// <summary>Answers the last request.</summary>
    public void Answer(bool success) => _waiting?.Invoke(new(0, success, success ? "" : "No.", null, null));

    public int UpgradePlayer(TeamPlayer player, VorizaRequest.ResponseHandler? handler = null, object? fwData = null)
    {
        // The type needs at least one upgrade, of which the first is taken. It changes before the
        // handler runs, so the handler sees the new type.
        player.Type = ServerRules.GetPlayerType(player.Type.UpgradableTo[0]);
        handler?.Invoke(new(0, true, "", null, fwData));
        return 0;
    }

    public void InvokeEvent(object sender, MasterClient.ClientEventArgs args) { }

    public void Log(string text) => EngineLog.Info(text);

    public void LogWarning(string text) => EngineLog.Warning(text);

    public void LogError(string text) => EngineLog.Error(text);

    public void RequestItems() { }

    private static void FillBench()
    {
        // Without a home team, or without rules in it, the bench stays as it is.
        if (GameBootstrapper.homeTeam is not { Rules: { } rules } team) return;
        foreach (var (name, number, type) in new[] { ("Theo", 14, "atk2-0-0"), ("Ravi", 6, "mid0-0-0"), ("Ole Gunderson", 23, "def1-0-0"), ("Kit", 12, "glk0-0-0") })
            team.AddPlayer(new TeamPlayer(rules, name, number, rules.GetPlayerType(type)!));
        UserTeam.checkTeamCustomization(team);
    }

    /// <summary>
    /// Compares ids made by the same CustomizationId call that Own uses; if one of them changes,
    /// worn parts could drop out of the inventory. A team without customization wears nothing.
    /// </summary>
    private bool IsWorn(VorizaUserItem part) =>
        Team.Customization?.Slots.Any(slot => StoreUtils.CustomizationId(slot.SwitchableType, slot.ChosenNodeTag) == part.ItemId) == true;

    /// <summary>
    /// Two slots of one type would list its parts twice, hence DistinctBy. The query runs anew on
    /// each enumeration, which the constructor does twice.
    /// </summary>
    private IEnumerable<VorizaUserItem> Parts() =>
        from slot in Team.Customization?.Slots.DistinctBy(static slot => slot.SwitchableType) ?? []
        from part in CustomizationMgr.getNodesForType(slot.SwitchableType) ?? []
        select Own(part);

    /// <summary>What the screens remember from one scene to the next is nothing to the user after him.</summary>
    private sealed class Closer : Component
    {
        protected override void OnDestroyed()
        {
            // These fields are static and outlive the scene, so the next one would otherwise start
            // with this user's state.
            IUserSession.Current = null;
            StaticData.introMode = false;
            (PlayPanel.arenaUnlock, PlayPanel.lastUnlockedArena, PlayPanel.canStartArena) = (-1, -1, false);
        }
    }
}
