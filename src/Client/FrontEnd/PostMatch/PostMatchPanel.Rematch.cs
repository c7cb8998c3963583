using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.PostMatch;

// Another match against the same opponent. Both sides' answers are read from the client of the match that is over.
public sealed partial class PostMatchPanel
{
    private static readonly PanelStyle s_refused = Theme.Panels.Glass with { Radius = 36 };

    /// <summary>Seconds by which the two sides may end apart.</summary>
    private const double SameEnd = 3;

    private int _dlgRematch = -1;
    private int _dlgQuestion = -1;

    /// <summary>The user has said yes and waits.</summary>
    private bool _rematchActive;

    /// <summary>Whether his yes had come through when the time was up. None before: only then the backend has the last word.</summary>
    private bool? _wasHeard;

    /// <summary>He is asked at most once.</summary>
    private bool _questionActive;

    private bool _countingDown;
    private double _timeLeft = 1;

    private static VorizaNetworkClient? Client => Session.CurrentMatchClient;

    private double SecondsLeft => (Match.RematchDeadline - CoreClock.UtcNow).TotalSeconds;

    public void OnRematch()
    {
        // One that both wanted, and that couldn't begin, has had its answers.
        if (Client is { HasRematch: false } client) AcceptRematch(client);
        else
        {
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("POST_REMATCH_EXPIRED"));
            WithdrawRematch("POST_REMATCH_EXPIRED");
        }
    }

    public void RematchDialogResponseHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result == DialogManager.DialogResult.Yes && _lastMatch is not null && SecondsLeft > 0 && Client is { } client)
        {
            AcceptRematch(client);
            return;
        }
        _rematchActive = false;
        if (result == DialogManager.DialogResult.Yes) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("POST_TIME_RAN_OUT"));
        // Or the opponent would wait for an answer until the time is up.
        else if (SecondsLeft > 0 && IsSameMatch(Client)) Client!.RespondToRematch(false);
        WithdrawRematch(SecondsLeft > 0 ? "POST_REMATCH_DECLINED" : "POST_REMATCH_EXPIRED");
    }

    protected override void OnFrame()
    {
        if (_lastMatch is null) return;
        View.Arrange(App.Clock.Delta);
        if (!_isThrough && _animation is not null && SecondsLeft is > 0 and < TimeForRematch) OnFastForward();
        if (_rematchActive) WatchRequest();
        if (IsProposed()) AskUser();
        if (SecondsLeft < 0 && _questionActive && !_rematchActive)
        {
            UIManager.DialogMgr.CancelDialog(_dlgQuestion);
            WithdrawRematch("POST_REMATCH_EXPIRED");
        }
        if (_countingDown) CountDown();
    }

    private static string PriceOf(MatchDescriptor? arena) =>
        arena is { IsFree: true } ? LocMan.Get("ARENA_FREE") : LocMan.Format("GENERIC_PRICE_SOFT", (int)VorizaMoneyValue.GetCoinCount(arena?.MatchPrice));

    private bool IsSameMatch(VorizaNetworkClient? client) => client?.MatchID == Match.ID;

    private Answer OpponentsAnswer(VorizaNetworkClient client) => Match.MySide == UserSide.Home ? client.AwayRematchResponse : client.HomeRematchResponse;

    /// <summary>Whoever leaves at the very end hasn't refused: his clock has only run out a little sooner.</summary>
    private bool HasOpponentRefused(VorizaNetworkClient client) => OpponentsAnswer(client) == Answer.No && (SecondsLeft >= SameEnd || !client.HasOpponentLeft);

    private Answer OwnAnswer(VorizaNetworkClient client) => Match.MySide == UserSide.Home ? client.HomeRematchResponse : client.AwayRematchResponse;

    private void OpenRematch()
    {
        View.Continue.Show();
        _timeLeft = Client is { } client && (client.HomeRematchResponse == Answer.No || client.AwayRematchResponse == Answer.No) ? -1 : SecondsLeft;
        EngineLog.Info($"Time left is : {_timeLeft} (deadline: {Match.RematchDeadline}, now: {CoreClock.UtcNow})");
        _countingDown = !Match.Terminated && _timeLeft > 1 && Session.Wallet.Has(arenaItem.MyItem.MatchPrice);
        ShowOffer(_countingDown ? "" : ExplainRefusal());
        View.ShowTime(1);
        View.Rematch.Show();
        // Asked after a draw, he has said yes already.
        if (_countingDown && Client is { } match && OwnAnswer(match) == Answer.Yes) AwaitOpponent();
    }

    /// <param name="refusal">Why there is none; empty for an offer.</param>
    private void ShowOffer(string refusal)
    {
        var offered = refusal.Length == 0;
        arenaItem.btnPlay.Interactable = arenaItem.btnArenaIcon.Interactable = offered;
        arenaItem.buttonGlow.SetActive(offered);
        // The reason takes its place, and nothing looks like a button any more.
        arenaItem.btnPlay.Object.SetActive(offered);
        arenaItem.BackFrame.Style = offered ? ArenaLook.FrameOf(arenaItem.MyItem) : s_refused;
        View.Countdown.SetActive(offered);
        View.Refusal.Text = refusal;
    }

    private string ExplainRefusal()
    {
        if (Match.FakeMatch) return LocMan.Get("POST_FIRST_MATCH");
        if (IsAborted) return LocMan.Get(HasOpponentGone ? "POST_REMATCH_GONE" : "POST_REMATCH_BROKEN_OFF");
        if (Client is { } client && OpponentsAnswer(client) == Answer.No) return LocMan.Get(client.RematchRefusal);
        if (Client is { } own && OwnAnswer(own) == Answer.No) return LocMan.Get("POST_REMATCH_DECLINED");
        var price = arenaItem.MyItem.MatchPrice;
        if (Match.Terminated || SecondsLeft <= 1 || Session.Wallet.Has(price)) return LocMan.Get("POST_REMATCH_EXPIRED");
        return LocMan.Format("BUYBTN_NOT_ENOUGH_SOFT", VorizaMoneyValue.GetCoinCount(price), Session.Wallet.Soft);
    }

    private bool HasOpponentGone => Match.AbortReason == (Match.MySide == UserSide.Home ? AbortReason.AwayDisconnected : AbortReason.HomeDisconnected);

    /// <summary>The first reason stays: what comes after it is only its consequence.</summary>
    private void WithdrawRematch(string reason)
    {
        if (View.Refusal.Text.Length == 0) ShowOffer(LocMan.Get(reason));
    }

    private void AcceptRematch(VorizaNetworkClient client)
    {
        AwaitOpponent();
        client.RespondToRematch(true);
    }

    private void AwaitOpponent()
    {
        _dlgRematch = UIManager.DialogMgr.ShowSpinnerBox(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"), LocMan.Get("DLG_CANCEL"), OnWaitingAnswered);
        _rematchActive = true;
    }

    private void OnWaitingAnswered(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result == DialogManager.DialogResult.Cancel) RematchDialogResponseHandler(dialogID, result, forwardedData, resultData);
    }

    private void WatchRequest()
    {
        var client = Client;
        if (client is null) EndRequest(_wasHeard == false ? "POST_TIME_RAN_OUT" : "POST_OTHER_PLAYER_DIDNT_RESPOND");
        // The next match has begun.
        else if (!IsSameMatch(client)) EndRequest(null);
        else if (_wasHeard is null && HasOpponentRefused(client)) EndRequest(client.RematchRefusal);
        else if (_wasHeard is null && SecondsLeft < 0)
        {
            _wasHeard = OwnAnswer(client) == Answer.Yes;
            // The other one may have said yes in the last second: the answer to the leave tells.
            client.Stop();
        }
    }

    private void EndRequest(string? reason)
    {
        _rematchActive = false;
        UIManager.DialogMgr.CancelDialog(_dlgRematch);
        WithdrawRematch(reason ?? "GENUI_JOINING_MATCH");
        if (reason is not null) UIManager.DialogMgr.ShowMessageBox(LocMan.Get(reason));
    }

    /// <summary>Nobody is asked before he has seen what the last match has brought, nor after he has said no.</summary>
    private bool IsProposed() =>
        _isThrough && !_questionActive && !_rematchActive && Client is { } client && IsSameMatch(client)
        && OpponentsAnswer(client) == Answer.Yes && OwnAnswer(client) != Answer.No && Session.Wallet.Has(Match.Arena?.MatchPrice);

    private void AskUser()
    {
        _questionActive = true;
        var opponent = Match.MySide == UserSide.Home ? Match.VorizaMatch?.AwayUser : Match.VorizaMatch?.HomeUser;
        _dlgQuestion = UIManager.DialogMgr.ShowOthersQuestion(
            $"{LocMan.Format("POST_REMATCH_QUESTION", opponent?.Name ?? "")}\n({PriceOf(Match.Arena)})", LocMan.Get("DLG_NO"), RematchDialogResponseHandler);
    }

    private void CountDown()
    {
        var share = (float)(SecondsLeft / _timeLeft);
        if (share <= 0) TimeOut();
        else
        {
            View.ShowTime(share);
            if (Client is not { } client || !HasOpponentRefused(client)) return;
            _countingDown = _rematchActive = false;
            WithdrawRematch(client.RematchRefusal);
            UIManager.DialogMgr.CancelAll();
            UIManager.Notifications.ShowNotification(LocMan.Get(client.RematchRefusal));
        }
    }

    private void TimeOut()
    {
        _countingDown = false;
        View.ShowTime(0);
        // He still waits for the last word, unless the match that both wanted couldn't begin.
        if (_rematchActive && UIManager.DialogMgr.HasDialog(_dlgRematch)) return;
        _rematchActive = false;
        WithdrawRematch("POST_REMATCH_EXPIRED");
        CloseBoxes();
        EngineLog.Info("Rematch has timed-out, killing client...");
        StopClient(Match);
    }

    private void CloseBoxes()
    {
        UIManager.DialogMgr.CancelDialog(_dlgQuestion);
        UIManager.DialogMgr.CancelDialog(_dlgRematch);
    }
}
