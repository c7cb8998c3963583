using System.Numerics;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;
using Zendria.Gallery.Hub;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Widgets;

/// <summary>Where a player can go and kick to, as tiles, and what he is good at, as a shape.</summary>
internal sealed class PlayerSheetPage : IGalleryScene
{
    private const int Side = 9;

    private static readonly (string Name, float Value)[] s_skills =
        [("Speed", 0.92f), ("Kick", 0.7f), ("Lob", 0.45f), ("Steal", 0.62f), ("Save", 0.3f), ("Header", 0.8f)];

    private TileMatrixView? _reach;

    public string Name => "Widgets/Player sheet";

    public void Build(Scene scene) => HubPage.Build(scene, "Ace", (body, _) =>
    {
        var reach = body.AddPanel("Reach", Theme.Panels.Card).Row(10, 580, 40, 40).Object;
        reach.AddLabel("Title", "Where he can go and kick", Theme.Texts.CardTitle).Row(22, 50);
        reach.AddPanel("Well", Theme.Panels.Well).Centered(Anchor.Center, 0, -28, 474, 474);
        _reach = reach.AddGroup("Tiles").AddComponent<TileMatrixView>(view => view.tileSet = ReachTiles.All).Centered(Anchor.Center, 0, -28, 450, 450);
        FillReach(_reach);
        AddSkills(body.AddPanel("Skills", Theme.Panels.Ribbon).Row(610, 480, 40, 40).Object);
    });

    public void Script(GalleryScript script) =>
        script.Until("the tiles are there", () => _reach is { TilesInstantiated: true });

    private static void FillReach(TileMatrixView view)
    {
        view.ResizeTo(Side, Side);
        for (var i = 0; i < Side * Side; i++)
        {
            var (x, y) = (i % Side - Side / 2, i / Side - Side / 2);
            var distance = Math.Abs(x) + Math.Abs(y);
            view.SetTile(i % Side, i / Side, distance == 0 ? 2 : distance <= 2 ? 1 : x == 0 || y == 0 || Math.Abs(x) == Math.Abs(y) ? 3 : 0);
        }
    }

    private static void AddSkills(SceneObject card)
    {
        var middle = card.AddGroup("Skills");
        AddShape(middle, [.. s_skills.Select(static _ => 1f)], Theme.Colors.Ink.WithAlpha(0.35f));
        AddShape(middle, [.. s_skills.Select(static _ => 0.5f)], Theme.Colors.Ink.WithAlpha(0.25f));
        AddShape(middle, [.. s_skills.Select(static skill => skill.Value)], Theme.Colors.Sun.WithAlpha(0.95f));
        for (var i = 0; i < s_skills.Length; i++)
        {
            var place = Corner(i, 1) * new Vector2(1.32f, 1.14f);
            middle.AddLabel(s_skills[i].Name, s_skills[i].Name, Theme.Texts.Caption).Centered(Anchor.Center, place.X, place.Y, 150, 44);
        }
        card.AddIcon(IconSet.Crown).At(Anchor.TopLeft, 16, -16, 84, 84);
    }

    private static void AddShape(SceneObject parent, float[] values, Color color)
    {
        var shape = parent.AddGroup("Shape");
        shape.AddComponent<ElementMesh>(mesh => (mesh.Color, mesh.CatchesPointer) = (color, false));
        shape.AddComponent<GUIMeshRenderer>(renderer => renderer.mesh = new FlatMesh(
            [Vector2.Zero, .. values.Select(static (value, i) => Corner(i, value))],
            [.. Enumerable.Range(0, values.Length).SelectMany(i => new[] { 0, i + 1, (i + 1) % values.Length + 1 }).Select(static i => (ushort)i)]));
    }

    private static Vector2 Corner(int index, float value)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / s_skills.Length);
        return new Vector2(sin, cos) * value * 180;
    }
}
