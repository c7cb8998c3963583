using Zendria.Client.FrontEnd.Divisions;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The table of the user's group after a match, in which he climbs or falls to his new place.</summary>
public sealed partial class GroupPanel : ManagedPanel
{
    public const string KEY_Group = "group", KEY_ScoreDelta = "delta", KEY_WinsDelta = "wins", KEY_LossesDelta = "losses",
        KEY_MatchesPlayed = "matches", KEY_Animate = "animate";

    private static readonly Color s_winGlow = new(0, 1, 0, 0.5f);
    private static readonly Color s_lossGlow = new(1, 0, 0, 0.5f);

    /// <summary>Copies, since the user's own starts from what it was before the match.</summary>
    private List<VorizaUserScore?> _myScoresList = [];

    private Group? _myGroup;
    private Group? _endedGroup;
    private VorizaUserScore? _originalScore;
    private GroupScoreItem? _animatedItem;
    private bool _animateRanking;
    private bool _animationDone;
    private int _scoreDelta;
    private int _startPosition;
    private int _startScore;

    /// <summary>A message that can't be answered yet waits.</summary>
    public override bool AllowNotifications => !IsClimbing;

    public override bool SendsBannersAside => true;

    public GroupScoreList scoresList => View.Scores;

    private GroupView View => field ??= new(Object);

    private static IUserSession? Session => IUserSession.Current;

    private static TutorialRunner? Blocker => UIManager.instance?.tutorialRunner;

    private IEnumerable<GroupScoreItem> Rows => scoresList.ItemControllers.Cast<GroupScoreItem>();

    private Division? Division => _myGroup is { } group ? Session?.Metagame.GetDivision(group.DivisionId) : null;

    /// <summary>The user is on his way, or will be when the rows are there.</summary>
    private bool IsClimbing => _animateRanking && !_animationDone && _scoreDelta != 0;

    public override void Initialize(bool initial, bool cold)
    {
        if (initial) return;
        _myGroup = Session?.MyGroup;
        RecreateItems(CopyScores());
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        _myGroup = data.GetValueOrDefault(KEY_Group) as Group ?? Session?.MyGroup;
        _scoreDelta = data.GetValueOrDefault(KEY_ScoreDelta) as int? ?? 0;
        _animateRanking = data.GetValueOrDefault(KEY_Animate) as bool? ?? false;
        _animationDone = type == SwitchType.Pop;
        // Left in the middle of it, they would stand still.
        View.ClearDust();
        View.ShowNews(0);
        foreach (var row in Rows) row.Reset();
        var scores = CopyScores();
        if (_animateRanking && !_animationDone) Rewind(scores, data);
        RecreateItems(scores);
        if ((Division ?? Session?.Metagame.NoobDivision) is { } division) View.ShowDivision(division);
        ShowTime();
        // The newcomer's first way up is a surprise: nothing may tell of it before he goes on.
        foreach (var aside in new[] { View.Divisions, View.GlobalScores }) aside.Object.SetActive(_myGroup is not { DivisionId: < 0 });
        PrepareBadge();
    }

    /// <summary>Whatever led away from here, the next screen must be usable.</summary>
    public override void PrepareToHide()
    {
        View.ClearDust();
        if (!IsClimbing) return;
        _animationDone = true;
        Blocker?.DisableBlocker();
    }

    /// <summary>What the screen is to show after a match: the standings before it, and how it changed them.</summary>
    public static Dictionary<string, object?> AfterMatch(Group group, int coins, bool isWin, bool isLoss) => new()
    {
        [KEY_Group] = group, [KEY_ScoreDelta] = coins, [KEY_WinsDelta] = isWin ? 1 : 0,
        [KEY_LossesDelta] = isLoss ? 1 : 0, [KEY_MatchesPlayed] = 1, [KEY_Animate] = true,
    };

    public void OnContinue()
    {
        if (_myGroup is not { DivisionId: < 0 })
        {
            UIManager.SwitchToPanel("play");
            return;
        }
        UIManager.SwitchToPanel("divisions", new Dictionary<string, object?>
        {
            [DivisionsPanel.KEY_Start] = -1, [DivisionsPanel.KEY_Target] = 0, [DivisionsPanel.KEY_Animate] = true,
        });
    }

    public static void OnDivisions() => UIManager.PushPanel("divisions");

    public static void OnGlobalScores() => UIManager.PushPanel("scores");

