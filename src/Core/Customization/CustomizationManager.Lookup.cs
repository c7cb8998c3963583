namespace Zendria.Core.Customization;

public sealed partial class CustomizationManager
{
    public ResourceNode? getResourceNode(string switchableType, string tag) =>
        _nodesByType.GetValueOrDefault(switchableType)?.GetValueOrDefault(tag);

    /// <param name="path">A switchable type and a tag, joined by a point.</param>
    public ResourceNode? getResourceNode(string path) =>
        path.Split('.') is [var type, var tag] ? getResourceNode(type, tag) : null;

    public bool isResourceNodeAvailable(string switchableType, string tag) => getResourceNode(switchableType, tag) is not null;

    public ResourceNode? getDefaultResourceNodeFor(string switchableType) => getNodesForType(switchableType)?[0];

    /// <summary>The type's nodes in load order; none for a type without nodes.</summary>
    public IReadOnlyList<ResourceNode>? getNodesForType(string switchableType) =>
        _nodesByType.GetValueOrDefault(switchableType)?.Values;

    public ColorPalette? getPalette(string tag) => _palettesByTag.GetValueOrDefault(tag);

    public bool isPaletteAvailable(string tag) => _palettesByTag.ContainsKey(tag);

    public IReadOnlyList<PresetColor>? getColorsFromPalette(string paletteTag) => getPalette(paletteTag)?.Colors;

    /// <summary>One palette serves whatever names an unknown one.</summary>
    public ColorPalette getDefaultPaletteFor(string slotName, string tag) =>
        _palettes.Count > 0 ? _palettes[0] : _bailoutPalette ??= ColorPalette.Bailout();
}
