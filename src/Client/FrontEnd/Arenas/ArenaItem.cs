/*
 * Shows one arena as a card and decides what a press on it does. The list calls pullData, which
 * draws the arena's fixed texts if it has changed, and then one of three states: friendly, locked
 * or open. The states share the same parts, so each must set again what another may have changed.
 * OnPlayClick refuses, scrolls or enters through PlayPanel. A film can take the place of the
 * player's photograph, and ShowPlayer keeps the two from being seen together.
 */
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Input;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>The card of an arena: what it looks like, what is at stake, and whether the user may enter.</summary>
public sealed partial class ArenaItem : QovListItem<Arena>
{
    private const float LockedOpacity = 0.6f;

    private static readonly Color s_tooExpensive = new(1, 0.25f, 0.25f);

    /// <summary>
    /// What ShowArena last drew, so that texts and picture aren't made again at each pull.
    /// </summary>
    private Arena? _lastArena;
    private CaptainFilm? _film;

    /// <summary>After a match, where a press offers another one.</summary>
    public bool rematchMode { get; set; }

    /// <summary>A card that is only looked at.</summary>
    public bool justForShow { get; set; }

    /// <summary>Locked whatever the rating, until the card has been celebrated.</summary>
    public bool forceLocked { get; set; }

    private static IUserSession Session => Need(IUserSession.Current);

    /// <summary>
    /// Friendly arenas are told by a negative id.
    /// </summary>
    private bool IsFriendly => MyItem.ArenaId < 0;

    /// <summary>
    /// Goes by the highest rating ever held, so an arena once reached stays open when the rating
    /// falls: with a best of 500 and 450 now, one that asks for 480 is open. Without a score, 0
    /// counts.
    /// </summary>
    private bool IsOutOfReach => (Session.MyGlobalScore?.MaxRating ?? 0) < MyItem.MinRating;

    /// <summary>A press on the picture or the button.</summary>
    public void OnPlayClick()
    {
        // The order below matters: an arena out of reach gives its hint at the first press, while
        // an open one that is cut off is first brought into view and needs a second press to
        // enter.
        if (justForShow || rematchMode || !PlayPanel.canStartArena || UIManager.FindPanel<PlayPanel>("play") is not { } play) return;
        if (IsOutOfReach && App.Input.IsHeld(Key.LeftShift)) OnUnlock();
        else if (IsOutOfReach) Refuse(play.arenaCarousel);
        // Nobody pays for an arena that he hasn't seen whole.
        else if (play.arenaCarousel.IsCutOff(this)) play.arenaCarousel.SnapTo(MyIndex);
        else if (IsFriendly) PlayPanel.EnterFriendlyArena();
        else play.EnterArena(this);
    }

    // The hint is only readable where the whole card is seen.
    private void Refuse(ArenaCarousel carousel)
    {
        carousel.SnapTo(MyIndex);
        bouncer.Bounce();
    }

    protected override void pullData()
    {
        if (MyItem != _lastArena) ShowArena(_lastArena = MyItem);
        ShowPlayer(!forceLocked && !IsOutOfReach);
        // Friendly comes first, so neither forceLocked nor the rating can make such an arena look
        // locked.
        if (IsFriendly) ShowFriendly();
        else if (forceLocked || IsOutOfReach) ShowLocked();
        else ShowOpen(Session.Wallet.Has(MyItem.MatchPrice));
    }

    private void ShowArena(Arena arena)
    {
        arenaFullTitle.Text = LocMan.Translate(arena.ArenaName).ToUpperInvariant();
        arenaIcon.Sprite = DataWrangler.GetSprite("DataFiles/arena-icons/" + arena.ArenaIcon);
        txtRatingWin.Text = $"{LocMan.Get("ARENA_RATING_WIN")} {arena.MatchWinRating}";
        txtRatingLose.Text = $"{LocMan.Get("ARENA_RATING_LOSE")} {arena.MatchLoseRating}";
        txtWinPrize.Text = $"{LocMan.Get("ARENA_MONEY_PRIZE")} {Coins(arena.MatchMoneyRewards)}";
        ShowFee(arena);
        friendlyPanel.SetActive(IsFriendly);
        competitivePanel.SetActive(!IsFriendly);
        EntryFee.SetActive(!IsFriendly);
        BackFrame.Style = ArenaLook.FrameOf(arena);
    }

