using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Control.Talk;

namespace Zendria.Client.MatchScene.Visuals.Labels;

// Over whom or what it is about, but off the boards, the great word after a goal and other words.
public sealed partial class PopupController
{
    // How much of a head it may cover, and how far below the feet it hangs where it would cover more.
    private const float HiddenHead = 12, BelowFeet = 40;

    // Of the picture's height.
    private const float LeastDive = 0.02f;

    // What its frame keeps from the edge of the picture.
    private const float Margin = 10;

    // How far it has given way to words that were there before.
    private float _drop;

    private bool _hangsBelow;

    private Vector2 HalfSize => TextSize * Transform.LocalScale.Y / 2;

    private void Place(Vector2 viewport)
    {
        var size = canvasRect?.Rect.Size ?? Vector2.Zero;
        var place = (viewport - new Vector2(0.5f)) * size;
        var (width, above) = (TextSize.X, TextSize.Y / 2);
        // Whoever is at the upper edge would vanish behind his own news: from then on it hangs below his feet.
        _hangsBelow |= staysInSight && Told is { } news && place.Y + (news.Rise + news.Above) * weight > size.Y / 2 - HudGrowth.BoardsReach + HiddenHead;
        _hangsBelow |= DivesUpwards();
        if (Told is { } told) (place.Y, width, above) = (place.Y + told.Rise * Transform.LocalScale.Y, told.Width * weight, told.Above);
        var hero = place.X;
        // What happens at the far goal is the best of all: the boards mustn't hide it.
        var highest = size.Y / 2 - HudGrowth.BoardsReach - Transform.LocalScale.Y * above;
        // A word at the edge of the picture is shown as a whole.
        var room = Math.Max((size.X - width) / 2 - Margin, 0);
        var isSeen = Math.Abs(place.X) < (size.X + width) / 2;
        if (_hangsBelow) place.Y = FindFeet(size) - Transform.LocalScale.Y * above;
        var across = isSeen || staysInSight ? Math.Clamp(place.X, -room, room) : place.X;
        place = new Vector2(across, Math.Min(LeaveCorner(place.Y, across - width / 2, size), highest));
        place = LeaveGoal(place, new Vector2(width / 2, Transform.LocalScale.Y * above), room, size);
        Object.Rect.AnchoredPosition = StepAside(Told is { } callout ? Stack(place, callout, highest) : GiveWay(place), size);
        Told?.PointDown(!_hangsBelow && !_isAside && viewport.Y <= 1 && Math.Abs(hero) < size.X / 2, (hero - Object.Rect.AnchoredPosition.X) / Math.Max(Transform.LocalScale.X, 0.01f));
    }

    // A goalkeeper at the side of the picture, whose save would be hidden.
    private bool DivesUpwards() =>
        Told?.Player is { } player && player.Dive != Vector3.Zero && myCamera is { } camera && player.Feet is var feet
        && camera.WorldToViewport(feet + player.Dive).Y > camera.WorldToViewport(feet).Y + LeastDive;

    private float FindFeet(Vector2 canvas) =>
        Told?.Player is { } player && myCamera is { } camera ? (camera.WorldToViewport(player.Feet).Y - 0.5f) * canvas.Y - BelowFeet : 0;

    // There is the stickers' button. In a wide window it stands in a row with the turn's bar.
    private float LeaveCorner(float height, float left, Vector2 canvas)
    {
        var corner = (App.Graphics.IsWide ? new Vector2(canvas.X, HudGrowth.BarReach) : EmotesLayout.ButtonCorner) - canvas / 2;
        var below = Transform.LocalScale.Y * (Told?.Rise ?? TextSize.Y / 2);
        return left >= corner.X || height - below >= corner.Y ? height : below + corner.Y;
    }

    // The great word is the best moment of a match: whatever is told meanwhile stands beside it, or below or above it where that is too narrow.
    private Vector2 LeaveGoal(Vector2 place, Vector2 reach, float room, Vector2 canvas)
    {
        if (MatchDirector.Current.goalSplash.Covered is not { } word) return place;
        var (low, high) = ((word.Min - new Vector2(0.5f)) * canvas, (word.Max - new Vector2(0.5f)) * canvas);
        var below = Transform.LocalScale.Y * (Told?.Rise ?? TextSize.Y / 2);
        if (place.X + reach.X <= low.X || place.X - reach.X >= high.X || place.Y + reach.Y <= low.Y || place.Y - below >= high.Y) return place;
        var (left, right) = (low.X - reach.X, high.X + reach.X);
        var (fitsLeft, fitsRight) = (left >= -room, right <= room);
        if (fitsLeft && (!fitsRight || place.X - left < right - place.X)) return place with { X = left };
        if (fitsRight) return place with { X = right };
        return place with { Y = low.Y + high.Y > 0 ? low.Y - reach.Y : high.Y + below };
    }

    // Two players who are close together have something to say: the greater news stays where it points, the other one moves up, or aside where the boards are in its way.
    private Vector2 Stack(Vector2 place, Callout told, float highest)
    {
        var (below, above) = (told.Rise * weight, told.Above * weight);
        foreach (var child in Object.Parent?.Children ?? [])
        {
            if (child.GetComponent<PopupController>() is not { IsRunning: true, Told: not null } other || other.weight <= weight) continue;
            var taken = other.Room;
            var (aside, apart) = (place.X - child.Rect.AnchoredPosition.X, (told.Width * weight + taken.Width) / 2);
            if (MathF.Abs(aside) >= apart) continue;
            if (place.Y - below >= taken.Max.Y || place.Y + above <= taken.Min.Y) continue;
            if (taken.Max.Y + below <= highest) place.Y = taken.Max.Y + below;
            else place.X += aside < 0 ? -apart - aside : apart - aside;
        }
        return place;
    }

    private Vector2 GiveWay(Vector2 place)
    {
        foreach (var child in Object.Parent?.Children ?? [])
        {
            if (child == Object) break;
            if (child.GetComponent<PopupController>() is not { IsRunning: true } other) continue;
            var (reach, earlier) = (HalfSize + other.HalfSize, child.Rect.AnchoredPosition);
            if (MathF.Abs(place.X - earlier.X) < reach.X && MathF.Abs(place.Y + _drop - earlier.Y) < reach.Y) _drop = earlier.Y - reach.Y - place.Y;
        }
        return place + new Vector2(0, _drop);
    }
}
