/*
 * Animates the user's way through the group table after a match. AnimateProgression finds the new
 * position and moves name tag, view and score by one clock t from 0 to 1; on the way it starts
 * ShiftItems and AnimatePuffs, once each and only if the position changes. Positions are indices
 * into _myScoresList, separators included: PlaceAt turns them into ranks and PlaceOf into heights.
 * The start position, the scores and the list must be set before it runs.
 */
using System.Collections;

namespace Zendria.Client.FrontEnd.Standings;

// Three routines: the user's name tag travels, those that it passes make way, and dust marks where it lands.
public sealed partial class GroupPanel
{
    /// <summary>
    /// Arrival is a share of AnimationLength: the name tag is over its new place 0.85 * 4 = 3.4
    /// seconds after the pause.
    /// </summary>
    private const float Pause = 1, AnimationLength = 4, Arrival = 0.85f, SoundDelay = 1.035f;
    private const float Upscale = 0.15f, PuffLength = 2, ShiftingSpeed = 2.5f;

    // A fall is told step by step; those whom a climber passes are blown away all at once.
    private const float FallStart = 0.2f, FallEnd = 0.8f, ClimbEnd = 0.945f, ClimbStep = 0.003f;

    // The name tag hangs over its new place until it strikes, and whoever is there makes way at that moment.
    private const float Strike = (ClimbEnd - Arrival) * AnimationLength / PuffLength;

    /// <summary>
    /// Multiplied by Upscale: 0.6 enlarges the name tag to 1.09, and -0.4 at ClimbEnd presses it
    /// down to 0.94 as it lands.
    /// </summary>
    private static readonly Curve s_scale = new((0, 0), (0.06f, 0.6f), (0.76f, 0.6f), (0.9f, 0.85f), (ClimbEnd, -0.4f), (0.975f, 0.1f), (1, 0));
    /// <summary>
    /// The share of the way that is done. It is complete at Arrival, and the rest of the time
    /// belongs to the landing.
    /// </summary>
    private static readonly Curve s_position = new((0, 0), (0.08f, 0), (0.45f, 0.5f), (0.78f, 0.94f), (Arrival, 1), (1, 1));
    private static readonly Curve s_view = new((0, 0), (0.1f, 0), (0.45f, 0.5f), (0.82f, 1), (1, 1));
    /// <summary>
    /// From here on the curves run over the phase of the dust, not over t. Strike is (0.945 - 0.85)
    /// * 4 / 2 = 0.19, the phase at which t reaches ClimbEnd, so dust, rank and flash start as the
    /// name tag lands.
    /// </summary>
    private static readonly Curve s_puffWidth = new((Strike, 0.2f), (Strike + 0.08f, 0.75f), (Strike + 0.3f, 1.15f), (1, 1.2f));
    private static readonly Curve s_puffHeight = new((Strike, 0.2f), (Strike + 0.08f, 0.62f), (Strike + 0.3f, 0.85f), (1, 0.9f));
    private static readonly Curve s_puffAlpha = new((Strike, 0), (Strike + 0.03f, 1), (Strike + 0.12f, 0.9f), (Strike + 0.3f, 0), (1, 0));
    private static readonly Curve s_rankScale = new((Strike, 0), (Strike + 0.12f, 1.7f), (Strike + 0.25f, 0.9f), (Strike + 0.35f, 1), (1, 1));
    private static readonly Curve s_flashScale = new((Strike, 0.6f), (Strike + 0.05f, 1.08f), (Strike + 0.12f, 1), (1, 1.1f));
    private static readonly Curve s_flashAlpha = new((Strike, 0), (Strike + 0.02f, 1), (Strike + 0.14f, 1), (Strike + 0.3f, 0), (1, 0));

    /// <summary>
    /// PrepareShift sets these four for ShiftItems: -1 if the user climbs and the others go down, 1
    /// if the user falls and they go up. Both ends of the range are included.
    /// </summary>
    private int _shiftDirection;
    private int _shiftRangeFrom;
    private int _shiftRangeTo;
    private float _stepLength;

    private float RowHeight => scoresList.itemSize.Y;

