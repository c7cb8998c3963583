/*
 * Keeps track of the card nearest to the middle and passes its name and rules to the attached
 * label and list. OnFrame does this when the nearest card changes, not in every frame.
 */
using Zendria.Client.Ui.Lists;

namespace Zendria.Gallery.Widgets;

internal sealed class ArenaCarousel : QovListContainer<ArenaOffer>
{
    public BulletList? Rules { get; set; }

    public Label? Title { get; set; }

    public int Chosen { get; private set; } = -1;

    /// <summary>
    /// False as long as there is no scroller; otherwise the position has to be within 0.01 of the
    /// chosen card's.
    /// </summary>
    public bool IsResting =>
        myScroller is { } view && Math.Abs(view.HorizontalPosition - CalculateNormalizedHorizontalPosition(Chosen)) < 0.01f;

    protected override void OnFrame()
    {
        base.OnFrame();
        var nearest = GetClosestItemIndexForCurrentPosition();
        if (nearest == Chosen || nearest < 0) return;
        // The first choice, coming from -1, makes no sound.
        if (Chosen >= 0) UIManager.PlayHover();
        Chosen = nearest;
        var arena = ItemControllers[nearest].MyItem;
        Title?.Text = arena.Name;
        Rules?.Set(arena.Rules);
    }
}
