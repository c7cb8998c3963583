/*
 * Fills the strip, lays section titles over it and scrolls it to the player who matters.
 * RefreshLineup hands the items to the list; OnLineupItemsCreated then needs the finished tiles to
 * link them to the panel and measure the sections. UpdateLineupLayout stores where the sections
 * start and how wide they are, and UpdateLineupScroll reads that, so the layout must come first.
 * FocusStrip just sets a countdown, which ScrollToFocus uses up step by step.
 */
namespace Zendria.Client.FrontEnd.Lineup;

// The squad in the strip: the players on the pitch, the bench, and cards of kinds that are still missing.
public sealed partial class TeamEditPanel
{
    /// <summary>
    /// These number the sections in the title, separator and measuring arrays alike, in the order
    /// in which they stand in the strip.
    /// </summary>
    private const int Sections = 4, OnPitch = 0, OnBench = 1, Cards = 2, More = 3;
    private const float TitleMargin = 25, FocusMargin = 24, FocusStep = 0.05f;

    /// <summary>
    /// The first tile of a section; null means that the section is empty and its title hidden.
    /// </summary>
    private readonly RectTransform?[] _lineupTitleAnchors = new RectTransform?[Sections];
    private readonly float[] _lineupTitleStarts = new float[Sections];
    private readonly float[] _lineupTitleSpans = new float[Sections];
    private bool _scrollToFocus;
    private float _scrollToFocusTime;

    // Negative when the strip has moved to the left.
    private float Scrolled => Strip.List.contentPanel.AnchoredPosition.X;

    public void RefreshLineup()
    {
        var (team, formation, rules) = (Need(myTeam), Need(myFormation), Need(myRules));
        // The order matters: the layout knows a section by its first tile and its count, so the
        // tiles of one section must stand together.
        var lineup = new List<LineupItem>();
        for (var slot = 0; slot < rules.PlayerCount; slot++)
            if (formation.GetPlayerPosition(slot)?.Player is { } player) lineup.Add(new LineupItem(player));
        lineup.AddRange(team.Players.Where(player => !formation.IsPlayerInFormation(player)).Select(static player => new LineupItem(player)));
        // A card is shown if nobody in the squad is of its kind and the rules know that kind. A
        // second player of a kind changes nothing here.
        var kinds = team.Players.Select(static player => player.Type.Tag).ToHashSet();
        lineup.AddRange(Session.Inventory.PlayerStickers.Values
            .Where(card => card.Item.MetaData.GetValueOrDefault("tag") is { } tag && !kinds.Contains(tag) && rules.GetPlayerType(tag) is not null)
            .Select(static card => new LineupItem(card)));
        Strip.List.listSuffix = UIManager.HasPanel("store-list") ? [Strip.BuyMore.Object] : [];
        Strip.BuyMore.Object.SetActive(false);
        Strip.BuyMore.Interactable = PlayerInfoController.CanBuyMore;
        Strip.List.Set(lineup);
    }

    /// <summary>A player's number has changed: his shirt looks different.</summary>
    public void RefreshPortrait(TeamPlayer player)
    {
        foreach (var tile in Tiles.Where(tile => tile.MyItem.teamPlayer == player)) tile.RefreshData();
    }

    public void OnLineupItemsCreated()
    {
        foreach (var tile in Tiles.Cast<LineupItemController>()) tile.teamPanel = this;
        UpdateLineupLayout();
        UpdateLineupScroll();
        UpdatePortraitSelections();
    }

    public void UpdateLineupLayout()
    {
        Strip.FitRoom();
        Strip.TitleScroll.Content.SetWidth(Strip.List.contentPanel.Rect.Width);
        // Count keeps the first tile it meets, so anchors from the last layout would otherwise
        // stay.
        Array.Clear(_lineupTitleAnchors);
        Span<int> counts = stackalloc int[Sections];
        foreach (var tile in Tiles.Cast<LineupItemController>()) Count(tile.realPlayer ? tile.inLineup ? OnPitch : OnBench : Cards, tile.Object.Rect, counts);
        if (Strip.List.listSuffix is [var end, ..]) Count(More, end.Rect, counts);
        for (var i = 0; i < Sections; i++)
        {
            Strip.Titles[i].Object.SetActive(_lineupTitleAnchors[i] is not null);
            Strip.Separators[i]?.SetActive(_lineupTitleAnchors[i] is not null);
            if (_lineupTitleAnchors[i] is not { } anchor) continue;
            // With an anchor at 300 the title starts at 305 and the separator stands at 295; three
            // tiles of 100 give a span of 300.
            _lineupTitleStarts[i] = anchor.AnchoredPosition.X + 5;
            _lineupTitleSpans[i] = counts[i] * Strip.List.itemSize.X;
            if (Strip.Separators[i] is { } separator) PlaceAt(separator.Rect, _lineupTitleStarts[i] - 10);
        }
    }

