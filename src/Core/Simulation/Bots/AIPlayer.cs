namespace Zendria.Core.Simulation.Bots;

/// <summary>Plans the turns of one side by queuing runs and kicks on the match's own players.</summary>
public interface AIPlayer
{
    bool IsInitialized { get; }

    /// <summary>At least so many come after the next one. Not every bot minds the time.</summary>
    int TurnsToCome { set { } }

    void Initialize(UserTeam? team, MatchSnapshot? match, UserSide side);

    /// <param name="actions">What is known of the opponents' plans: one action for each player, in their order.</param>
    void PlayTurn(IReadOnlyList<PlayerAction>? actions);
}
