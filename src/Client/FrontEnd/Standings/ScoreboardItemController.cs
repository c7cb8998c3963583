/*
 * Fills one row of the scoreboard from a user's score and opens that user's profile when pressed.
 * ScoreTableLayout.Build has to set the parts and colours first; pullData then writes the current
 * item into them.
 */
using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>A user's matches in numbers.</summary>
public sealed class ScoreboardItemController : QovListItem<VorizaUserScore>
{
    public int myRank { get; private set; }

    public bool isHighlighted { get; private set; }

    /// <summary>
    /// Set while the row is built, like the labels and the crest below; pullData can't do without
    /// them.
    /// </summary>
    public Panel Background { get => Need(field); set; }

    public Label txtRank { get => Need(field); set; }

    public CrestDisplay Crest { get => Need(field); set; }

    public Label txtName { get => Need(field); set; }

    public Label txtVictories { get => Need(field); set; }

    public Label txtLosses { get => Need(field); set; }

    public Label txtDraws { get => Need(field); set; }

    public Label txtScore { get => Need(field); set; }

    public Color oddColor { get; set; } = new(0.15f, 0.15f, 0.15f, 0.5f);

    public Color evenColor { get; set; } = new(0.4f, 0.4f, 0.4f, 0.5f);

    public Color highlightedColor { get; set; } = new(0.2f, 0.8f, 0.2f, 0.7f);

    /// <summary>
    /// Reads the item at the moment of the click, so one handler serves whichever user the row
    /// shows.
    /// </summary>
    public void OnClick() => UserProfilePanel.Open(MyItem.UserId);

    protected override void pullData()
    {
        // The rank comes with the score and isn't counted from the row's position.
        myRank = MyItem.Ordinal;
        txtRank.Text = LocMan.Format("SCORES_RANK", myRank);
        // Without a user, crest and name are emptied, so that nothing remains of an earlier item.
        Crest.CrestData = MyItem.User is { } user ? GroupScoreItem.FindCrest(user) : null;
        txtName.Text = MyItem.User?.Name ?? "";
        Show(txtVictories, MyItem.Wins);
        Show(txtLosses, MyItem.Losses);
        Show(txtDraws, MyItem.Draws);
        Show(txtScore, MyItem.Rating);
        isHighlighted = MyItem.UserId == IUserSession.Current?.UserID;
        // The first rank counts as even.
        Background.Color = isHighlighted ? highlightedColor : myRank % 2 == 1 ? evenColor : oddColor;
    }

    /// <summary>
    /// Groups thousands in the manner of the current culture, 12345 as 12,345 in English, and the
    /// last 0 keeps a zero visible.
    /// </summary>
    private static void Show(Label label, int number) => label.Text = $"{number:#,##0}";
}
