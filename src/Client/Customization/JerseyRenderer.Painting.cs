/*
 * Sets up the kit tree for one queue entry, so that OnAfterFrame can paint it into the entry's
 * texture. Prepare scales the container, walks the team's jersey targets and then fills in name,
 * number and crest. PrepareLayer takes a target through FindPicture, FindLayer and Colorize, and
 * drops out as soon as one condition fails. The same images and materials serve one kit after
 * another, which works because only one entry is current at a time.
 */
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

public sealed partial class JerseyRenderer
{
    /// <summary>
    /// The side of the square in which Build places its elements. A texture 256 wide gives the
    /// container a scale of 0.5.
    /// </summary>
    private const float DesignSize = 512;

    private void Prepare(TextureRenderingQueueEntry entry)
    {
        if (DoManualScaling && ContainerTransform is { } container)
            container.LocalScale = new Vector3(entry.texture.Width / DesignSize, entry.texture.Height / DesignSize, 1);
        if (entry.team.Customization is not { } look) return;
        // Found once for the whole kit. With a SecondShare of 0.5, forced black gives 0.4, forced
        // white -0.4 and no override 0.
        var relief = FindRelief(entry.colorOverride, KitLook.Of(look, entry.chosenSet));
        foreach (var data in look.gatherTarget(CustomizationTarget.TargetResource.JerseyTexture, entry.chosenSet))
            PrepareLayer(data, entry.colorOverride, relief);
        TxtNameBack?.Text = entry.player.Name.ToUpperInvariant();
        TxtNumberBack?.Text = $"{entry.player.SquadNumber}";
        TxtNumberFront?.Text = $"{entry.player.SquadNumber}";
        CrestDisplay?.CrestData = look;
        // Read after CrestData is set, because the badge comes from the display that has just got
        // this team's look.
        CrestRim?.Texture = CrestDisplay?.Badge;
    }

    private void PrepareLayer(CustomizationInstance.TargetData data, PlayerWrangler.ColorsOverride colorOverride, float relief)
    {
        if (data.Target.CopyMode != CustomizationTarget.TextureCopyMode.Replace || data.Resource is not { } node) return;
        // Left out before the lookup, so no picture is loaded for these types.
        if (node.SwitchableType.StartsWith("team-", StringComparison.Ordinal)) return;
        if (FindPicture(LayerPicture.PathOf(data.Target, node)) is not { } picture) return;
        var (tag, suffix) = (data.Slot.BaseSlot.Tag, data.Target.SourceSuffix);
        // An image without a material ends here too, since colours and relief are written into it.
        if (FindLayer(tag, suffix) is not { Material: { } material } image)
        {
            EngineLog.Error($"Unknown customization target for player : {tag} (suffix = '{suffix}')");
            return;
        }
        Colorize(material, data, colorOverride);
        material.SetFloat(FlatShaders.Relief, relief);
        image.Texture = picture;
    }

    /// <summary>Black and white kits keep their pattern as a shade: collar and cuffs stand out, half a shirt only as much as it needs.</summary>
    private static float FindRelief(PlayerWrangler.ColorsOverride colorOverride, KitLook kit) => colorOverride switch
    {
        PlayerWrangler.ColorsOverride.ForceBlack => 0.9f - kit.SecondShare,
        PlayerWrangler.ColorsOverride.ForceWhite => kit.SecondShare - 0.9f,
        _ => 0,
    };

    /// <summary>
    /// A missing picture isn't remembered, so it is asked for again with the next kit. With
    /// CachingMode off nothing enters _texCache, and ClearCache finds only what the images still
    /// hold.
    /// </summary>
    private Texture? FindPicture(string path)
    {
        if (_texCache.TryGetValue(path, out var known)) return known;
        var picture = DataWrangler.GetTexture(path);
        if (CachingMode && picture is not null) _texCache[path] = picture;
        return picture;
    }

    /// <summary>
    /// The suffix counts only for the shirt, whose body and sleeves are separate images. A shirt
    /// with another suffix gives null, which PrepareLayer logs.
    /// </summary>
    private RawImage? FindLayer(string slotTag, string suffix) => (slotTag, suffix) switch
    {
        ("jersey-shirt", "-main") => ImgShirt,
        ("jersey-shirt", "-sleeve") => ImgSleeve,
        ("jersey-shorts", _) => ImgShorts,
        ("jersey-socks", _) => ImgSocks,
        ("jersey-cleats", _) => ImgCleets,
        _ => null,
    };

    private static void Colorize(Material material, CustomizationInstance.TargetData data, PlayerWrangler.ColorsOverride colorOverride)
    {
        if (colorOverride == PlayerWrangler.ColorsOverride.DontTouch)
        {
            LayerPicture.SetColors(
                material, LayerPicture.ToColor(data.cR), LayerPicture.ToColor(data.cG), LayerPicture.ToColor(data.cB));
            return;
        }
        // One shade for all three colours wipes out the pattern's colours; what is left of it
        // comes from the relief.
        var forced = Color.White * (colorOverride == PlayerWrangler.ColorsOverride.ForceWhite ? 0.95f : 0.05f);
        LayerPicture.SetColors(material, forced, forced, forced);
    }
}
