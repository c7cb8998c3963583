/*
 * Builds the tiles for packs once and then refreshes them from what it is given. The free pack and
 * the inbox share the first place, and ShowInbox decides which of them is seen. ShowQuest writes
 * the count of wins, while ShowTimes decides whether the winners' tile shows that count or a
 * clock. Countdowns are written as plain text, so ShowTimes must be called repeatedly for them to
 * move.
 */
using Zendria.Client.FrontEnd.Packs;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Home;

/// <summary>The packs of the front end's home: free ones, those for ten wins, what waits in the inbox, and the four slots.</summary>
internal sealed class PacksView
{
    private const float WideEdge = 18;

    private static readonly PanelStyle s_bar = new(4, Theme.Colors.Snow.WithAlpha(0.24f), Theme.Colors.Snow.WithAlpha(0.24f));
    private static readonly PanelStyle s_filledBar = new(4, Theme.Colors.Sun, Theme.Colors.SunDeep);

    private readonly SceneObject _freePlace;
    private readonly SceneObject _inboxPlace;
    private readonly PackButton _free;
    private readonly PackButton _winners;
    private readonly PackButton _inbox;
    private readonly SceneObject _count;
    private readonly Label _countText;
    private readonly SceneObject _quest;
    private readonly Label _won;
    /// <summary>
    /// One bar for each win that the pack needs, so the length is also the total that ShowQuest
    /// counts with.
    /// </summary>
    private readonly Panel[] _questBars;

    /// <param name="actions">Takes the buttons.</param>
    /// <param name="slots">Has nothing but the slots.</param>
    /// <param name="watchAds">Shows one.</param>
    public PacksView(SceneObject actions, SceneObject slots, Action watchAds)
    {
        // Holds two tiles of which ShowInbox turns on one and turns off the other.
        var first = actions.AddGroup("Free and inbox");
        (_freePlace, _inboxPlace) = (first.AddGroup("Free pack"), first.AddGroup("Inbox"));
        _free = new PackButton(_freePlace, "PLAY_FREE_PACK", PlayPanel.OnCollectRewards);
        _inbox = new PackButton(_inboxPlace, "PLAY_INBOX_PACK", PlayPanel.OnClaimPackFromInbox);
        // Stays ready for good: ShowInbox hides the whole tile while there is nothing to claim.
        _inbox.Show(ready: true);
        _count = _inboxPlace.AddPanel("Count", Theme.Panels.Badge).At(Anchor.TopRight, 8, 10, 60, 42).Object;
        _countText = _count.AddLabel("Text", "", Theme.Texts.Caption with { Size = 26 });

        _winners = new PackButton(actions.AddGroup("Winners' pack"), "PLAY_WINNERS_PACK", PlayPanel.OnCollectWinnersPack);
        _winners.Crown(IconSet.Crown);
        _quest = _winners.Waiting.AddGroup("Quest");
        _won = _quest.AddLabel("Won", "", Theme.Texts.Caption with { Size = 34, MostLines = 1, Smallest = 20 });
        var counted = _quest.AddLabel("Counted", LocMan.Get("PLAY_WIN_PACK_COUNTED"), Theme.Texts.Caption with { Size = 22, MostLines = 1, Smallest = 12 });
        var bars = _quest.AddRow("Bars", gap: 2);
        // Side by side in a tall window, below each other in a wide one, whose tiles are higher.
        _quest.WhenTurned(isWide =>
        {
            // A broader tile would move the two texts into each other.
            _quest.Rect.MostWidth = isWide ? float.PositiveInfinity : 170;
            _won.Align = counted.Align = isWide ? TextAlign.Left : TextAlign.Center;
            if (isWide)
            {
                _won.Row(22, 46, WideEdge, 4);
                counted.Row(66, 32, WideEdge, 4);
                bars.At(Anchor.BottomLeft, WideEdge, 28, 140, 14);
            }
            else
            {
                // The margins put both texts on one line: at the full width of 170 the count is
                // centred at 48 and its caption at 126.
                _won.Fill(0, 22, 74, 0);
                counted.Fill(86, 22, 4, 0);
                bars.At(Anchor.Bottom, 0, 14, 140, 14);
            }
        });
        _questBars = [.. Enumerable.Range(0, CardPack.WinsForWinnersPack).Select(i => bars.AddPanel($"Win {i + 1}", s_bar))];

        Ad = actions.AddCustomButton(IconSet.Play, Theme.Buttons.Special, watchAds).Wide(76);
        for (var i = 0; i < CardSlotManager.SlotCount; i++) slots.AddCardSlot($"Slot {i + 1}");
        // Turned on only once all the slots are in it.
        slots.SetActive(true);
    }

    /// <summary>Shows an ad for a reward.</summary>
    public Button Ad { get; }

    public void ShowQuest(int winsLeft)
    {
        // If ten wins are needed and three are left, won is 7: bars 0 to 6 are filled and the text
        // is 7/10. The argument should lie between 0 and the number of bars, since the text shows
        // the difference as it is.
        var won = _questBars.Length - winsLeft;
        for (var i = 0; i < _questBars.Length; i++) _questBars[i].Style = i < won ? s_filledBar : s_bar;
        _won.Text = $"{won}/{_questBars.Length}";
    }

    public void ShowTimes(IUserSession session)
    {
        // Only a pack that isn't ready needs a text: the time until the next one, or a notice when
        // the wait has no end.
        if (!_free.Show(session.FreeCardPackReady))
        {
            var next = session.NextFreeCardPackTime;
            _free.Text.Text = Countdown.IsEndless(next) ? LocMan.Get("PLAY_NO_STICKER_PACKS_AVAILABLE") : $"{LocMan.Get("PLAY_FREE_STICKERS_IN")}\n{Countdown.To(next)}";
        }
        if (_winners.Show(session.WinnerCardPackReady)) return;
        // A pack that isn't ready lacks either wins or time. With two wins remaining the quest is
        // shown and the clock hidden; with none remaining it is the other way round, and the text
        // below is filled. The two never show together, as both stand in the same tile.
        var hasWon = session.WinnerPackWinsRemaining < 1;
        _quest.SetActive(!hasWon);
        _winners.Text.Object.SetActive(hasWon);
        if (!hasWon) return;
        var time = session.NextWinnerCardPackTime;
        (_winners.Text.Text, _winners.Text.Style) =
            (Countdown.IsEndless(time) ? LocMan.Get("PLAY_NO_WINNERS_PACK_AVAILABLE") : Countdown.To(time), Theme.Texts.Caption with { Size = 26, MostLines = 3, Smallest = 13 });
    }

    /// <summary>What has come takes the place of what comes by itself.</summary>
    public void ShowInbox(IReadOnlyList<CardPack> packs)
    {
        // The first pack lends its picture, or a plain one stands in if its type has none. An
        // empty inbox keeps the old picture, as its tile is hidden just below.
        if (packs is [var next, ..]) _inbox.Picture = PackPictures.Of(next.CardPackType) ?? PackPictures.Plain;
        _inboxPlace.SetActive(packs.Count > 0);
        _freePlace.SetActive(packs.Count == 0);
        // The badge appears from two packs on; a single one goes without "x1".
        _count.SetActive(packs.Count > 1);
        _countText.Text = $"x{packs.Count}";
    }
}
