using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Visuals.Paths;

/// <summary>An arrow from where somebody came to the ball that he takes off another one's feet.</summary>
internal sealed class AttackWay : Component
{
    private const float Softness = 9, Least = 0.9f;

    private Duel? _duel;
    private Vector3 _from;
    private float _shown;

    private WalkedWay Way => field ??= new(Object);

    // Once everybody has made room, and the ball has its place.
    public override int Order => 4;

    protected override void OnAfterFrame()
    {
        var duel = MatchDirector.State == MatchState.TurnPlayback ? MatchDirector.Instance?.FindDuel() : null;
        var isAttacked = duel != null && Follow(MatchDirector.Current, duel);
        if (!isAttacked && _shown == 0) return;
        _shown = App.Clock.Approach(_shown, isAttacked ? 1 : 0, Softness);
        Way.Show(_shown);
    }

    private bool Follow(MatchDirector scene, Duel duel)
    {
        if (scene.playerWrangler.Get(duel.Winner) is not { } winner || scene.ball is not { ballObject: { } ball }) return false;
        if (_duel != duel) (_duel, _from) = (duel, winner.Feet with { Y = 0 });
        // Nobody attacks a ball that flies.
        if (winner.TimelineTime > duel.Contact || scene.ball.FindCarrier() is not { } carrier || carrier.MatchCode != duel.Loser) return false;
        var target = ball.Transform.Position with { Y = 0 };
        if (Vector3.Distance(_from, target) < Least) return false;
        Way.LayToBall(_from, target, TeamDisc.ChooseOnDark(scene.RingOf(duel.Winner.T)));
        return true;
    }
}
