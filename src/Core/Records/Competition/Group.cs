using Newtonsoft.Json;

namespace Zendria.Core.Records.Competition;

/// <summary>One round of one division: its members' scores, and when their matches count.</summary>
public sealed class Group : Keyable
{
    /// <summary>Every round has a new one.</summary>
    public string Id { get; set; } = null!;

    public int DivisionId { get; set; }

    /// <summary>The backend sends the scores as a list or by user id.</summary>
    public List<VorizaUserScore>? UserScores { get; set; }

    public Dictionary<string, VorizaUserScore>? UserScoresMap { get; set; }
    public DateTime OpeningTime { get; set; }
    public DateTime ClosingTime { get; set; }

    /// <summary>Milliseconds between the end of this round and the start of the next.</summary>
    public long DownTime { get; set; }

    /// <summary>Where the user has finished the last round that he played in; 0 when there is none to tell of.</summary>
    public int LastPlace { get; set; }

    [JsonConverter(typeof(ConcreteListConverter<GroupRewardLimit, GroupRewardLimit>))]
    public List<GroupRewardLimit> GroupRewards { get; set; } = null!;

    [JsonIgnore]
    public string DictionaryKey => Id;

    [JsonIgnore]
    public bool CurrentlyOpen => CoreClock.UtcNow is var now && OpeningTime < now && now < ClosingTime;

    [JsonIgnore]
    public bool TimeForNewRound => (CoreClock.UtcNow - ClosingTime).TotalMilliseconds >= DownTime;

    /// <summary>The place, from 0, of the last user who goes up; -1 when nobody does.</summary>
    public static int GetFirstPromotedIndex(int percentage, int userCount) =>
        percentage < 1 ? -1 : (int)Math.Floor(percentage / 100.0 * (userCount - 1));

    /// <summary>The place, from 0, of the first user who goes down; the number of users when nobody does.</summary>
    public static int GetFirstRelegatedIndex(int percentage, int userCount) =>
        percentage < 1 ? userCount : (int)Math.Ceiling((100 - percentage) / 100.0 * (userCount - 1));
}
