/*
 * Builds the column heads and the rows of a scoreboard, which are separate objects and line up
 * just because both are placed by the same distances from the right edge. AddHeads goes above the
 * list; AddScoreboard makes the list, whose template calls Build for a row. Build creates the
 * parts that ScoreboardItemController later fills.
 */
using Zendria.Client.Customization;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>Builds tables of won, drawn and lost matches.</summary>
internal static class ScoreTableLayout
{
    public const float HeadHeight = 48;

    // From the right edge to the middle of a column.
    private const float Wins = 320, Draws = 250, Losses = 180, Score = 78;

    private static readonly PanelStyle s_row = new(16, Theme.Colors.Snow, Theme.Colors.Snow);

    /// <summary>What the columns of a table below count.</summary>
    public static void AddHeads(SceneObject parent)
    {
        foreach (var (x, key) in new[] { (Wins, "SCORES_WINS"), (Draws, "SCORES_DRAWS"), (Losses, "SCORES_LOSSES") })
            Place(parent.AddLabel(key, LocMan.Get(key), Theme.Texts.Caption), x, 66);
        Place(parent.AddIcon(IconSet.Trophy), Score, 46);

        // Turns the distance to a column's middle into one to the head's right edge: for Wins 66 /
        // 2 - 320 = -287.
        static void Place(Component head, float x, float width) => head.Object.Centered(Anchor.TopRight, width / 2 - x, 0, width, HeadHeight - 4);
    }

    public static ScoresList AddScoreboard(this SceneObject parent, string name) => parent.AddList<ScoresList, VorizaUserScore>(name, static list =>
    {
        list.itemSize = new Vector2(0, 70);
        // Rows end 20 before the list does. The 20 in the number columns of Build makes up for
        // this, so change them together.
        list.paddingRight = 20;
        list.paddingTop = 8;
        list.paddingBottom = 8;
        (list.listItemTemplate, list.trackVisiblity) = (new Template("Score", Build), true);
    });

    private static void Build(SceneObject row) => row.AddComponent<ScoreboardItemController>(item =>
    {
        var (text, number) = (Theme.Texts.OnColor with { Size = 27, MostLines = 1, Smallest = 16 }, Theme.Texts.Number with { Size = 28, MostLines = 1, Smallest = 16 });
        item.Background = row.AddPanel("Ground", s_row).Fill(0, 3, 0, 3);
        (item.evenColor, item.oddColor, item.highlightedColor) = (Theme.Colors.Night.WithAlpha(0.45f), Theme.Colors.Night.WithAlpha(0.75f), Theme.Colors.GrassDeep.WithAlpha(0.9f));
        item.txtRank = row.AddLabel("Rank", "", number).Centered(Anchor.Left, 8, 0, 78, 50);
        item.Crest = row.AddCrest("Crest").At(Anchor.Left, 94, 0, 56, 56);
        item.txtName = row.AddLabel("Name", "", text, TextAlign.Left);
        row.WhenTurned(isWide =>
        {
            // The crest shows in wide windows alone; in tall ones the name moves left into its
            // place.
            item.Crest.Object.SetActive(isWide);
            item.txtName.Fill(isWide ? 164 : 96, 8, Wins + 20, 8);
        });
        (item.txtVictories, item.txtDraws, item.txtLosses) = (AddNumber(Wins), AddNumber(Draws), AddNumber(Losses));
        // 20 + 55 - 78 = -3: with the padding of 20 and half the width, 55, the middle is again 78
        // from the list's edge, under the trophy.
        item.txtScore = row.AddLabel("Score", "", number).Centered(Anchor.Right, 20 + 55 - Score, 0, 110, 50);
        // Added last, so it lies over the texts and the whole row can be pressed. Its disabled
        // colour is white, so that rows without a profile to open aren't dimmed.
        var button = row.AddCatcher("Area").Object.AddComponent<CustomButton>();
        (button.Face, button.Colors, button.Interactable) = (item.Background, new ControlColors { Disabled = Color.White }, UIManager.HasPanel("user-profile"));
        button.Clicked += item.OnClick;

        Label AddNumber(float x) => row.AddLabel("Number", "", text).Centered(Anchor.Right, 20 + 33 - x, 0, 66, 50);
    });
}
