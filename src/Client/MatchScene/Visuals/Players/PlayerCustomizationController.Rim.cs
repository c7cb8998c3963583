/*
 * Tints and dims the body and hides it, by changing the materials and renderers of its parts. All
 * methods work on _bodyMeshRenderers, which is replaced whenever the body is built anew. The rim
 * is set by colour first and intensity second, because setting the colour also resets the
 * intensity to 1.
 */
namespace Zendria.Client.MatchScene.Visuals.Players;

// The light along the body's edge.
public sealed partial class PlayerCustomizationController
{
    private const string RimColor = "_RimColor", RimFactor = "_RimFactor";
    private const float LeastRim = 0.15f;

    private List<SkinnedMeshRenderer> _bodyMeshRenderers = [];
    private List<SkinnedMeshRenderer> _lit = [];
    private List<Color> _colors = [];
    private bool _isShown = true;
    private float _light = 1;

    public void SetHighlightMaterial(Color color)
    {
        foreach (var part in _bodyMeshRenderers) part.Material.SetColor(RimColor, color);
        SetHighlightIntensity(1);
    }

    public void SetHighlightIntensity(float intensity)
    {
        // Values below 0.15 are raised to it, so a faint rim remains even at 0.
        foreach (var part in _bodyMeshRenderers) part.Material.SetFloat(RimFactor, Math.Max(intensity, LeastRim));
    }

    public void SetShown(bool shown)
    {
        if (_isShown == shown) return;
        _isShown = shown;
        foreach (var part in _bodyMeshRenderers) part.Enabled = shown;
        _bodyInstance?.GetComponentInChildren<ShadowCaster>()?.Enabled = shown;
    }

    /// <summary>Darkens the whole body. 1 is full light.</summary>
    public void SetLight(float light)
    {
        // The same light is skipped only for the same body; a new list means that its colours have
        // yet to be read.
        if (_light == light && _lit == _bodyMeshRenderers) return;
        // A new body is fully lit.
        if (_lit != _bodyMeshRenderers) _colors = _bodyMeshRenderers.ConvertAll(static part => part.Material.Color);
        (_light, _lit) = (light, _bodyMeshRenderers);
        // Scales the stored colour and not the present one, so calls don't add up: 0.5 and then 1
        // gives the full colour back. Alpha stays as it was.
        for (var i = 0; i < _lit.Count; i++) _lit[i].Material.Color = (_colors[i] * light).WithAlpha(_colors[i].A);
    }

    public void RestoreMaterial()
    {
        SetHighlightMaterial(Color.White);
        SetHighlightIntensity(LeastRim);
    }
}
