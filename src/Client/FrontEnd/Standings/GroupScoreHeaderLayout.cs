/*
 * Builds the plate on which GroupScoreHeader shows a division and its countdown, and hands over
 * the parts that PullData and ShowTime write to, so the texts start empty.
 */
namespace Zendria.Client.FrontEnd.Standings;

internal static class GroupScoreHeaderLayout
{
    /// <summary>
    /// Not applied here: whoever places the plate has to give it its height. The badge, at 148, is
    /// taller than this.
    /// </summary>
    public const float Height = 132;

    private const float IconSize = 148;

    /// <summary>A plate with the division's badge at its left end.</summary>
    public static GroupScoreHeader AddGroupHeader(this SceneObject parent, string name)
    {
        var plate = parent.AddPanel(name, Theme.Panels.Card with { Radius = 30 }).Object;
        return plate.AddComponent<GroupScoreHeader>(header =>
        {
            header.divisionIcon = plate.AddImage("Icon", null).Centered(Anchor.Left, 4, 4, IconSize, IconSize);
            // The left inset comes to 170, which keeps the title clear of the 148 wide badge.
            header.lblDivisionTitle = plate.AddLabel("Division", "", Theme.Texts.CardTitle with { Size = 42, MostLines = 1 }, TextAlign.Left).Fill(IconSize + 22, 10, 250, 10);
            var time = plate.AddPanel("Time", Theme.Panels.Well).At(Anchor.Right, -22, 4, 230, 88).Object;
            header.lblGroupStatus = time.AddLabel("Status", "", Theme.Texts.Hint with { Size = 22, MostLines = 1, Smallest = 16 }).Row(8, 30, 12, 12);
            header.lblGroupTime = time.AddLabel("Left", "", Theme.Texts.CardNumber with { Size = 32, MostLines = 1, Smallest = 18 }).Row(36, 44, 12, 12);
        });
    }
}
