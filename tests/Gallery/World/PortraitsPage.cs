/*
 * Lays nine player cards out in a grid of three columns. Build prepares the jersey renderer and
 * the page, and Album fills it in its first frame with one random team and one player per card.
 */
using Zendria.Client.Customization;
using Zendria.Gallery.Kits;
using Zendria.Gallery.Ui;

namespace Zendria.Gallery.World;

/// <summary>Players as cards to collect, each photographed by a camera of his own.</summary>
internal sealed class PortraitsPage : IGalleryScene
{
    private const int Columns = 3, Cards = 9;

    public string Name => "World/Portraits";

    public void Build(Scene scene)
    {
        JerseyRenderer.Build(scene);
        Page.Build(scene, "Squad").AddComponent<Album>();
    }

    private sealed class Album : Component
    {
        protected override void OnFirstFrame()
        {
            for (var i = 0; i < Cards; i++)
            {
                var team = RandomTeam.Create(i + 2);
                // Card 5, for example, is in column 2 and row 1, so it lands at x = 226 and y =
                // -372. The first two rows are taken close, the last one shows more of the figure.
                var card = Object.AddGroup($"Card {i}").AddComponent<PlayerCard>().At(Anchor.Top, (i % Columns - 1) * 226, -(i / Columns) * 372, 214, 356);
                card.Show(team.Players[i % 4], team, i, close: i < 6);
            }
        }
    }
}
