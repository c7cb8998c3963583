/*
 * Copies a session's figures into a record, so two standings are equal when all seven numbers are.
 */
using Zendria.Client.Backend;

namespace Zendria.Support.Online;

/// <summary>All that matches change of an account.</summary>
public sealed record Standing(int Coins, int Rating, int Wins, int Draws, int Losses, int GroupCoins, int Packs)
{
    public static Standing Of(MasterClient session)
    {
        var score = session.MyGlobalScore!;
        // An account without a group score counts as 0 there.
        return new(
            session.Wallet.Soft, score.Rating, score.Wins, score.Draws, score.Losses, session.MyGroupScore?.Rating ?? 0, session.CardSlots.Packs.Count);
    }
}
