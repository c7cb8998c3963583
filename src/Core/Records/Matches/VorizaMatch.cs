using Newtonsoft.Json;
using Zendria.Core.Records.People;

namespace Zendria.Core.Records.Matches;

/// <summary>An online match as the backend has it.</summary>
public sealed class VorizaMatch : Keyable
{
    public string Id { get; set; } = null!;
    public string HomeUserId { get; set; } = null!;
    public SimpleUser? HomeUser { get; set; }
    public string AwayUserId { get; set; } = null!;
    public SimpleUser? AwayUser { get; set; }
    public VorizaMatchState MatchState { get; set; } = null!;
    public DateTime MatchStartTime { get; set; }
    public long MatchDurationMs { get; set; }
    public long ElapsedTimeMs { get; set; }

    /// <summary>What the game clock has left.</summary>
    public long RemainingTimeMs { get; set; }

    public int InSpecate { get; set; }

    /// <summary>Base64 of the deflated complete snapshot.</summary>
    public string? MatchSnapshot { get; set; }

    /// <summary>Base64 of the last turn's result, not deflated.</summary>
    public string? TurnResult { get; set; }

    public JArray? HomeTeamTurn { get; set; }
    public JArray? AwayTeamTurn { get; set; }
    public JArray? LastTurn { get; set; }
    public int HomeGoals { get; set; }
    public int AwayGoals { get; set; }

    /// <summary>The teams' looks in compact form; empty for none.</summary>
    public string HomeTeamCustomizations { get; set; } = null!;
    public string AwayTeamCustomizations { get; set; } = null!;

    public bool Penalty { get; set; }
    public int Spectators { get; set; }
    public DateTime HomeCheer { get; set; }
    public DateTime AwayCheer { get; set; }
    public MatchDescriptor MatchDescriptor { get; set; } = null!;
    public bool IsHomeBot { get; set; }
    public bool IsAwayBot { get; set; }

    [JsonIgnore]
    public string DictionaryKey => Id;
}
