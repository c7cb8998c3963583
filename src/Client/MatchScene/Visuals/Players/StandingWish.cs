using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>Where each player would like to stand, as the camera sees it from his place in the match, so that nobody hides the play.</summary>
internal readonly struct StandingWish(PlayerManager?[] views, PitchSight sight)
{
    /// <summary>What two players need beside each other, and what the ball needs of those who stand before it.</summary>
    private const float Shoulders = 0.8f, BallRoom = 0.72f;

    /// <summary>The same for somebody who falls over the other one's foot, and for a goalkeeper who lies in his goal.</summary>
    private const float FallRoom = 1.25f, DiveRoom = 1.35f;

    /// <summary>From that far behind each other they don't hide one another any more.</summary>
    private const float Behind = 1.5f;

    /// <summary>From the ball: who is further away may stand as he likes.</summary>
    private const float Crowd = 3.2f;

    private const float MostAside = 0.8f;

    /// <summary>Whoever has no part in the play keeps that far from it.</summary>
    private const float StageRoom = 1.25f, DuelRoom = 1.7f, ExtraRoom = 0.85f, MostBack = 1.5f;

    /// <summary>Seen from above at a slant, heads hide more of what is behind them than of what is beside them.</summary>
    private const float Slant = 0.62f;

    /// <summary>He stays on his tile.</summary>
    private const float Peep = 0.42f, PeepReach = 1.6f;

    public Vector2 Find(int self)
    {
        if (views[self] is not { } view) return Vector2.Zero;
        if (StandsBack(view)) return FindRetreat(self);
        if (view.IsWatched) return new Vector2(Math.Clamp(FindWay(self), -MostAside, MostAside), 0);
        if (MatchDirector.State != MatchState.TurnStaging || view.Match is not { PenaltyMode: false }) return Vector2.Zero;
        return view.FindSpread() is var spread && spread != Vector3.Zero ? FindTurn(spread) : new Vector2(FindPeep(view), 0);
    }

    public static bool StandsBack(PlayerManager view) =>
        view is { IsExtra: true, Stage: null } && view.IsWatched && MatchDirector.State == MatchState.TurnPlayback;

    /// <summary>Those who share a cell stand beside each other, from whichever side the camera looks.</summary>
    private Vector2 FindTurn(Vector3 spread)
    {
        // Decides who goes to which side: seen from behind either goal they stand so already, and nobody moves.
        var side = sight.See(Vector3.UnitX + Vector3.UnitZ).X < 0 ? -1 : 1;
        return new Vector2(spread.X, spread.Z) * side - sight.See(spread);
    }

    /// <summary>While a turn is planned, an opponent who stands right behind one of the user's own players looks out beside him.</summary>
    private float FindPeep(PlayerManager view)
    {
        if (view.IsSeenAsOwn) return 0;
        foreach (var other in views)
        {
            if (other is not { IsSeenAsOwn: true }) continue;
            var gap = view.Transform.Position - other.Transform.Position;
            if (sight.See(gap) is { Y: > 0.5f and < PeepReach, X: > -0.4f and < 0.4f }) return -Peep;
        }
        return 0;
    }

    private Vector2 FindRetreat(int self)
    {
        if (views[self] is not { } view || MatchDirector.Instance is not { ball: { } ball }) return Vector2.Zero;
        var (place, room) = (view.Transform.Position, view.Duel == null ? StageRoom : DuelRoom);
        // Those who share a place part.
        var side = self % 2 == 0 ? 1 : -1;
        var way = Leave(place - ball.Transform.Position, side, room);
        for (var i = 0; i < views.Length; i++)
        {
            if (i == self || views[i] is not { } other) continue;
            var gap = place - other.Transform.Position;
            way += other.IsExtra ? Leave(gap, side, ExtraRoom) / 2 : Leave(gap - other.Aside, side, room);
        }
        return way.Length() > MostBack ? Vector2.Normalize(way) * MostBack : way;
    }

    private Vector2 Leave(Vector3 gap, int side, float room)
    {
        var seen = sight.See(gap, Slant);
        var distance = seen.Length();
        if (distance >= room) return Vector2.Zero;
        var push = (distance < 0.05f ? new Vector2(side, 0) : seen / distance) * (room - distance);
        return push with { Y = push.Y / Slant };
    }

    private float FindWay(int self)
    {
        if (views[self] is not { } view || MatchDirector.Instance is not { ball: { } ball }) return 0;
        var place = view.Transform.Position;
        var toBall = place - ball.Transform.Position;
        var nearness = Math.Clamp(Crowd - toBall.Length(), 0, 1);
        var carrier = ball.FindCarrier();
        // Whoever kicks a ball or waits for it must be where it is.
        if (nearness == 0 || view == carrier || carrier == null && view.PlaysBall) return 0;
        var way = 0f;
        for (var i = 0; i < views.Length; i++)
        {
            if (i == self || views[i] is not { } other) continue;
            var (middle, width) = (other.Transform.Position, view.PlaysBall && other == carrier ? FallRoom : Shoulders);
            if (other.Save != null) (middle, width) = (middle + other.Dive, DiveRoom);
            var push = FindGap(sight.See(place - middle), width, self > i);
            way += other == carrier || other.PlaysBall ? push : push / 2;
        }

        // Only who stands nearer to the camera hides it.
        if (sight.See(toBall) is { Y: < 0.1f } seen) way += FindGap(seen, BallRoom, true);
        return way * nearness;
    }

    /// <summary>How far to go aside so that a gap of some width opens.</summary>
    private static float FindGap(Vector2 seen, float width, bool goesRight)
    {
        var hides = Math.Clamp((Behind - MathF.Abs(seen.Y)) / (Behind - 0.8f), 0, 1);
        var lack = Math.Max(width * hides - MathF.Abs(seen.X), 0);
        return MathF.Abs(seen.X) < 0.04f ? goesRight ? lack : -lack : MathF.CopySign(lack, seen.X);
    }
}
