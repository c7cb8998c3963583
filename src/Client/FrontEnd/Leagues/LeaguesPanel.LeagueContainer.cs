using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Leagues;

public sealed partial class LeaguesPanel
{
    /// <summary>An entry of a list of leagues: a league, or a title above some of them.</summary>
    public sealed class LeagueContainer
    {
        public SimplePrivateLeague? league { get; init; }

        /// <summary>The user has joined it.</summary>
        public bool myLeage { get; init; }

        public string? title { get; init; }
    }
}
