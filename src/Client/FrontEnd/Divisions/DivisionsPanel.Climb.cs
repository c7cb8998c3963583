/*
 * Plays the change from the old division to the new one as a chain of routines.
 * AnimateDivisionClimb is the main one: it closes the old wreath, scrolls the ladder while Climb
 * or Fall moves the crest, opens the new wreath, flashes the rung and at last offers the way on.
 * The crest, the lights and the flare run beside it in routines that it does not wait for. While
 * it runs, _climbs is set, the blocker is on and the list's snapping is off for the scroll, and
 * PrepareToHide puts these three back if the user leaves early.
 */
using System.Collections;
using Zendria.Client.Ui.Effects;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Divisions;

// The old rung's wreath closes, the ladder moves, and the new rung gets one. Who goes up is celebrated.
public sealed partial class DivisionsPanel
{
    /// <summary>How strong a rung's frame and glow are, unless it flashes at twice that.</summary>
    public const float FrameAlpha = 55 / 255f, GlowAlpha = 96 / 255f;

    private const float SoundDelay = 0.6f, IconGrowth = 1.15f;
    private const int LastPapers = 70;

    private void StartClimb()
    {
        // Set before the routine starts, so that rows created meanwhile do not call OnItemsCreated
        // again.
        _climbs = true;
        StartRoutine(AnimateDivisionClimb());
    }

    private IEnumerator AnimateDivisionClimb()
    {
        if (divList.FindRung(_startDivision) is not { } from || divList.FindRung(_targetDivision) is not { } to || divList.myScroller is not { } scroller) yield break;
        var (indexCur, indexNext) = (divList.IndexOf(_startDivision), divList.IndexOf(_targetDivision));
        // The best division comes first, so going up means a smaller index. With six rungs, id 0
        // has index 4 and id 1 has index 3.
        var rises = indexNext < indexCur;
        (rises ? View.Rise : View.Fall).Play(SoundDelay);
        divList.ScrollTo(indexCur);
        // Snapping would pull against the positions that the routine sets itself.
        divList.snapVertical = false;
        from.ShowLaurels(true);
        to.ShowLaurels(false);
        Blocker?.EnableBlocker(null);
        yield return Wait.Seconds(0.8f);

        from.AnimateClosing();
        yield return Wait.Seconds(1);

        var (startPosition, endPosition) = (divList.CalculateNormalizedVerticalPosition(indexCur), divList.CalculateNormalizedVerticalPosition(indexNext));
        // The crest takes 1.3 seconds up or 1.6 down, but the scroll only 1, so the new wreath
        // opens while the crest is still settling.
        StartRoutine(rises ? Climb(indexCur, indexNext) : Fall(indexCur, indexNext));
        yield return Run(1, share => scroller.VerticalPosition = startPosition + (endPosition - startPosition) * share);
        divList.StopSnapping();
        yield return null;
        divList.StopSnapping();
        // Set once more after the snapping has been stopped, and left for a frame before snapping
        // is allowed again.
        scroller.VerticalPosition = endPosition;
        yield return null;
        divList.snapVertical = true;

        to.AnimateOpening(rises);
        View.Announce(rises, ReasonFor(rises));
        if (rises)
        {
            StartRoutine(TurnOnLight(0.05f, View.LeftLight, View.LeftSpray));
            StartRoutine(TurnOnLight(0.2f, View.RightLight, View.RightSpray));
            StartRoutine(AnimateFlare());
        }
        yield return Flash(to);
        if (rises)
        {
            View.LeftLight.Hide();
            View.RightLight.Hide();
            View.LeftSpray.FinalizeEmission(LastPapers);
            View.RightSpray.FinalizeEmission(LastPapers);
            View.StartSpray.RestartEmission();
        }
        yield return Fade(to);
        yield return null;
        if (rises) View.StartSpray.StopEmission();
        yield return Wait.Seconds(1.5f);

        View.Continue.Show();
        // Rungs that are already drawn for their division skip this in pullData and keep what the
        // climb has made of them.
        divList.RefreshExistingData();
        View.Announcer.Hide();
        _climbs = false;
        Blocker?.DisableBlocker();
    }

