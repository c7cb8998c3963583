using System.Globalization;

namespace Zendria.LocalBackend.Leagues;

/// <summary>First everybody registers, then the members play each other, then the best are paid.</summary>
public sealed class League
{
    public string Id { get; init; } = Ids.NewLeague();

    /// <summary>None for a league of the house.</summary>
    public string? Creator { get; init; }

    public string Name { get; init; } = "";

    /// <summary>What its creator tells about it.</summary>
    public string Texts { get; init; } = "";

    /// <summary>A hash; empty when everybody may join.</summary>
    public string Passcode { get; init; } = "";

    public int Players { get; init; }

    /// <summary>Coins that each account pays to join.</summary>
    public int Fee { get; init; }

    /// <summary>Coins that its creator has paid, his own fee among them.</summary>
    public int Price { get; init; }

    /// <summary>Percent of the pot for the creator.</summary>
    public int Cut { get; init; }

    /// <summary>Coins that bots pay at most, all together.</summary>
    public int BotFees { get; init; }

    /// <summary>What the house and the users have paid. <see cref="LeaguePrizes.Pot"/> is all that can be won.</summary>
    public int Pot { get; init; }

    public long RegistrationFrom { get; init; }
    public long RegistrationTo { get; init; }
    public long EndsAt { get; init; }
    public bool Settled { get; init; }

    /// <summary>Of the house, and over within an hour: <see cref="QuickLeagues"/>.</summary>
    public bool Quick { get; init; }

    /// <summary>For chance that is the league's own.</summary>
    public long Number => long.Parse(Id.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
