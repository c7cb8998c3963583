/*
 * Shows thirty figures in six rows, where a row is one random team and the place in the row picks
 * the face. Build prepares the jersey renderer, the stadium and the camera; the figures themselves
 * are made by Rows in its first frame, when the scene is already standing.
 */
using Zendria.Client.Customization;
using Zendria.Client.Figures;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.World;

/// <summary>Six teams, a row each: nobody should take one for another's family.</summary>
internal sealed class FacesPage : IGalleryScene
{
    private const int Teams = 6, Players = 5;

    public string Name => "World/Faces";

    public void Build(Scene scene)
    {
        // Comes before Rows is added, because the figures' kits are put on in its first frame.
        JerseyRenderer.Build(scene);
        StadiumBuilder.Build(scene, StadiumLook.All[4], FieldPlan.Default);
        SampleCamera.Add(scene, new Vector3(0, 0.4f, -0.6f), pitch: 38, distance: 8f);
        scene.Add("Teams").AddComponent<Rows>();
    }

    private sealed class Rows : Component
    {
        protected override void OnFirstFrame()
        {
            for (var row = 0; row < Teams; row++)
            {
                var team = RandomTeam.Create(row);
                for (var place = 0; place < Players; place++)
                {
                    // The rows go from z = 2.2 down to -3.05, the places from x = -1.9 to 1.9. The
                    // half turn makes the figures face the camera, which looks along +z.
                    var figure = Object.Scene.Add($"Player {place}");
                    (figure.Transform.Position, figure.Transform.LocalAngles) = (new Vector3((place - 2) * 0.95f, 0, 2.2f - row * 1.05f), new Vector3(0, 180, 0));
                    figure.Transform.LocalScale = new Vector3(1.4f);
                    var style = FigureLook.For($"Team {row}", place);
                    // Only four players are used, so place 4 wears player 0's kit again, yet with
                    // the look for place 4.
                    figure.AddComponent<KitFigure>().Wear(team.Players[place % 4], team, style);
                }
            }
        }
    }
}
