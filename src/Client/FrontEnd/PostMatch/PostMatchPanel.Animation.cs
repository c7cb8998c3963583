/*
 * Reveals the result of the match: score, title, prize, coins, trophies and packs. AnimateStart is
 * the routine that does it in steps, while OnFastForward stops that routine and sets the same end
 * state at once. Both use the same Show methods and close with Finish, which opens the rematch
 * offer. They rely on _own, _other and _total, which PrepareToShow must have set before.
 */
using System.Collections;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Packs;
using Zendria.Client.MatchScene.Control.Ending;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Audio;

namespace Zendria.Client.FrontEnd.PostMatch;

// The result comes piece by piece; a press anywhere leads to its end.
public sealed partial class PostMatchPanel
{
    /// <summary>
    /// Divides the pauses and multiplies the speed of the coin count, so a larger value makes both
    /// quicker. The counts of pool and trophies have rates of their own.
    /// </summary>
    private const float TimeScale = 1.5f;
    /// <summary>
    /// Passed for each side that is paid, whatever the amount.
    /// </summary>
    private const int Coins = 20;

    /// <summary>Seconds that remain for a rematch, however slowly the result comes.</summary>
    private const double TimeForRematch = 15;

    private static readonly Color s_winnerColor = Theme.Colors.Sun;
    private static readonly Color s_drawColor = Theme.Colors.Snow;

    /// <summary>
    /// Loaded at the first stroke that needs a sound, then kept for the panel's lifetime.
    /// </summary>
    private readonly Lazy<AudioClip?[]> _trophySounds = new(static () => [.. Enumerable.Range(1, 3).Select(static i => DataWrangler.GetSound($"Sounds/trophy-{i}"))]);

    /// <summary>The animation is over, or was skipped.</summary>
    private bool _isThrough;

    private bool HasPacks => RewardsOf(0).CardPack is not null || RewardsOf(1).CardPack is not null;

    private bool CoinsFly => View.Left.Coins.Enabled || View.Right.Coins.Enabled;

    /// <summary>Shows at once what the animation leads to.</summary>
    public void OnFastForward()
    {
        EngineLog.Info("Fast forwarded");
        // Must come first: a routine still running would write over the final values and call
        // Finish a second time.
        _animation?.Stop();
        TakeLateRewards();
        ShowScore();
        ShowTitle();
        ShowFinalRatings();
        View.Change.InstantHide();
        if (_total >= 1)
        {
            ShowPrize(0);
            ShowFinalMoney();
        }
        foreach (var side in View.Sides)
        {
            // Finish doesn't wait for coins still in the air here, so they are hurried along
            // instead.
            side.Coins.timeScale = 5;
            side.Money.Show();
        }
        if (HasPacks) ShowStickers();
        View.Prize.Hide();
        Finish();
    }

    /// <summary>
    /// Takes the seconds of an unhurried show: Pause(1.5f) really waits one second.
    /// </summary>
    private static Wait Pause(float seconds) => Wait.Seconds(seconds / TimeScale);

    /// <summary>
    /// The cast drops the fraction, so a rising count reaches a number only when it is complete.
    /// ShowFinalMoney writes the exact amounts afterwards.
    /// </summary>
    private static int Count(int from, int to, float phase) => (int)float.Lerp(from, to, Theme.Motions.Smooth(phase));

