using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The table of a group: the user's own, or the one of somebody whose profile led here.</summary>
public sealed class NuScoresPanel : PushedPanel
{
    public const string KEY_Group = "group", KEY_Highlight = "highlight";

    private Group? _myGroup;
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
        _myGroup = data.GetValueOrDefault(KEY_Group) as Group ?? Session?.MyGroup;
        GroupScoreItem.HighlightedID = data.TryGetValue(KEY_Highlight, out var highlight) ? highlight as string : Session?.UserID;
        RefreshScores();
        // Of the others, only the backend knows what they have won meanwhile. Two who compare must see the same.
        if (_myGroup is { CurrentlyOpen: true, Id: var id } && id == Session?.MyGroup?.Id) Session.RefreshGroup();
    }

    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args)
    {
        if (args.type != MasterClient.ClientEventType.RefreshGroup) return false;
        if (Session?.MyGroup is { } mine && mine.Id == _myGroup?.Id)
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
