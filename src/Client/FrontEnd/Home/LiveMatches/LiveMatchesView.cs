/*
 * Builds the flag and the sheet with the list of running matches, then keeps both in step with the
 * data. The constructor creates everything once under the panel's object. After that, PlaceFlag
 * moves the flag between heading and screen as the room changes, and Show fills the list and sizes
 * its card. The panel wires the clicks of Flag and Close itself and calls PlaceFlag from
 * FollowLiveMatches.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Home.LiveMatches;

/// <summary>A flag above the arenas while others play, and the list that it opens.</summary>
internal sealed class LiveMatchesView
{
    private const float FlagTop = 238, FlagWidth = 142, FlagHeight = 58, Margin = 14;
    private const float CardTop = 110, ListTop = 104, ListBottom = 24, Gap = 16;

    private static readonly ButtonStyle s_flag = new(Theme.Colors.Berry, Theme.Colors.BerryDeep, 26, 4, 5) { Text = Theme.Texts.Caption with { MostLines = 1, Smallest = 14 } };

    public readonly CustomButton Flag;
    public readonly StadiumList List;
    public readonly Shutter Sheet;
    public readonly CustomButton Close;

    /// <summary>
    /// Both are kept for Show, where the height of the cover limits that of the card.
    /// </summary>
    private readonly RectTransform _room;
    private readonly SceneObject _card;

    public LiveMatchesView(PlayPanel panel)
    {
        var screen = panel.Object;
        Flag = screen.AddCustomButton("Live", s_flag);
        PlaceOnEdge();
        Flag.AddCaption(LocMan.Get("LIVE_BUTTON")).Fill(40, 2, 12, 2);
        var light = Flag.Content!.Object.AddPanel("Light", new PanelStyle(10, Theme.Colors.Snow, Theme.Colors.Snow)).Centered(Anchor.Left, 18, 1, 18, 18).Object;
        light.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale, pulse.speed) = (new Vector3(0.6f), new Vector3(1.1f), 4));

        var cover = screen.AddGroup("Live matches");
        cover.AddCatcher("Shade").Color = Theme.Colors.Night.WithAlpha(0.6f);
        var card = cover.AddColumn().AddPanel("Card", Theme.Panels.Ribbon).Object;
        (_room, _card) = (cover.Rect, card);
        card.AddLabel("Title", LocMan.Get("LIVE_TITLE"), Theme.Texts.Heading with { MostLines = 1 }).Row(20, 64, 100, 100);
        Close = card.AddCustomButton(IconSet.Close, Theme.Buttons.Danger).At(Anchor.TopRight, 12, 16, 86, 86);
        var empty = card.AddLabel("Empty", LocMan.Get("LIVE_EMPTY"), Theme.Texts.Caption with { Size = 30 }).Fill(40, 40, 40, 90).Object;
        List = card.AddList<StadiumList, MatchInProgress?>("Matches", list =>
        {
            // A row needs the panel from the start: its tap does nothing while parentPanel is
            // null.
            list.listItemTemplate = new Template("Match", row => row.AddComponent<MatchStadiumController>(match => match.parentPanel = panel));
            (list.itemSize, list.vSpacing, list.paddingRight) = (new Vector2(0, MatchCard.Height), Gap, 20);
            list.emptySign = empty.AddShutter(speed: 3, grows: false);
        }).Fill(20, ListBottom, 14, ListTop);
        Sheet = cover.AddShutter(grows: false);
        cover.SetActive(false);
    }

    /// <summary>In the heading where there is room for it, else over the edge of the arenas.</summary>
    public void PlaceFlag(SceneObject headRoom, SceneObject screen)
    {
        var fits = headRoom.Rect.Rect.Width >= FlagWidth;
        // After the other buttons in a wide window, before them in a tall one.
        var (place, side) = !fits ? (screen, Anchor.TopRight) : (headRoom, Flag.App.Graphics.IsWide ? Anchor.Left : Anchor.Right);
        // PlaceFlag is called again and again, so it leaves early while parent and side are still
        // right. The pivot tells the side, since the flag is placed by its anchor.
        if (Flag.Object.Parent == place && Flag.Object.Rect.Pivot == side) return;
        Flag.Object.SetParent(place, keepWorld: false);
        if (fits)
        {
            Flag.At(side, 0, 0, FlagWidth, FlagHeight);
            return;
        }
        PlaceOnEdge();
        // Behind the list that it opens.
        Flag.Object.SiblingIndex = Sheet.Object.SiblingIndex;
    }

    public void Show(IReadOnlyCollection<MatchInProgress> matches)
    {
        // The list is set even when it is empty, so that an open sheet loses the matches that have
        // ended.
        Flag.Object.SetActive(matches.Count > 0);
        List.Set(matches);
        // No longer than its list.
        var height = ListTop + Math.Max(1, matches.Count) * (MatchCard.Height + Gap) - Gap + ListBottom;
        // Three matches need three cards plus 160: 104 above them, two gaps of 16 between them and
        // 24 below. The gap taken off is the one after the last card. Without matches the height
        // of one card remains for the notice. A longer list is cut to what the room leaves above
        // the tab bar.
        _card.Row(CardTop, Math.Min(height, _room.Rect.Height - CardTop - TabBarLayout.Height - 40), ScreenFrame.Margin, ScreenFrame.Margin);
    }

    /// <summary>
    /// Shared by the constructor and PlaceFlag, so that the flag has a place before the heading is
    /// first measured.
    /// </summary>
    private void PlaceOnEdge() => Flag.At(Anchor.TopRight, -Margin, -FlagTop, FlagWidth, FlagHeight);
}
