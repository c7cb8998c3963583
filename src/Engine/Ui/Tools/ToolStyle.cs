namespace Zendria.Engine.Ui.Tools;

/// <summary>How a control of the tools looks, at rest and lit: under the pointer, or chosen.</summary>
public sealed record ToolStyle(Color Ground, Color LitGround, TextAlign Align)
{
    public static readonly ToolStyle Box = new(new Color(0.07f, 0.08f, 0.12f, 0.82f), default, TextAlign.Top);
    public static readonly ToolStyle Label = new(Color.Clear, Color.Clear, TextAlign.Left);
    public static readonly ToolStyle Button = new(new Color(0.24f, 0.27f, 0.36f, 0.95f), new Color(0.30f, 0.48f, 0.82f), TextAlign.Center);
    public static readonly ToolStyle Row = new(Color.Clear, new Color(0.30f, 0.48f, 0.82f, 0.8f), TextAlign.Left);
    public static readonly ToolStyle Field = new(new Color(0.02f, 0.02f, 0.04f, 0.9f), new Color(0.10f, 0.14f, 0.26f), TextAlign.Left);

    public TextStyle Text { get; init; } = new(FontFace.Plain, 17, Color.White);

    public float Padding { get; init; } = 4;

    /// <summary>What a text needs, with all its lines.</summary>
    public float HeightOf(string text) => (text.Count(static letter => letter == '\n') + 1) * Text.Size * Text.LineHeight + Padding * 2;
}
