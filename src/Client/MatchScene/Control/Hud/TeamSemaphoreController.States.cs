/*
 * Decides what a scoreboard shows in each state of the match. OnStateChange picks one of the
 * PrepFor methods, and these open and close the shutters and send the choreographer to a named
 * position. In play, PrepForGameplay chooses between normal play, the shoot-out and sudden death
 * from the match itself. The dots are coloured from the match's record of kicks, and
 * PulseShootoutDot lays a pulse over the one now due.
 */
using Zendria.Client.MatchNetwork;

namespace Zendria.Client.MatchScene.Control.Hud;

// What is shown in the states of a match, and the kicks of a shoot-out.
public sealed partial class TeamSemaphoreController
{
    private static readonly Color s_grey = new(0.5f, 0.5f, 0.5f);
    private static readonly Color s_untaken = new(0.25f, 0.25f, 0.25f, 0.5f);
    private static readonly Color s_hit = new(0, 1, 0), s_miss = new(1, 0, 0);

    private const float MissSize = 0.55f;

    public void PrepForIntro()
    {
        // A newcomer is greeted there in a tall window.
        if (App.Graphics.IsWide || !GameBootstrapper.tutorial) lineupShutter.Show();
        gameplayHUD.Hide();
        // Next to no time, so the board appears in its place instead of gliding there.
        choreographer.TransitionTo("intro", 0.01f);
    }

    public void PrepForGameplay()
    {
        // No match at all also counts as normal play. Sudden death is asked for only within a
        // shoot-out.
        if (_myMatch is not { PenaltyShootoutMode: true } match) PrepForVanillaGameplay();
        else if (match.PenaltyShootoutSuddenDeathPhase) PrepForSuddenDeath();
        else PrepForShootout();
    }

    public void PrepForVanillaGameplay()
    {
        lineupShutter.Hide();
        scoreShutter.Show();
        gameplayHUD.Show();
        choreographer.TransitionTo("gameplay");
    }

    public void PrepForShootout()
    {
        gameplayHUD.Hide();
        lineupShutter.Hide();
        // Not shown yet to a user who comes back only now.
        scoreShutter.Show();
        shootoutShutter.Show();
        UpdateShootoutDots();
        choreographer.TransitionTo("gameplay");
    }

    public void PrepForSuddenDeath()
    {
        lineupShutter.Hide();
        shootoutShutter.Hide();
        scoreShutter.Show();
        choreographer.TransitionTo("gameplay");
    }

    public void PrepForStats()
    {
        lineupShutter.Hide();
        gameplayHUD.Hide();
        scoreShutter.Show();
        // After a shoot-out the boards take the winners' position, otherwise the one above the
        // statistics.
        choreographer.TransitionTo(_myMatch is { PenaltyShootoutMode: true } ? "winners" : "stats");
    }

    public void UpdateShootoutDots()
    {
        if (_myMatch is not { } match) return;
        for (var kick = 0; kick < shootoutDots.Count; kick++)
        {
            var state = match.GetShootoutState(_myTeamID, kick);
            shootoutDots[kick].Color = state switch
            {
                MatchSnapshot.ShootoutState.Hit => s_hit,
                MatchSnapshot.ShootoutState.Miss => s_miss,
                _ => s_untaken,
            };
            // Not everybody can tell green from red.
            shootoutDots[kick].Transform.LocalScale = new Vector3(state == MatchSnapshot.ShootoutState.Miss ? MissSize : 1);
        }
    }

    // The kick that is being taken.
    private void PulseShootoutDot(MatchSnapshot match)
    {
        // Resets all the dots first, so a dot whose turn is over loses its pulse and shows its
        // result.
        UpdateShootoutDots();
        // The count runs over both sides: kicks 0 and 1 belong to the first dot, 2 and 3 to the
        // second.
        var kick = match.PenaltyShootoutKick / 2;
        if (match.PenaltyShootoutSide != _myTeamID || kick >= shootoutDots.Count || match.PenaltyShootoutDone && MatchDirector.State == MatchState.MatchOver) return;
        // The sine is moved from -1..1 to 0..1, as a share between the two greys.
        shootoutDots[kick].Color = Color.Lerp(s_untaken, s_grey, MathF.Sin(App.Clock.RealTime * 10) * 0.5f + 0.5f);
    }

    private void OnStateChange(MatchState oldState, MatchState state)
    {
        // When the match goes on after its end, the shoot-out is set up first; the switch below
        // may then choose again for the new state.
        if (oldState == MatchState.MatchOver) PrepForShootout();
        // Each new turn takes the total from the match, which also ends a count still running.
        if (state == MatchState.TurnStaging) PullXP();
        switch (state)
        {
            case MatchState.Intro: PrepForIntro(); break;
            case MatchState.TurnStaging or MatchState.TurnPlayback or MatchState.PostGoal or MatchState.MatchAborted: PrepForGameplay(); break;
            case MatchState.MatchOver: PrepForStats(); break;
        }
        // Runs after every change, also for states that the switch doesn't name and that leave the
        // shutters alone.
        PullData();
    }
}
