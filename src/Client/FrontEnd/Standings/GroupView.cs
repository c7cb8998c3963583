/*
 * Lays out a group's table between a head and a foot, with a strip of news that can rise behind
 * the foot, and hands out the parts that get animated. The constructor builds all of it once and
 * leaves it at rest: news down, badge hidden, buttons shown. After that ShowDivision and WriteNews
 * fill in texts, while ShowNews, Sparkle and ClearDust change what moves. The room kept below the
 * table is shared through _foot: ShowNews writes it, and the handler for a turned window reads it.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Standings;

internal sealed class GroupView
{
    private const float HeadHeight = 96, FootHeight = 152, NewsHeight = 78, ZoneWidth = 316;

    // Closed, since the table is let out of its edges for a moment.
    private static readonly PanelStyle s_bar = new(0, Color.Lerp(Theme.Colors.Night, Theme.Colors.SkyDeep, 0.35f), Theme.Colors.Night) { Rim = 0.2f, Shadow = 10 };

    private static readonly PanelStyle s_slot = new(20, Theme.Colors.Ink.WithAlpha(0.45f), Theme.Colors.Ink.WithAlpha(0.25f)) { Hollow = 0.3f };

    public readonly GroupScoreList Scores;
    /// <summary>
    /// The clipping of the list's own scroller. While it is off, rows can be seen outside the
    /// table; ClearDust turns it on again.
    /// </summary>
    public readonly Mask Masking;

    /// <summary>What remains of a row whose name tag is on its way.</summary>
    public readonly SceneObject Slot;

    public readonly Image Flash;
    public readonly Image LeftPuff;
    public readonly Image RightPuff;
    public readonly Confetti Stars;
    public readonly SceneObject TimeGlow;

    /// <summary>What the match has brought, as long as it isn't counted yet.</summary>
    public readonly Shutter RankDelta;
    /// <summary>
    /// Shares the place of the badge, so the badge's shutter covers it too.
    /// </summary>
    public readonly Image Glow;
    public readonly Label DeltaText;

    /// <summary>Everything that leads on from here.</summary>
    public readonly Shutter NextShutter;

    public readonly Button Continue;
    public readonly Button Divisions;
    public readonly Button GlobalScores;
    public readonly AudioSource Rise;
    public readonly AudioSource Fall;

    private readonly GroupScoreHeader _header;
    private readonly SceneObject _table;
    private readonly SceneObject _news;
    private readonly Label _climb;
    /// <summary>
    /// Sits on the right of the news line and takes room from _climb, which is why WriteNews sets
    /// both together.
    /// </summary>
    private readonly SceneObject _zone;

    // What the table leaves free below it.
    private float _foot = FootHeight;

    /// <summary>
    /// The order of adding decides what covers what: the table comes before the bars, so they hide
    /// rows that leave its edges, and the news come before the foot, so they can wait behind it.
    /// </summary>
    public GroupView(SceneObject screen)
    {
        _table = screen.AddGroup("Table");
        Scores = TeamSide.AddColumn(_table, TeamPose.Lined, air: 22).AddGroupScores("Scores");
        // A list without a scroller fails here at once, not later when its rows should leave the
        // edges.
        Masking = Scores.myScroller?.Edges ?? throw new InvalidOperationException("The table has no edges.");
        Scores.myScroller?.HideBar();
        // Slot, dust and stars belong to the scrolled content, so they move along with the rows.
        var content = Scores.contentPanel.Object;
        Slot = content.AddPanel("Slot", s_slot).Row(0, Scores.itemSize.Y - 12, 102, 32).Object;
        Flash = AddDust(content, "Flash", "burst", new Vector2(0.5f), new Vector2(690, 300));
        // Both blow away from the name tag: the right one is the same picture, mirrored.
        LeftPuff = AddDust(content, "Left puff", "puff", Anchor.Right, new Vector2(190, 150));
        RightPuff = AddDust(content, "Right puff", "puff", Anchor.Right, new Vector2(190, 150));

        Stars = content.AddConfetti("Stars", static stars =>
        {
            // The ready look goes first, so that the values below win over it.
            ConfettiLooks.Sparks(stars);
            stars.ovalArea = false;
            // Glints start on the border of a rectangle, round the name tag instead of across it.
            stars.outlineOnly = true;
            stars.emissionArea = new Vector2(300, 44);
            // Nothing is sent out until Sparkle starts it.
            stars.emissionEnabled = false;
            (stars.initalSpeed, stars.maxSize, stars.maxLifetime) = (420, 46, 1.2f);
        });
        Stars.Object.At(Anchor.Top, 0, 0, 10, 10);

        var head = screen.AddPanel("Head", s_bar).Object;
        // As tall as foot and news together, 152 + 78 = 230, so that when fully risen it still
        // reaches the bottom edge and shows its upper 78 above the foot.
        _news = AddBar(screen, "News", FootHeight + NewsHeight);
        // Hangs from the top of the bar, in the part that the foot leaves visible: 12 + 62 = 74 of
        // 78.
        var news = _news.AddGroup("Line").At(Anchor.Top, 0, -12, 672, 62);
        _climb = news.AddLabel("Climbed", "", Theme.Texts.Title with { Size = 44, MostLines = 1, Smallest = 24 });
        _climb.Color = Theme.Colors.Sun;
        _zone = news.AddPanel("Zone", Theme.Panels.Glass).At(Anchor.Right, 0, 0, ZoneWidth, 60).Object;
        _zone.AddLabel("Text", LocMan.Get("SCORES_PROMOTION_ZONE"), Theme.Texts.Caption with { Size = 28, MostLines = 1, Smallest = 18 }).Fill(62, 4, 18, 8);
        _zone.AddImage("Arrow", DataWrangler.GetSprite("Pictures/ladder/way")).Centered(Anchor.Left, 16, 0, 42, 42).Color = Theme.Colors.Grass;
        AddBar(screen, "Foot", FootHeight);
        var title = screen.AddLabel("Title", LocMan.Get("GROUP_STANDINGS"), Theme.Texts.Title with { Size = 52, Smallest = 30 });
        var division = screen.AddGroup("Division");
        _header = division.AddLargeColumn().AddGroupHeader("Header").Fill(40, 0, ScreenFrame.Margin, 0);
        // Head, title, division and table get their places here, so a new part that depends on the
        // window's shape belongs here too.
        screen.WhenTurned(isWide =>
        {
            var (top, margin) = isWide ? (ScreenFrame.Margin, ScreenFrame.Margin) : (HeadHeight, 0);
            var height = GroupScoreHeaderLayout.Height * (isWide ? ScreenFraming.ColumnScale : 1);
            division.Row(top, height, 0, margin);
            // In a tall window the title takes 10 to 82 and so ends above the division, which
            // starts at HeadHeight, 96.
            title.Row(isWide ? top : 10, isWide ? height : 72, 24, 24);
            // Above the table and the team, or above each other.
            (division.Rect.AnchorMax, title.Object.Rect.AnchorMin) = isWide ? (new Vector2(0.5f, 1), new Vector2(0.5f, 1)) : (Anchor.TopRight, Anchor.TopLeft);
            // Starts 10 above the screen and so ends at top + height + 18, exactly where the table
            // begins. Change both together.
            head.Row(-10, top + height + 28);
            // Uses _foot and not FootHeight, so that turning the window while the news are up
            // doesn't push the table behind them.
            _table.Rect.Stretch(0, _foot, margin, top + height + 18);
        });
        // Clock reads _header, which must have been built by now.
        TimeGlow = Clock.AddPanel("Over", new PanelStyle(24, Theme.Colors.Berry.WithAlpha(0.5f), Theme.Colors.BerryDeep.WithAlpha(0.5f))).Object;
        // As the newest child it would cover its siblings; in second place it has just the first
        // one beneath it.
        TimeGlow.SiblingIndex = 1;

        var foot = screen.AddGroup("Foot").At(Anchor.Bottom, 0, 20, 672, 112);
        // Meanwhile nothing can be pressed, so nothing looks like it.
        var next = foot.AddGroup("Next");
        Divisions = AddSmallButton(next, IconSet.Crown, "DIVISIONS_TITLE", Theme.Buttons.Normal).At(Anchor.Left, 0, 0, 124, 112);
        GlobalScores = AddSmallButton(next, IconSet.Trophy, "SCORES_WORLD", Theme.Buttons.Special).At(Anchor.Right, 0, 0, 124, 112);
        (RankDelta, Glow, DeltaText) = AddBadge(foot.AddGroup("Delta").Centered(Anchor.Center, 0, 0, 300, 112));
        // The middle button leaves (672 - 396) / 2 = 138 on either side, 14 more than a small
        // button needs.
        Continue = next.AddCustomButton("Continue", LocMan.Get("POST_CONTINUE"), Theme.Buttons.Hero).At(Anchor.Center, 0, 0, 396, 112);
        // One shutter on the group, so the three buttons come and go together.
        NextShutter = next.AddShutter();
        // Needs _news and _table, and brings both to their resting places.
        ShowNews(0);
        RankDelta.InstantHide();
        NextShutter.InstantShow();
        (Rise, Fall) = (screen.AddSound("standings-rise"), screen.AddSound("standings-fall"));
    }

    /// <summary>How long the round still lasts.</summary>
    public SceneObject Clock => _header.lblGroupTime.Object.Parent!;

    public Label Time => _header.lblGroupTime;

    public Label Status => _header.lblGroupStatus;

    /// <summary>
    /// The stars aren't among them: they are no single picture, and ClearDust stops them
    /// separately.
    /// </summary>
    public IEnumerable<Image> Dust => [Flash, LeftPuff, RightPuff];

    public void ShowDivision(Division division)
    {
        _header.divisionIcon.Sprite = DataWrangler.GetSprite("DataFiles/division-icons/" + division.DivisionIcon);
        _header.lblDivisionTitle.Text = LocUtil.GetDivisionName(division.DivisionName);
    }

    /// <param name="places">How many the user has climbed.</param>
    /// <param name="rises">Whether his new place would take him to the next division.</param>
    public void WriteNews(int places, bool rises)
    {
        _climb.Text = LocMan.Format("SCORES_CLIMBED", places);
        // With the zone shown, 316 + 16 = 332 of the line's 672 are kept free, and the text has
        // 340 left to shrink into.
        _climb.Fill(0, 0, rises ? ZoneWidth + 16 : 0, 0);
        _zone.SetActive(rises);
    }

    /// <summary>The news rise from behind the foot, and the table makes room.</summary>
    /// <param name="share">From 0 to 1.</param>
    public void ShowNews(float share)
    {
        // Halfway, at 0.5, the bar is 39 too low and its top is at 230 - 39 = 191, which is also
        // where the table then ends: 152 + 39.
        _news.Rect.AnchoredPosition = new Vector2(0, (share - 1) * NewsHeight);
        _table.Rect.OffsetMin = new Vector2(0, _foot = FootHeight + share * NewsHeight);
    }

    /// <summary>Glints round the name tag at this height: some while it climbs, many when it lands.</summary>
    public void Sparkle(float height, bool lands)
    {
        // 35 right of the middle is the middle of the slot, which leaves 102 free on its left and
        // 32 on its right: (102 - 32) / 2.
        Stars.emissionCenter = new Vector2(35, height);
        Stars.emissionInterval = lands ? 0.004f : 0.035f;
        // A landing starts anew even if stars are flying, and keeps those. While climbing,
        // repeated calls just move the source, since restarting each time would disturb the
        // stream.
        if (lands) Stars.RestartEmission(60, clear: false);
        else if (!Stars.Object.ActiveSelf) Stars.RestartEmission();
    }

    /// <summary>Nothing flies, and the table keeps to its edges.</summary>
    public void ClearDust()
    {
        Masking.Enabled = true;
        Stars.Kill();
        // Clear but still in place, the same state in which AddDust leaves them.
        foreach (var image in Dust) image.Color = Color.White.WithAlpha(0);
    }

    private static SceneObject AddBar(SceneObject screen, string name, float height)
    {
        // Width 0 between anchors that are then spread to both lower corners makes the bar as wide
        // as the screen.
        var bar = screen.AddPanel(name, s_bar).At(Anchor.Bottom, 0, 0, 0, height).Object;
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        return bar;
    }

    /// <summary>
    /// The pivot is the point that stays put when a picture is scaled: the middle for the flash,
    /// the right edge for the puffs. Aspect is given up so that they can be stretched.
    /// </summary>
    private static Image AddDust(SceneObject content, string name, string picture, Vector2 pivot, Vector2 size)
    {
        var image = content.AddImage(name, DataWrangler.GetSprite("Pictures/ladder/" + picture)).At(Anchor.Top, 0, 0, size.X, size.Y);
        (image.Object.Rect.Pivot, image.KeepsAspect, image.Color) = (pivot, false, Color.White.WithAlpha(0));
        return image;
    }

    private static CustomButton AddSmallButton(SceneObject foot, Icon icon, string text, ButtonStyle style)
    {
        var button = foot.AddCustomButton(icon.Name, style);
        // A style without a content part of its own gets icon and text directly on the button.
        var content = (button.Content ?? button.Object.Rect).Object;
        content.AddIcon(icon).At(Anchor.Top, 0, -8, 66, 66);
        content.AddLabel("Text", LocMan.Get(text), Theme.Texts.Caption with { Size = 22, MostLines = 1, Smallest = 14 }).At(Anchor.Bottom, 0, 8, 112, 30);
        return button;
    }

    private static (Shutter Shutter, Image Glow, Label Text) AddBadge(SceneObject place)
    {
        var shutter = place.AddShutter();
        // Added before the badge to lie behind it, and larger than their place of 300 by 112, so
        // that it shines out on all sides.
        var glow = place.AddImage("Glow", new Sprite(EffectArt.Spark)).Centered(Anchor.Center, 0, 0, 780, 380);
        glow.KeepsAspect = false;
        var badge = place.AddPanel("Badge", Theme.Panels.Glass with { Radius = 50 }).Object;
        badge.AddIcon(IconSet.Coin).At(Anchor.Left, 14, 0, 90, 90);
        return (shutter, glow, badge.AddLabel("Number", "", Theme.Texts.Title with { MostLines = 1, Smallest = 30 }).Fill(100, 8, 24, 10));
    }
}
