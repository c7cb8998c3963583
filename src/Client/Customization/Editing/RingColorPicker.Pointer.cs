/*
 * Turns presses, drags and the mouse wheel into motion of the ring. A press opens it, drags shift
 * _offset directly, and the release leaves a momentum that the frame code lets run out. A short
 * press on a dot chooses that dot instead.
 */
using Zendria.Engine.Input;

namespace Zendria.Client.Customization.Editing;

public sealed partial class RingColorPicker : IPointerDrag, IPointerPress
{
    private const float LongestTap = 0.15f;

    /// <summary>In pictures. On a slow machine even the shortest press lasts long by the clock.</summary>
    private const int FewestPictures = 9;

    /// <summary>As a share of the screen's height.</summary>
    private const float WidestTap = 0.01f;

    /// <summary>The push of one notch, in dots: just enough for one step.</summary>
    private const float NotchPush = 0.8f;

    /// <summary>
    /// Added on opening and subtracted on closing, so it must be added only when the ring was
    /// closed.
    /// </summary>
    private static readonly Vector3 s_growth = new(1, 7, 0);

    /// <summary>
    /// The last four movements, overwritten in turn; frames without a drag count as 0.
    /// </summary>
    private readonly float[] _motionAvg = new float[4];
    private readonly List<SceneObject> _hits = [];
    private int _motionRobin;
    private float _pressStart;
    private int _pressPictures;

    public void OnPointerDown(PointerEvent press)
    {
        if (!_open)
        {
            listener?.ColorEditingStart(this, selection, selectedColor);
            dragField.Transform.LocalScale += s_growth;
            (_backdrop ??= RingBackdrop.Add(this)).SetActive(true);
        }
        _dragging = true;
        _open = true;
        _momentum = 0;
        _pressStart = App.Clock.RealTime;
        _pressPictures = 0;
        Array.Clear(_motionAvg);
        LetDotsCatch(true);
    }

    public void OnDrag(PointerEvent drag)
    {
        var way = drag.Delta.Y / UIManager.canvasScale;
        _drags = true;
        _offset += way;
        Remember(way);
    }

    public void OnPointerUp(PointerEvent release)
    {
        (_dragging, _closingStart) = (false, App.Clock.RealTime);
        if (IsTap(release) && FindDot(release.Position) is { } dot)
        {
            Array.Clear(_motionAvg);
            Glide(dot.myID - dotSideCount);
            // Dot i shows option selection + dotSideCount - i. With 4 a side and option 10 chosen,
            // dot 6 shows 8. The glide of 2 first draws the new middle dot where the tapped one
            // was.
            Choose(selection + dotSideCount - dot.myID);
        }
        // After a tap this is 0. One move of 20 and three empty places give 5.
        _momentum = _motionAvg.Average();
    }

    private void Remember(float way) => _motionAvg[++_motionRobin % _motionAvg.Length] = way;

    private bool IsTap(PointerEvent release) =>
        (App.Clock.RealTime - _pressStart < LongestTap || _pressPictures < FewestPictures)
        && Vector2.Distance(release.Position, release.PressPosition) < WidestTap * App.Graphics.Height;

    /// <summary>Looks through the drag field, which lies above the dots.</summary>
    private DotWrapper? FindDot(Vector2 point)
    {
        EventSystem.Of(App).FindAll(point, _hits);
        // Dots of another wheel under the same point don't count.
        return _hits.Select(static hit => hit.GetComponent<DotWrapper>()).FirstOrDefault(dot => dot?.pickerParent == this);
    }

    private void TurnByWheel(float turn)
    {
        if (turn == 0) return;
        var push = turn / InputState.WheelNotch * NotchPush * _size;
        // Notches add up, but to no more than two dots a frame.
        _momentum = Math.Clamp(_momentum - push, -2 * _size, 2 * _size);
    }
}