    private IEnumerator AnimateStart()
    {
        View.Background.Play();
        EngineLog.Info("Animating START");
        EngineLog.Info($"State = {Match.LastState}, AbortReason = {Match.AbortReason}");
        yield return Pause(1);
        // Before the score and title, since both read the outcome from the rewards.
        TakeLateRewards();
        ShowScore();
        yield return Pause(0.7f);
        ShowTitle();
        yield return null;
        View.Prize.Show();
        yield return Pause(0.5f);
        // In the introduction PrepareToShow has put the paid total on the prize already, so there
        // is no way to count from the pool.
        if (!StaticData.introMode) yield return CountPool();
        // Read only now, when late rewards are in. A side without coins gets neither a money label
        // nor flying coins.
        var (left, right) = (CoinsOf(_own) > 0, CoinsOf(_other) > 0);
        if (left) ShowMoney(View.Left, Number(FundsBefore));
        if (right) ShowMoney(View.Right, "+0");
        yield return Pause(1);
        if (_total >= 1)
        {
            SendCoins(left, right);
            yield return Pause(1);
            yield return CountCoins(left, right);
            if (TrophiesOf(0) != 0 || TrophiesOf(1) != 0) yield return CountRatings();
            ShowFinalRatings();
            ShowPrize(0);
            ShowFinalMoney();
        }
        foreach (var side in View.Sides) if (side.Money.IsShown) side.Money.Pulse();
        // The coins start from the prize, so it stays while any of them fly; the same check is
        // repeated after the stickers, and the wait below settles the rest.
        if (!CoinsFly) View.Prize.Hide();
        if (HasPacks)
        {
            ShowStickers();
            yield return Pause(1.5f);
            if (!CoinsFly) View.Prize.Hide();
        }
        yield return Pause(0.5f);
        while (CoinsFly) yield return null;
        View.Prize.Hide();
        yield return null;
        EngineLog.Info("Animating END");
        Finish();
    }

    /// <summary>
    /// Rewards can still come in after PrepareToShow has added them up. The total is then formed
    /// anew, because the prize, the coin shares and the final money all depend on it.
    /// </summary>
    private void TakeLateRewards()
    {
        if (!IntroMatch.TakeLateRewards(Match)) return;
        _total = CoinsOf(0) + CoinsOf(1);
        ShowPrize(_total);
    }

    /// <summary>
    /// The wallet before the match is the base on which the user's share is counted up.
    /// </summary>
    private int FundsBefore => (int)VorizaMoneyValue.GetCoinCount(Match.PreMatchWallet);

