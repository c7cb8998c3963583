/*
 * Holds the parts of the session that exist only after the log-in, and shortcuts to the user's own
 * records in them. The getters of the parts go through LoggedIn, which throws while a part is
 * null. The shortcuts to accounts and scores read _users directly and give null instead, so they
 * can be asked at any time. EnterGroup and RefreshMyAccount change the user's account in place,
 * and only the first lets its group ids change.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

// What the log-in has brought. Nobody may ask for the parts before.
public sealed partial class MasterClient : IMetagameSession
{
    /// <summary>
    /// A field with a name, unlike those of the other parts, because MyAccount and the scores must
    /// look into it without the exception that Users throws.
    /// </summary>
    private UserProfiles? _users;

    /// <summary>
    /// Lets the session set the part to null, though the getter never returns null.
    /// </summary>
    [AllowNull]
    public UserProfiles Users { get => LoggedIn(_users); private set => _users = value; }

    [AllowNull]
    public FriendsList Friends { get => LoggedIn(field); private set; }

    [AllowNull]
    public TeamManager TeamManager { get => LoggedIn(field); private set; }

    [AllowNull]
    public MetagameManager Metagame { get => LoggedIn(field); private set; }

    [AllowNull]
    public CardSlotManager CardSlots { get => LoggedIn(field); private set; }

    [AllowNull]
    public UserInventory Inventory { get => LoggedIn(field); private set; }

    [AllowNull]
    public Wallet Wallet { get => LoggedIn(field); private set; }

    [AllowNull]
    public StoreInventory Store { get => LoggedIn(field); private set; }

    [AllowNull]
    public PrivateLeaguesManager PrivateLeagues { get => LoggedIn(field); private set; }

    [AllowNull]
    public CustomizationManager CustomizationMgr { get => LoggedIn(field); private set; }

    [AllowNull]
    public GameRules ServerRules { get => LoggedIn(field); private set; }

    public UserTeam Team => TeamManager.Team;

    public string UserID { get; private set; } = "";

    /// <summary>The name for the log-in; empty before it.</summary>
    public string Username => MyAccount?.Username ?? "";

    /// <summary>The name that everybody sees.</summary>
    public string DisplayName => MyAccount?.Name ?? "";

    public VorizaUser? MyAccount => _users?.GetUser(UserID);

    public SimpleUser? MySimpleAccount => _users?.GetSimpleUser(UserID);

    public VorizaUserScore? MyGlobalScore => _users?.GetUserGlobalScore(UserID);

    public VorizaUserScore? MyGroupScore => _users?.GetUserGroupScore(UserID);

    /// <summary>None while the ladder doesn't know it.</summary>
    public Group? MyGroup => MyAccount?.GroupId is { } id && Metagame.Groups.TryGetValue(id, out var group) ? group : null;

    /// <summary>
    /// Without a score the time is the earliest possible, so any real one counts as newer. Users
    /// can't throw here: a score was found in it.
    /// </summary>
    public DateTime MyGlobalScoreTimestamp => MyGlobalScore != null ? Users.GetUserGlobalScoreTimestamp(UserID) : DateTime.MinValue;

    public DateTime MyGroupScoreTimestamp => MyGroupScore != null ? Users.GetUserGroupScoreTimestamp(UserID) : DateTime.MinValue;

    internal void EnterGroup(Group group, DateTime moment)
    {
        // Comes before the account is looked at, so the ladder learns of the group even when there
        // is no account yet.
        Metagame.PutGroup(group, moment);
        if (MyAccount is not { } account) return;
        // The end of a round brings packs to the best.
        if (account.GroupId != group.Id) RequestPacks();
        (account.PreviousGroupId, account.GroupId) = (account.GroupId, group.Id);
    }

    /// <summary>Takes over what the backend tells of the user's own account. Into another group he comes only by <see cref="EnterGroup"/>.</summary>
    internal VorizaUser RefreshMyAccount(JToken json)
    {
        // The same object is filled and returned, so whoever holds the account sees the new
        // values. Without an account this throws, naming RefreshMyAccount.
        var account = LoggedIn(MyAccount);
        // Must be read before Fill, which may overwrite both ids with those in the JSON.
        // EnterGroup would then miss the change of group and not ask for the packs.
        var (group, previousGroup) = (account.GroupId, account.PreviousGroupId);
        RecordJson.Fill(json, account);
        (account.GroupId, account.PreviousGroupId) = (group, previousGroup);
        return account;
    }

    /// <summary>
    /// The compiler puts in the name of the calling member, so reading Wallet too early says
    /// "Wallet comes with the log-in."
    /// </summary>
    private static T LoggedIn<T>(T? part, [CallerMemberName] string name = "") where T : class =>
        part ?? throw new InvalidOperationException($"{name} comes with the log-in.");
}
