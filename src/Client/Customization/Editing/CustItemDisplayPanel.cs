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
        if (myItem?.Meta("type") != "SwitchableCustomization") return;
        (itemName.Text, itemDescription.Text, itemType.Text) = (myItem.Name, myItem.Description, NameKind(myItem.CategoryId));
        Util.SetCustomizationPreview(
            myItem.Meta("switchableType") ?? "", myItem.Meta("tag") ?? "", true, mainImage,
            defaultPreviewMaterial, polyRemappedMaterial, sprUnknown);
    }

    private static string NameKind(string category) => category switch
    {
        "jersey-shirts" => "Shirt",
        "jersey-shorts" => "Shorts",
        "jersey-socks" => "Socks",
        "jersey-cleats" => "Cleats",
        "team-crests" => "Crest logo",
        "team-crest-backgrounds" => "Crest back",
        _ => "",
    };
}
