using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>Nobody is seen to stand within somebody else: bodies push each other away.</summary>
internal sealed class Jostle
{
    /// <summary>How fast they are pushed.</summary>
    public const float Softness = 24;

    /// <summary>A body's width, which nobody ever comes nearer to somebody else. Who stands behind needs more of it.</summary>
    private const float BodyRoom = 0.84f, BehindShare = 0.75f;

    private const int Rounds = 3;

    private Body[] _bodies = [];

    /// <summary>Moves the pictures of those who may be moved.</summary>
    public void KeepApart(PlayerManager?[] views, PitchSight sight, float ease)
    {
        if (_bodies.Length != views.Length) _bodies = new Body[views.Length];
        for (var i = 0; i < views.Length; i++)
        {
            if (views[i] is not { } view) continue;
            _bodies[i].Place = _bodies[i].Start = sight.See(view.Feet + view.Dive, BehindShare);
            _bodies[i].Yield = YieldOf(view);
        }

        for (var round = 0; round < Rounds; round++)
        for (var i = 0; i < views.Length; i++)
        for (var j = 0; j < i; j++)
            if (views[i] != null && views[j] != null) Part(ref _bodies[i], ref _bodies[j]);

        for (var i = 0; i < views.Length; i++)
        {
            ref var body = ref _bodies[i];
            body.Apart += (body.Place - body.Start - body.Apart) * ease;
            if (views[i] is { Stage: null, Save: null } view) view.Aside += sight.Find(body.Apart, BehindShare);
        }
    }

    private static void Part(ref Body one, ref Body other)
    {
        var (gap, both) = (one.Place - other.Place, one.Yield + other.Yield);
        if (both == 0 || gap.Length() is var distance && distance >= BodyRoom) return;
        var push = (distance < 0.02f ? Vector2.UnitX : gap / distance) * ((BodyRoom - distance) / both);
        one.Place += push * one.Yield;
        other.Place -= push * other.Yield;
    }

    /// <summary>How readily somebody gives way. The ball lies where the match has its player.</summary>
    private static float YieldOf(PlayerManager view)
    {
        if (view is not { Stage: null, Save: null, IsWatched: true } || MatchDirector.Instance is not { ball: { } ball }) return 0;
        var carrier = ball.FindCarrier();
        return view == carrier ? 0 : carrier == null && view.PlaysBall ? 0.1f : 1;
    }

    /// <summary>As the camera sees it.</summary>
    private struct Body
    {
        /// <summary>Its middle before and after it was pushed.</summary>
        public Vector2 Start, Place;

        /// <summary>How far it is seen to be pushed, which takes a moment.</summary>
        public Vector2 Apart;

        public float Yield;
    }
}
