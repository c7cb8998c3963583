using System.Numerics;
using Zendria.Client.Customization;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Styling;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Kits;

/// <summary>All four bodies in a random team's kits, turning round.</summary>
internal class FiguresPage : IGalleryScene
{
    public virtual string Name => "Kits/Figures";

    /// <summary>Degrees that the figures are turned by at first.</summary>
    protected virtual float Start => 180;

    protected virtual float Spin => 40;

    public void Build(Scene scene)
    {
        JerseyRenderer.Build(scene);
        var figures = new List<KitFigure>();
        for (var i = 0; i < 4; i++)
        {
            var place = scene.Add($"Figure {i}");
            place.Transform.LocalPosition = new Vector3(i % 2 * 0.8f - 0.4f, i / 2 * -1.05f + 0.22f, 0);
            place.Transform.LocalAngles = new Vector3(0, Start, 0);
            figures.Add(place.AddComponent<KitFigure>(figure => figure.Spin = Spin));
        }
        var camera = scene.Add("Camera").AddComponent<Camera>(view => (view.Background, view.FieldOfView) = (Color.Hex(0x78BEEA), 24));
        camera.Transform.LocalPosition = new Vector3(0, 0.2f, -6.2f);
        AddInterface(scene, figures);
    }

    private static void AddInterface(Scene scene, List<KitFigure> figures)
    {
        var root = scene.AddRect("Canvas");
        root.AddComponent<Canvas>();
        var crest = root.AddCrest("Crest", hiRes: true).At(Anchor.TopLeft, 16, -16, 130, 130);
        figures[0].Preview = root.AddGroup("Kit").AddComponent<RawImage>().At(Anchor.TopLeft, 176, -16, 130, 130);
        figures[3].Preview = root.AddGroup("Goalkeeper's kit").AddComponent<RawImage>().At(Anchor.TopLeft, 322, -16, 130, 130);
        var show = root.AddComponent<TeamShow>(added => (added.Crest, added.Figures) = (crest, figures));
        root.AddButton("Next", "NEXT", Theme.Buttons.Play, show.Next).At(Anchor.TopRight, -20, -30, 200, 90);
    }
}
