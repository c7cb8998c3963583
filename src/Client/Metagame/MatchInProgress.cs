/*
 * Describes a match between two other users in the form a spectator list needs, built from a
 * backend match record. From does the whole conversion in one go, decoding both teams' looks and
 * unpacking the stadium; the init-only properties aren't reassigned afterwards.
 */
using Newtonsoft.Json.Linq;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>A match of others that can be watched.</summary>
public sealed class MatchInProgress : Keyable
{
    public SimpleUser? homePlayer { get; init; }
    public SimpleUser? awayPlayer { get; init; }
    public string matchGID { get; init; } = "";
    public string matchHost { get; init; } = "";
    public string matchPassword { get; init; } = "";
    public int matchPort { get; init; }
    /// <summary>
    /// Null when the stadium text can't be decompressed. Otherwise it is what Stadium writes after
    /// reading the data, not the backend's raw text.
    /// </summary>
    public JObject? stadiumInfo { get; init; }

    /// <summary>None when the backend sends no readable look.</summary>
    public CustomizationInstance? homeTeamCust { get; init; }
    public CustomizationInstance? awayTeamCust { get; init; }

    public int homeTeamScore { get; init; }
    public int awayTeamScore { get; init; }
    public string DictionaryKey => matchGID;

    /// <summary>
    /// The match id fills both matchGID, which is also the dictionary key, and matchPassword. No
    /// address comes from the record: matchHost stays empty and matchPort is -1.
    /// </summary>
    public static MatchInProgress From(VorizaMatch match, CustomizationManager manager) => new()
    {
        homePlayer = match.HomeUser, awayPlayer = match.AwayUser, homeTeamScore = match.HomeGoals, awayTeamScore = match.AwayGoals,
        homeTeamCust = CustomizationInstance.TeamFromCompactText(match.HomeTeamCustomizations, manager),
        awayTeamCust = CustomizationInstance.TeamFromCompactText(match.AwayTeamCustomizations, manager),
        matchGID = match.Id, matchPassword = match.Id, matchPort = -1,
        stadiumInfo = ByteBuffer.DecompressBase64(match.MatchDescriptor.Stadium) is { } stadium ? new Stadium(stadium).SerializeToJSON() : null,
    };
}
