using Zendria.Core.Customization;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Metagame;

/// <summary>
/// What the session knows of users, each piece with the moment that it describes. The records are shared: a change to
/// one is seen by everybody who holds it.
/// </summary>
public sealed class UserProfiles : SessionComponent
{
    private readonly Dictionary<string, TimestampedData<SimpleUser>> _summaries = [];
    private readonly Dictionary<string, TimestampedData<VorizaUser>> _users = [];
    private readonly Dictionary<string, TimestampedData<VorizaUserScore>> _globalScores = [];
    private readonly Dictionary<string, TimestampedData<VorizaUserScore>> _groupScores = [];

    public UserProfiles(IMetagameSession session, VorizaUser myAccount, VorizaUserScore myScore) : base(session)
    {
        Put(myAccount, session.Moment);
        Put(myScore, session.Moment);
    }

    public SimpleUser this[string id] => _summaries[id].Data;

    public bool HasUser(string id) => _users.ContainsKey(id);
    public bool HasSimpleUser(string id) => _summaries.ContainsKey(id);

    public VorizaUser? GetUser(string id) => _users.GetValueOrDefault(id)?.Data;
    public SimpleUser? GetSimpleUser(string id) => _summaries.GetValueOrDefault(id)?.Data;
    public VorizaUserScore? GetUserGlobalScore(string id) => _globalScores.GetValueOrDefault(id)?.Data;
    public VorizaUserScore? GetUserGroupScore(string id) => _groupScores.GetValueOrDefault(id)?.Data;

    public DateTime GetUserTimestamp(string id) => _users[id].Timestamp;
    public DateTime GetSimpleUserTimestamp(string id) => _summaries[id].Timestamp;
    public DateTime GetUserGlobalScoreTimestamp(string id) => _globalScores[id].Timestamp;
    public DateTime GetUserGroupScoreTimestamp(string id) => _groupScores[id].Timestamp;

    public void TouchUserGlobalScore(string id)
    {
        _globalScores.GetValueOrDefault(id)?.Touch(Session.Moment);
        ShareRating(id);
    }

    public void TouchUserGroupScore(string id) => _groupScores.GetValueOrDefault(id)?.Touch(Session.Moment);

    /// <summary>Also takes over the account's summary.</summary>
    public void Put(VorizaUser user, DateTime moment)
    {
        _users.PutIfNewer(user.ID, user, moment);
        Put(KeepKnown(SimpleUser.GenerateSimpleUser(user, true)), moment);
    }

    /// <summary>Scores of private leagues aren't kept here.</summary>
    public void Put(VorizaUserScore score, DateTime moment)
    {
        if (score.RatingOrigin == RatingOrigin.GlobalScoreElo) _globalScores.PutIfNewer(score.UserId, score, moment);
        else if (score.RatingOrigin == RatingOrigin.GroupScoreCoinsProfit) _groupScores.PutIfNewer(score.UserId, score, moment);
        ShareRating(score.UserId);
    }

    public void Put(SimpleUser user, DateTime moment)
    {
        // Friends come again every few seconds; a look that hasn't changed isn't read again.
        if (user.ParsedCustomizations is null && !string.IsNullOrEmpty(user.Customizations))
            user.ParsedCustomizations = GetSimpleUser(user.UserID) is { } known && known.Customizations == user.Customizations
                ? known.ParsedCustomizations
                : CustomizationInstance.TeamFromCompactText(user.Customizations, Session.CustomizationMgr);
        _summaries.PutIfNewer(user.UserID, user, moment);
        ShareRating(user.UserID);
    }

    /// <summary>Changes the summary for everybody who holds it, whatever the moment.</summary>
    public void UpdateUser(SimpleUser user, DateTime moment)
    {
        KeepKnown(user);
        if (_summaries.TryGetValue(user.UserID, out var cached))
        {
            cached.Data.CopyFrom(user);
            cached.Touch(moment);
        }
        else _summaries.Add(user.UserID, new(user, moment));
        GetUserGlobalScore(user.UserID)?.User?.CopyFrom(user);
        GetUserGroupScore(user.UserID)?.User?.CopyFrom(user);
    }

    /// <summary>Lists show the summary's rating and profiles the score's: whichever is newer counts for both.</summary>
    private void ShareRating(string id)
    {
        if (!_summaries.TryGetValue(id, out var summary) || !_globalScores.TryGetValue(id, out var score)) return;
        if (summary.Data.Rating < 0 || score.Timestamp >= summary.Timestamp) summary.Data.Rating = score.Data.Rating;
        else score.Data.Rating = summary.Data.Rating;
    }

    /// <summary>Summaries made from an account have no rating and mostly neither a team nor a look: what is known of them stays.</summary>
    private SimpleUser KeepKnown(SimpleUser user)
    {
        if (GetSimpleUser(user.UserID) is not { } known) return user;
        if (user.Rating < 0) user.Rating = known.Rating;
        if (string.IsNullOrEmpty(user.TeamName)) user.TeamName = known.TeamName;
        if (user.ParsedCustomizations is null && string.IsNullOrEmpty(user.Customizations))
            (user.Customizations, user.ParsedCustomizations) = (known.Customizations, known.ParsedCustomizations);
        return user;
    }
}
