namespace Zendria.Client.Tutorial;

/// <summary>
/// Where a message can stand: it covers neither its target nor anything else that the user should see, and its arrow
/// is seen and crosses nobody. All in units from the middle of the canvas.
/// </summary>
/// <param name="bubble">Its size.</param>
/// <param name="canvas">Its size.</param>
/// <param name="spared">What has to stay free.</param>
internal sealed class BubbleRoom(Vector2 bubble, Vector2 canvas, IReadOnlyList<Rect> spared)
{
    public const float LeastArrow = 84;

    private const float Air = 8, ArrowWidth = 30, HeadWidth = 50, TailWidth = 50;

    /// <summary>Whoever lacks more than this share of his area is hidden.</summary>
    private const float Lost = 0.2f;

    /// <summary>What of somebody's height is below his head.</summary>
    private const float Body = 0.7f;

    // A rough look first: then few places near by are left to compare.
    private static readonly float[] s_steps = [80, 20];

    /// <summary>The closest look is only around the best place: all of the window would take too long between two pictures.</summary>
    private const float Finest = 10, Around = 60;

    /// <summary>An arrow's head, as a share of its length.</summary>
    private const float Head = 0.3f;

    /// <summary>For so many units the bubble would rather cover a button.</summary>
    private const float Patience = 500;

    // The worst first.
    private const float HidesTarget = 1000, HidesArrow = 100, Covers = 40, Crosses = 5, OnlyRings = 1.5f, Cuts = 1.5f, Misleads = 0.3f;

    /// <summary>Nobody follows a longer one.</summary>
    private const float MostArrow = 500;

    /// <summary>
    /// Without an arrow "here" has to be beside the ring: past this gap, each further step is as bad as a covered button.
    /// But no distance is as bad as to cover what has to stay free.
    /// </summary>
    private const float Beside = 150, Step = 25, MostSteps = 14;

    // The arrow may leave the bubble beside its middle, as shares of the width.
    private static readonly float[] s_roots = [0, -0.3f, 0.3f];

    private readonly Vector2 _most = Vector2.Max(canvas / 2 - bubble * new Vector2(0.6f, 0.7f), Vector2.Zero);

    /// <summary>What the message points at, and whether a ring lies around it. None for messages without an arrow.</summary>
    public (Vector2 Middle, TargetMark Mark, bool HasRing)? Target { get; init; }

    /// <summary>False where a ring alone shows the target.</summary>
    public bool HasArrow { get; init; } = true;

    /// <summary>For a bubble that is to stand right beside it.</summary>
    public bool MayTouchRing { get; init; }

    /// <summary>Whom the arrow shouldn't cross.</summary>
    public IReadOnlyList<Rect> Bystanders { get; init; } = [];

    /// <summary>The arrow may cross this, and what lies on it.</summary>
    public Rect? Crossable { get; init; }

    /// <summary>What can be pressed. It is better left free, but not at any price.</summary>
    public IReadOnlyList<Rect> Controls { get; set; } = [];

    /// <summary>The texts of the screen: whoever is named wants to be seen. Half a line looks worse than none.</summary>
    public IReadOnlyList<Rect> Lettering { get; set; } = [];

    /// <summary>How near to the edges a bubble may come that has to make way.</summary>
    public float Margin { get; init; }

    private Vector2 Farthest => Vector2.Max(_most, (canvas - bubble) / 2 - new Vector2(Margin));

    /// <summary>The nearest place that is still well inside the canvas.</summary>
    public Vector2 Keep(Vector2 place) => Vector2.Clamp(place, -_most, _most);

    /// <summary>The same for a place that was found: it may lie further out.</summary>
    public Vector2 KeepFound(Vector2 place) => Vector2.Clamp(place, -Farthest, Farthest);

    /// <summary>The place next to a wished one. The bubble goes a little further to cover less.</summary>
    /// <param name="wish">From where to look.</param>
    public Vector2 Find(Vector2 wish)
    {
        var (best, least) = (wish, float.MaxValue);
        var most = Farthest;
        Try(wish);
        foreach (var step in s_steps) Scan(-most, most, step);
        Scan(best - new Vector2(Around), best + new Vector2(Around), Finest);
        return best;

        void Scan(Vector2 first, Vector2 last, float step)
        {
            for (var x = first.X; x < last.X + step; x += step)
            for (var y = first.Y; y < last.Y + step; y += step) Try(Vector2.Clamp(new Vector2(x, y), -most, most));
        }

        void Try(Vector2 place)
        {
            // Nobody likes to follow a long arrow.
            var cost = (Target is { } target ? 0.5f * Vector2.Distance(place, wish) + 1.5f * Vector2.Distance(place, target.Middle) : Vector2.Distance(place, wish)) / Patience;
            if (cost >= least || (cost += CountHidden(place)) >= least) return;
            if ((cost += CountFaults(place)) >= least) return;
            if (Target is { Mark.IsBox: true } && !(HasArrow && HasWay(place, FindRoot(place))) && (cost += Math.Clamp((FindGap(place) - Beside) / Step, 0, MostSteps)) >= least) return;
            if (Target != null && HasArrow && (cost += Misleads * CountCrossed(place, FindRoot(place), [.. Bystanders, .. Controls, .. Lettering])) >= least) return;
            (best, least) = (place, cost);
        }
    }

    /// <returns>0 where the bubble hides nobody, and nothing that has a name or can be pressed.</returns>
    public float CountHidden(Vector2 place) =>
        CountCovered(place, Bystanders) + CountCovered(place, Controls) + CountCovered(place, Lettering, air: 0) + Cuts * CountCut(place);

