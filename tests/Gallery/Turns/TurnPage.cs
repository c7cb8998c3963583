/*
 * Builds a page around one turn of a simulated match. Build searches for a turn with a wanted
 * event, sets up stadium, players, ball and camera, and hands all of it to a TurnRepeater, which
 * does the playing. Subclasses choose the events and may narrow the choice by overriding IsWanted.
 */
using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Client.Services.Localisation;
using Zendria.Core.Simulation.Results;
using Zendria.Gallery.World;

namespace Zendria.Gallery.Turns;

/// <summary>Shows one kind of turn from near, again and again, as the match scene plays it.</summary>
internal abstract class TurnPage(string name, int seed, params GameplayEventType[] events) : IGalleryScene
{
    public string Name => "Turns/" + name;

    public void Build(Scene scene)
    {
        var sample = new SampleMatch(seed);
        // While the search runs, sample.Match is in the state before the turn under test, so
        // IsWanted may look up players in it.
        var turn = sample.Find(turn => turn.Events.Any(step => step.Any(happened => IsWanted(sample.Match, turn, happened))));
        // Uses the same test as the search, so there is a first one here. It is the event the
        // camera will look at.
        var happened = turn.Events.SelectMany(static step => step).First(happened => IsWanted(sample.Match, turn, happened));
        scene.Add("Texts").AddComponent<LocMan>();
        StadiumBuilder.Build(scene, StadiumLook.All[4], FieldPlan.Default);
        SampleCheers.Add(scene);
        JerseyRenderer.Build(scene);
        var match = AddController(scene);
        var camera = SampleCamera.Add(scene, Vector3.Zero, pitch: 18, distance: 4, fieldOfView: 40);
        var names = scene.AddRect("Names");
        names.AddComponent<Canvas>();
        scene.Add("Repeater").AddComponent<TurnRepeater>(repeater =>
        {
            repeater.Scene = match;
            repeater.Match = sample.Match;
            repeater.Turn = turn;
            repeater.Focus = happened;
            (repeater.Camera, repeater.Names) = (camera, names);
        });
    }

    /// <summary>
    /// Any one of the given event types is enough. Overrides call this first and add conditions
    /// about the player or the turn.
    /// </summary>
    protected virtual bool IsWanted(MatchSnapshot match, TurnResult turn, GameplayEvent happened) => events.Contains(happened.EventType);

    /// <summary>The views only need to find it. It never wakes, so there is no match to follow.</summary>
    private static MatchDirector AddController(Scene scene)
    {
        var asleep = scene.Add("Match");
        // Has to come before the component is added, or the director could wake with the scene.
        asleep.SetActive(false);
        var match = asleep.AddComponent<MatchDirector>();
        PlayersLayout.Build(scene.Add("Players"), match);
        BallLayout.Build(scene.Add("Ball"), match);
        return match;
    }
}
