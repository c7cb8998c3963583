using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>All places to play, from left to right. In a wide window they become smaller to both sides, so that no card is cut.</summary>
public sealed class ArenaCarousel : QovListContainer<Arena>
{
    private const float Margin = 14, LeastGap = 28, LeastLoss = 0.06f, MostLoss = 0.24f;

    /// <summary>Brings a card into the middle at once, before another one flies to its place.</summary>
    public void Center(ArenaItem card)
    {
        ScrollTo(card);
        PlaceCards();
    }

    protected override void OnAfterFrame()
    {
        base.OnAfterFrame();
        PlaceCards();
    }

    private void PlaceCards()
    {
        if (App.Graphics.IsWide && myScroller is { } scroller) PlaceCards(scroller.Viewport.Rect.Width, contentPanel.AnchoredPosition.X);
    }

    private void PlaceCards(float view, float scrolled)
    {
        var (width, height) = (itemSize.X, itemSize.Y);
        // What each card loses to the one before it, as a share of the largest, if so many stand on either side.
        var sides = FindLoss(2) < MostLoss ? 2 : 1;
        var loss = Math.Max(FindLoss(sides), LeastLoss);
        var gap = LeastGap + width * (loss - FindLoss(sides)) * (sides + 1) / 2;
        for (var i = 0; i < ItemControllers.Count; i++)
        {
            var card = ItemControllers[i].Object.Rect;
            // It flies to another screen.
            if (card.Parent != contentPanel) continue;
            var steps = (scrolled + paddingLeft + (i + 0.5f) * width - view / 2) / width;
            var (far, shrinking) = (Math.Abs(steps), Math.Min(Math.Abs(steps), sides));
            var size = 1 - loss * shrinking;
            var way = far * gap + width * (far - loss * shrinking * (far - shrinking / 2));
            card.LocalScale = new Vector3(size);
            card.AnchoredPosition = new Vector2(view / 2 - scrolled + MathF.Sign(steps) * way - width * size / 2, -paddingTop - height * (1 - size) / 2);
        }

        float FindLoss(int count) => (width * (2 * count + 1) + 2 * (LeastGap * count + Margin) - view) / (width * count * (count + 1));
    }
}
