using Zendria.Client.Customization;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Standings;

// What the row is made of. Its layout sets them.
public sealed partial class GroupScoreItem
{
    public Label txtRank { get => Need(field); set; }

    /// <summary>Points to where this place leads, in the colour of its zone.</summary>
    public Image rankBackground { get => Need(field); set; }

    /// <summary>Gives the colour of the zone something to lie on.</summary>
    public Image RankGround { get => Need(field); set; }

    /// <summary>Holds everything about the user, and slides.</summary>
    public SceneObject nametagObject { get => Need(field); set; }

    public RectTransform nametagTransform => nametagObject.Rect;

    public Panel backgroundImage { get => Need(field); set; }

    public CrestDisplayImage crestDisplay { get => Need(field); set; }

    public Label txtTeamName { get => Need(field); set; }

    public Label txtUserName { get => Need(field); set; }

    public Label txtScore { get => Need(field); set; }

    /// <summary>What the score counts.</summary>
    public Image ScoreIcon { get => Need(field); set; }

    public CustomButton buttonComponent { get => Need(field); set; }

    public SceneObject separatorObject { get => Need(field); set; }

    public Panel SeparatorLine { get => Need(field); set; }

    public Label separatorText { get => Need(field); set; }

    public Image leftArrow { get => Need(field); set; }

    public Image rightArrow { get => Need(field); set; }

    /// <summary>Between places that don't follow each other.</summary>
    public SceneObject threeDots { get => Need(field); set; }

    public PanelStyle regularPlate { get => Need(field); set; }

    public PanelStyle highlightedPlate { get => Need(field); set; }

    public Color normalColor { get; set; } = Color.White;

    public Color highlightedColor { get; set; } = Color.White;

    /// <summary>How a name tag makes way for one that comes up from below.</summary>
    public Curve blastCurve { get => Need(field); set; }
}
