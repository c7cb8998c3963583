/*
 * Draws on the match's shared hash alone: one roll decides whether anybody fidgets, then salts the
 * choice of player and of gag.
 */
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>Players who stand about fidget now and then; both users see the same.</summary>
internal static class Fidgets
{
    private const int Rarity = 61;

    public static void Play(IEnumerable<PlayerManager> players, int teamSize, int salt)
    {
        var roll = MatchDirector.DetRandomRange(0, 100, salt);
        if (roll < Rarity) return;
        // Counts through team 0, then team 1: with a teamSize of 6, 8 means player 2 of team 1.
        var chosen = MatchDirector.DetRandomRange(0, 2 * teamSize, roll);
        var view = players.FirstOrDefault(view => view.MatchCode.T * teamSize + view.MatchCode.P == chosen);
        if (view?.PlayerInstance is { IsGoalkeeper: false }) view.PlayGag(MatchDirector.DetRandomRange(0, 100, 2 * roll));
    }
}
