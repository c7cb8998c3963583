using System.Numerics;
using Zendria.Client.Customization;
using Zendria.Core.Customization;
using Zendria.Core.Model;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Kits;

/// <summary>One figure for every shirt, with shorts, socks and boots in turn.</summary>
internal sealed class ShirtsPage : IGalleryScene
{
    private const int Columns = 4;

    private static readonly (string First, string Second)[] s_colors =
        [("scarlet", "white"), ("royal", "sunshine"), ("emerald", "white"), ("black", "tangerine"), ("sky", "midnight"), ("violet", "white")];

    public string Name => "Kits/Shirts";

    public void Build(Scene scene)
    {
        JerseyRenderer.Build(scene);
        var camera = scene.Add("Camera").AddComponent<Camera>(view => (view.Background, view.FieldOfView) = (Color.Hex(0x78BEEA), 30));
        camera.Transform.LocalPosition = new Vector3(0, 0.4f, -9.2f);
        scene.Add("Show").AddComponent<Show>();
    }

    private static void Dress(CustomizationInstance look, int index)
    {
        var colors = s_colors[index % s_colors.Length];
        foreach (var slot in look.Slots)
        {
            var nodes = CustomizationManager.Instance?.getNodesForType(slot.SwitchableType) ?? [];
            if (nodes.Count > 0) slot.ChosenNode = nodes[index % nodes.Count];
            foreach (var color in slot.BaseSlot.ColorSlots)
            {
                var first = color.PaletteTag == "team-colors";
                if (CustomizationManager.Instance?.getPalette(color.PaletteTag)?.getColorByTag(first ? colors.First : colors.Second) is { } preset)
                    slot.SetColor(color, preset);
            }
        }
    }

    private sealed class Show : Component
    {
        protected override void OnFirstFrame()
        {
            var shirts = CustomizationManager.Instance?.getNodesForType("jersey-shirts")?.Count ?? 18;
            for (var i = 0; i < shirts; i++)
            {
                var team = RandomTeam.Create();
                if (team.Customization is { } look) Dress(look, i);
                var place = Object.AddChild($"Shirt {i}");
                place.Transform.LocalPosition = new Vector3((i % Columns - 1.5f) * 0.68f, 1.75f - i / Columns * 0.92f, 0);
                place.Transform.LocalAngles = new Vector3(0, 180 + (i % 2 * 2 - 1) * 25, 0);
                place.AddComponent<KitFigure>(figure => figure.Spin = 50).Wear(team.Players[i % 3], team);
            }
        }
    }
}
