/*
 * Shows the screen after a match, from a record made up here. Build puts the record into the
 * session before the hub is built, and Script checks that the rematch button fits the way the
 * match ended. Derived pages change the goals, the reason for an abort, the ratings or the
 * snapshot; margin and rewards follow from these.
 */
using Zendria.Client;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.Metagame;
using Zendria.Core.Foundation.Machine;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Play;

/// <summary>A match that was won. Others show another result.</summary>
internal class PostMatchPage : IGalleryScene
{
    public virtual string Name => "Screens/PostMatch, won";

    /// <summary>The user's goals and his opponent's.</summary>
    protected virtual (int Own, int Other) Goals => (3, 1);

    /// <summary>
    /// Unknown stands for a match played to its end: it is not marked as terminated, and a rematch
    /// is expected.
    /// </summary>
    protected virtual AbortReason AbortReason => AbortReason.Unknown;

    protected virtual int[] Ratings => [412, 398];

    /// <summary>
    /// Called after the goals are set and before the margin is taken, so a change to the score
    /// still counts.
    /// </summary>
    protected virtual void Change(MatchSnapshot match) { }

    private static PostMatchPanel Screen => UIManager.instance!.Object.GetComponentInChildren<PostMatchPanel>()!;

    public void Build(Scene scene)
    {
        scene.Add("Texts").AddComponent<Client.Services.Localisation.LocMan>();
        scene.Add("Opener").AddComponent<Hub.CurtainOpener>();
        var session = SampleSession.Open(scene);
        session.PlayedMatches.Add(Record(session));
        HubLayout.BuildFrontEnd(scene, static hub => hub.AddScreen<PostMatchPanel>("login", layer: 1));
    }

    public void Script(GalleryScript script)
    {
        Hub.CurtainOpener.WaitForIt(script);
        var isOffered = AbortReason == AbortReason.Unknown;
        // The button's state means something only once the arena item is visible, so both are
        // asked for together.
        script.Until("it is said whether there can be a rematch", () =>
            Screen.arenaItem.Object.ActiveInHierarchy && Screen.arenaItem.btnPlay.Interactable == isOffered);
    }

    private MatchInfo Record(SampleSession session)
    {
        var arena = session.Metagame.Arenas[1];
        var match = new MatchSnapshot(
            session.ServerRules, session.Team, session.TeamManager.DefaultFormation, StaticData.launchTeamAway, StaticData.launchTeamAwayFormation);
        (match.HomeScore, match.AwayScore) = Goals;
        Change(match);
        // Seen from the home side, which is the user's: 3:1 gives 1, 2:2 gives 0 and 1:4 gives -1.
        // If the opponent has left, the user wins whatever the score.
        var margin = AbortReason == AbortReason.AwayDisconnected ? 1 : Math.Sign(match.HomeScore - match.AwayScore);
        // Rewards go home side first, and the other side gets the negated margin. The deadline for
        // a rematch is 90 seconds after Build.
        return new()
        {
            ID = "sample", AbortReason = AbortReason, Terminated = AbortReason != AbortReason.Unknown, MySide = UserSide.Home, Origin = MatchMakingOrigin.Arena, Arena = arena, Snapshot = match, Processed = true,
            Rewards = [Earn(arena, margin), Earn(arena, -margin)], PreMatchRating = Ratings, PreMatchWallet = session.Wallet.CopyFunds(),
            StartingPrizePool = (int)VorizaMoneyValue.GetCoinCount(arena.MatchMoneyRewards), RematchDeadline = CoreClock.UtcNow.AddSeconds(90),
        };
    }

    /// <summary>
    /// A win earns the whole prize, a draw a third and a defeat nothing, so 300 coins become 300,
    /// 100 or 0. The 3.0 keeps the division from being done in integers, which would give 0. Rating
    /// goes up, stays or goes down likewise, and only a win brings a pack.
    /// </summary>
    private static VorizaMatchRewards Earn(Arena arena, int outcome) => new()
    {
        Outcome = outcome, RewardMoney = VorizaMoneyValue.Multiply(arena.MatchMoneyRewards, outcome > 0 ? 1 : outcome == 0 ? 1 / 3.0 : 0),
        RewardExp = outcome > 0 ? arena.MatchWinRating : outcome == 0 ? 0 : -arena.MatchLoseRating,
        CardPack = outcome > 0 ? new() { CardPackType = CardPackType.Rare } : null,
    };
}
