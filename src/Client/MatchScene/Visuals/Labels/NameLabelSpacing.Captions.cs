using Zendria.Client.MatchScene.Control.Layout;

namespace Zendria.Client.MatchScene.Visuals.Labels;

// The names of the power-ups that are at work.
internal sealed partial class NameLabelSpacing
{
    private const int CaptionForms = 4;

    // So long the camera, which slows down, would need at its present speed to where it comes to rest.
    private const float SecondsAhead = 0.27f;

    // Neither the ball, nor words about it, nor another power-up's name may hide them.
    private void PlaceCaptions(float share)
    {
        foreach (var label in _labels)
        {
            label.HasLeft |= label.HasCaption && !IsInPicture(label);
            label.WantsCaption = IsPlaying && !label.HasLeft && (label.HasCaption || CanBeRead(label)) && !IsTold(label);
            if (!label.HasCaption) continue;
            var form = ChooseCaption(label);
            var box = CaptionOf(label, form);
            _taken.Add(box);
            label.PlaceCaption(form, box.Center, share);
        }
    }

    // At the picture's edge the name of somebody beside it would seem to be about another one.
    private static bool IsInPicture(PlayerNameLabelController label, float secondsAhead = 0)
    {
        var half = label.CanvasSize / 2;
        var middle = new Vector2(label.Feet.X, (label.Feet.Y + label.Top) / 2) + label.Speed * secondsAhead;
        return Math.Abs(middle.X) < half.X && middle.Y > HudGrowth.BarReach - half.Y && middle.Y < half.Y - HudGrowth.BoardsReach;
    }

    // Not if he is about to leave the picture.
    private static bool CanBeRead(PlayerNameLabelController label) => IsInPicture(label) && IsInPicture(label, SecondsAhead);

    // The words about him begin with the same name.
    private bool IsTold(PlayerNameLabelController label) =>
        _words.Exists(word => word.Frame?.Player == label.Player && word.myText?.Text.StartsWith(label.PowerupName, StringComparison.Ordinal) == true);

    // Who hops from place to place can't be read: he stays until something comes there.
    private int ChooseCaption(PlayerNameLabelController label)
    {
        if (label.CaptionForm >= 0 && IsFree(label.CaptionForm, 0)) return label.CaptionForm;
        for (var form = 0; form < CaptionForms; form++)
            if (IsFree(form, Calm)) return form;
        return Math.Max(label.CaptionForm, 0);

        bool IsFree(int form, float margin)
        {
            var box = CaptionOf(label, form).Grow(margin);
            return !_taken.Exists(taken => taken.Overlaps(box));
        }
    }

    // Over his head, under his feet, or further away; always as a whole.
    private static Rect CaptionOf(PlayerNameLabelController label, int form)
    {
        var (size, canvas) = (label.CaptionSize, label.CanvasSize / 2);
        var (above, below) = (label.Top + Gap, label.Feet.Y - 0.35f * label.Metre - size.Y);
        var bottom = form switch { 0 => above, 1 => below, 2 => above + size.Y + Gap, _ => below - size.Y - Gap };
        var room = Math.Max(0, canvas.X - size.X / 2);
        var low = new Vector2(
            Math.Clamp(label.Feet.X, -room, room) - size.X / 2,
            Math.Clamp(bottom, HudGrowth.BarReach - canvas.Y, canvas.Y - HudGrowth.BoardsReach - size.Y));
        return new Rect(low, size);
    }
}
