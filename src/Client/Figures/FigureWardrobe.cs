using SkiaSharp;

namespace Zendria.Client.Figures;

/// <summary>Bodies that can move, and the faces and hair that make them people. Bodies are loaded once, faces live as long as somebody has them.</summary>
public sealed class FigureWardrobe
{
    private const int FaceSize = 512;
    private readonly Dictionary<string, Model> _bodies = [];
    private readonly Dictionary<FigureLook, WeakReference<Texture>> _faces = [];

    public static FigureWardrobe Shared { get; } = new();

    /// <summary>A body by its registry path below the assets. The small one has fewer triangles until seen from near.</summary>
    public Model GetBody(string path, bool small)
    {
        var name = small ? path + "-small" : path;
        if (_bodies.TryGetValue(name, out var body)) return body;
        body = ModelShelf.Get(name).WithClipsOf(ModelShelf.Get("Models/player-clips"));
        return _bodies[name] = small ? body.WithFinerParts(ModelShelf.Get(path)) : body;
    }

    /// <summary>Gives a body its face and hair. Its kit is the main texture of its other part.</summary>
    public void Dress(SceneObject body, FigureLook look, bool small)
    {
        PutOnFace(body, look);
        var finest = ModelShelf.Get("Models/player-hair");
        var hair = small ? ModelShelf.Get("Models/player-hair-small") : finest;
        foreach (var name in new[] { look.HairStyle, look.Beard })
        {
            if (name == null || hair.FindPart(name) is not { } part) continue;
            body.AddChild(name).AddComponent<SkinnedMeshRenderer>(renderer =>
            {
                (renderer.Mesh, renderer.FinerMesh, renderer.Bone) = (part.Mesh, finest.FindPart(name)?.Mesh, "head");
                renderer.Material.Color = look.Hair;
                renderer.Material.SetFloat("_Gloss", 0.12f);
            });
        }
    }

    public void PutOnFace(SceneObject body, FigureLook look)
    {
        foreach (var part in body.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true))
        {
            if (part.Object.Name == "Skin") part.Material.MainTexture = GetFace(look);
        }
    }

    /// <summary>Whoever will need a face in a moment at which everything has to run smoothly asks for it before, and keeps it.</summary>
    public Texture GetFace(FigureLook look)
    {
        // Whoever only differs in his hair's shape shares it.
        look = look with { HairStyle = null, Beard = null };
        if (_faces.TryGetValue(look, out var known) && known.TryGetTarget(out var painted)) return painted;
        var face = new PaintedTexture(FaceSize, FaceSize) { IsForScene = true };
        face.Paint(canvas =>
        {
            canvas.Clear(look.Skin.ToSkia());
            PaintLayer(canvas, "Cheeks", null);
            if (look.Marks is { } marks) PaintLayer(canvas, marks, marks == "Stubble" ? look.Hair : null);
            foreach (var layer in new[] { look.Mouth, look.Eyes }) PaintLayer(canvas, layer, null);
            PaintLayer(canvas, look.Brows, Color.Lerp(look.Hair, Color.Black, 0.2f));
        });
        _faces[look] = new(face);
        return face;
    }

    private static void PaintLayer(SKCanvas canvas, string layer, Color? tint)
    {
        using var picture = SKImage.FromEncodedData(ModelShelf.PathOf($"Models/Faces/{layer}.png"));
        using var paint = Brush.Tint((tint ?? Color.White).ToSkia());
        canvas.DrawImage(picture, SKRect.Create(FaceSize, FaceSize), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}
