using System.Collections;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Input;

namespace Zendria.Client.FrontEnd.Rewards;

// The prize opens, everything flies out of it, and then the cards fall one by one.
public sealed partial class RewardsPanel
{
    private const int Sparks = 50;

    private const float LastLook = 1, GatheringTime = 0.7f;

    private int _currentItemIndex;
    private float _animSpeed;
    private bool _landed;
    private bool _skipped;

    /// <summary>How far above their places the cards wait: in the mouth of the prize.</summary>
    public float raiseHeight { get; set; } = 740;

    /// <summary>One over the seconds in which a card falls.</summary>
    public float baseAnimSpeed { get; set; } = 1.5f;

    private float Delta => App.Clock.Delta;

    private Vector2 Mouth => View.FindMouth(Stage.Camera.LensShift.X, raiseHeight);

    private RewardCard? LastLanded => View.List.ItemControllers.ElementAtOrDefault(_currentItemIndex - 1) as RewardCard;

    /// <summary>To the next card, or on with the game. A card that still falls or turns over becomes faster, but none is left unseen.</summary>
    public void OnNext()
    {
        if (LastLanded is { IsSeen: false } card)
        {
            card.Hurry();
            _skipped = card.IsSeen;
        }
        else if (_landed) _skipped = true;
        else if (_currentItemIndex >= StickersCount) OnContinue();
        else _animSpeed *= 3;
    }

    /// <summary>Whoever presses the prize or a card wants to see the next one. From the last one only the button leads away.</summary>
    public void OnPointerClick(PointerEvent click)
    {
        if (click.Button == MouseButton.Left && _currentItemIndex < StickersCount) OnNext();
    }

    private IEnumerator RunAnimation()
    {
        _landed = false;
        yield return OpenPrize();
        yield return SpitOut();
        Stage.MainSystem.Emitting = false;
        Stage.MakeRoom();
        while (_currentItemIndex < StickersCount)
        {
            yield return Slide(_currentItemIndex);
            Land(_currentItemIndex++);
            while (LastLanded is { IsSeen: false }) yield return null;
            if (_currentItemIndex < StickersCount) View.Next.Show();
            while (!_skipped && _currentItemIndex < StickersCount) yield return null;
            _landed = false;
            if (_currentItemIndex == StickersCount) break;
            View.DescriptionBox.Hide();
            View.Halo.Hide();
        }
        View.SlideDownSpray.StopEmission(killWhenOver: true);
        View.Continue.Show();
        yield return GatherCards();
        View.Cards.CatchesPointer = true;
    }

    /// <summary>After a look at the last card, all of them together.</summary>
    private IEnumerator GatherCards()
    {
        if (StickersCount < 2) yield break;
        yield return Wait.Seconds(LastLook);
        View.Halo.Hide();
        Stage.Clear();
        for (var i = 0; i < StickersCount; i++) ((RewardCard)View.List.ItemControllers[i]).IsNew = _new[i];
        var spread = new CardSpread(View.List, View.Room);
        for (var phase = 0f; phase < 1;)
        {
            phase = Math.Min(1, phase + Delta / GatheringTime);
            View.Gather(Theme.Motions.Smooth(2 * phase));
            spread.Move(phase);
            yield return null;
        }
        // It spoke of the last card only.
        View.DescriptionBox.Hide();
        View.BottomSpray.EmitParticles(Sparks, 0.2f);
    }

    private IEnumerator OpenPrize()
    {
        Sounds.Opening.Play();
        yield return Wait.RealSeconds(0.2f);
        Stage.Prize.Open();
        yield return Wait.RealSeconds(1.2f);
        while (!Stage.Prize.IsOpen) yield return null;
        Stage.SpraySystem.Emitting = true;
        yield return Wait.RealSeconds(0.2f);
    }

    private IEnumerator SpitOut()
    {
        var flying = Stage.Stickers;
        foreach (var sticker in flying) sticker.Object.SetActive(true);
        for (var phase = 0f; phase < 2;)
        {
            phase += 2 * Delta;
            if (phase > 1) Stage.SpraySystem.Emitting = false;
            for (var i = 0; i < flying.Count; i++)
                if (flying[i].Fly(Math.Clamp(phase - (float)i / flying.Count, 0, 1))) Sounds.PlaySpitOut();
            yield return null;
        }
    }

    private IEnumerator Slide(int index)
    {
        var (card, list) = ((RewardCard)View.List.ItemControllers[index], View.List);
        var (startScroll, endScroll) = (ScrollFor(index - 1), ScrollFor(index));
        _animSpeed = baseAnimSpeed;
        Sounds.PlayFallDown();
        View.SlideDownSpray.emissionCenter = Mouth;
        View.SlideDownSpray.StartEmission();
        Stage.Puff();
        for (var phase = index == 0 ? 0.3f : 0; phase < 1;)
        {
            phase = Math.Min(1, phase + Delta * _animSpeed);
            var way = Theme.Motions.Smooth((phase - 0.2f) * 1.25f);
            Place(card, way);
            Stage.Shake(phase);
            View.SlideDownSpray.emissionCenter = (1 - way) * Mouth + new Vector2(0, 200);
            list.myScroller!.HorizontalPosition = float.Lerp(startScroll, endScroll, Theme.Motions.Smooth(2 * phase));
            yield return null;
        }
    }

    /// <summary>When the card turns over, not before.</summary>
    private IEnumerator Celebrate(RewardCard card)
    {
        while (card.IsTense) yield return null;
        View.Fanfare.RestartEmission(2 * Sparks, clear: true);
        Sounds.Opening.Play();
    }

    private void Land(int index)
    {
        View.SlideDownSpray.StopEmission(killWhenOver: false);
        View.BottomSpray.EmitParticles(Sparks, 0.2f);
        (_landed, _skipped) = (true, false);
        View.Description.Text = LocMan.Translate(myStickers[index].Item.Description);
        View.DescriptionBox.Show();
        var rank = _ranks[index];
        View.ShowHalo(rank);
        var card = (RewardCard)View.List.ItemControllers[index];
        card.ShowProgress();
        // The sign of a card below this one would stick out.
        if (index > 0) ((RewardCard)View.List.ItemControllers[index - 1]).IsNew = false;
        card.Land(rank.IsTreasure);
        if (rank.IsTreasure) StartRoutine(Celebrate(card));
    }
}
