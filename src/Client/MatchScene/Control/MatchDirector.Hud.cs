using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Visuals.Labels;

namespace Zendria.Client.MatchScene.Control;

// Scoreboards, statistics, and texts that float up from the pitch.
public sealed partial class MatchDirector
{
    private void UpdateHudChoreography(MatchState next)
    {
        if (next == MatchState.MatchOver)
        {
            // After a shoot-out nothing hides the winners, and the clock tells whose goals these are.
            if (match.PenaltyShootoutMode) MoveHud("winners", "winners");
            else ShowStats();
        }
        else
        {
            statsPanel.Hide();
            var state = next == MatchState.Intro ? "intro" : "gameplay";
            MoveHud(state, state);
            if (next is MatchState.TurnStaging or MatchState.TurnPlayback or MatchState.PostGoal) announcer.length = 2;
        }
        UpdateSemaphores();
    }

    private void MoveHud(string clockState, string announcerState)
    {
        gameTimePanel.gameTimeChoreo?.TransitionTo(clockState);
        announcer.Object.GetComponent<Choreographer>()?.TransitionTo(announcerState);
    }

    private void UpdateSemaphores()
    {
        foreach (var board in semaphores) board.PullData();
    }

    /// <summary>The scoreboard of a side, wherever it stands.</summary>
    public TeamSemaphoreController? HomeSemaphore => semaphores.FirstOrDefault(static board => board.MySide == UserSide.Home);

    public TeamSemaphoreController? AwaySemaphore => semaphores.FirstOrDefault(static board => board.MySide == UserSide.Away);

    private EventPopups Popups => field ??= new(popupTemplate, popupContainer);

    /// <param name="fieldX">The cell's column.</param>
    /// <param name="fieldY">The cell's row.</param>
    /// <param name="playerBased">Begins above a player's head.</param>
    /// <param name="text">What happened. Only the side that did it sees more than the first line.</param>
    /// <param name="glowing">It earned experience.</param>
    /// <param name="team">Who did it: 0 home, 1 away, negative for nobody.</param>
    public PopupController CreatePopup(int fieldX, int fieldY, bool playerBased, string text, bool glowing, int team) =>
        CreatePopup(FieldToWorldCoords(fieldX, fieldY) + (playerBased ? Vector3.UnitY * 1.5f : Vector3.Zero), text, glowing, team);

    public PopupController CreatePopup(Vector3 position, string text, bool glowing, int team) => Popups.Show(currentCamera ?? mainCamera, position, text, glowing, team);

    public void AwardXP(int team, int xp) => (team == 0 ? HomeSemaphore : AwaySemaphore)?.AddXP(xp);

    public void ShowStats()
    {
        StatsTable.Fill(statBars, match, teamColors[0], teamColors[1], flippedSides);
        statsPanel.Show();
        MoveHud("intro", "stats");
        foreach (var board in semaphores) board.PrepForStats();
    }
}
