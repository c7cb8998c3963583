/*
 * Builds a bar with a card icon and a count, and sets both fill and text from a CardProgress
 * whenever Show is called.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Tells how many cards of a kind of player the user has, and how many he needs.</summary>
internal sealed class CardBar
{
    private readonly Slider _slider;
    private readonly Label _text;

    public CardBar(SceneObject parent)
    {
        Track = parent.AddPanel("Cards", Theme.Panels.Bar);
        var track = Track.Object;
        var way = track.AddGroup("Way");
        way.Rect.Stretch(5, 5, 5, 5);
        var fill = way.AddPanel("Fill", Theme.Panels.BarFill).Object;
        // Not interactable: it only displays, so the user can't drag it.
        _slider = track.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Rect, false));
        _text = track.AddLabel("Count", "", Theme.Texts.Caption with { Size = 30, MostLines = 1, Smallest = 18 }).Fill(46, 2, 16, 4);
        track.AddIcon(IconSet.Cards).At(Anchor.Left, -8, 0, 56, 56);
    }

    public Panel Track { get; }

    public void Show(CardProgress progress)
    {
        _slider.SetWithoutNotify(0, progress.Needed, progress.Owned);
        // The text stops at the goal: with 13 owned and 10 needed it gets 10 and 10, while the
        // slider is given 13.
        _text.Text = LocMan.Format("CARDS_COLLECTED", Math.Min(progress.Owned, progress.Needed), progress.Needed);
    }
}
