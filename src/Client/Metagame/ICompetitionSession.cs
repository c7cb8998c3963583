using Zendria.Client.Backend;
using Zendria.Core.Records;

namespace Zendria.Client.Metagame;

/// <summary>What tables and the ladder of divisions take from the backend session.</summary>
public interface ICompetitionSession : IPlaySession
{
    /// <inheritdoc cref="ITeamSession.Current"/>
    static new ICompetitionSession? Current => ITeamSession.Current as ICompetitionSession;

    UserProfiles Users { get; }

    /// <summary>The best of all users, as last loaded. The own line follows if it isn't among them.</summary>
    List<VorizaUserScore> Scoreboard { get; }

    void RequestScoreboardReload(VorizaRequest.ResponseHandler? handler = null, object? fwData = null);
}
