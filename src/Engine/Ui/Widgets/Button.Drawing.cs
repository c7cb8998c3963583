/*
 * Brings a button's looks up to date once a frame, called from OnFrame. ShowState passes the
 * current state to Wear if there is a style and to Fade if there are colours. Wear drives the
 * spring _size, which submitting and restarting also set, and Fade carries _tint from one frame to
 * the next.
 */
using Zendria.Engine.Ui.Styling;

namespace Zendria.Engine.Ui;

// How a button looks in each state: its face is a panel or a picture that it dresses, sinks and tints.
public partial class Button
{
    private FocusRing? _ring;

    private void ShowState(float seconds)
    {
        // With a style the focus goes into the choice of the face instead.
        if (Style == null) ShowRing(ShowsFocus);
        if (Face == null) return;
        var state = State;
        if (Style is { } style) Wear(style.Face(state, ShowsFocus), state, seconds);
        if (Colors is { } colors) Fade(colors.Of(state), seconds / Math.Max(colors.FadeTime, seconds));
    }

    private void ShowRing(bool isShown)
    {
        if (isShown) _ring ??= Object.AddGroup("Focus").AddComponent<FocusRing>(static ring => ring.CatchesPointer = false);
        _ring?.Object.SetActive(isShown);
    }

    private void Wear(PanelStyle face, ControlState state, float seconds)
    {
        if (Face is Panel panel) panel.Style = face;
        _size.Target = state == ControlState.Pressed ? Theme.Motions.PressedScale : 1;
        _size.Step(seconds);
        Face!.Transform.LocalScale = new Vector3(_size.Value, _size.Value, 1);
        if (Content is not { } content) return;
        content.AnchoredPosition = new Vector2(0, (face.Lip - face.Sink) / 2);
        if (content.Object.GetComponent<CanvasGroup>() is { } group) group.Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
    }

    private void Fade(Color target, float share)
    {
        // Each step covers only a share of the remaining way, so the last bit, under 0.02 over all
        // four channels, is jumped.
        _tint = (target - _tint) is var rest && Math.Abs(rest.R) + Math.Abs(rest.G) + Math.Abs(rest.B) + Math.Abs(rest.A) < 0.02f
            ? target
            : Color.Lerp(_tint, target, share);
        Face!.Tint = _tint;
    }
}
