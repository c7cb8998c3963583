/*
 * Plays one match on a simulated clock and compares each side's own books with the backend's. The
 * constructor draws all chances from the seed, Play then runs second by second through Act and
 * Wait, and finally Check logs each side in again to read its wallet and rating. Turns, End and
 * Fault tell about the match only once Play has returned.
 */
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Bench.OnlineMatches;

/// <summary>
/// One arena match between two new accounts, or between one and a bot. Some lose replies, some leave or vanish, and
/// draws may go on with a shoot-out. The sides keep their own books, as the game does, from nothing but the replies.
/// </summary>
internal sealed class OnlineMatch
{
    private const int Fee = 10;
    private const int ThinkingSeconds = 10;

    private readonly TestBackend _backend;
    private readonly Random _chance;
    private readonly List<ScriptedSide> _sides;

    /// <summary>When somebody goes, in seconds; most stay.</summary>
    private readonly int _leaveAt;

    private readonly bool _vanishes;
    private readonly bool _wantsShootout;

    public OnlineMatch(TestBackend backend, int seed)
    {
        (_backend, _chance) = (backend, new Random(seed));
        // An even seed gives one side, which meets a bot, an odd one two. The order of the draws
        // matters: changing it changes the match that belongs to a seed.
        _sides = [.. Enumerable.Range(0, 1 + (seed % 2)).Select(_ => new ScriptedSide(backend.LogIn()) { LosesEvery = _chance.Next(0, 4) })];
        _leaveAt = _chance.Next(6) == 0 ? _chance.Next(0, 200) : int.MaxValue;
        (_vanishes, _wantsShootout) = (_chance.Next(2) == 0, _chance.Next(3) > 0);
    }

    public int Turns => _sides[0].Record.MatchState.TurnId;

    public int Differences => _sides.Sum(side => side.Differences);

    /// <summary>
    /// The order counts: an abort comes before any result, and a draw before the shoot-out, so only
    /// a match with a winner is called won.
    /// </summary>
    public string End => _sides[0] switch
    {
        { Record.MatchState.AbortReason: not AbortReason.Unknown and var reason } => $"{reason}",
        { Rewards.Outcome: 0 } => "Draw",
        { Rewards: null } => "Not ended",
        _ when _hadShootout => "Won by shoot-out",
        _ => "Won",
    };

    /// <summary>None when all is as it should be.</summary>
    public string? Fault { get; private set; }

    private bool _hadShootout;

    /// <summary>
    /// The search uses Count because it asks every side each second, where All would stop at the
    /// first one without a match.
    /// </summary>
    public void Play()
    {
        while (_sides.Count(side => side.Search()) < _sides.Count) Wait(1);
        var isOver = false;
        for (var seconds = 0; !isOver && seconds < 5000; seconds++)
        {
            if (seconds == _leaveAt && !_vanishes) _sides[^1].Leave();
            // Whoever vanishes is the last side and simply acts no more, without telling the
            // backend. With a single side nobody acts from then on.
            foreach (var side in _sides.Take(seconds >= _leaveAt && _vanishes ? _sides.Count - 1 : _sides.Count)) Act(side);
            Wait(1);
            isOver = _sides[0].Record.MatchState.HomeRewards != null || _sides[0].State == MatchState.MatchAborted;
            // A lonely side that has vanished can't see the end.
            if (_sides.Count == 1 && seconds > _leaveAt) _sides[0].Refresh();
        }
        // Sides that lost replies or vanished have old records, and Check needs the final rewards.
        foreach (var side in _sides) side.Refresh();
        Fault = isOver ? _sides.Select(Check).FirstOrDefault(fault => fault != null) : "The match has no end.";
        foreach (var side in _sides) side.Player.Get("user/leave");
    }

    private void Act(ScriptedSide side)
    {
        // Nobody decides at once.
        if (side.State == MatchState.TurnStaging && _backend.Clock.GetUtcNow().Second % ThinkingSeconds != side.Side) return;
        side.Act();
        if (side.State == MatchState.MatchOver && side.Rewards is null)
        {
            // The vote is repeated each second until rewards arrive. The |= remembers a shoot-out
            // that a later vote no longer shows.
            _hadShootout |= side.VoteForShootout(_wantsShootout).State == MState.TurnStaging;
            side.Refresh();
        }
        if (side.Record.IsAwayBot) side.WakeBot();
    }

    private void Wait(int seconds)
    {
        _backend.Clock.Advance(TimeSpan.FromSeconds(seconds));
        _backend.Backend.Update();
    }

    private string? Check(ScriptedSide side)
    {
        var rewards = side.Rewards;
        // A new account has 150 coins. A reward of 20 gives 150 - (10 - 20) = 160, none gives 140,
        // and without rewards the fee must not be missing either.
        var coins = 150 - (rewards is null ? 0 : Fee - (int)rewards.RewardMoney.Sum(money => money.Value));
        // Ratings start at 0 and don't fall below it, so a loss of 8 is expected as 0.
        var rating = Math.Max(0, rewards?.RewardExp ?? 0);
        var account = side.Player.Post("auth/login/tokens", ("access_token", side.Player.AccessToken)).Data();
        var wallet = RecordJson.Read<VorizaUserWallet>(account["wallet"]!).GetAmount("COIN");
        var score = RecordJson.Read<VorizaUserScore>(account["user-score"]!).Rating;
        return (coins, rating) == (wallet, score) ? null : $"{side.Id}: {coins} coins and rating {rating} expected, but {wallet} and {score} found.";
    }
}