    private void ShowFee(Arena arena)
    {
        txtEntryFee.Text = arena.IsFree ? LocMan.Get("ARENA_FREE") : Coins(arena.MatchPrice);
        feeCoin.Object.SetActive(!arena.IsFree);
        // For a free arena the left margin mirrors the right one: an OffsetMax.X of -10 gives 10
        // on the left, which centres the text. Otherwise it starts at the coin's right edge.
        var amount = txtEntryFee.Object.Rect;
        // The text takes the coin's room.
        amount.OffsetMin = amount.OffsetMin with { X = arena.IsFree ? -amount.OffsetMax.X : feeCoin.Object.Rect.OffsetMax.X };
    }

    /// <summary>Shows the player alive instead of his photograph.</summary>
    public void StartFilm()
    {
        // The photograph is hidden on a locked card and while a film runs, so this also keeps a
        // second film from starting.
        if (!Player.Object.ActiveSelf || Hero is not { } player) return;
        // Two levels up is the group around the hopping one, so the film doesn't hop as well.
        _film = CaptainFilm.Add(Need(Player.Object.Parent?.Parent), side: -1);
        _film.At(Anchor.Bottom, 0, 0, ArenaCardLayout.FilmSize.X, ArenaCardLayout.FilmSize.Y)
            .Show(player, Session.TeamManager.Team, outcome: 1, isKnown: true);
        _film.React(outcome: 1);
        Player.Object.SetActive(false);
    }

    public void StopFilm()
    {
        if (_film is null) return;
        _film.Object.Destroy();
        // Must be null before ShowPlayer, which hides the photograph as long as there is a film.
        _film = null;
        ShowPlayer(!forceLocked && !IsOutOfReach);
    }

    // A different one in each arena.
    private TeamPlayer? Hero => Session.TeamManager.DefaultFormation.GetPlayerPosition((MyItem.ArenaId + 1) % Session.ServerRules.PlayerCount)?.Player;

    /// <summary>
    /// Without a hero for this arena nobody is shown. Hero counts through the formation: with 5
    /// players, arena 6 gets position (6 + 1) % 5 = 2.
    /// </summary>
    private void ShowPlayer(bool isOpen)
    {
        var player = isOpen ? Hero : null;
        Player.Object.SetActive(player is not null && _film is null);
        if (player is not null) Player.ShowBody(player);
    }

    private void ShowFriendly()
    {
        SetOpacity(1);
        lockIcon.Object.SetActive(false);
        btnArenaIcon.Interactable = true;
    }

    private void ShowLocked()
    {
        // Counted from the present rating, not the highest: 430 of 500 leaves 70 to collect.
        var missing = Math.Max(0, MyItem.MinRating - (Session.MyGlobalScore?.Rating ?? 0));
        // Until it is celebrated, an arena that has been reached looks locked, but nothing is missing.
        progressText.Text = IsOutOfReach ? $"{LocMan.Get("ARENA_COLLECT_1")} {missing:#,##0}" : LocMan.Get("ARENA_REACHED");
        lockIcon.InstantShow();
        buttonShutter.responds = false;
        progressShutter?.InstantShow();
        // Left on, so that a press on the picture can bring up the hint.
        btnArenaIcon.Interactable = true;
        SetOpacity(LockedOpacity);
        btnPlay.Object.SetActive(false);
        buttonGlow.SetActive(false);
    }

    private void ShowOpen(bool affordable)
    {
        lockIcon.Object.SetActive(false);
        btnPlay.Object.SetActive(true);
        // ShowLocked leaves this off, so it is on for InstantShow, and afterwards stays on only
        // while the fee can't be paid.
        buttonShutter.responds = true;
        buttonShutter.InstantShow();
        buttonShutter.responds = !affordable;
        if (affordable) progressShutter?.Object.SetActive(false);
        else progressShutter?.InstantHide();
        // Both ways in are closed together, so without the money no press reaches OnPlayClick from
        // picture or button.
        btnPlay.Interactable = btnArenaIcon.Interactable = affordable;
        txtEntryFee.Color = affordable ? Color.White : s_tooExpensive;
        buttonGlow.SetActive(affordable);
        SetOpacity(1);
    }

    /// <summary>
    /// Picture and button lie in separate groups; setting both here keeps them equally dim.
    /// </summary>
    private void SetOpacity(float opacity) => arenaOpacity.Alpha = buttonOpacity.Alpha = opacity;

    /// <summary>
    /// Groups the thousands and still writes a digit for nothing: 12500 has a separator after the
    /// 12, and 0 appears as 0.
    /// </summary>
    private static string Coins(List<IMoneyValue>? money) => $"{VorizaMoneyValue.GetCoinCount(money):#,##0}";
}