    /// <returns>0 where nothing is in the way.</returns>
    public float CountFaults(Vector2 place)
    {
        var faults = Covers * CountCovered(place, spared);
        if (Target is not { } target) return faults;
        if (AreaAt(place).Overlaps(TargetArea)) faults += HidesTarget;
        if (!HasArrow) return faults;
        var root = FindRoot(place);
        return faults + (!target.Mark.IsBox ? CountArrowFaults(place, root) : HasWay(place, root) ? 0 : OnlyRings);
    }

    /// <returns>Whether an arrow to a button is seen, and crosses neither another one nor any text. Otherwise a ring says more.</returns>
    public bool HasWay(Vector2 place, Vector2 root)
    {
        var (_, from, to) = FindArrow(place, root);
        if (to - from > MostArrow || CountArrowFaults(place, root) > 0) return false;
        var (area, target) = (AreaAt(place), TargetArea);
        // What the bubble hides a part of can't be read anyway.
        Rect[] hidden = [.. Controls.Where(part => area.FindCommonArea(part) > Lost * part.Width * part.Height)];
        var texts = Lettering.Where(text => !target.Overlaps(text) && !hidden.Any(part => part.Contains(text.Center)));
        return CountCrossed(place, root, [.. spared, .. Controls.Where(part => !area.Overlaps(part)), .. texts]) == 0;
    }

    /// <returns>From where in the bubble its arrow comes.</returns>
    public Vector2 FindRoot(Vector2 place)
    {
        var (best, least) = (Vector2.Zero, float.MaxValue);
        var roots = s_roots.Select(share => new Vector2(bubble.X * share, 0));
        // A straight way to a button crosses the fewest others.
        if (Target is { Mark.IsBox: true } target) roots = roots.OrderBy(root => Math.Abs(target.Middle.X - place.X - root.X));
        foreach (var root in roots)
        {
            if (CountArrowFaults(place, root) is var faults && faults < least) (best, least) = (root, faults);
        }
        return best;
    }

    /// <returns>How wide the bubble's tail begins in there to be well seen where it comes out.</returns>
    public float FindTailWidth(Vector2 place, Vector2 root)
    {
        var (_, from, to) = FindArrow(place, root);
        // Wider than the bubble is high, it would look out behind it.
        return Math.Min(TailWidth * to / Math.Max(to - from, 1), 0.8f * bubble.Y);
    }

    private float CountArrowFaults(Vector2 place, Vector2 root)
    {
        var (way, from, to) = FindArrow(place, root);
        var seen = to - from;
        // A slanting stub runs along the bubble's edge and ends beside a button's neighbour.
        if (Target!.Value.Mark.IsBox) seen *= Math.Abs(way.Y) * from > bubble.Y / 2 - 1 ? Math.Abs(way.Y) : Math.Abs(way.X);
        return (seen < Math.Max(LeastArrow * 0.8f, Head * to) ? HidesArrow : 0) + Crosses * CountCrossed(place, root, Bystanders);
    }

    private int CountCrossed(Vector2 place, Vector2 root, IReadOnlyList<Rect> parts)
    {
        var ((way, from, to), count) = (FindArrow(place, root), 0);
        foreach (var part in parts)
        {
            // Whoever stands on the target is pointed at, too; but not whoever stands before it and hides it with his head.
            if (part.Contains(Target!.Value.Middle) && Target.Value.Middle.Y < part.Min.Y + Body * part.Height) continue;
            if (Crossable?.Contains(part.Center) == true) continue;
            var wide = part.Grow(Target.Value.Mark.IsBox ? HeadWidth / 2 : ArrowWidth / 2);
            var passed = from;
            while (passed < to && !wide.Contains(place + root + way * passed)) passed += ArrowWidth;
            if (passed < to) count++;
        }
        return count;
    }

    /// <returns>Its direction, and between which distances from its root it is seen.</returns>
    private (Vector2 Way, float From, float To) FindArrow(Vector2 place, Vector2 root)
    {
        var (target, mark, hasRing) = Target!.Value;
        var line = target - place - root;
        // Who looks for a place everywhere also tries the target itself, from which no way leads to it.
        var way = line == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(line);
        var edges = (bubble / 2 - root * MathF.Sign(way.X)) / Vector2.Abs(way);
        return (way, Math.Min(edges.X, edges.Y), line.Length() - mark.FindRoom(line, hasRing));
    }

    private Rect TargetArea
    {
        get
        {
            var (middle, mark, _) = Target!.Value;
            var size = MayTouchRing ? mark.Element : mark.Size;
            return new Rect(middle - size / 2, size);
        }
    }

    private float FindGap(Vector2 place)
    {
        var (area, target) = (AreaAt(place), TargetArea);
        return Vector2.Max(Vector2.Max(area.Min - target.Max, target.Min - area.Max), Vector2.Zero).Length();
    }

    private Rect AreaAt(Vector2 place, float air = Air) => new Rect(place - bubble / 2, bubble).Grow(air);

    // Half of something large is better than all of it.
    private float CountCovered(Vector2 place, IReadOnlyList<Rect> parts, float air = Air)
    {
        var (area, count) = (AreaAt(place, air), 0f);
        foreach (var part in parts)
        {
            // What only begins to come has no size yet.
            if (!area.Overlaps(part) || part.Width * part.Height <= 0) continue;
            count += 0.5f + 0.5f * area.FindCommonArea(part) / (part.Width * part.Height);
        }
        return count;
    }

    private int CountCut(Vector2 place)
    {
        var (area, count) = (AreaAt(place, air: 0), 0);
        foreach (var text in Lettering)
            if (area.Overlaps(text) && !(area.Contains(text.Min) && area.Contains(text.Max))) count++;
        return count;
    }
}
