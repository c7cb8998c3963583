/*
 * Shows five arenas as a carousel and lists the rules of the one in the middle. Build makes the
 * carousel and a card with title and bullets, links the two and hands over the offers. From then
 * on ArenaCarousel updates title and rules by itself as the choice changes. Script flicks to
 * another card and waits until it rests and its rules are there.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>Cards that snap into the middle, and a list of what the chosen one offers.</summary>
internal sealed class CarouselPage : IGalleryScene
{
    /// <summary>
    /// Script counts on five offers with three rules each.
    /// </summary>
    private static readonly ArenaOffer[] s_arenas =
    [
        new("Back Yard", "01-mud-stadium", 50, Theme.Panels.Ribbon, ["Five against five", "One power-up each", "No draw: extra time decides"]),
        new("Old Harbour", "02-dirt-stadium", 200, ArenaCard.Green, ["Dry ground: the ball rolls on", "Two power-ups each", "Winner takes a silver pack"]),
        new("Summer Park", "03-concrete-stadium", 500, ArenaCard.Gold, ["Friends may watch", "Three power-ups each", "Winner takes a golden pack"]),
        new("Town Stadium", "04-pavement-stadium", 2000, ArenaCard.Purple, ["A full house", "All power-ups allowed", "Counts for the league"]),
        new("Royal Arena", "05-grass-stadium", 10000, ArenaCard.Red, ["Opens at 3000 points", "All power-ups allowed", "The crown for the winner"]),
    ];

    private ArenaCarousel? _arenas;
    private BulletList? _rules;

    public string Name => "Widgets/Carousel";

    public void Build(Scene scene) => HubPage.Build(scene, "Arenas", (body, _) =>
    {
        var stage = body.AddGroup("Stage");
        // The negative sides let the stage reach 24 beyond the body to the left and right.
        stage.Rect.Stretch(-24, 420, -24, 0);
        _arenas = stage.AddCarousel<ArenaCarousel, ArenaOffer>("Arenas", 720, ArenaCard.Configure);
        var card = body.AddPanel("Rules", Theme.Panels.Card).At(Anchor.Bottom, 0, 20, 660, 370).Object;
        _rules = card.AddList<BulletList, string>("Bullets", ConfigureRules);
        _rules.Fill(34, 30, 34, 34);
        (_arenas.Rules, _arenas.Title) = (_rules, card.AddLabel("Title", "", Theme.Texts.CardTitle).Row(24, 50));
        // Title and rules are linked before the offers go in. The carousel reports a card when the
        // choice changes, so a label linked after that would miss the first one.
        _arenas.Set(s_arenas);
    });

    public void Script(GalleryScript script)
    {
        script.Until("it rests on the first card", () => _arenas is { ItemControllers.Count: 5 } && _arenas.Chosen == 0);
        script.Drag("flick to the left", () => new(400, 600), () => new(150, 600));
        // The flick may carry past the second card, so any later one will do. Chosen changes while
        // the cards still move, hence the wait for rest.
        script.Until("the next card stands in the middle", () => _arenas!.Chosen > 0 && _arenas.IsResting);
        script.Until("its rules are listed", () => _rules is { Count: 3 });
    }

    /// <summary>
    /// The title takes 24 to 74 from the card's top. The list starts at 34, so the padding of 60
    /// brings the first bullet to 94, clear of it.
    /// </summary>
    private static void ConfigureRules(BulletList list)
    {
        (list.itemSize, list.vSpacing, list.paddingTop) = (new(0, 64), 10, 60);
        list.listItemTemplate = new Template("Bullet", static row => row.AddComponent<BulletPointItem>(item =>
        {
            row.AddIcon(IconSet.Check).At(Anchor.Left, 0, 0, 54, 54);
            item.text = row.AddLabel("Text", "", Theme.Texts.Strong, TextAlign.Left).Fill(70, 0, 0, 0);
        }));
    }
}
