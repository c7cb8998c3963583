/*
 * Reads the theme's colours and panel styles by reflection and shows each with its field name.
 * Build calls AddColors for the upper part and AddPanels for the lower, and both get their list
 * from Fields. A new field in the theme thus appears without a change here.
 */
namespace Zendria.Gallery.Ui;

/// <summary>The theme's colours and panels, by name.</summary>
internal sealed class ThemePage : IGalleryScene
{
    public string Name => "Ui/Theme";

    public void Build(Scene scene)
    {
        var body = Page.Build(scene, "Theme");
        AddColors(body);
        AddPanels(body);
    }

    private static void AddColors(SceneObject body)
    {
        var colors = Fields<Color>(typeof(Theme.Colors));
        for (var i = 0; i < colors.Count; i++)
        {
            var style = new PanelStyle(20, colors[i].Value, colors[i].Value) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 4 };
            var swatch = body.AddPanel(colors[i].Name, style).At(Anchor.TopLeft, i % 6 * 113, -(i / 6) * 112, 106, 76);
            swatch.Object.AddLabel("Name", colors[i].Name, Theme.Texts.Caption).At(Anchor.Bottom, 0, -30, 112, 32).SmallestSize = 12;
        }
    }

    private static void AddPanels(SceneObject body)
    {
        var panels = Fields<PanelStyle>(typeof(Theme.Panels));
        for (var i = 0; i < panels.Count; i++)
        {
            // The panels start 360 down, which leaves room for three rows of colours, or 18; a
            // fourth row would run into them.
            var panel = body.AddPanel(panels[i].Name, panels[i].Value).At(Anchor.TopLeft, i % 3 * 228, -360 - i / 3 * 186, 214, 120);
            panel.Object.AddLabel("Name", panels[i].Name, Theme.Texts.Caption).At(Anchor.Bottom, 0, -42, 214, 34);
        }
    }

    /// <summary>
    /// Takes public fields of exactly type T; properties are passed over. GetValue(null) reads
    /// static fields, so an instance field of that type would throw.
    /// </summary>
    private static List<(string Name, T Value)> Fields<T>(Type type) =>
        [.. type.GetFields().Where(field => field.FieldType == typeof(T)).Select(field => (field.Name, (T)field.GetValue(null)!))];
}
