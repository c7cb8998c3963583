/*
 * Fills one row of the replay list and handles taps on it. The row's look comes from a MatchCard,
 * whose labels are passed on by the properties here; pullData writes the current item into them. A
 * tap leads through a dialog either to Watch, which starts the match, or by way of a second
 * question to the panel's NotifyDelete.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.MatchNetwork;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Replays;

/// <summary>A recorded match in the list: a tap asks whether to watch or to delete it.</summary>
public sealed class ReplayEntryController : QovListItem<ReplaysPanel.ReplayEntry>
{
    public Label lblHomeUsername => Card.Home.Name;

    public Label lblHomeScore => Card.Home.Score;

    public Label lblAwayUsername => Card.Away.Name;

    public Label lblAwayScore => Card.Away.Score;

    public Label lblInfo => Card.Middle;

    /// <summary>The screen that the list belongs to.</summary>
    public ReplaysPanel parent { get => Need(field); set; }

    /// <summary>
    /// Built when first used, with the tap handler already attached, and then kept for the items
    /// that follow.
    /// </summary>
    private MatchCard Card => field ??= new(Object, OnClick);

    public void OnClick()
    {
        // Held in a local, so that the answer concerns the match that was tapped even if the row
        // has been given another item meanwhile.
        var entry = MyItem;
        UIManager.DialogMgr.ShowRequestBox(
            LocMan.Get("REPLAY_WHAT_TO_DO"), LocMan.Get("REPLAY_WATCH_REPLAY"), LocMan.Get("REPLAY_DELETE_REPLAY"), (_, result, _, _) =>
            {
                if (result == DialogManager.DialogResult.Accept) Watch(entry);
                else if (result == DialogManager.DialogResult.Reject)
                    UIManager.DialogMgr.Ask(LocMan.Get("REPLAY_DELETE_CONFIRM"), () => parent.NotifyDelete(entry));
            });
    }

    protected override void pullData()
    {
        Card.Picture.Texture = DataWrangler.GetTexture("DataFiles/arena-icons/00-friendly");
        (lblHomeUsername.Text, lblHomeScore.Text) = (MyItem.HomeUsername, $"{MyItem.HomeScore}");
        (lblAwayUsername.Text, lblAwayScore.Text) = (MyItem.AwayUsername, $"{MyItem.AwayScore}");
        Card.Home.Crest.CrestData = MyItem.Replay.Match.HomeTeam.Customization;
        Card.Away.Crest.CrestData = MyItem.Replay.Match.AwayTeam.Customization;
        var age = QovUtils.GetTimespanDescription(CoreClock.Provider.GetLocalNow().DateTime, MyItem.Timestamp);
        lblInfo.Text = $"{age}\n{LocMan.Format("PLURAL_TURN_NOM", MyItem.TurnCount)}";
    }

    /// <summary>
    /// The recording is put in place before the match is started.
    /// </summary>
    private static void Watch(ReplaysPanel.ReplayEntry entry)
    {
        GameBootstrapper.replay = entry.Replay;
        UIManager.instance?.StartDebugMatch();
    }
}
