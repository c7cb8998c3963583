/*
 * Hands out packs that are free, won or waiting in the inbox, and rewards watched ads. The static
 * claim methods look at the session and either give PackClaim.Start a request and a way to open
 * the pack, or show why there is none yet. An ad runs from OnWatchAds through the events of
 * adsManager to OnAdWatched, which asks the session for the reward. BindAds has to run before the
 * first ad, or nobody hears how it ended.
 */
using Zendria.Client.FrontEnd.Packs;
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Home;

// Packs that come by themselves, and what an ad is worth. The slots look after themselves.
public sealed partial class PlayPanel
{
    /// <summary>Where the ads come from.</summary>
    public AdsManager adsManager => field ??= Object.AddComponent<AdsManager>();

    private static IUserSession? PackSession => IUserSession.Current;

    private PacksView Packs => field ??= new(Actions, PackSlots, OnWatchAds);

    public void UpdateSpecialPacks() => Packs.ShowInbox(PackSession?.CardSlots.SpecialCardPacks ?? []);

    public static void OnCollectRewards()
    {
        // Without a session the button does nothing, not even a message.
        if (PackSession is not { } session) return;
        if (session.FreeCardPackReady) PackClaim.Start(CardPackType.Unknown, answer => session.RequestFreeCardPack(answer), static pack => OpenPlain(pack, RewardsPanel.RewardMode.FreeStickerPack));
        else ShowMessage("PLAY_FREE_PACK_WAIT");
    }

    public static void OnCollectWinnersPack()
    {
        // Three cases in order: a ready pack is claimed; with 2 wins to go, the message names the
        // 2; with 0 to go and no pack ready, only the waiting text is left.
        if (PackSession is not { } session) return;
        if (session.WinnerCardPackReady) PackClaim.Start(CardPackType.Unknown, answer => session.RequestWinnerCardPack(answer), static pack => OpenPlain(pack, RewardsPanel.RewardMode.WinnersStickerPack));
        else if (session.WinnerPackWinsRemaining is > 0 and var wins) UIManager.DialogMgr.ShowMessageBox(LocMan.Format("PLAY_WIN_PACK_WINS", wins));
        else ShowMessage("PLAY_WIN_PACK_WAIT");
    }

    /// <summary>The oldest one first.</summary>
    public static void OnClaimPackFromInbox()
    {
        // The pattern needs at least one pack, so a missing session or an empty inbox does
        // nothing. Oldest means first in the list; nothing is sorted here.
        if (PackSession?.CardSlots is { SpecialCardPacks: [var oldest, ..] } slots) PackClaim.Start(oldest.CardPackType, answer => slots.ClaimCardPack(oldest, answer, null), PackClaim.OpenTyped);
    }

    public void OnWatchAds()
    {
        if (adsManager.IsReady)
        {
            // Blocks the tutorial's input for as long as the ad runs. The handlers for finished,
            // skipped and failed ads each lift the block again.
            Tutorial?.EnableBlocker(null);
            adsManager.ShowAd(Session.UserID, true);
            return;
        }
        ShowMessage("ADS_NOT_READY");
        Qovlytics.Log(QAEv.RewardedAdNotReady);
    }

    public void OnAdWatched(bool rewarded)
    {
        // Comes before the checks, so that the block is lifted even if there is no reward or no
        // session.
        Tutorial?.DisableBlocker();
        if (!rewarded || PackSession is not { } session) return;
        session.RequestAdReward(UIManager.DialogMgr.AwaitReply(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), answer =>
        {
            if (answer is { success: true, responseData: IEnumerable<IMoneyValue> reward }) ThankForWatching(reward);
            else ShowMessage("ADS_FAILED");
        }));
    }

    public static void OnAdSkipped(bool rewarded) => EndAd(rewarded, "ADS_SKIPPED");

    public static void OnAdFailed(bool rewarded) => EndAd(rewarded, "ADS_FAILED");

    private static void EndAd(bool rewarded, string message)
    {
        Tutorial?.DisableBlocker();
        if (rewarded) ShowMessage(message);
    }

    private void ThankForWatching(IEnumerable<IMoneyValue> reward)
    {
        // One box for each kind of money, its text chosen by the currency's key. The cast drops
        // fractions: 2.9 is shown as 2.
        foreach (var money in reward) UIManager.DialogMgr.ShowMessageBox(LocMan.Format($"ADS_REWARD_MONEY_{money.Currency.CurrencyKey}", (int)money.Value));
        // Entry fees follow the purse.
        SetupArenas();
    }

    private static void OpenPlain(CardPack pack, RewardsPanel.RewardMode mode) => RewardsPanel.Open(pack, CardPackType.Unknown, mode);

    private static void ShowMessage(string key) => UIManager.DialogMgr.ShowMessageBox(LocMan.Get(key));

    private void BindAds()
    {
        // To be called once, from InternalAwake: bound twice, a finished ad would request its
        // reward twice.
        adsManager.adFinishedEvent += OnAdWatched;
        adsManager.adSkippedEvent += OnAdSkipped;
        adsManager.adFailedEvent += OnAdFailed;
    }

    private void ShowPacks()
    {
        Packs.ShowQuest(PackSession?.WinnerPackWinsRemaining ?? 0);
        UpdateSpecialPacks();
    }

    private void UpdatePackTimes()
    {
        if (PackSession is not { } session) return;
        Packs.ShowTimes(session);
        // Where there are no ads at all, a button for them would only disappoint.
        Packs.Ad.Object.SetActive(adsManager.IsReady);
    }
}
