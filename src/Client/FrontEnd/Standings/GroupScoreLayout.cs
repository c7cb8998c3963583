/*
 * Builds the list in which GroupScoreItem rows show users, zone separators and gaps.
 * AddGroupScores sets up the list and gives it Build as the template of a row. Build makes the
 * rank with its zone pictures, then the sliding name tag, then the separator and the dots, and
 * stores each part that the item changes later. One row holds both forms, and CheckForSeparator
 * picks between them by whether there is a score.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Customization;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>Builds tables of users. Their rows are as wide as the screen, so that a growing one stays whole.</summary>
internal static class GroupScoreLayout
{
    private const float RowHeight = 94, Gap = 4, RankWidth = 74;

    private static readonly PanelStyle s_plate = Theme.Panels.Row with { Radius = 20 };
    private static readonly PanelStyle s_ownPlate = Theme.Panels.RowChosen with { Radius = 20, Border = 4, Shadow = 6 };
    /// <summary>
    /// Must stay below s_ownPlate: static fields are set in the order of the text, and this one
    /// copies the other's values.
    /// </summary>
    private static readonly PanelStyle s_liftedPlate = s_ownPlate with { Shadow = 22, ShadowAlpha = 0.5f, Ring = Theme.Colors.Snow };
    private static readonly PanelStyle s_place = Theme.Panels.Glass with { Radius = 40, Border = 4, BorderColor = Theme.Colors.Snow, Shadow = 8 };
    private static readonly PanelStyle s_line = new(6, Theme.Colors.Snow, Theme.Colors.Snow) { Border = 3, BorderColor = Theme.Colors.Ink };
    /// <summary>
    /// Starts at 0 and ends at 1, so the tag comes to rest exactly on its new place. On a way of
    /// 100 it reaches 112, falls back to 96, touches 101 and settles.
    /// </summary>
    private static readonly Curve s_blast = new((0, 0), (0.35f, 1.12f), (0.6f, 0.96f), (0.8f, 1.01f), (1, 1));

    public static GroupScoreList AddGroupScores(this SceneObject parent, string name) =>
        parent.AddList<GroupScoreList, Core.Records.Competition.VorizaUserScore?>(name, static list =>
        {
            list.itemSize = new Vector2(0, RowHeight);
            list.paddingLeft = 24;
            list.paddingRight = 28;
            list.paddingTop = 14;
            list.paddingBottom = 14;
            (list.listItemTemplate, list.neverDestroy) = (new Template("Score", Build), true);
            list.emptySign = list.Object.AddEmptySign(IconSet.Trophy, LocMan.Get("SCORES_EMPTY")).Sign;
        });

    private static void Build(SceneObject row) => row.AddComponent<GroupScoreItem>(item =>
    {
        item.regularPlate = s_plate;
        item.highlightedPlate = s_ownPlate;
        item.liftedPlate = s_liftedPlate;
        item.blastCurve = s_blast;
        // The ground and the zone picture share one frame, since ShowRankZone turns both by the
        // same angle, and the half transparent zone needs the ground beneath it.
        item.RankGround = AddSign("zone-ground");
        item.rankBackground = AddSign("zone");
        item.txtRank = row.AddLabel("Rank", "", Theme.Texts.Number with { Size = 34, MostLines = 1, Smallest = 18 }).Centered(Anchor.Left, 0, 0, RankWidth - 8, 60);
        AddNameTag(item, row.AddGroup("Name tag"));
        AddSeparator(item, row);

        Image AddSign(string picture) => row.AddImage("Zone", DataWrangler.GetSprite("Pictures/ladder/" + picture)).Centered(Anchor.Left, 0, 0, RankWidth - 6, 74);
    });

    private static void AddNameTag(GroupScoreItem item, SceneObject tag)
    {
        // It grows to the left, where the rank is: to the right the screen ends.
        tag.Rect.Pivot = new Vector2(0.85f, 0.5f);
        // Leaves the 74 of the rank free at the left and 4 above and below, so in a row of 94 the
        // tag is 86 high.
        tag.Rect.Stretch(RankWidth, Gap, 0, Gap);
        (item.nametagObject, item.backgroundImage) = (tag, tag.AddPanel("Plate", s_plate));
        // Holds the crest and the names but not the score: Lift narrows this group to make room
        // for the place, and the score stays where it is.
        var person = item.Person = tag.AddGroup("Person");
        item.crestDisplay = person.AddFramedCrest("Crest").At(Anchor.Left, 12, 3, 68, 68);
        // The right inset of 168 clears the score, which reaches 66 + 98 = 164 from the right end.
        // Without a team name, pullData puts the user's name here and empties the other label.
        item.txtTeamName = person.AddLabel("Team", "", Theme.Texts.CardTitle with { Size = 28, MostLines = 1, Smallest = 18 }, TextAlign.Left).Fill(94, 36, 168, 6);
        item.txtUserName = person.AddLabel("User", "", Theme.Texts.Hint with { Size = 22, MostLines = 1, Smallest = 14 }, TextAlign.Left).Fill(94, 12, 168, 48);
        item.ScoreIcon = tag.AddImage("Icon", IconSet.Coin.Sprite).At(Anchor.Right, -14, 3, 46, 46);
        item.txtScore = tag.AddLabel("Score", "", Theme.Texts.CardNumber with { Size = 32, MostLines = 1, Smallest = 16 }, TextAlign.Right).At(Anchor.Right, -66, 3, 98, 50);
        // The button takes the plate as its face. White for the disabled state matters because
        // GroupPanel switches the button off in its rows.
        item.buttonComponent = tag.AddCatcher("Area").Object.AddComponent<CustomButton>(button =>
        {
            (button.Face, button.Colors) = (item.backgroundImage, new ControlColors { Disabled = Color.White });
            // Asked once, when the row is built; OnClick checks it again together with Enabled.
            button.Interactable = UIManager.HasPanel("user-profile");
            button.Clicked += item.OnClick;
        });
        // Where the button leads nowhere.
        tag.AddComponent<Pokable>();
        item.PlaceBadge = tag.AddPanel("Place", s_place).Centered(Anchor.Left, 10, 3, 72, 72).Object;
        item.PlaceText = item.PlaceBadge.AddLabel("Reached", "", Theme.Texts.Number with { Size = 38, MostLines = 1, Smallest = 22 }).Fill(6, 2, 6, 6);
        // Hidden until Lift shows it; Land, which Reset also calls, hides it again.
        item.PlaceBadge.SetActive(false);
    }

    private static void AddSeparator(GroupScoreItem item, SceneObject row)
    {
        var separator = item.separatorObject = row.AddGroup("Separator");
        item.SeparatorLine = separator.AddPanel("Line", s_line).Centered(Anchor.Center, 0, 0, 660, 12);
        // The plate reaches 215 to each side of the centre and the insets of 70 end the text at
        // 145. The arrows, 44 wide at 172, begin at 150, so they fit on the plate beside the text.
        item.separatorText = separator.AddPanel("Plate", Theme.Panels.Glass).Centered(Anchor.Center, 0, 0, 430, 62).Object
            .AddLabel("Text", "", Theme.Texts.Caption with { Size = 30, MostLines = 1 }).Fill(70, 4, 70, 8);
        item.leftArrow = AddArrow(separator, -172);
        item.rightArrow = AddArrow(separator, 172);

        // A sibling of the separator and not its child, because CheckForSeparator hides the
        // separator when it shows the dots.
        var dots = item.threeDots = row.AddGroup("Gap");
        // Three dots at -34, 0 and 34, each 16 wide, leave 18 between them.
        for (var i = -1; i <= 1; i++)
            dots.AddPanel("Dot", new PanelStyle(8, Theme.Colors.Snow, Theme.Colors.Snow)).Centered(Anchor.Center, i * 34, 0, 16, 16);
    }

    private static Image AddArrow(SceneObject separator, float x) =>
        separator.AddImage("Arrow", DataWrangler.GetSprite("Pictures/ladder/way")).Centered(Anchor.Center, x, 0, 44, 44);
}
