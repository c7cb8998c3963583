/*
 * Keeps a shader's name with its colours, numbers and textures in one dictionary per type. The
 * properties and typed setters all end in Set, which raises Version only when a stored value
 * really changes, so a reader can compare Version to learn whether to renew what it made from the
 * material. Getters fall back to a neutral value and store nothing.
 */
namespace Zendria.Engine.Graphics;

/// <summary>A named shader and its named parameters. Parameters that were never set read as the shader's neutral value.</summary>
public sealed class Material(string shader)
{
    public const string ColorName = "_Color";
    public const string MainTextureName = "_MainTex";

    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, float> _floats = [];
    private readonly Dictionary<string, Texture?> _textures = [];

    public string Shader => shader;

    /// <summary>Grows whenever a parameter changes.</summary>
    public int Version { get; private set; }

    public Color Color
    {
        get => GetColor(ColorName);
        set => SetColor(ColorName, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(MainTextureName);
        set => SetTexture(MainTextureName, value);
    }

    /// <summary>White if never set.</summary>
    public Color GetColor(string name) => _colors.TryGetValue(name, out var color) ? color : Color.White;

    public void SetColor(string name, Color color) => Set(_colors, name, color);

    /// <summary>0 if never set.</summary>
    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => Set(_floats, name, value);

    /// <summary>
    /// Null both for a name that was never set and for one set to null.
    /// </summary>
    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture) => Set(_textures, name, texture);

    /// <summary>
    /// Fills the dictionaries directly, past Set, so the copy's Version starts at 0 whatever this
    /// one's is. The textures themselves are shared, not copied.
    /// </summary>
    public Material Copy()
    {
        var copy = new Material(shader);
        foreach (var (name, color) in _colors) copy._colors[name] = color;
        foreach (var (name, value) in _floats) copy._floats[name] = value;
        foreach (var (name, texture) in _textures) copy._textures[name] = texture;
        return copy;
    }

    /// <summary>
    /// A name's first value counts as a change even if it equals the neutral one: SetFloat with 0
    /// on a new material makes Version 1, and repeating it leaves 1. Repainting a texture does not
    /// pass here; its own Version shows that.
    /// </summary>
    private void Set<T>(Dictionary<string, T> parameters, string name, T value)
    {
        // Equal looks share their painted pictures.
        if (parameters.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        parameters[name] = value;
        Version++;
    }
}
