using Zendria.Client.Customization;
using Zendria.Client.Figures;

namespace Zendria.Gallery.Kits;

/// <summary>All four bodies in one team's kits: two from the front, two from behind.</summary>
internal class FiguresPage : IGalleryScene
{
    public virtual string Name => "Kits/Figures";

    /// <summary>Degrees by which each figure looks away from the camera.</summary>
    protected virtual float[] Turns => [-16, 180, 180, 28];

    public void Build(Scene scene)
    {
        JerseyRenderer.Build(scene);
        var stage = FigureStage.Build(scene, 2.18f);
        var figures = Turns.Select((turn, i) =>
            FigureStage.AddFigure(stage, new Vector3(i % 2 * 0.58f - 0.29f, i / 2 * -0.93f - 0.03f, 0), turn)).ToList();
        AddInterface(scene, figures);
    }

    private static void AddInterface(Scene scene, List<KitFigure> figures)
    {
        var root = scene.AddRect("Canvas");
        root.AddComponent<Canvas>();
        var crest = root.AddCrest("Crest", hiRes: true).At(Anchor.TopLeft, 24, -20, 170, 170);
        var show = root.AddComponent<TeamShow>(added => (added.Crest, added.Figures) = (crest, figures));
        root.AddButton("Next", "NEXT", Theme.Buttons.Play, show.Next).At(Anchor.TopRight, -24, -58, 200, 90);
    }
}
