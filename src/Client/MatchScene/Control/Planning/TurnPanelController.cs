/*
 * Turns presses, expired time and changes of state into what the action button does and says.
 * OnCreated subscribes to the match's events, and OnInit switches the frames on. OnStateChanged
 * then dresses the button and the countdown for each new state, and OnSubmit acts on the client's
 * state: it answers, moves a spectator's camera or leaves. Presses reach OnSubmit through Press,
 * which may ask first, while expired time calls it directly.
 */
using Zendria.Client.MatchNetwork.Client;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// The big action button, which ends the planning, skips what is shown or leaves the match, and the countdown of the
/// present state.
/// </summary>
public sealed partial class TurnPanelController : Component
{
    private static MatchDirector Scene => MatchDirector.Current;

    /// <summary>Does what the button says now. Nothing once this side has answered.</summary>
    public void OnSubmit()
    {
        EventSystem.Of(App).Select(null);
        // Presses and expired time both end here, so this check keeps a side that can no longer
        // submit from answering again.
        if (MatchDirector.netClient is not { CanStillSubmit: true } client) return;
        switch (client.State)
        {
            case MatchState.TurnStaging:
                UIManager.GUIAudio?.PlayOnce(sndSubmitTurn);
                if (!MatchDirector.SpectatorMode) playerSelection.SetSelection(null);
                Answer(client);
                break;
            case MatchState.Intro or MatchState.PostGoal:
                Answer(client);
                break;
            case MatchState.MatchOver or MatchState.MatchAborted:
                client.InitiateLeave();
                submitSpinner.StartSpinning();
                break;
        }
    }

    public void OnInit() => Enabled = true;

    public void OnStateChanged(MatchState oldState, MatchState newState)
    {
        _asks = false;
        // Reads MatchDirector.State, not newState. ShowButton sets the length anew in each frame,
        // as an opened question can change it from 2 to 4 seconds.
        submitShield.Length = ChooseSurprise();
        submitShield.Raise();
        otherPlayerSubmitted.Hide();
        // During TurnPlayback, for example, there is no clock, and the button keeps its former
        // text and icon behind the spinner.
        if (!HasCountdown(newState))
        {
            submitSpinner.StartSpinning();
            pnlTurnTime.Hide();
            return;
        }
        var (action, caption, icon) = LookOf(newState);
        (skipIcon.Sprite, lblSubmit.Text) = (icon.Sprite, LocMan.Get(action));
        (lblState.Text, lblTurnTime.Text) = (LocMan.Get(caption), $"{MatchDirector.netClient?.StateTimeRemaining ?? 0}");
        pnlTurnTime.Show();
    }

    public void OnSideChange(UserSide side)
    {
        if (MatchDirector.netClient is { SubmittedThisTurn: true }) submitSpinner.StartSpinning();
        else submitSpinner.StopSpinning();
    }

    public void OnClientEvent(GenericNetworkClient.ClientEventArgs ev)
    {
        switch (ev.type)
        {
            // Expired time sends whatever is planned, without the question or the shield. From
            // MatchOver on, OnlyWatches is false for spectators too, so it makes them leave as
            // well.
            case GenericNetworkClient.ClientEventType.StateTimeExpired when !OnlyWatches:
                OnSubmit();
                break;
            case GenericNetworkClient.ClientEventType.PlayerSubmissionNotify when IsOpponent(ev.data):
                otherPlayerSubmitted.Show();
                break;
        }
    }

    protected override void OnCreated()
    {
        Scene.gameInit += OnInit;
        Scene.gamestateChanged += OnStateChanged;
        Scene.sideChanged += OnSideChange;
        Scene.gameClientEvent += OnClientEvent;
        // He goes on planning.
        Scene.playerSelectionChanged += _ => _asks = false;
    }

    /// <summary>
    /// Depends on the order of MatchState: whatever comes before MatchOver counts as play.
    /// Afterwards a spectator has something to do, namely to leave.
    /// </summary>
    private static bool OnlyWatches => MatchDirector.SpectatorMode && MatchDirector.State < MatchState.MatchOver;

    /// <summary>Whoever watches has looked elsewhere.</summary>
    private static bool HasLostBall => MatchDirector.State == MatchState.TurnStaging && !MatchDirector.match.PenaltyMode
        && (Scene.cameraController.animInterrupted || !GamePrefs.cameraFollowsBall);

    // Those who only watch have nothing to answer: they get to see the ball.
    private void Answer(GenericNetworkClient client)
    {
        // Nothing is sent and no spinner starts, so a spectator can use the button again in the
        // same turn.
        if (MatchDirector.SpectatorMode)
        {
            Scene.cameraController.resetInterruption();
            Scene.MoveCameraToBall();
            return;
        }
        client.Submit();
        submitSpinner.StartSpinning();
    }

    /// <summary>
    /// Null or data of another type gives false, and so does the user's own side.
    /// </summary>
    private static bool IsOpponent(object? side) => side is UserSide other
        && (MatchDirector.IsHome && other == UserSide.Away || MatchDirector.IsAway && other == UserSide.Home);

    /// <summary>
    /// The spectator's case must precede the general TurnStaging. OnStateChanged lets only states
    /// with a countdown through, so the last case serves MatchOver and MatchAborted.
    /// </summary>
    private static (string Action, string Caption, Icon Icon) LookOf(MatchState state) => state switch
    {
        MatchState.TurnStaging when MatchDirector.SpectatorMode => ("GAME_SPEC_FIND_BALL", "GAME_TURN_TURN", IconSet.Ball),
        MatchState.TurnStaging => ("GAME_TURN_PLAY", "GAME_TURN_TURN", IconSet.Whistle),
        MatchState.PostGoal => ("GAME_TURN_SKIP", "GAME_TURN_REPLAY", IconSet.Play),
        MatchState.Intro => ("GAME_TURN_SKIP", "GAME_TURN_INTRO", IconSet.Play),
        _ => ("GAME_TURN_LEAVE", "GAME_TURN_EXIT", IconSet.Back),
    };
}
