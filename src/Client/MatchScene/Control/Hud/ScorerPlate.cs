/*
 * Paints a scorer's name on a rounded plate in his team's colour and shows it as a flat mesh in
 * the scene. Add creates the object with its mesh and a material that draws from the component's
 * own texture. Show then repaints that texture for each goal, or hides the plate when there is no
 * scorer. The texture lives as long as the component and is disposed with it.
 */
using System.Diagnostics.CodeAnalysis;
using SkiaSharp;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>Tells below the great word whose goal it was, on the colour of his side.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The picture goes with the object.")]
internal sealed class ScorerPlate : Component
{
    /// <summary>
    /// In pixels of the picture; Add turns them into world units with its scale.
    /// </summary>
    private const int Width = 640, Height = 168, Border = 12, Padding = 44;

    private static readonly TextStyle s_text = Theme.Texts.Title with { Size = 112 };

    private readonly PaintedTexture _picture = new(Width, Height) { Name = "Scorer", IsForScene = true };

    /// <param name="pivot">What swings with the word.</param>
    /// <param name="scale">World units for each pixel of the word's picture.</param>
    public static ScorerPlate Add(SceneObject pivot, float scale)
    {
        var plate = pivot.AddChild("Scorer");
        // Before the word, and aslant like it.
        plate.Transform.LocalPosition = new Vector3(0, -218 * scale, -0.02f);
        plate.Transform.LocalAngles = new Vector3(-90, 0, 0);
        // The renderer is set up inside the component's own callback, because the material needs
        // the picture that the new component has created.
        return plate.AddComponent<ScorerPlate>(added => plate.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Level(Width * scale, Height * scale), new Material(ShaderNames.Flat) { MainTexture = added._picture })));
    }

    public void Show(PlayerManager? scorer)
    {
        // Without a scorer the plate is hidden and the picture is left unpainted.
        Object.SetActive(scorer != null);
        if (scorer is not { BasePlayer.Name: { } name, MatchTeamID: var side }) return;
        _picture.Paint(canvas => Paint(canvas, name, MatchDirector.Current.teamColors[side].Primary.ToSkia()));
    }

    protected override void OnDestroyed() => _picture.Dispose();

    private static void Paint(SKCanvas canvas, string name, SKColor color)
    {
        var text = new TextBlock();
        text.Fit(name, s_text, Width - 2 * Padding, Height, wrap: false);
        // The stroke reaches Border beyond the rectangle, so Border is taken off the padding. A
        // text 300 wide gives a half of 150 + 44 - 12 = 182, a rectangle of 364, and 388 with its
        // border: the text plus 44 on each side. The widest text, 552, fills exactly 640.
        var half = text.Width / 2 + Padding - Border;
        var plate = SKRect.Create(Width / 2f - half, Border, 2 * half, Height - 2 * Border);
        // Twice the border, since the stroke is centred on the edge and the face, drawn after it,
        // covers the inner half.
        using var border = Brush.Stroke(Theme.Colors.Ink.ToSkia(), 2 * Border);
        using var face = Brush.Fill(color);
        canvas.DrawRoundRect(plate, 40, 40, border);
        canvas.DrawRoundRect(plate, 40, 40, face);
        TextPainter.Paint(canvas, text, s_text, SKRect.Create(Width, Height), TextAlign.Center);
    }
}