    private IEnumerator Climb(int from, int to)
    {
        for (var phase = 0f; phase < 1;)
        {
            // The cap makes the last step exactly 1, where the curve ends, so the crest lands
            // right on its rung.
            phase = Math.Min(1, phase + App.Clock.Delta / 1.3f);
            View.Crest.Climb(from, to, phase);
            yield return null;
        }
    }

    /// <summary>The sky darkens, and the ladder trembles where he strikes it.</summary>
    private IEnumerator Fall(int from, int to)
    {
        View.Darken();
        for (var phase = 0f; phase < 1;)
        {
            phase = Math.Min(1, phase + App.Clock.Delta / 1.6f);
            View.Crest.Fall(from, to, phase);
            // Fades from 1 at the strike to 0 at the end, for example (1 - 0.775) / 0.45 = 0.5
            // halfway. The final 0 also puts the ladder back in its place.
            if (phase >= LadderCrest.Strike) View.Tremble((1 - phase) / (1 - LadderCrest.Strike));
            yield return null;
        }
    }

    /// <summary>The place that the user had in his last season, and how far the zone went.</summary>
    private string ReasonFor(bool rises)
    {
        // A place of 0 means that none is known. The zone is that of the division he left, not of
        // the new one.
        if (LastPlace == 0 || Session?.Metagame.GetDivision(_startDivision) is not { } division) return "";
        var size = division.DefaultGroupSize;
        // Turns a zero-based index into a number of places. In a group of 100, a first relegated
        // index of 80 gives 20, and an index of 100 gives 0 and so no reason at all.
        var moved = rises ? Group.GetFirstPromotedIndex(division.PromotionCount, size) + 1 : size - Group.GetFirstRelegatedIndex(division.RelegationCount, size);
        return moved < 1 ? "" : LocMan.Format(rises ? "DIVISIONS_PROMOTED_REASON" : "DIVISIONS_DEMOTED_REASON", LocUtil.GetOrdinal(LastPlace), moved);
    }

    private IEnumerator Flash(DivisionController rung) => Run(1.6f, share => Light(rung, share));

    private IEnumerator Fade(DivisionController rung) => Run(0.7f, share => Light(rung, 1 - share));

    /// <summary>
    /// A share of 0 is the normal look and 1 is twice the alpha with the icon at 1.15, so Fade ends
    /// where Flash began.
    /// </summary>
    private static void Light(DivisionController rung, float share)
    {
        var color = rung.backgroundFrame.Color;
        rung.backgroundFrame.Color = color.WithAlpha(FrameAlpha * (1 + share));
        rung.glowImage.Color = color.WithAlpha(GlowAlpha * (1 + share));
        rung.iconTransform.LocalScale = new Vector3(1 + (IconGrowth - 1) * share);
    }

    private static IEnumerator TurnOnLight(float delay, Shutter light, Confetti spray)
    {
        yield return Wait.Seconds(delay);
        light.Show();
        spray.RestartEmission(clear: false);
    }

    private IEnumerator AnimateFlare()
    {
        View.BackFlare.Transform.LocalScale = Vector3.Zero;
        yield return Wait.Seconds(0.5f);
        View.BackFlare.Object.SetActive(true);
        for (var phase = 0f; phase < 1;)
        {
            // Two seconds in all. The sine grows the flare to full size after one second and
            // shrinks it to nothing before it is switched off.
            phase = Math.Min(1, phase + 0.5f * App.Clock.Delta);
            View.BackFlare.Transform.LocalScale = new Vector3(MathF.Sin(phase * MathF.PI));
            yield return null;
        }
        View.BackFlare.Object.SetActive(false);
    }

    /// <summary>From 0 to 1 at this speed, starting and ending at rest.</summary>
    private IEnumerator Run(float speed, Action<float> show)
    {
        // Takes 1 / speed seconds, so a speed of 1.6 lasts 0.625.
        for (var phase = 0f; phase < 1;)
        {
            phase = Math.Min(1, phase + speed * App.Clock.Delta);
            show(Theme.Motions.Smooth(phase));
            yield return null;
        }
    }
}
