using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The table of a group: the user's own, or the one of somebody whose profile led here.</summary>
public sealed class NuScoresPanel : PushedPanel
{
    public const string KEY_Group = "group", KEY_Highlight = "highlight";

    private Group? _myGroup;

    /// <summary>The user's own, also when a new season brings him into another one.</summary>
    private bool _isMine;

    private List<VorizaUserScore?> _myScoresList = [];

    public GroupScoreList scoresList => View.Scores;

    private NuScoresView View => field ??= new(Object);

    private static IUserSession? Session => IUserSession.Current;

    public override void Initialize(bool initial, bool cold)
    {
        _myGroup = Session?.MyGroup;
        RefreshScores();
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        var (mine, wanted) = (Session?.MyGroup, data.GetValueOrDefault(KEY_Group) as Group);
        // A new season may have begun behind the screen that led back here.
        _isMine = type == SwitchType.Pop && _isMine || wanted is null || wanted.Id == mine?.Id;
        _myGroup = _isMine ? mine : wanted;
        GroupScoreItem.HighlightedID = data.TryGetValue(KEY_Highlight, out var highlight) ? highlight as string : Session?.UserID;
        RefreshScores();
        // Of the others, only the backend knows what they have won meanwhile. Two who compare must see the same.
        if (_isMine && _myGroup is { CurrentlyOpen: true }) Session?.RefreshGroup();
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type is not (MasterClient.ClientEventType.RefreshGroup or MasterClient.ClientEventType.GroupChanged)) return false;
        if (_isMine && Session?.MyGroup is { } mine)
        {
            _myGroup = mine;
            RefreshScores();
        }
        return true;
    }

    public static void OnGlobal() => UIManager.PushPanel("global-scores");

    public static void OnDivisions() => UIManager.PushPanel("divisions");

    public void OnListCreated() => scoresList.ShowHighlighted(_myScoresList);

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        View.Global.Clicked += OnGlobal;
        View.Divisions.Clicked += OnDivisions;
        scoresList.itemsCreated += OnListCreated;
    }

    private void RefreshScores()
    {
        scoresList.trackVisiblity = false;
        var division = _myGroup is { } group ? Session?.Metagame.GetDivision(group.DivisionId) : null;
        View.Header.Object.SetActive(division is not null);
        if (_myGroup is not null && division is not null) View.Header.PullData(_myGroup, division);
        List<VorizaUserScore> scores = [.. _myGroup?.UserScores ?? []];
        VorizaUserScore.Rank(scores);
        scoresList.Set(_myScoresList = ZoneTable.Build(scores, division, separatesLeader: true));
        scoresList.trackVisiblity = true;
    }
}