    private IEnumerator AnimateProgression(GroupScoreItem item)
    {
        var (nextScore, nextPos) = (_startScore + _scoreDelta, FindNextPosition());
        (_startPosition < nextPos ? View.Fall : View.Rise).Play(SoundDelay);
        var (nametag, spacing) = (item.nametagTransform, scoresList.vSpacing);
        // Positive is up: from position 7 to 3 the name tag travels four rows with their spacing.
        var (startX, travel) = (nametag.AnchoredPosition.X, (_startPosition - nextPos) * (RowHeight + spacing));
        var siblingID = item.Object.SiblingIndex;
        PlaceFlash(nextPos);
        // Follows PlaceFlash, which puts dust and stars last, so that the user's row comes after
        // them.
        item.Object.SiblingIndex = int.MaxValue;
        var scroller = Need(scoresList.myScroller);
        var startView = scroller.VerticalPosition;
        var viewDelta = scoresList.CalculateNormalizedVerticalPosition(nextPos) - startView;
        var direction = nextPos > _startPosition ? 1 : -1;
        yield return Wait.Seconds(Pause);
        item.Lift(PlaceAt(_startPosition));

        scoresList.trackVisiblity = true;
        EngineLog.Info($"Animation started, {_startPosition} -> {nextPos} (direction = {direction})");
        // Where the position stays the same, the shift counts as started from the beginning, and
        // so no row is moved.
        var (shiftStarted, arrived, landed) = (nextPos == _startPosition, false, false);
        for (var t = 0f; t < 1;)
        {
            t += App.Clock.Delta / AnimationLength;
            nametag.LocalScale = new Vector3(1 + Upscale * s_scale.Evaluate(t));
            nametag.AnchoredPosition = new Vector2(startX, travel * s_position.Evaluate(t));
            scroller.VerticalPosition = startView + viewDelta * s_view.Evaluate(t);
            // Limited to 0 to 1, so that the score shown can't run past either end.
            CountUp(item, nextScore, Math.Clamp(s_position.Evaluate(t), 0, 1));
            item.ShowPlace(PlaceAt(_startPosition + (nextPos - _startPosition) * s_position.Evaluate(t)));
            if (!landed && t >= ClimbEnd)
            {
                landed = true;
                item.Land();
                if (nextPos < _startPosition) View.Sparkle(PlaceOf(nextPos), lands: true);
            }
            if (nextPos < _startPosition && !landed) View.Sparkle(PlaceOf(_startPosition) + nametag.AnchoredPosition.Y, lands: false);
            // In a fall the others move up from t = 0.2 on, while the name tag is under way; in a
            // climb they wait until it strikes at 0.945.
            if (!shiftStarted && t >= (direction > 0 ? FallStart : ClimbEnd))
            {
                shiftStarted = true;
                PrepareShift(nextPos, direction);
                StartRoutine(ShiftItems(useBlastCurve: direction < 0));
            }
            if (!arrived && t >= Arrival)
            {
                arrived = true;
                View.RankDelta.Hide();
                // The row gets its sibling index back only when the dust has settled.
                if (nextPos != _startPosition) StartRoutine(AnimatePuffs(nextPos, () => item.Object.SiblingIndex = siblingID));
            }
            yield return null;
        }
        EngineLog.Info("Animation ended");
        // The dust started 0.6 seconds before this point and lasts 2, so it is still running for
        // about 1.4 seconds while the user can already go on.
        _animationDone = true;
        Blocker?.DisableBlocker();
        View.NextShutter.Show();
        // Ranks count downwards, so the old one less the new one gives the places gained: 7 - 3 =
        // 4.
        if (nextPos < _startPosition) StartRoutine(TellClimb(PlaceAt(_startPosition) - PlaceAt(nextPos), nextPos <= GroupScoreItem.PromotionStart));
        // Else it lies in the dust, which is still in the air.
        if (nextPos == _startPosition) item.Object.SiblingIndex = siblingID;
    }

    private IEnumerator TellClimb(int places, bool rises)
    {
        View.WriteNews(places, rises);
        for (var phase = 0f; phase < 1;)
        {
            // Capped at 1, so that the last frame shows the news in full.
            phase = Math.Min(1, phase + App.Clock.Delta / 0.35f);
            View.ShowNews(Theme.Motions.Smooth(phase));
            yield return null;
        }
    }

    /// <summary>Where the score after the match ranks. Separators count as places.</summary>
    private int FindNextPosition()
    {
        // A score that hasn't changed searches downwards, like one that has dropped.
        var (position, step) = (_startPosition, _scoreDelta > 0 ? -1 : 1);
        for (var i = _startPosition + step; i >= 0 && i < _myScoresList.Count; i += step)
        {
            if (_myScoresList[i] is not { } other) continue;
            var order = other.CompareTo(_originalScore);
            // Upwards the search ends at the first score that sorts before the user's, downwards
            // at the first that doesn't. Climbing from 4 past scores at 3 and 2, with a separator
            // at 1 and a better score at 0, gives 2: a separator is skipped and never becomes the
            // result.
            if (step < 0 ? order < 0 : order >= 0) break;
            position = i;
        }
        return position;
    }

    /// <summary>The place in the table whose row is passed there; separators belong to where the user comes from.</summary>
    private int PlaceAt(float position)
    {
        // Between 5 and 2, a position of 3.4 rounds to row 3; if that is a separator, the search
        // goes back towards the start and takes row 4. It ends at the start row at the latest,
        // which has to hold a score.
        var step = position > _startPosition ? -1 : 1;
        var row = (int)MathF.Round(position);
        while (_myScoresList[row] is null) row += step;
        return _myScoresList[row]?.Ordinal ?? 0;
    }

    private void CountUp(GroupScoreItem item, int nextScore, float share)
    {
        // Both numbers share one easing, so they stay in step: from 1200 with a gain of 30,
        // halfway shows 1215 and 15 left.
        var eased = Theme.Motions.Smooth(share);
        item.txtScore.Text = $"{Between(_startScore, nextScore):#,##0}";
        View.DeltaText.Text = Signed(Between(_scoreDelta, 0));

        int Between(int from, int to) => (int)MathF.Round(from + (to - from) * eased);
    }

