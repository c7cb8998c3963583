/*
 * Builds the whole matchmaking screen in its constructor and offers MatchmakingPanel the parts to
 * fill and the shutters to open and close. Reset must run before each search, since the same view
 * serves one search after another and the reveal leaves it changed. During the reveal the panel
 * hides the arena's card with ShowArena, lets the letters grow with GrowVersus and, if the match
 * is slow to start, brings the button back with OfferCancel. The places of arena, prize and
 * letters are offsets from the middle of the screen.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Matchmaking;

/// <summary>The opponent's team above, the user's below, and between them what they play for. In a wide window they stand side by side.</summary>
internal sealed class MatchmakingView
{
    private const float ArenaWidth = 290, PrizePlace = -78, VersusPlace = 54;

    private static readonly Vector2 s_arenaPlace = new(0, -91);

    public readonly DivisionHeader Header;
    public readonly TeamStage Mine;
    public readonly TeamStage Other;
    public readonly Slam OtherTeam;
    public readonly Shutter Search;
    public readonly Shutter Finding;
    public readonly Shutter Found;
    public readonly ArenaItem Arena;
    public readonly Shutter Prize;
    public readonly Label PrizeAmount;
    public readonly Image PrizeCoin;
    public readonly Slam Versus;
    /// <summary>
    /// Index 0 belongs to the user and 1 to the opponent, as in Stands; SendStakes relies on this
    /// order.
    /// </summary>
    public readonly DezozTransfer[] Stakes;
    /// <summary>Beyond both edges of the screen.</summary>
    public readonly RectTransform[] Stands;

    public readonly Label Hint;
    public readonly Shutter Cancelling;
    public readonly Button Cancel;
    public readonly AudioSource FoundSound;

    public MatchmakingView(SceneObject screen)
    {
        StadiumBackground.Add(screen, 0);
        Other = new TeamStage(screen, "Opponent", isUpper: true, Color.Lerp(Theme.Colors.Berry, Theme.Colors.BerryDeep, 0.7f));
        Mine = new TeamStage(screen, "User", isUpper: false, Color.Lerp(Theme.Colors.Sky, Theme.Colors.SkyDeep, 0.6f));
        // Lies beside the opponent's team and not inside it, so that Reset can hide the team while
        // the search is seen in its place.
        var search = OpponentSearch.Add(Other.Team.Parent!, "Search").Object;
        search.WhenTurned(isWide => search.At(Anchor.Bottom, 0, isWide ? 240 : 60, 500, 300).Rect.LocalScale = new Vector3(isWide ? 1.9f : 1));
        Search = AddShutter(search);
        // This shutter leaves the size alone; the scale is set above by the window's shape, 1.9
        // when wide and 1 when tall.
        Search.animateWidth = Search.animateHeight = false;
        OtherTeam = Slam.Wrap(Other.Team, screen);
        Arena = AddArena(screen);
        var prize = screen.AddPanel("Prize", Theme.Panels.Glass with { Radius = 44 }).Centered(Anchor.Center, 26, PrizePlace, 270, 88).Object;
        PrizeCoin = prize.AddIcon(IconSet.Coin).Centered(Anchor.Left, -44, 0, 116, 116);
        PrizeAmount = prize.AddLabel("Amount", "", Theme.Texts.Title with { Size = 60, MostLines = 1, Smallest = 30 }).Fill(76, 0, 16, 10);
        prize.AddPanel("Caption", Theme.Panels.Pill).Centered(Anchor.Top, 12, 24, 130, 38).Object
            .AddLabel("Text", LocMan.Get("ARENA_MONEY_PRIZE"), Theme.Texts.CardTitle with { Size = 22, MostLines = 1, Smallest = 14 }).Fill(10, 2, 10, 4);
        Prize = AddShutter(prize);
        Versus = Slam.Add(screen, "Versus");
        Versus.Object.Centered(Anchor.Center, 0, VersusPlace, 420, 150);
        Versus.Object.AddLabel("Text", "VS", Theme.Texts.Title with { Size = 114 });
        Finding = AddCaption(screen, "Finding", "MATCHMAKING_FINDING");
        Found = AddCaption(screen, "Found", "MATCHMAKING_FOUND");
        Header = new DivisionHeader(screen);

        var foot = screen.AddGroup("Foot").At(Anchor.Bottom, 0, 18, TeamRibbonLayout.Size.X, 100).AddRow("Row", gap: 14);
        Hint = foot.AddPanel("Tip", Theme.Panels.Glass).Object.AddLabel("Text", "", Theme.Texts.OnColor with { Size = 23, MostLines = 3, Smallest = 17 }).Fill(22, 8, 22, 8);
        // Two groups, one in the other: the inner one opens and closes with the shutter, the outer
        // one holds the width of 210 in the row. Only when the outer one is switched off does the
        // tip get that width, which is why Reset and OfferCancel reach for the shutter's parent.
        var cancel = foot.AddGroup("Cancel").Wide(210);
        Cancel = cancel.AddGroup("Shown").AddCustomButton("Cancel", LocMan.Get("DLG_CANCEL"), Theme.Buttons.Danger);
        Cancelling = AddShutter(Cancel.Object.Parent!);
        // The tip takes the room.
        Cancelling.fullyHidden += () => cancel.SetActive(false);
        Stakes = [screen.AddCoinTransfer("Left stake"), screen.AddCoinTransfer("Right stake")];
        // The offset is -80 at the left edge and 80 at the right. With a width of 100, each stand
        // therefore ends 30 beyond its edge, and coins that start there come from out of sight.
        Stands = [.. new[] { Anchor.Left, Anchor.Right }.Select((edge, i) => screen.AddGroup("Stand").Centered(edge, i * 160 - 80, PrizePlace, 100, 100).Rect)];
        FoundSound = screen.AddComponent<AudioSource>(static source => (source.Clip, source.Group) = (DataWrangler.GetSound("Sounds/opponent-found"), "UI"));
    }

    /// <summary>As before the search: whatever the last one has shown is gone.</summary>
    public void Reset(bool canCancel)
    {
        OtherTeam.Hide();
        Versus.Hide();
        foreach (var shutter in new[] { Prize, Mine.Spotlight, Other.Spotlight, Found }) shutter.InstantHide();
        foreach (var shutter in new[] { Search, Finding, Cancelling }) shutter.InstantShow();
        // The last search may have ended with the button hidden and its group switched off, so the
        // group is set either way. In the introduction it stays off until OfferCancel.
        Cancelling.Object.Parent!.SetActive(canCancel);
        Mine.Mood.IsExcited = Other.Mood.IsExcited = false;
        ShowWholeCard(false);
        GrowVersus(0);
    }

    /// <summary>Once more, to whoever has an opponent but no match yet.</summary>
    public void OfferCancel()
    {
        // The group has to be active before the shutter opens, or the button would stay unseen
        // under an inactive parent.
        Cancelling.Object.Parent!.SetActive(true);
        Cancelling.Show();
    }

    /// <summary>The letters take the room of the caption above them.</summary>
    /// <param name="share">From 0 to 1.</param>
    public void GrowVersus(float share)
    {
        // Counted from the resting place and not from the present one, so repeated calls don't add
        // up: a share of 0 gives height 54 and scale 1, 0.5 gives 69 and 1.225, and 1 gives 84 and
        // 1.45.
        Versus.Object.Rect.AnchoredPosition = new Vector2(0, VersusPlace + 30 * share);
        Versus.Transform.LocalScale = new Vector3(1 + 0.45f * share);
    }

    /// <summary>Between the teams is only room for one thing: where they play, or for what.</summary>
    public void ShowArena(bool shown) => Arena.arenaOpacity.Alpha = shown ? 1 : 0;

    public void FitArena(RectTransform card) => Arena.LieLike(card, s_arenaPlace, ArenaWidth);

    /// <summary>While the search runs, the arena's card leaves room for the teams; on its way back it is complete.</summary>
    public void ShowWholeCard(bool whole)
    {
        // The reveal may have made the card transparent already; without this, a cancel after that
        // would send an invisible card back.
        ShowArena(true);
        foreach (var part in new[] { Arena.buttonOpacity.Object, Arena.competitivePanel.Parent, Arena.Player.Object.Parent }) part?.SetActive(whole);
    }

    private static ArenaItem AddArena(SceneObject screen)
    {
        var arena = screen.AddArenaCard("Arena");
        arena.Object.At(Anchor.Center, s_arenaPlace.X, s_arenaPlace.Y, ArenaCardLayout.Size.X, ArenaCardLayout.Size.Y);
        // The card is laid out at its full size and then scaled down to ArenaWidth, so its inner
        // proportions stay those of the normal card.
        arena.Object.Rect.LocalScale = new Vector3(ArenaWidth / ArenaCardLayout.Size.X);
        arena.justForShow = true;
        arena.arenaOpacity.CatchesPointer = false;
        return arena;
    }

    private static Shutter AddCaption(SceneObject screen, string name, string text)
    {
        var caption = screen.AddPanel(name, Theme.Panels.Pill).Object;
        // Finding and Found both get this place, so one has to be hidden before the other is
        // shown. In a tall window the centre lies 4 below the height of a team's stage, in a wide
        // one 330 below the top.
        caption.WhenTurned(isWide => caption.Centered(Anchor.Top, 0, isWide ? -330 : -TeamStage.Height - 4, 460, 60));
        caption.AddLabel("Text", LocMan.Get(text), Theme.Texts.CardTitle with { Size = 31, MostLines = 1 }).Fill(24, 4, 24, 6);
        return AddShutter(caption);
    }

    /// <summary>
    /// Each starts out shown; Reset, called from PrepareToShow, decides which of them are closed
    /// when the search begins.
    /// </summary>
    private static Shutter AddShutter(SceneObject element) => element.AddShutter(speed: 4, isShown: true);
}
