/*
 * Runs the screen after a match from its preparation to its end. PrepareToShow takes the last
 * played match, books its rewards and fills the view; FullyShown then starts the animation, and
 * OnContinue leaves for the group's table or the play panel. Rewards, ratings and coins are held
 * as home 0 and away 1, and _own and _other turn that into left and right.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Standings;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>Shows what the last match has brought to both sides, and offers another one.</summary>
public sealed partial class PostMatchPanel : ManagedPanel
{
    /// <summary>
    /// Set by PrepareToShow and cleared when the user goes on after a real match. While it is null,
    /// OnFrame does nothing.
    /// </summary>
    private MatchInfo? _lastMatch;
    private MatchSnapshot? _lastSnapshot;

    /// <summary>Of the user and of his opponent in everything that holds home and away.</summary>
    private int _own;
    private int _other;

    /// <summary>
    /// Coins paid to both sides together, formed again if rewards come late.
    /// </summary>
    private int _total;
    private Routine? _animation;

    public override bool AllowNotifications => false;

    public ArenaItem arenaItem => View.Arena;

    private PostMatchView View => field ??= new(Object);

    private static IUserSession Session => Need(IUserSession.Current);

    private static TutorialRunner? Tutorial => UIManager.instance?.tutorialRunner;

    private MatchInfo Match => Need(_lastMatch);

    private MatchSnapshot Snapshot => Need(_lastSnapshot);

    private bool IsAborted => Match.AbortReason != AbortReason.Unknown;

    /// <summary>
    /// The order matters: BookRewards fills in missing rewards, without which the coins can't be
    /// added up, and _own and _other must be set before anything is shown by side. Texts and teams
    /// are set after View.Reset.
    /// </summary>
    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        (_lastMatch, _lastSnapshot) = (Session.PlayedMatches.Last, Session.PlayedMatches.Last.Snapshot);
        (_animation, _isThrough) = (null, false);
        BookRewards(Match);
        // The table comes next, and the others have played, too.
        if (Match.Processed && Session.MyGroup is { CurrentlyOpen: true }) Session.RefreshGroup();
        arenaItem.MyItem = Match is { Origin: MatchMakingOrigin.Arena, Arena: { } arena } ? arena : Session.Metagame.FriendlyArena;
        (_own, _other) = Match.MySide == UserSide.Home ? (0, 1) : (1, 0);
        // The answer isn't needed here, as the total is formed right after it.
        IntroMatch.TakeLateRewards(Match);
        _total = CoinsOf(0) + CoinsOf(1);
        View.Reset();
        ShowChange();
        ShowPrize(StaticData.introMode ? _total : Match.StartingPrizePool);
        (View.Left.MoneyLabel.Text, View.Right.MoneyLabel.Text) = (Number(Session.Wallet.Soft), "+0");
        Tutorial?.EnableBlocker(OnFastForward);
        ShowTeams();
        View.Header.Show(Session);
        EngineLog.Info($"leftStartRating = {RatingOf(_own)}, rightStartRating = {RatingOf(_other)}");
    }

    /// <summary>
    /// The routine is kept so that OnFastForward can stop it, and OnFrame hurries the result only
    /// once there is one.
    /// </summary>
    public override void FullyShown()
    {
        // A press may have led to the end already.
        if (_lastMatch is not null && !_isThrough) _animation = StartRoutine(AnimateStart());
    }

    /// <summary>Whoever goes on in the moment in which he is asked has answered.</summary>
    public override void PrepareToHide() => CloseBoxes();

    public void OnContinue()
    {
        if (StaticData.introMode)
        {
            ContinueTo(IntroGroup.Standing(Session));
            return;
        }
        // A second press finds no match and does nothing.
        if (_lastMatch is not { } match) return;
        if (!match.Terminated)
        {
            EngineLog.Info("Match not terminated, sending LeaveMatch...");
            Session.LeaveForGood(match.ID);
        }
        StopClient(match);
        // Only an arena match that brought more than its fee leads to the table, and only while
        // the group is open. The others go back to the play panel.
        if (match.Origin == MatchMakingOrigin.Arena && !RewardsOf(_own).IsOnlyFee && Session.MyGroup is { CurrentlyOpen: true } group)
        {
            Session.PlayedMatches.Remove(match.ID);
            ContinueTo(GroupPanel.AfterMatch(group, CoinsOf(_own), match.IsWin(match.MySide), match.IsLoss(match.MySide)));
        }
        else UIManager.SwitchToPanel("play");
        // Cleared last, because CoinsOf and RewardsOf above still read the match through this
        // field.
        _lastMatch = null;
    }

    protected override void InternalAwake()
    {
        View.ContinueButton.Clicked += OnContinue;
        arenaItem.btnPlay.Clicked += OnRematch;
        arenaItem.btnArenaIcon.Clicked += OnRematch;
    }

    /// <summary>The change of what was paid out against the arena's prize, in steps of five per cent. Above 0 it is less.</summary>
    public static int PoolChange(int pool, int total) =>
        pool < 1 ? 0 : 5 * (int)MathF.Round((float)(pool - total) / pool * 100 / 5, MidpointRounding.ToEven);

    private static void ContinueTo(Dictionary<string, object?> standing)
    {
        // Set before the switch, so that the table can pick out the user's row.
        GroupScoreItem.HighlightedID = Session.UserID;
        UIManager.SwitchToPanel("group-scores", standing);
    }

    /// <summary>
    /// Processed is set before the rewards are handed on, so showing the panel again doesn't book
    /// them twice. Index 0 is home and 1 is away. Gaps are filled with empty rewards, which lets
    /// RewardsOf, CoinsOf and TrophiesOf work for a match that has brought nothing yet.
    /// </summary>
    private static void BookRewards(MatchInfo match)
    {
        if (match is { Processed: false, VorizaMatch: { } record, Rewards: { } earned })
        {
            EngineLog.Info("Match info wasn't processed, doing it now");
            match.Processed = true;
            Session.ProcessRewards(record.HomeUserId, earned[0], match.Origin, Session.Moment, false);
            Session.ProcessRewards(record.AwayUserId, earned[1], match.Origin, Session.Moment, false);
        }
        var rewards = match.Rewards ??= new VorizaMatchRewards?[2];
        for (var side = 0; side < 2; side++) rewards[side] ??= new();
    }

    /// <summary>
    /// The current client may already belong to the next match, so it is stopped only if its match
    /// is this one.
    /// </summary>
    private static void StopClient(MatchInfo match)
    {
        if (Session.CurrentMatchClient is not { } client || client.MatchID != match.ID) return;
        EngineLog.Info($"Client for match '{match.ID}' is still alive, stopping...");
        client.Stop();
    }

    /// <summary>
    /// Groups the thousands and still writes 0 as a digit.
    /// </summary>
    private static string Number(int value) => $"{value:#,##0}";

    private VorizaMatchRewards RewardsOf(int side) => Need(Match.Rewards?[side]);

    private int CoinsOf(int side) => (int)VorizaMoneyValue.GetCoinCount(RewardsOf(side).RewardMoney);

    /// <summary>
    /// Below 0 for trophies lost. ChangeOf limits the loss to what is there: with a rating of 2 and
    /// -5 here, it gives -2.
    /// </summary>
    private int TrophiesOf(int side) => (int)RewardsOf(side).RewardExp;

    /// <summary>Nobody loses more trophies than he has.</summary>
    private int ChangeOf(int side) => Math.Max(TrophiesOf(side), -Math.Max(0, RatingOf(side)));

    /// <summary>
    /// Without ratings from before the match, both sides start at 0.
    /// </summary>
    private int RatingOf(int side) => Match.PreMatchRating?[side] ?? 0;

    private void ShowPrize(int coins) => View.PrizeAmount.Text = Number(coins);

    private void ShowTeams()
    {
        var (home, away) = ((Snapshot.HomeTeam, Snapshot.HomeFormation), (Snapshot.AwayTeam, Snapshot.AwayFormation));
        var (mine, others) = _own == 0 ? (home, away) : (away, home);
        View.Left.Show(mine.Item1, mine.Item2, RatingOf(_own), RewardsOf(_own).Outcome);
        View.Right.Show(others.Item1, others.Item2, RatingOf(_other), RewardsOf(_other).Outcome);
    }

    private void ShowChange()
    {
        var change = PoolChange(Match.StartingPrizePool, _total);
        EngineLog.Info($"REWARD = {_total}, INITIAL POOL = {Match.StartingPrizePool}, PERCENTAGE CHANGE = {change}%");
        // The text can stay as it is, since CountPool doesn't show it for a change of 0 either.
        if (change == 0) return;
        // PoolChange is above 0 when less was paid, so the sign is turned round: 10 becomes "-10%"
        // in red, and -10 becomes "+10%" in green.
        View.ChangeText.Text = change > 0 ? $"-{change}%" : $"+{-change}%";
        View.ChangeText.Color = change > 0 ? new Color(1, 0.25f, 0.25f) : new Color(0.25f, 1, 0.25f);
    }
}
