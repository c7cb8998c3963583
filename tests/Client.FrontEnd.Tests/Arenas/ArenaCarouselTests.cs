/*
 * Builds the Play screen in windows of several sizes and checks that each arena card is either
 * wholly in the window or wholly outside.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Shell;

namespace Zendria.Client.FrontEnd.Tests.Arenas;

public sealed class ArenaCarouselTests
{
    [Theory]
    [InlineData(1024, 768, 1)]
    [InlineData(1500, 900, 2)]
    [InlineData(1600, 900, 2)]
    [InlineData(2560, 1080, 2)]
    public void No_card_is_cut_by_a_wide_window(int width, int height, int sides)
    {
        using var host = new CleanGame(width, height);
        host.App.Scenes.Lasting.Add("Texts").AddComponent<LocMan>();
        host.App.Scenes.Load(GalleryScenes.Find("Screens/Play")!.Build);
        host.Step(60);
        var arenas = UIManager.FindPanel<PlayPanel>("play")!.arenaCarousel;
        arenas.ScrollTo(2);
        host.Step(10);
        var edges = Enumerable.Range(0, 5).Select(i => arenas.ItemControllers[i].Object.Rect.WorldArea).SelectMany(static card => new[] { card.Min.X, card.Max.X }).ToArray();
        // Left and right edges that already ascend mean that no card overlaps its neighbour.
        Assert.Equal(edges.Order(), edges);
        // The middle card has 2 edges in the window and each further pair of cards 4. With sides =
        // 2 that makes 10, so all five are in full; a card that was cut would add only one.
        Assert.Equal(2 + 4 * sides, edges.Count(edge => edge > 0 && edge < width));
        // Whoever flies back to a card that stood aside finds it in the middle.
        arenas.Center((ArenaItem)arenas.ItemControllers[3]);
        Assert.Equal(width / 2f, arenas.ItemControllers[3].Object.Rect.WorldArea.Center.X, 1f);
    }
}
