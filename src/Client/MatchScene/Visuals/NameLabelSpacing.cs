using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Keeps the players' labels readable where players stand close together, and off the players themselves.</summary>
internal sealed class NameLabelSpacing : Component
{
    private const float Gap = 3, Softness = 12, Faded = 0.4f, BodyWidth = 40, HeadSize = 36, RibbonRoom = 14;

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
        foreach (var label in _labels) label.IsShort = label.Player is not { Hovered: true } && HidesSomebody(label);
        Fade();
        _placed.Clear();
        var share = 1 - MathF.Exp(-Softness * App.Clock.Delta);
        foreach (var label in _labels)
        {
            var place = ChoosePlace(label);
            var free = FindFree(place, label.Extent);
            _placed.Add((place.X, free, label.Extent));
            label.Lift += (free - label.Head.Y - label.Lift) * share;
            label.Object.Rect.AnchoredPosition = place with { Y = label.Head.Y + label.Lift };
        }
    }

    private static bool IsInFocus(PlayerNameLabelController label) => label.Player is { Selected: true } or { Hovered: true };

    // While an order is chosen, the tiles must be seen.
    private void Fade()
    {
        var isChoosing = DoZiriVadeded.Instance != null && DoZiriVadeded.State == MatchState.TurnStaging
            && _labels.Exists(static label => label.Player is { Selected: true });
        foreach (var label in _labels)
            label.Opacity = !isChoosing || IsInFocus(label) ? 1 : Faded;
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

    // Over his own head, or under his feet if that hides less of the others.
    private Vector2 ChoosePlace(PlayerNameLabelController label)
    {
        var above = label.Head with { Y = TopOf(label) + Gap };
        // A run may begin right under his feet.
        var below = label.Feet - new Vector2(label.Extent.X / 2 + RibbonRoom, label.Extent.Y + FeetRoom.Y);
        return HiddenBodies(label, above) > HiddenBodies(label, below) ? below : above;
    }

    private float HiddenBodies(PlayerNameLabelController label, Vector2 place)
    {
        var (hidden, size) = (0f, label.Extent);
        foreach (var other in _labels)
        {
            if (other == label) continue;
            var width = (size.X + BodyWidth) / 2 - MathF.Abs(other.Feet.X - place.X);
            var height = Math.Min(place.Y + size.Y, TopOf(other)) - Math.Max(place.Y, other.Feet.Y);
            hidden += Math.Max(width, 0) * Math.Max(height, 0);
        }
        return hidden;
    }

    // The steeper one looks down on a player, the less his height counts, but his head stays as round.
    private static float TopOf(PlayerNameLabelController label) =>
        label.Feet.Y + HeadSize + 0.4f * (label.Head.Y - label.Feet.Y);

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
