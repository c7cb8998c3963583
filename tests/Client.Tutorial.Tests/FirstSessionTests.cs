/*
 * Walks a new player through one long session: first start, guided match, results, naming the
 * team, the tours in between and the start of a match in an arena. The game's server calls are
 * answered by a RealBackend, so both sides have to agree all the way. Each stage waits for its
 * screen or dialog, taps what a user would tap and calls Learn where a tutorial takes over. The
 * stages build on each other and can't be reordered.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Tutorial;
using Zendria.Gallery.Shell;

namespace Zendria.Client.Tutorial.Tests;

/// <summary>From the first start to the first match of one's own, with the mouse and the backend that the game delivers.</summary>
public sealed class FirstSessionTests : IDisposable
{
    private readonly RealBackend _backend = new();
    private readonly EntryFixture _game = new();
    private readonly ReportNotes _reports = [];

    public FirstSessionTests() => _game.Server.Answer = _backend.Answer;

    private static TutorialRunner Runner => UIManager.instance!.tutorialRunner;

    public void Dispose()
    {
        // The game goes first, because its server still answers through the backend.
        _game.Dispose();
        _backend.Dispose();
    }

    [Fact]
    public void A_newcomer_gets_from_the_first_start_to_an_arena_without_a_dead_press()
    {
        _game.Start();
        AwaitScreen("first-time");
        Tap("Play");
        _game.Await(static () => MatchDirector.State == MatchState.Intro && !UIManager.Fader.IsAnimating);
        Learn();
        Assert.Equal(1, MatchDirector.match.HomeScore);
        var report = _reports.Single(static report => report.Event == QAEv.TutorialCompleted).Data;
        Assert.Equal(("main-gameplay", 113), (report["tutorial.name"], report["tutorial.step"]));

        // Whoever doesn't dare to play on still comes to the end.
        _game.Host.StepUntil(static () => MatchDirector.State == MatchState.MatchOver, 30_000);
        _game.Host.Step(120);
        Tap("Submit");
        foreach (var screen in new[] { "post-match", "group-scores", "divisions" })
        {
            AwaitScreen(screen);
            Tap("Continue");
        }
        AwaitScreen("play");
        // The end of the tutorial is reported to the backend once, and the match counts as played.
        Assert.Equal((1, 1), (_game.Calls("finish-tutorial"), StaticData.masterClient!.MyGlobalScore!.MatchesPlayed));

        var home = UIManager.FindPanel<PlayPanel>("play")!;
        // The prompt must have finished opening before its OK button can be tapped.
        _game.Await(() => home.mascotPrompt.playerShutter is { IsOpen: true, IsTransitioning: false });
        Tap("OK");
        Learn();
        _game.Await(static () => UIManager.DialogMgr.DialogActive);
        _game.Host.Step(60);
        _game.Host.App.Input.Type("Puddle Rovers");
        Tap("Button");
        // Naming the team starts another tutorial; it has to be running before Learn follows it.
        _game.Await(static () => Runner.Running);
        Learn();
        Assert.Equal((false, "Puddle Rovers"), (StaticData.introMode, StaticData.masterClient!.Team.Name));

        Tap(UIManager.instance!.tabSwitcher!.Buttons[2].Object);
        AwaitScreen("play");
        // Enough was said for today.
        Assert.False(Runner.Running);
        // Index 1 is the second arena of the carousel.
        Tap(home.arenaCarousel.ItemControllers.Cast<ArenaItem>().ElementAt(1).btnPlay.Object);
        _game.Await(static () =>
        {
            // The backend lets a match begin by the real time.
            Thread.Sleep(5);
            return MatchDirector.State == MatchState.TurnStaging && !MatchDirector.SubmittedThisTurn;
        });
        Assert.False(MatchDirector.Current.TutorialActive);
    }

    private void AwaitScreen(string name)
    {
        // A screen counts as reached only when neither a panel change nor a fade is under way,
        // since both could swallow the next tap.
        _game.Await(() => EntryFixture.Screen == name && !UIManager.IsTransitioningPanels && !UIManager.Fader.IsAnimating);
        _game.Host.Step(60);
    }

    private void Learn() => _game.Host.Learn(static () => Runner);

    private void Tap(string name)
    {
        Button? found = null;
        // While no button of that name is in reach, the game steps on. Two at once make
        // SingleOrDefault throw, so an ambiguous name is noticed instead of tapping either.
        _game.Await(() => (found = UIManager.instance!.Object.Scene.Roots.SelectMany(static root => root.GetComponentsInChildren<Button>())
            .SingleOrDefault(button => button.Object.Name == name && IsInReach(button.Object))) != null);
        Tap(found!.Object);
    }

    /// <summary>
    /// The name stands on both sides only so that a failed assertion says which button didn't
    /// react.
    /// </summary>
    private void Tap(SceneObject target) => Assert.Equal((target.Name, 1), (target.Name, _game.Host.Click(target)));

    /// <summary>Nothing lies over it.</summary>
    private bool IsInReach(SceneObject target)
    {
        var hits = new List<SceneObject>();
        EventSystem.Of(_game.Host.App).FindAll(GalleryScript.MiddleOf(target), hits);
        // The topmost hit may be a label or picture inside the button, hence the search through
        // its parents. With no hit at all the answer is false.
        return hits is [var top, ..] && top.GetComponentInParent<Button>()?.Object == target;
    }
}
