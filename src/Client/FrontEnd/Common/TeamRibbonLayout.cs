using Zendria.Client.Customization;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Common;

public static class TeamRibbonLayout
{
    /// <summary>As wide as a screen less its margins. Ribbons that fly to each other's places need one size.</summary>
    public static readonly Vector2 Size = new(672, 124);

    private const float Crest = 112;

    /// <summary>A ribbon for a team. The crest reaches a little beyond it.</summary>
    public static TeamRibbonController AddTeamRibbon(this SceneObject parent, string name)
    {
        var node = parent.AddGroup(name);
        return node.AddComponent<TeamRibbonController>(ribbon =>
        {
            ribbon.ribbonBackground = node.AddPanel("Ground", Theme.Panels.Card with { Radius = 30 });
            ribbon.crestDisplay = node.AddCrest("Crest", hiRes: true).At(Anchor.Left, 18, 4, Crest, Crest);
            ribbon.teamName = node.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 38 }, TextAlign.Left).Fill(Crest + 36, 12, 186, 8);
            var rating = node.AddGroup("Rating").Centered(Anchor.Right, -14, 3, 162, 64);
            ribbon.ratingIcon = rating.AddIcon(IconSet.Trophy).At(Anchor.Left, 0, 0, 64, 64);
            ribbon.userRating = rating.AddLabel("Rating", "", Theme.Texts.CardNumber with { Size = 36, MostLines = 1, Smallest = 20 }, TextAlign.Left).At(Anchor.Right, 0, 0, 94, 56);
        });
    }
}