    /// <summary>
    /// Setting _isThrough keeps OnFrame from fast-forwarding again, keeps FullyShown from starting
    /// the animation, and lets IsProposed put the opponent's question to the user.
    /// </summary>
    private void Finish()
    {
        _isThrough = true;
        Tutorial?.DisableBlocker();
        OpenRematch();
        if (RewardsOf(_own).IsOnlyFee) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("POST_ONLY_FEE"));
    }

    private void ShowScore()
    {
        // The user's goals stand first, even if he played away.
        var (mine, others) = _own == 0 ? (Snapshot.HomeScore, Snapshot.AwayScore) : (Snapshot.AwayScore, Snapshot.HomeScore);
        View.ScoreText.Text = $"{mine} : {others}";
        View.Score.Strike();
        if (IsAborted) View.Remark(AbortTexts.Explain(Match.AbortReason, Snapshot));
        else if (Snapshot.PenaltyShootoutMode) View.Remark(LocMan.Get("GAME_PENALTY_SHOOTOUT"));
        else if (Match.FakeMatch && Snapshot.HomeScore <= Snapshot.AwayScore) View.Remark(LocMan.Get("POST_TRAINING_COUNTS"));
        // Only a loser is comforted: 2 : 3 is a close match, while any difference other than one
        // goal gets the other text.
        if (RewardsOf(_own).Outcome == -1) View.Left.Stage.Comfort(LocMan.Get(others - mine == 1 ? "POST_CLOSE" : "POST_NEXT_TIME"));
    }

    private void ShowTitle()
    {
        // The outcome is seen from the user's side, who is on the left. His loss therefore puts
        // the winner's title on the right, and any value but 1 and -1 counts as a draw.
        var (title, text, color, key) = RewardsOf(_own).Outcome switch
        {
            1 => (View.Left.Stage.Title, View.Left.Stage.TitleText, s_winnerColor, "POST_WINNER"),
            -1 => (View.Right.Stage.Title, View.Right.Stage.TitleText, s_winnerColor, "POST_WINNER"),
            _ => (View.DrawTitle, View.DrawText, s_drawColor, "POST_DRAW"),
        };
        (text.Text, text.Color) = (LocMan.Get(key), color);
        title.Show();
        View.Left.Stage.React(RewardsOf(_own).Outcome);
        View.Right.Stage.React(RewardsOf(_other).Outcome);
        if (RewardsOf(_own).Outcome == 1) View.Day.Show();
        if (RewardsOf(_own).Outcome is 1 or -1) View.Sides[RewardsOf(_own).Outcome == 1 ? 0 : 1].Stage.Celebrate();
    }

    /// <summary>From the arena's prize to what was paid out.</summary>
    private IEnumerator CountPool()
    {
        // Ends at once if the change rounds to 0 per cent. From a pool of 200 to 180 it is 10 and
        // gets counted; to 198 it is 1 per cent, which rounds to 0.
        var pool = Match.StartingPrizePool;
        if (PoolChange(pool, _total) is not (not 0 and var change)) yield break;
        EngineLog.Info($"PERCENTAGE CHANGE = {change} ({pool} -> {_total})");
        if (RewardsOf(_own).Outcome == 0 && _total > 0) View.PrizeCaption.Text = LocMan.Get("POST_DRAW_PRIZE");
        View.Change.Show();
        for (var phase = 0f; phase < 1;)
        {
            // Capped at 1 so that the last pass lands on the end of the count; at this rate it
            // takes about 1.4 seconds.
            phase = Math.Min(1, phase + App.Clock.Delta * 0.7f);
            ShowPrize(Count(pool, _total, phase));
            yield return null;
        }
        View.Change.Hide();
    }

    private static void ShowMoney(ResultSide side, string amount)
    {
        side.MoneyLabel.Text = amount;
        side.Money.Show();
    }

    /// <summary>
    /// With both sides paid, only the left transfer sounds, and from the middle. A single receiver
    /// is heard from his own side.
    /// </summary>
    private void SendCoins(bool left, bool right)
    {
        var source = View.PrizeCoin.Object.Rect;
        if (left) Send(View.Left, true, right ? 0 : -0.7f);
        if (right) Send(View.Right, !left, 0.7f);

        void Send(ResultSide side, bool sounds, float pan) => side.Coins.StartTransfer(source, side.Coin.Object.Rect, side.Coin, Coins, 2.5f, 1, sounds, pan);
    }

    private IEnumerator CountCoins(bool left, bool right)
    {
        // Two paid sides are each shown half, rounded down: a total of 181 gives 90.
        // ShowFinalMoney must use the same rule, or the amount would jump at the end.
        var share = left && right ? _total / 2 : _total;
        for (var phase = 0f; phase < 1;)
        {
            phase = Math.Min(1, phase + App.Clock.Delta * TimeScale);
            ShowPrize(Count(_total, 0, phase));
            if (left) View.Left.MoneyLabel.Text = Number(FundsBefore + Count(0, share, phase));
            if (right) View.Right.MoneyLabel.Text = "+" + Number(Count(0, share, phase));
            yield return null;
        }
    }

    /// <summary>Each trophy won or lost is a stroke of a hammer.</summary>
    private IEnumerator CountRatings()
    {
        // Holds how far each side's hammer had come in the last frame, so that Strike can tell
        // when a new stroke begins.
        var strokes = new float[2];
        View.Left.ShowChange(ChangeOf(_own));
        View.Right.ShowChange(ChangeOf(_other));
        for (var phase = 0f; phase < 1;)
        {
            phase += App.Clock.Delta * 0.5f;
            // Nothing is left of it.
            if (View.Prize.IsShown && !View.Prize.IsTransitioning && !CoinsFly) View.Prize.Hide();
            for (var i = 0; i < 2; i++)
            {
                var side = i == 0 ? _own : _other;
                // A side whose trophies stay the same has no hammer and keeps its rating.
                if (TrophiesOf(side) != 0) Strike(View.Sides[i], TrophiesOf(side), RatingOf(side), phase, ref strokes[i]);
            }
            yield return null;
        }
    }

    /// <summary>
    /// One trophy is one run of stroke from 0 to 1, and a value below the last one means that a
    /// stroke has ended, which plays the sound. With a rating of 100, a change of 3 and phase 0.5,
    /// stroke is 0.5 and 101 is shown. The phase may pass 1 in the last frame, so it is limited
    /// where the rating and the pulse are worked out.
    /// </summary>
    private void Strike(ResultSide side, int change, int rating, float phase, ref float lastStroke)
    {
        var stroke = phase * Math.Abs(change) % 1;
        if (stroke < lastStroke) side.TrophySound.PlayOnce(_trophySounds.Value[Util.Rnd.Next(_trophySounds.Value.Length)]);
        lastStroke = stroke;
        var fall = MathF.Pow(stroke, 1.5f);
        var shown = (int)MathF.Floor(float.Lerp(rating, rating + change, Math.Min(1, phase)));
        // Below 0 there is nothing left to knock off: the hammer goes and the ribbon stays at 0.
        side.Hammer.Enabled = shown >= 0;
        // A trophy won lands and becomes solid, one lost fades away as its stroke goes on.
        side.Hammer.Color = Color.White.WithAlpha(change > 0 ? fall : 1 - fall);
        side.Hammer.Object.Rect.LocalScale = new Vector3(float.Lerp(5, 1, fall));
        side.Hammer.Object.Rect.AnchoredPosition = Vector2.Lerp(new Vector2(-60, -20), new Vector2(-2, 0), fall);
        side.Ribbon.SetRating(Math.Max(0, shown));
        side.ShowRatingPulse(Math.Clamp(MathF.Sin(MathF.PI * phase), 0, 1), change > 0 ? new Color(0, 1, 0) : new Color(1, 0, 0));
    }

    /// <summary>
    /// Clears whatever a stopped count has left behind and works from the starting rating, so it is
    /// right from any point of the animation. A rating of 2 with 5 trophies lost ends at 0.
    /// </summary>
    private void ShowFinalRatings()
    {
        foreach (var (view, side) in new[] { (View.Left, _own), (View.Right, _other) })
        {
            view.Hammer.Enabled = false;
            view.ShowRatingPulse(0, default);
            view.Ribbon.SetRating(Math.Max(0, RatingOf(side) + TrophiesOf(side)));
            view.ShowChange(ChangeOf(side));
        }
    }

    /// <summary>
    /// Reckons from the starting funds rather than from the label, so calling it after a finished
    /// or a broken-off count gives the same amounts.
    /// </summary>
    private void ShowFinalMoney()
    {
        var (left, right) = (CoinsOf(_own) > 0, CoinsOf(_other) > 0);
        var share = left && right ? _total / 2 : _total;
        if (left) View.Left.MoneyLabel.Text = Number(FundsBefore + share);
        if (left) View.Left.ShowGain(share);
        if (right) View.Right.MoneyLabel.Text = "+" + Number(share);
    }

    private void ShowStickers()
    {
        var (mine, others) = (RewardsOf(_own).CardPack, RewardsOf(_other).CardPack);
        ShowSticker(View.Left, mine);
        ShowSticker(View.Right, others);
        // The sound comes from the side that got a pack, or from the middle if both did. Callers
        // check HasPacks first, so at least one is there.
        View.StickerSound.Pan = mine is null ? 0.9f : others is null ? -0.9f : 0;
        if (!View.StickerSound.IsPlaying) View.StickerSound.Play();
    }

    private static void ShowSticker(ResultSide side, CardPack? pack)
    {
        if (pack is null) return;
        // A pack type without a picture keeps the sprite that the sticker has.
        if (PackPictures.Of(pack.CardPackType) is { } picture) side.StickerImage.Sprite = picture;
        side.Sticker.Show();
    }
}
