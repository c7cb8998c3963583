/*
 * Runs the scene in which a newly reached arena is unlocked. Open copies the arena from the card
 * on Home to this panel's own card, lets the one fly to the other and pushes the panel.
 * PrepareToShow then puts the view back to the dark, and FullyShown starts the timed animation
 * that ends with the Continue button. OnContinue, from the button or the blocker, sends the card
 * back and pops the panel.
 */
using System.Collections;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.Tutorial;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>Celebrates an arena that the user has reached. Home gives it the arena, and gets the card back when it is open.</summary>
public sealed class ArenaUnlockingPanel : ManagedPanel
{
    private const int Burst = 100;

    public ArenaItem arenaItem => View.Arena;

    /// <summary>All is shown, and the next press leads back.</summary>
    public bool IsWaiting => View.Continue.IsOpen;

    /// <summary>
    /// Built at first use, which may be in Open, before the panel has ever been shown.
    /// </summary>
    private ArenaUnlockingView View => field ??= new(Object, OnContinue);

    private static TutorialRunner? Tutorial => UIManager.instance?.tutorialRunner;

    /// <summary>Opens the screen, to which the card flies.</summary>
    internal static void Open(ArenaItem card)
    {
        if (UIManager.FindPanel<ArenaUnlockingPanel>("arena-unlock") is not { } next) return;
        var shown = next.arenaItem;
        shown.StopFilm();
        // The own card takes its place and its arena before the push, because the flight needs a
        // target and PrepareToShow reads MyItem.
        next.View.FitArena(card.Object.Rect);
        shown.forceLocked = true;
        shown.MyItem = card.MyItem;
        shown.backFrameShutter.responds = false;
        UIManager.PushTransitionalItem(card.Object, shown.Object);
        UIManager.PushPanel("arena-unlock");
    }

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        View.Reset();
        arenaItem.forceLocked = true;
        Qovlytics.Log(QAEv.ArenaUnlocked, new Dictionary<string, object> { ["arenaID"] = arenaItem.MyItem.ArenaId });
    }

    public override void FullyShown() => StartRoutine(UnlockingAnimation());

    /// <summary>A press anywhere, once all is shown.</summary>
    public void OnBlocker()
    {
        UIManager.PlayClick();
        OnContinue();
    }

    public void OnContinue()
    {
        // Of several presses only the first one counts.
        if (UIManager.IsTransitioningPanels) return;
        // If the play panel or its card is gone, there is no flight back, but the panel still
        // closes.
        if (UIManager.FindPanel<PlayPanel>("play")?.selectedArena is { IsDestroyed: false } place && place.GetComponent<ArenaItem>() is { } card)
        {
            card.backFrameShutter.responds = true;
            UIManager.PushTransitionalItem(arenaItem.Object, place);
            card.forceLocked = false;
            card.RefreshData();
        }
        UIManager.PopPanel();
    }

    private IEnumerator UnlockingAnimation()
    {
        // The waits add up: the title comes after 2.5 seconds and the button after 5.5.
        yield return Wait.Seconds(0.5f);
        arenaItem.OnUnlock();
        foreach (var light in View.Lights) light.StartEmission();
        View.LightRays.Show();
        yield return Wait.Seconds(0.5f);
        foreach (var paper in View.IdleConfetti) paper.RestartEmission(0, clear: true);
        yield return Wait.Seconds(1.5f);
        View.Title.Show();
        View.Confetti.RestartEmission(Burst, clear: true);
        yield return Wait.Seconds(0.5f);
        View.Beams.StopEmission(killWhenOver: true);
        View.LightRays.Hide();
        View.Background.Show();
        yield return Wait.Seconds(1);
        View.Sparks.StopEmission(killWhenOver: true);
        View.StrongFireflies.StopEmission(killWhenOver: true);
        yield return Wait.Seconds(1.5f);
        // Enabled only now, so that a press can't cut the animation short. Without a tutorial
        // runner only the button leads on.
        Tutorial?.EnableBlocker(OnBlocker);
        arenaItem.forceLocked = false;
        View.Continue.Show();
    }
}
