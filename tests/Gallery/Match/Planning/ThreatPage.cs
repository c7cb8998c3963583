using Zendria.Client.MatchScene.Control;

namespace Zendria.Gallery.Match.Planning;

/// <summary>A player is about to run, and the pointer rests on an opponent beside him.</summary>
internal sealed class ThreatPage : PlanningPage
{
    public override string Name => "Match/Who else gets there";

    private protected override void Plan(GalleryScript script)
    {
        Tap(script, "an attacker", static () => PlaceOf(1));
        script.Do("the pointer rests on an opponent", static () =>
            Match.App.Input.Move(MatchPosition.PixelOf(MatchDirector.match.GetPlayer(1, 1)?.Position ?? default)));
    }
}
