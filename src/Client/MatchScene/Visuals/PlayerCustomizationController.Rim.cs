/*
 * Colours and dims the edge light by writing two shader values to the material of each body
 * renderer, and shows or hides those renderers together with the body's shadow.
 */
namespace Zendria.Client.MatchScene.Visuals;

// The light along the body's edge.
public sealed partial class PlayerCustomizationController
{
    private const string RimColor = "_RimColor", RimFactor = "_RimFactor";
    private const float LeastRim = 0.15f;

    private List<SkinnedMeshRenderer> _bodyMeshRenderers = [];
    private bool _isShown = true;

    public void SetHighlightMaterial(Color color)
    {
        foreach (var part in _bodyMeshRenderers) part.Material.SetColor(RimColor, color);
        SetHighlightIntensity(1);
    }

    public void SetHighlightIntensity(float intensity)
    {
        // The floor keeps a faint edge: an intensity of 0 is written as 0.15.
        foreach (var part in _bodyMeshRenderers) part.Material.SetFloat(RimFactor, Math.Max(intensity, LeastRim));
    }

    public void SetShown(bool shown)
    {
        if (_isShown == shown) return;
        _isShown = shown;
        foreach (var part in _bodyMeshRenderers) part.Enabled = shown;
        _bodyInstance?.GetComponentInChildren<ShadowCaster>()?.Enabled = shown;
    }

    public void RestoreMaterial()
    {
        SetHighlightMaterial(Color.White);
        // Has to come second, because setting the colour also raises the factor to 1.
        SetHighlightIntensity(LeastRim);
    }
}
