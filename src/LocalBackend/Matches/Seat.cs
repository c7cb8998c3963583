using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Simulation;

namespace Zendria.LocalBackend.Matches;

/// <summary>One side's place in a match.</summary>
public sealed class Seat(Account account, SimpleUser user)
{
    public string Account => account.Id;

    public bool IsBot => account.IsBot;

    /// <summary>As the other side sees him. His look and rating stay those of the kick-off.</summary>
    public SimpleUser User => user;

    /// <summary>He knows the match, and has paid for it.</summary>
    public bool HasEntered { get; set; } = account.IsBot;

    /// <summary>He is ready to play, so the match is shown to him.</summary>
    public bool HasStarted { get; set; }

    /// <summary>Which start of his game plays here: see <see cref="GameStarts"/>. None before one has come.</summary>
    public string? Start { get; set; }

    /// <summary>His game is told to come into the match, until it is there.</summary>
    public bool IsCalled { get; set; }

    public bool HasLeft { get; set; }

    /// <summary>He hasn't answered after a draw in time. That counts as a no, but nobody shall read that he has said it.</summary>
    public bool IsLate { get; set; }

    public Answer Rematch { get; set; }

    /// <summary>None before the match is booked, and for a match that doesn't count.</summary>
    public VorizaMatchRewards? Rewards { get; set; }
}
