/*
 * Slides a row's name tag up or down while the rank stays where it is. ShiftUp and ShiftDown turn
 * a number of rows into a signed distance, and Shift keeps it with the colours and the speed.
 * OnFrame then advances the phase from 0 to 1, and Slide derives position and colour from it.
 * Reset must come before the next shift.
 */
namespace Zendria.Client.FrontEnd.Standings;

// A name tag slides by whole rows, and stays there until the row is reset.
public sealed partial class GroupScoreItem
{
    private float? _nameOffsetX;
    private float _moveY;
    private float _moveSpeed = 2;
    private float _phase;
    private bool _useCurve;
    private bool _animating;
    private bool _shifted;
    private Color _startingColor;
    private Color _targetColor = Color.White;

    /// <summary>Where the name tag rests.</summary>
    private float NameOffsetX => _nameOffsetX ??= nametagTransform.AnchoredPosition.X;

    /// <summary>
    /// Two rows of height 94 with a spacing of 6 give 2 * (94 + 6) = 200 upwards.
    /// </summary>
    public void ShiftUp(Color targetColor, float speed, bool useCurve, float spacing, int shiftCount = 1) =>
        Shift(shiftCount * (Object.Rect.Rect.Height + spacing), targetColor, speed, useCurve);

    public void ShiftDown(Color targetColor, float speed, bool useCurve, float spacing, int shiftCount = 1) =>
        Shift(shiftCount * (-Object.Rect.Rect.Height - spacing), targetColor, speed, useCurve);

    public void Reset()
    {
        _shifted = _animating = false;
        nametagTransform.AnchoredPosition = new Vector2(NameOffsetX, 0);
        nametagTransform.LocalScale = txtRank.Transform.LocalScale = Vector3.One;
        // Land takes off the lifted plate, which pullData alone would leave on as long as the
        // highlight hasn't changed.
        Land();
        pullData();
    }

    protected override void OnFrame()
    {
        if (_animating) Slide(_phase + App.Clock.Delta * _moveSpeed);
        // Switches the component off once the phase has reached 1.
        Enabled = _animating;
    }

    private void Shift(float way, Color targetColor, float speed, bool useCurve)
    {
        // Stays set after the slide has ended, so a second shift is ignored until Reset.
        if (_shifted) return;
        _shifted = _animating = true;
        _moveY = way;
        _startingColor = backgroundImage.Color;
        _targetColor = targetColor;
        _moveSpeed = speed;
        _useCurve = useCurve;
        Enabled = true;
        // A row out of sight gets no frames, and would slide when it comes into view.
        Slide(Object.ActiveInHierarchy ? 0 : 1);
    }

    private void Slide(float phase)
    {
        _phase = Math.Min(1, phase);
        _animating = _phase < 1;
        var share = Theme.Motions.Smooth(_phase);
        backgroundImage.Color = Color.Lerp(_startingColor, _targetColor, share);
        // The curve may pass 1, which carries the tag beyond its goal for a moment; the colour
        // keeps to the smooth share.
        nametagTransform.AnchoredPosition = new Vector2(NameOffsetX, _moveY * (_useCurve ? blastCurve.Evaluate(_phase) : share));
    }
}
