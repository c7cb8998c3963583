using Zendria.Core.Simulation.Results;

namespace Zendria.Core.Simulation;

/// <summary>A player in the turn that is being resolved, with what he does in it.</summary>
internal readonly record struct Actor(PlayerInstance Player, PowerupDefinition Powerup, PlayerTimeline Line)
{
    public int Side => Player.MatchTeamID;

    /// <summary>Shows the power-up in a step. A step behind the player's timeline doesn't exist and shows nothing.</summary>
    public void ShowPowerup(int step)
    {
        if (step < Line.Length)
            Line[step].PowerupActiveID = Player.Action.PowerupID;
    }
}
