using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

/// <summary>One of a crest's two layers, ready to be painted.</summary>
internal readonly record struct CrestLayer(CustomizationInstance.TargetData Data, string Path)
{
    // Crests have gold in common, whatever colours a team wears.
    public static readonly Color Gold = new(249 / 255f, 221 / 255f, 24 / 255f);

    public string SlotTag => Data.Slot.BaseSlot.Tag;

    /// <summary>Everything that a team chose for its crest, from the back to the front.</summary>
    public static IEnumerable<CrestLayer> Of(CustomizationInstance customization) =>
        from data in customization.gatherTarget(CustomizationTarget.TargetResource.TeamLogo, "static")
        where data.Target.CopyMode is CustomizationTarget.TextureCopyMode.Replace or CustomizationTarget.TextureCopyMode.Blend
        let node = data.Resource
        where node is not null && node.SwitchableType.StartsWith("team-", StringComparison.Ordinal)
        select new CrestLayer(data, LayerPicture.PathOf(data.Target, node));

    /// <summary>Picks what shows this layer; none for a slot that isn't part of a crest.</summary>
    public T? Choose<T>(T? front, T? back) where T : class => SlotTag switch
    {
        "team-crest-foreground" => front,
        "team-crest-background" => back,
        _ => null,
    };

    public void Color(Material material) =>
        LayerPicture.SetColors(material, LayerPicture.ToColor(Data.cR), LayerPicture.ToColor(Data.cG), Gold);
}
