using Newtonsoft.Json.Linq;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.Metagame;

/// <summary>The ladder: arenas, divisions, and every group seen since the log-in.</summary>
public sealed partial class MetagameManager : SessionComponent
{
    public MetagameManager(IMetagameSession session, JObject loginData) : base(session)
    {
        Divisions = RecordJson.Read<List<Division>>(loginData.ArrayValue("divisions"));
        Arenas = RecordJson.Read<List<Arena>>(loginData.ArrayValue("arenas"));
        ArenaStadiums = Arenas.ConvertAll(arena => new Stadium(ByteBuffer.DecompressBase64(arena.Stadium)
            ?? throw new InvalidDataException($"The arena '{arena.ArenaName}' has no stadium.")));
        foreach (var group in RecordJson.ReadList<Group>(new JArray(loginData.ObjectValue("group"))))
            PutGroup(group, session.Moment);
        session.Users.Put(RecordJson.Read<VorizaUserScore>(loginData.ObjectValue("user-score")), session.Moment);
        Log($"Parsed {Divisions.Count} division(s) and {Arenas.Count} arena(s).");
    }

    public List<Division> Divisions { get; }
    public List<Arena> Arenas { get; }

    /// <summary>One for each arena.</summary>
    public List<Stadium> ArenaStadiums { get; }

    public HashList<Group> Groups { get; } = new();

    /// <summary>Where matches of friends and private leagues are played.</summary>
    public Arena FriendlyArena { get; } = new()
    {
        ArenaId = -1, ArenaName = "Friendly Match", ArenaIcon = "00-friendly", Stadium = "",
        MatchPrice = [new VorizaMoneyValue { Currency = new Currency() }],
    };

    /// <summary>Below every division of the backend: where the introduction's match is played.</summary>
    public Division NoobDivision { get; } = new()
    {
        Id = -1, DivisionName = "Rookie", DivisionIcon = "division-noob", PromotionCount = 33, DefaultGroupSize = 30,
        RewardLimits =
        [
            new() { MinPosition = 1, MaxPosition = 3, CardPackType = CardPackType.Gold },
            new() { MinPosition = 4, MaxPosition = 30, CardPackType = CardPackType.Silver },
            new() { MinPosition = 31, MaxPosition = 70, CardPackType = CardPackType.Bronze },
        ],
    };

    /// <summary>The user's place in the global table when he isn't among its first.</summary>
    public int MyGlobalOrdinal { get; set; }

    /// <summary>The Rookie division for a negative id.</summary>
    public Division GetDivision(int id) => id < 0 ? NoobDivision : Divisions[id];

    /// <summary>Keeps a group of a known division, ranks its scores and hands them to the profiles.</summary>
    public void PutGroup(Group group, DateTime timestamp)
    {
        if (group.DivisionId < 0) return;
        if (group.DivisionId >= Divisions.Count)
        {
            LogError($"The group '{group.Id}' is of the unknown division {group.DivisionId} and is left out.");
            return;
        }
        // Only the user's own requests bring his last place. A rival's profile brings the same group.
        if (group.LastPlace == 0 && Groups.TryGetValue(group.Id, out var known)) group.LastPlace = known.LastPlace;
        Groups.Add(group);
        IEnumerable<VorizaUserScore>? scores = group.UserScores is { Count: > 0 } list ? list : group.UserScoresMap?.Values;
        if (scores is null) return;
        group.UserScores = [.. scores.DistinctBy(score => score.UserId)];
        VorizaUserScore.Rank(group.UserScores);
        group.UserScoresMap = group.UserScores.ToDictionary(score => score.UserId);
        foreach (var score in group.UserScores)
            Session.Users.Put(score, timestamp);
    }
}
