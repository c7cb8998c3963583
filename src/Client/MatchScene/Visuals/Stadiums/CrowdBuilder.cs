/*
 * Chooses the taken seats, sets a slightly varied figure on each and hands the same list to
 * FlagBuilder, so that flags appear only where somebody sits. The figures are children of one
 * crowd object, where CrowdWaves collects them on its first frame; they must exist by then.
 */
using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Puts a spectator on most seats: an even number, the home side's half first.</summary>
internal static class CrowdBuilder
{
    private const float FullSeats = 0.92f;

    public static void Build(SceneObject decorations, IEnumerable<(Vector3 Place, float Facing)> seats)
    {
        var crowd = decorations.AddChild(StadiumBuilder.CrowdName);
        var spectator = ModelShelf.GetPart("Models/spectator", "SmallSpectator");
        var finer = ModelShelf.GetPart("Models/spectator", "Spectator");
        var random = new Random(3);
        // Spread evenly: chance would leave whole gaps.
        var taken = seats.Where(static (_, i) => i * 0.6180340f % 1 < FullSeats).ToList();
        // Dropping the middle one keeps the halves equal: of 7, index 3 goes and 3 remain on
        // either side.
        if (taken.Count % 2 == 1) taken.RemoveAt(taken.Count / 2);
        foreach (var (place, facing) in taken)
        {
            var figure = AddFigure(crowd, place, facing, random);
            figure.AddComponent<SkinnedMeshRenderer>(renderer => (renderer.Mesh, renderer.FinerMesh) = (spectator, finer));
        }

        crowd.AddComponent<CrowdRenderer>(static renderer => renderer.Calm = 0.45f);
        crowd.AddComponent<CrowdWaves>();
        FlagBuilder.Build(decorations, taken);
    }

    private static SceneObject AddFigure(SceneObject crowd, Vector3 place, float facing, Random random)
    {
        var figure = crowd.AddChild("Spectator");
        figure.Transform.LocalPosition = place + new Vector3((random.NextSingle() - 0.5f) * 0.06f, 0, 0);
        figure.Transform.LocalAngles = new Vector3(0, facing + (random.NextSingle() - 0.5f) * 30, 0);
        figure.Transform.LocalScale = new Vector3(1.0f + random.NextSingle() * 0.18f);
        return figure;
    }
}