    /// <summary>A title rides with its section, but stops at the left edge until the section's end pushes it out.</summary>
    public void UpdateLineupScroll()
    {
        for (var i = 0; i < Sections; i++)
        {
            if (_lineupTitleAnchors[i] is null) continue;
            var title = Strip.Titles[i].Object.Rect;
            // Take start 305, span 300 and a title 80 wide. Scrolled by -400, x is 425 and the
            // title stands at 25, the left margin. By -600, x would be 625, but the section's end
            // holds it at 550, and the title slides out to -50.
            var x = Math.Max(_lineupTitleStarts[i], TitleMargin - Scrolled);
            x = Math.Min(x, _lineupTitleStarts[i] + _lineupTitleSpans[i] - title.Rect.Width + TitleMargin);
            PlaceAt(title, Scrolled + x);
        }
    }

    public void UpdatePortraitSelections()
    {
        foreach (var tile in Tiles.Cast<LineupItemController>())
        {
            tile.UpdateSelection(activePlayer, swapMode: false);
            // During a swap this also takes the highlight from the players on the pitch.
            if (_swapMode && tile.inLineup) playerWrangler.Get(tile.MyItem.teamPlayer!)?.Highlighted = false;
        }
    }

    private void Count(int section, RectTransform place, Span<int> counts)
    {
        _lineupTitleAnchors[section] ??= place;
        counts[section]++;
    }

    private static void PlaceAt(RectTransform rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    /// <summary>
    /// Allows one second of scrolling; asking again starts the second anew.
    /// </summary>
    private void FocusStrip() => (_scrollToFocus, _scrollToFocusTime) = (true, 1);

    /// <summary>Where the active player's partners begin: whoever plays looks for one on the bench first.</summary>
    private LineupItemController? FindPartners()
    {
        var partners = Tiles.Cast<LineupItemController>().Where(static tile => tile.swapAnim).ToList();
        var plays = myFormation?.IsPlayerInFormation(activePlayer) == true;
        // If the active player plays, a tile outside the line-up is wanted, and the other way
        // round; failing that, any partner will do.
        return partners.Find(tile => tile.inLineup != plays) ?? partners.FirstOrDefault();
    }

    // Brings the active player's tile into sight, or those of all who could take his place.
    private void ScrollToFocus()
    {
        _scrollToFocusTime -= App.Clock.Delta;
        // The countdown also ends a search that can't succeed: a tile near either end may stay out
        // of range however far the strip is scrolled.
        _scrollToFocus = _scrollToFocusTime > 0;
        if (activePlayer is null) return;
        if ((_swapMode ? FindPartners() : Tiles.FirstOrDefault(tile => tile.MyItem.teamPlayer == activePlayer)) is not { } focus)
        {
            _scrollToFocus = false;
            return;
        }
        var place = Scrolled + focus.Object.Rect.AnchoredPosition.X;
        // In a swap the first partner must come near the left edge, so that those after him are
        // seen too. With tiles of 100 and a strip of 600 he has to lie between 24 and 124;
        // otherwise 24 to 476 is enough.
        var last = _swapMode ? FocusMargin + Strip.List.itemSize.X : Strip.Portraits.Object.Rect.Rect.Width - FocusMargin - Strip.List.itemSize.X;
        var step = place < FocusMargin ? -FocusStep : place > last ? FocusStep : 0;
        if (step == 0) _scrollToFocus = false;
        else Strip.Portraits.HorizontalPosition = Math.Clamp(Strip.Portraits.HorizontalPosition + step, 0, 1);
    }
}