    private void PrepareShift(int nextPos, int direction)
    {
        // A climb from 7 to 3 shifts rows 3 to 6, a fall from 3 to 7 rows 4 to 7. That fall leaves
        // 4 * 0.6 / 4 = 0.6 seconds between rows; a climb takes 4 * 0.003 = 0.012 whatever its
        // span.
        var (next, span) = (_startPosition + direction, Math.Abs(nextPos - _startPosition));
        (_shiftRangeFrom, _shiftRangeTo) = direction < 0 ? (nextPos, next) : (next, nextPos);
        _shiftDirection = direction;
        _stepLength = AnimationLength * (direction < 0 ? ClimbStep : (FallEnd - FallStart) / span);
        EngineLog.Info(FormattableString.Invariant($"stepLength = {_stepLength}, timeSpan = {(direction < 0 ? 1 - ClimbEnd : FallEnd - FallStart)}, positionSpan = {span}"));
    }

    private IEnumerator ShiftItems(bool useBlastCurve)
    {
        // The end is tested after the row has been shifted, so the last row is included and a
        // range of one row works.
        for (var pos = _shiftRangeFrom; ; pos += Math.Sign(_shiftRangeTo - pos))
        {
            var row = (GroupScoreItem)scoresList.ItemControllers[pos];
            // Looks ahead in the direction of the move: a row at 3 that goes down with a separator
            // at 4 moves two places, to 5.
            var count = 1 + CountSeparators(pos, _shiftDirection < 0 ? 1 : -1);
            if (_shiftDirection < 0) row.ShiftDown(row.normalColor, ShiftingSpeed, useBlastCurve, scoresList.vSpacing, count);
            else row.ShiftUp(row.normalColor, ShiftingSpeed, useBlastCurve, scoresList.vSpacing, count);
            if (pos == _shiftRangeTo) yield break;
            yield return Wait.Seconds(_stepLength);
        }
    }

    /// <summary>A name tag jumps over what separates it from the next place, two of them at most.</summary>
    private int CountSeparators(int pos, int step)
    {
        // Only separators directly next to each other count; a score or the edge of the table ends
        // the search.
        var count = 0;
        while (count < 2 && pos + (count + 1) * step is var next && next >= 0 && next < _myScoresList.Count && _myScoresList[next] is null) count++;
        return count;
    }

    private void PlaceFlash(int nextPos)
    {
        View.ClearDust();
        foreach (var image in View.Dust) image.Object.SiblingIndex = int.MaxValue;
        View.Stars.Object.SiblingIndex = int.MaxValue;
        View.Slot.SiblingIndex = 0;
        View.Slot.Rect.AnchoredPosition = View.Slot.Rect.AnchoredPosition with { Y = PlaceOf(_startPosition) + View.Slot.Rect.Rect.Height / 2 };
        // A score that is unchanged gets the flare, like a loss.
        View.Flash.Sprite = DataWrangler.GetSprite("Pictures/ladder/" + (_scoreDelta > 0 ? "burst" : "flare"));
        View.Flash.Object.Rect.AnchoredPosition = new Vector2(35, PlaceOf(nextPos));
    }

    /// <summary>
    /// The middle of a row, counted down from the top. With a padding of 10, rows of 60 and a
    /// spacing of 4, position 2 lies at -10 - 150 - 8 = -168.
    /// </summary>
    private float PlaceOf(int position) => -scoresList.paddingTop - (position + 0.5f) * RowHeight - position * scoresList.vSpacing;

    private IEnumerator AnimatePuffs(int nextPos, Action settle)
    {
        View.LeftPuff.Object.Rect.AnchoredPosition = new Vector2(-150, PlaceOf(nextPos));
        View.RightPuff.Object.Rect.AnchoredPosition = new Vector2(200, PlaceOf(nextPos));
        // The dust may fly over the table's edges.
        View.Masking.Enabled = false;
        // The rank belongs to the row at the new place, not to the row that the name tag came
        // from.
        var rank = ((GroupScoreItem)scoresList.ItemControllers[nextPos]).txtRank.Transform;
        for (var phase = 0f; phase < 1;)
        {
            phase += App.Clock.Delta / PuffLength;
            rank.LocalScale = new Vector3(s_rankScale.Evaluate(phase));
            var (width, height) = (2 * s_puffWidth.Evaluate(phase), 2 * s_puffHeight.Evaluate(phase));
            View.LeftPuff.Color = View.RightPuff.Color = Color.White.WithAlpha(s_puffAlpha.Evaluate(phase));
            View.LeftPuff.Transform.LocalScale = new Vector3(width, height, 1);
            // The negative width mirrors the picture, so the two clouds drift apart.
            View.RightPuff.Transform.LocalScale = new Vector3(-width, height, 1);
            View.Flash.Transform.LocalScale = new Vector3(s_flashScale.Evaluate(phase));
            View.Flash.Color = Color.White.WithAlpha(s_flashAlpha.Evaluate(phase));
            yield return null;
        }
        View.ClearDust();
        settle();
    }
}
