using System.Numerics;
using Zendria.Client.MatchScene.Control;
using Zendria.Core.Simulation;
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Keeps the players' labels readable where players stand close together: the further one moves up.</summary>
internal sealed class NameLabelSpacing : Component
{
    private const float Gap = 3, Softness = 12, Faded = 0.35f, FaceRoom = 12;

    private static readonly Vector2 FeetRoom = new(24, 14);

    private readonly List<PlayerNameLabelController> _labels = [];
    private readonly List<(float X, float Bottom, Vector2 Size)> _placed = [];

    // After the labels have followed their players.
    public override int Order => 11;

    protected override void OnAfterFrame()
    {
        _labels.Clear();
        foreach (var child in Object.Children)
            if (child.GetComponent<PlayerNameLabelController>() is { IsRunning: true } label) _labels.Add(label);
        _labels.Sort(static (a, b) => a.Object.Rect.AnchoredPosition.Y.CompareTo(b.Object.Rect.AnchoredPosition.Y));
        foreach (var label in _labels) label.IsShort = label.Player is not { Selected: true } and not { Hovered: true } && HidesSomebody(label);
        Fade();
        _placed.Clear();
        var share = 1 - MathF.Exp(-Softness * App.Clock.Delta);
        foreach (var label in _labels)
        {
            var place = label.Object.Rect.AnchoredPosition;
            var free = FindFree(HidesFace(label) ? place with { Y = label.Feet.Y - label.Extent.Y - FeetRoom.Y } : place, label.Extent);
            _placed.Add((place.X, free, label.Extent));
            label.Lift += (free - place.Y - label.Lift) * share;
            label.Object.Rect.AnchoredPosition = place with { Y = place.Y + label.Lift };
        }
    }

    // While an order is chosen, the tiles must be seen.
    private void Fade()
    {
        var isChoosing = DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnStaging
            && _labels.Exists(static label => label.Player is { Selected: true });
        foreach (var label in _labels)
            label.Opacity = !isChoosing || label.Player is { Selected: true } or { Hovered: true } ? 1 : Faded;
    }

    // Where somebody stands, the ball may be, too.
    private bool HidesSomebody(PlayerNameLabelController label)
    {
        var (place, size) = (label.Object.Rect.AnchoredPosition, label.FullExtent);
        foreach (var other in _labels)
        {
            var way = other.Feet - place;
            if (other != label && MathF.Abs(way.X) < size.X / 2 + FeetRoom.X && way.Y > -FeetRoom.Y && way.Y < size.Y + FeetRoom.Y) return true;
        }
        return false;
    }

    // Those who stand close behind somebody have their label under their feet.
    private bool HidesFace(PlayerNameLabelController label)
    {
        var (place, size) = (label.Object.Rect.AnchoredPosition, label.Extent);
        foreach (var other in _labels)
        {
            if (other == label || other.Player is not { } view || view.MatchTeamID == label.Player?.MatchTeamID) continue;
            // A face is a little below the top of the body.
            var face = Vector2.Lerp(other.Feet, other.Object.Rect.AnchoredPosition, 0.65f) - place;
            if (MathF.Abs(face.X) < size.X / 2 + FaceRoom && face.Y > -FaceRoom && face.Y < size.Y + FaceRoom) return true;
        }
        return false;
    }

    // The placed labels lie further down or have been lifted: going through them from below finds the first gap.
    private float FindFree(Vector2 place, Vector2 size)
    {
        var bottom = place.Y;
        foreach (var (x, other, otherSize) in _placed)
        {
            var isBeside = MathF.Abs(place.X - x) >= (size.X + otherSize.X) / 2 + Gap;
            if (!isBeside && bottom < other + otherSize.Y + Gap && other < bottom + size.Y + Gap) bottom = other + otherSize.Y + Gap;
        }
        return bottom;
    }
}
