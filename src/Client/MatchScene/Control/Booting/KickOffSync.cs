/*
 * Holds back the start of a match until the client's state reaches the intro, submitting syncs on
 * the way. Wait first brings the client to PreIntroSync, then hands over to WaitForIntro, unless
 * the state has already gone past that point. Both loops pause for a frame at a time and call
 * ShowWaiting, which measures from the one start time set by Wait, so the delays cover both phases
 * together. Hide closes sign and button at the end.
 */
using System.Collections;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Engine.Time;

namespace Zendria.Client.MatchScene.Control.Booting;

/// <summary>Lets both sides begin together. Whoever has to wait is told so, and may leave after a while.</summary>
internal sealed class KickOffSync(GameClock clock, Shutter sign, Shutter leaveButton)
{
    /// <summary>
    /// Seconds since Wait began; the log texts in ShowWaiting repeat both numbers in words and must
    /// change with them.
    /// </summary>
    private const float SignAfter = 1;
    private const float LeaveButtonAfter = 10;

    private float _start;

    /// <summary>A routine that ends with the intro, or at once in a match that runs already.</summary>
    public IEnumerator Wait(GenericNetworkClient client)
    {
        _start = clock.RealTime;
        if (client.State < MatchState.PreIntroSync)
        {
            if (client.SyncedThisState) Log("We haven't synced to at least PreIntroSync, but a sync is pending, doing nothing");
            else Submit(client, "We haven't synced to at least PreIntroSync, sending sync");
        }
        while (client.State < MatchState.PreIntroSync)
        {
            // Asked anew in each round, as a submit may become possible only after the state has
            // moved on.
            if (client.CanStillSubmit) client.Submit();
            client.Update();
            ShowWaiting();
            yield return null;
        }
        // The loop ends at PreIntroSync or anywhere beyond it; only the exact state still has an
        // intro to wait for.
        if (client.State > MatchState.PreIntroSync) Log("Match is already in progress, opening fader");
        else yield return WaitForIntro(client);
        Hide();
    }

    public void Hide()
    {
        sign.Hide();
        leaveButton.Hide();
    }

    private IEnumerator WaitForIntro(GenericNetworkClient client)
    {
        Submit(client, "PreIntroSync state reached, sending sync to start the intro");
        // A second client held by the bootstrapper is put into AIMode before it submits; without
        // one the step is skipped.
        if (GameBootstrapper.otherClient is { } other)
        {
            Log("Waking AI client...");
            other.SyncMode = GenericNetworkClient.AutosyncMode.AIMode;
            other.Submit();
            Log("Other client submitted.");
        }
        Log("Waiting for intro state...");
        while (client.State < MatchState.Intro)
        {
            if (client.CanStillSubmit) Submit(client, "Sending intro sync...");
            ShowWaiting();
            yield return null;
        }
        Log("Intro state reached");
    }

    /// <summary>
    /// The reason is logged even if the client can't submit just now.
    /// </summary>
    private static void Submit(GenericNetworkClient client, string reason)
    {
        Log(reason);
        if (client.CanStillSubmit) client.Submit();
    }

    private void ShowWaiting()
    {
        var seconds = clock.RealTime - _start;
        // The IsOpen checks keep this from repeating in each frame. They also mean that a sign
        // hidden during the wait is shown again in the next frame.
        if (seconds > SignAfter && !sign.IsOpen)
        {
            sign.Show();
            UIManager.Fader.loadingPanel.Hide();
            Log("Waiting PreIntro for more than a second, showing waiting sign");
        }
        if (seconds <= LeaveButtonAfter || leaveButton.IsOpen) return;
        leaveButton.Show();
        Log("Waiting PreIntro for more than 10 seconds, showing leave button");
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);
}
