using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Possessions;

namespace Zendria.LocalBackend.Leagues;

/// <summary>What a user may choose for his league. All else that the client sends is ignored.</summary>
internal static class LeagueForm
{
    /// <summary>Refuses what no league can be.</summary>
    /// <returns>The fee in coins, whatever else the list of amounts holds.</returns>
    public static int Check(VorizaPrivateLeague wish)
    {
        Check(wish.ParticipationFee?.TrueForAll(static money => money is { Currency.CurrencyKey: not null }) ?? true, "This isn't a valid fee.");
        var fee = VorizaMoneyValue.GetCoinCount(wish.ParticipationFee);
        Check(wish.LeagueName.Length is >= 5 and <= 40, "The name of a league has 5 to 40 characters.");
        Check((wish.Description ?? "").Length <= 500, "A description has at most 500 characters.");
        Check((wish.RegistrationToken ?? "").Length is 0 or (>= 3 and <= 40), "A passcode has 3 to 40 characters.");
        Check(wish.MaxPlayers is >= 5 and <= 50, "A league has 5 to 50 players.");
        Check(fee is >= 100 and <= 5000, "The fee is 100 to 5000 coins.");
        Check(wish.OrganizerProfitPercentage is >= 0 and <= 100, "Your share is 0 to 100 percent.");
        Check(wish.RegistrationDurationMs is >= Minute and <= 5 * Day, "The registration takes 1 minute to 5 days.");
        Check(wish.LeagueDurationMs is >= Hour and <= 30 * Day, "A league is played for 1 hour to 30 days.");
        return (int)fee;
    }

    private static void Check(bool isRight, string text)
    {
        if (!isRight) throw new RefusedException(text);
    }
}
