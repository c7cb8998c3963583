using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>What the screens take from the backend session: what it knows, and what can be asked of it. Requests return their id, which the request's events carry.</summary>
public partial interface IUserSession
{
    /// <summary>The session of the signed-in user, if there is one, unless another was set.</summary>
    static IUserSession? Current
    {
        get => field ?? (StaticData.masterClient is { IsConnected: true } session ? session : null);
        set;
    }

    /// <inheritdoc cref="IMetagameSession.Moment"/>
    DateTime Moment { get; }

    string UserID { get; }

    string Username { get; }

    VorizaUser? MyAccount { get; }

    /// <summary>As others see the user.</summary>
    SimpleUser? MySimpleAccount { get; }

    VorizaUserScore? MyGlobalScore { get; }

    /// <summary>None between two rounds, and for those who haven't played yet.</summary>
    Group? MyGroup { get; }

    /// <summary>None without a group.</summary>
    Division? MyDivision { get; }

    VorizaServerInfo? ServerInfo { get; }

    GameRules ServerRules { get; }

    MetagameManager Metagame { get; }

    UserProfiles Users { get; }

    /// <summary>The best of all users, as last loaded. The own line follows if it isn't among them.</summary>
    List<VorizaUserScore> Scoreboard { get; }

    void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);

    int RefreshGroup(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
