namespace Zendria.LocalBackend.World;

/// <summary>Somebody with a team: a user, or a bot.</summary>
public sealed class Account
{
    public string Id { get; init; } = Ids.NewAccount();

    /// <summary>The number of a computer player, from 1; 0 for a user.</summary>
    public int BotNumber { get; init; }

    /// <summary>The column that tells the store who is a bot is called so.</summary>
    private int Person { init => BotNumber = value; }

    public string? Username { get; set; }

    public string? PassHash { get; set; }

    public string? Email { get; set; }

    /// <summary>The name that everybody sees.</summary>
    public string Name { get; set; } = "";

    public string LastName { get; set; } = "";

    public bool Guest { get; set; }

    /// <summary>A hash of the linked account's token.</summary>
    public string? Social { get; set; }

    /// <summary>JSON texts.</summary>
    public string Team { get; set; } = "";
    public string Formation { get; set; } = "";

    /// <summary>The store reads it from the team.</summary>
    public string TeamName { get; init; } = "";

    /// <summary>The team's look in compact form.</summary>
    public string Look { get; set; } = "";

    public long? RenamedAt { get; set; }

    public int Coins { get; set; }
    public int Bonds { get; set; }
    public int Rating { get; set; }
    public int MaxRating { get; set; }
    public int Wins { get; set; }
    public int Draws { get; set; }
    public int Losses { get; set; }
    public long Xp { get; set; }

    /// <summary>The wins at the last winners pack.</summary>
    public int LastWinPack { get; set; }

    public int Division { get; set; }
    public bool TutorialDone { get; set; }
    public long CreatedAt { get; set; }
    public long SeenAt { get; set; }

    /// <summary>The last day on which a bot has challenged him.</summary>
    public long ChallengedOn { get; init; }

    /// <summary>The matches he had when a bot last asked to be his friend.</summary>
    public int BefriendedAt { get; init; }

    public bool IsBot => BotNumber > 0;

    public int Matches => Wins + Draws + Losses;
}