    public void OnListCreated()
    {
        // No profile is opened from here.
        foreach (var row in Rows) row.buttonComponent.Interactable = row.buttonComponent.Enabled = false;
        var index = _myScoresList.IndexOf(GroupScoreItem.HighlightedID);
        scoresList.visibilityExclusion = index;
        _animatedItem = index < 0 ? null : (GroupScoreItem)scoresList.ItemControllers[index];
        _startPosition = Math.Max(0, index);
        _startScore = _animatedItem?.MyItem?.Rating ?? 0;
        scoresList.myScroller?.VerticalPosition = scoresList.CalculateNormalizedVerticalPosition(_startPosition);
        scoresList.UpdateVisibility();
        if (IsClimbing && _animatedItem is not null) StartRoutine(AnimateProgression(_animatedItem));
    }

    protected override void InternalAwake()
    {
        View.Continue.Clicked += OnContinue;
        View.Divisions.Clicked += OnDivisions;
        View.GlobalScores.Clicked += OnGlobalScores;
        scoresList.itemsCreated += OnListCreated;
    }

    protected override void OnFrame() => ShowTime();

    private List<VorizaUserScore> CopyScores() => [.. (_myGroup?.UserScores ?? []).Select(static score => new VorizaUserScore(score))];

    /// <summary>Takes the last match back.</summary>
    private void Rewind(List<VorizaUserScore> scores, IReadOnlyDictionary<string, object?> data)
    {
        if (scores.Find(static score => score.UserId == GroupScoreItem.HighlightedID) is not { } mine) return;
        EngineLog.Info($"Preparing MY rating: {mine.Rating} -> {mine.Rating - _scoreDelta}");
        _originalScore = new VorizaUserScore(mine);
        mine.Rating -= _scoreDelta;
        mine.Wins -= data.GetValueOrDefault(KEY_WinsDelta) as int? ?? 0;
        mine.Losses -= data.GetValueOrDefault(KEY_LossesDelta) as int? ?? 0;
        mine.MatchesPlayed -= data.GetValueOrDefault(KEY_MatchesPlayed) as int? ?? 0;
    }

    private void RecreateItems(List<VorizaUserScore> scores)
    {
        EngineLog.Info($"Group scores count : {scores.Count}");
        VorizaUserScore.Rank(scores);
        scoresList.trackVisiblity = false;
        scoresList.Set(_myScoresList = ZoneTable.Build(scores, Division, separatesLeader: false));
        scoresList.trackVisiblity = true;
        scoresList.UpdateVisibility();
    }

    private void PrepareBadge()
    {
        if (_animationDone)
        {
            View.RankDelta.InstantHide();
            View.NextShutter.InstantShow();
            return;
        }
        if (!_animateRanking) return;
        // A loss never takes more than there was; without a row there is nobody to move.
        var mine = _myScoresList.Find(static score => score?.UserId == GroupScoreItem.HighlightedID);
        _scoreDelta = mine is null ? 0 : Math.Max(_scoreDelta, -Math.Max(0, mine.Rating));
        if (_scoreDelta == 0)
        {
            View.RankDelta.InstantHide();
            View.NextShutter.Show();
            return;
        }
        View.DeltaText.Text = Signed(_scoreDelta);
        View.Glow.Color = _scoreDelta > 0 ? s_winGlow : s_lossGlow;
        View.RankDelta.InstantShow();
        View.NextShutter.InstantHide();
        Blocker?.EnableBlocker(null);
    }

    private string Signed(int delta) => (_scoreDelta > 0 ? "+" : "") + $"{delta:#,##0}";

    private void ShowTime()
    {
        // The introduction's group is made up: it has no round that could end.
        View.Clock.SetActive(_myGroup is not { DivisionId: < 0 });
        if (_myGroup is not { DivisionId: >= 0 } group) return;
        var left = group.ClosingTime - CoreClock.UtcNow;
        View.Time.Text = left > TimeSpan.Zero ? Util.FormatTimespan(left, true, "LEAGUE_DAY_SPAN_ACU") : "00:00:00";
        View.Status.Text = LocMan.Get(left > TimeSpan.Zero ? "SCORES_LEAGUE_ENDS_IN" : "LEAGUE_DONE");
        View.TimeGlow.SetActive(left <= TimeSpan.Zero);
        if (left > TimeSpan.Zero || _endedGroup == group) return;
        // The next screen already knows where the user plays now.
        _endedGroup = group;
        Session?.RefreshGroup();
    }
}
