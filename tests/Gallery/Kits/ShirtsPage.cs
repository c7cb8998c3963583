/*
 * Sets out one figure for each shirt node in centred rows of four. Build prepares the painter and
 * the stage, and Show adds the figures on its first frame.
 */
using Zendria.Client.Customization;
using Zendria.Core.Customization;

namespace Zendria.Gallery.Kits;

/// <summary>One figure for every shirt, with shorts, socks and boots in turn.</summary>
internal sealed class ShirtsPage : IGalleryScene
{
    private const int Columns = 4;

    public string Name => "Kits/Shirts";

    public void Build(Scene scene)
    {
        JerseyRenderer.Build(scene);
        FigureStage.Build(scene, 4.7f).AddComponent<Show>();
    }

    private sealed class Show : Component
    {
        protected override void OnFirstFrame()
        {
            // The first team also loads the shirts.
            var team = RandomTeam.Create(0);
            var shirts = CustomizationManager.Instance?.getNodesForType("jersey-shirts")?.Count ?? 0;
            // The increment comes before the call, so shirt i is worn by team i, whose Dress picks
            // node i.
            for (var i = 0; i < shirts; team = RandomTeam.Create(++i))
            {
                // A short last row is centred too: with six shirts it holds two, at x = -0.315 and
                // 0.315.
                var inRow = Math.Min(Columns, shirts - i / Columns * Columns);
                var place = new Vector3((i % Columns - (inRow - 1) / 2f) * 0.63f, 1.36f - i / Columns * 0.92f, 0);
                FigureStage.AddFigure(Object, place, (i % 2 * 2 - 1) * 24).Wear(team.Players[i % 3], team);
            }
        }
    }
}
