/*
 * Shows the global scoreboard with the user's own row highlighted. Refresh lists what the session
 * has and requests a reload, whose reply runs UpdateList alone. UpdateList ranks the scores, sets
 * the own row apart where needed and fills the list, and OnListCreated then highlights from the
 * same rows.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>The best of all users, and below a gap the own place if it is further down.</summary>
public sealed class GlobalScoresPanel : PushedPanel
{
    /// <summary>
    /// The rows as last set; null stands for the gap.
    /// </summary>
    private List<VorizaUserScore?> _myScoresList = [];

    public GroupScoreList scoresList => View.Scores;

    private GlobalScoresView View => field ??= new(Object);

    private static IUserSession? Session => IUserSession.Current;

    public override void Initialize(bool initial, bool cold) => Refresh();

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        Refresh();
        OnListCreated();
    }

    public void OnListCreated() => scoresList.ShowHighlighted(_myScoresList);

    public void ScoresReloadHandler(VorizaRequest.Response response) => UpdateList();

    protected override void InternalAwake()
    {
        View.Back.Clicked += OnBack;
        scoresList.itemsCreated += OnListCreated;
        Object.WhenTurned(_ => UpdateList());
    }

    // Only here: a reply must not cause the next request.
    private void Refresh()
    {
        UpdateList();
        Session?.RequestScoreboardReload(ScoresReloadHandler);
    }

    private void UpdateList()
    {
        // These are static and GroupPanel reads them too, so they are reset on each update; -1
        // lies before the first row.
        GroupScoreItem.PromotionStart = GroupScoreItem.RelegationStart = -1;
        scoresList.trackVisiblity = false;
        List<VorizaUserScore> scores = [.. Session?.Scoreboard ?? []];
        VorizaUserScore.Rank(scores);
        _myScoresList = [.. scores];
        // If the user is last of 51 and ranked 51 while MyGlobalOrdinal is 840, the row gets 840
        // and null goes in at index 50, which moves the row to 51.
        if (scores is [.., var last] && last.UserId == Session?.UserID && last.Ordinal < Session.Metagame.MyGlobalOrdinal)
        {
            last.Ordinal = Session.Metagame.MyGlobalOrdinal;
            _myScoresList.Insert(scores.Count - 1, null);
        }
        scoresList.Set(_myScoresList);
        scoresList.trackVisiblity = true;
    }
}
