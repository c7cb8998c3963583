/*
 * Films the card in the middle of the carousel, one card at a time. FilmHero adds up the clock's
 * deltas while the same index stays in the middle, so it has to run every frame. After a quarter
 * of a second it stops the former card and starts the new one.
 */
using Zendria.Client.FrontEnd.Arenas;

namespace Zendria.Client.FrontEnd.Home;

// Whoever waits in the arena in the middle is filmed: he moves, and can't wait to play.
public sealed partial class PlayPanel
{
    private const float SecondsToStay = 0.25f;

    private ArenaItem? _liveCard;
    private int _middle;
    private float _stays;

    private void FilmHero()
    {
        var middle = arenaCarousel.GetClosestItemIndexForCurrentPosition();
        // Another index starts again at 0, so cards that only scroll past aren't filmed.
        _stays = middle == _middle ? _stays + App.Clock.Delta : 0;
        _middle = middle;
        if (!canStartArena || _stays < SecondsToStay || middle >= arenaCarousel.Count) return;
        var card = (ArenaItem)arenaCarousel.ItemControllers[middle];
        if (card == _liveCard) return;
        StopFilm();
        (_liveCard = card).StartFilm();
    }

    private void StopFilm()
    {
        // The list may have destroyed the card meanwhile; then only the reference is dropped.
        if (_liveCard is { IsDestroyed: false } card) card.StopFilm();
        _liveCard = null;
    }
}
