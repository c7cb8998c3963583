/*
 * SetItem reads an item's name, description, category and metadata and writes them into three
 * labels and one picture. The metadata names the customization by switchable type and tag, the
 * same pair by which the editor's tiles find their picture.
 */
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Customization.Editing;

/// <summary>A part of a kit or crest as the store shows it: large, with all that there is to tell.</summary>
public sealed class CustItemDisplayPanel : Component
{
    public Image mainImage { get => Need(field); set; }

    public Label itemName { get => Need(field); set; }

    public Label itemType { get => Need(field); set; }

    public Label itemDescription { get => Need(field); set; }

    public Sprite sprUnknown { get; set; } = IconSet.Info.Sprite;

    public Material defaultPreviewMaterial { get; set; } = PreviewMaterials.Remapped;

    public Material polyRemappedMaterial { get; set; } = PreviewMaterials.PolyRemapped;

    /// <summary>Ignores items of other kinds.</summary>
    public void SetItem(VorizaItem? myItem)
    {
        // Null ends here too. The panel isn't cleared then: it keeps showing the item before.
        if (myItem?.Meta("type") != "SwitchableCustomization") return;
        (itemName.Text, itemDescription.Text, itemType.Text) = (LocMan.Translate(myItem.Name), LocMan.Translate(myItem.Description), NameKind(myItem.CategoryId));
        // Missing metadata becomes an empty string, so the preview gets no null for type or tag.
        Util.SetCustomizationPreview(
            myItem.Meta("switchableType") ?? "", myItem.Meta("tag") ?? "", true, mainImage,
            defaultPreviewMaterial, polyRemappedMaterial, sprUnknown);
    }

    /// <summary>
    /// A category that isn't listed gives an empty label instead of an exception, so a new kind of
    /// item needs its line here to be named.
    /// </summary>
    private static string NameKind(string category) => category switch
    {
        "jersey-shirts" => LocMan.Get("DESIGN_KIT_SHIRT"),
        "jersey-shorts" => LocMan.Get("DESIGN_KIT_SHORTS"),
        "jersey-socks" => LocMan.Get("DESIGN_KIT_SOCKS"),
        "jersey-cleats" => LocMan.Get("DESIGN_KIT_CLEATS"),
        "team-crests" => LocMan.Get("STORE_KIND_EMBLEM"),
        "team-crest-backgrounds" => LocMan.Get("STORE_KIND_SHAPE"),
        _ => "",
    };
}
