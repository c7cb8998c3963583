/*
 * Draws one entry of a list of leagues, either as a title or as a button with the league's data.
 * AddList sets up the list, whose template gives each row a LeagueNameItem. The constructor builds
 * both faces; afterwards ShowTitle picks which one is visible, and ShowLeague and ShowPlayers fill
 * the league's. Status and Description are public, since nothing here sets them after creation.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A league's cup and name, how long its phase goes on, and at the right who is in.</summary>
internal sealed class LeagueRowView
{
    public const float Height = 124;

    private const float LeastWidth = 640, IconSize = 92, Left = 118, Right = 184, PlayersWidth = 120, PlayersMiddle = 74;

    public readonly Image Status;
    public readonly Label Description;

    private static readonly ButtonStyle s_other = new(Theme.Panels.Row, Theme.Panels.RowChosen);
    /// <summary>
    /// Both panels are the chosen one, so an own league stands out all the time.
    /// </summary>
    private static readonly ButtonStyle s_own = new(Theme.Panels.RowChosen, Theme.Panels.RowChosen);

    private readonly CustomButton _league;
    private readonly Label _name;
    private readonly Image _lock;
    private readonly Image _playerIcon;
    private readonly Label _playerCount;
    private readonly Label _playerCaption;
    private readonly SceneObject _title;
    private readonly Label _titleText;

    public LeagueRowView(SceneObject row, Action onClick)
    {
        _title = row.AddPanel("Title", Theme.Panels.Ribbon).Fill(0, 6, 0, 36).Object;
        _titleText = _title.AddLabel("Text", "", Theme.Texts.Heading with { Size = 36, MostLines = 1 }, TextAlign.Left).Fill(24, 8, 24, 10);
        _league = row.AddCustomButton("League", s_other, onClick);
        var face = _league.Content!.Object;
        face.AddIcon(IconSet.Trophy).Centered(Anchor.Left, 14, 3, IconSize, IconSize);
        _name = face.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 32 }, TextAlign.Left).Row(11, 56, Left, Right);
        Status = face.AddImage("Status", null).At(Anchor.TopLeft, Left, -68, 34, 34);
        // The left edge of 160 clears the status picture, which ends at 118 + 34 = 152.
        Description = face.AddLabel("Description", "", Theme.Texts.Strong with { Size = 24, Smallest = 16, MostLines = 1 }, TextAlign.Left).Row(66, 38, Left + 42, PlayersWidth + 26);
        _lock = face.AddIcon(IconSet.Lock).At(Anchor.TopRight, -128, -16, 48, 48);
        // Gets its place only in ShowPlayers, as does the count, because their layout depends on
        // whether anybody can still join.
        _playerIcon = face.AddIcon(IconSet.Friends);
        _playerCount = face.AddLabel("Players", "", Theme.Texts.Number with { Size = 28, MostLines = 1, Smallest = 18 });
        _playerCaption = face.AddLabel("Free", "", Theme.Texts.Strong with { Size = 20, MostLines = 1, Smallest = 14 })
            .At(Anchor.BottomRight, PlayersWidth / 2 - PlayersMiddle, 11, PlayersWidth, 24);
    }

    /// <summary>Leagues in rows, with titles between them. It fills its place.</summary>
    public static LeagueList AddList(SceneObject place, Shutter? emptySign = null) => place.AddList<LeagueList, LeaguesPanel.LeagueContainer>("Leagues", list =>
    {
        (list.listItemTemplate, list.itemSize, list.vSpacing) = (new Template("League", static row => row.AddComponent<LeagueNameItem>()), new Vector2(0, Height), 10);
        (list.fitsColumns, list.leastWidth) = (true, LeastWidth);
        // The list is stretched past its place by this margin on both sides, and the padding
        // brings the rows back in line.
        list.paddingLeft = ScreenFrame.Margin;
        list.paddingRight = ScreenFrame.Margin;
        list.paddingTop = 6;
        list.paddingBottom = 16;
        (list.trackVisiblity, list.emptySign) = (true, emptySign);
    }).Fill(-ScreenFrame.Margin, 0, -ScreenFrame.Margin, 0);

    /// <summary>With a title the row is nothing but that.</summary>
    public void ShowTitle(string? title)
    {
        _titleText.Text = title ?? "";
        // Null and empty both mean a league: exactly one of the two faces is active after this.
        _title.SetActive(!string.IsNullOrEmpty(title));
        _league.Object.SetActive(string.IsNullOrEmpty(title));
    }

    public void ShowLeague(SimplePrivateLeague league, bool isOwn)
    {
        _league.Style = isOwn ? s_own : s_other;
        _name.Text = LocMan.Translate(league.LeagueName);
        _lock.Enabled = league.Protected;
    }

    /// <param name="joined">How many are in.</param>
    /// <param name="free">How many more can join, while anybody can. Two numbers alone would be read as so many of so many.</param>
    /// <param name="color">Tints it.</param>
    public void ShowPlayers(int joined, int? free, Color color)
    {
        // Zero free places still count as open and read as 12/0; only null drops the second number
        // and the caption.
        var isOpen = free != null;
        (_playerCount.Text, _playerCount.Color, _playerIcon.Color) = (isOpen ? $"{joined}/{free}" : $"{joined}", color, color);
        _playerCaption.Text = isOpen ? LocMan.Format("LEAGUE_PLACES", joined, free) : "";
        var (size, top, foot) = isOpen ? (46, 8, 31) : (60, 10, 14);
        // Icon, count and caption share a middle 74 from the right edge: an open league's icon of
        // 46 is put at 23 - 74 = -51 and so spans 51 to 97.
        _playerIcon.At(Anchor.TopRight, size / 2 - PlayersMiddle, -top, size, size);
        _playerCount.At(Anchor.BottomRight, 46 - PlayersMiddle, foot, 92, 40);
    }
}
