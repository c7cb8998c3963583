/*
 * Builds the button for one part of one set, and keeps its picture and badge up to date. Add
 * creates the contents and stores them in the component; Show can then be called whenever the team
 * or the inventory has changed. ShowWorn needs no button, so it can fill any picture from a team's
 * look.
 */
using Zendria.Client.Customization;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Customization;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Kits;

/// <summary>Leads to one part of a kit, and shows what is worn now.</summary>
internal sealed class KitPartButton : Component
{
    private KitPart _part = KitPart.Shirt;
    private string _set = "";
    private Image? _picture;
    private SceneObject? _badge;

    public static KitPartButton Add(SceneObject parent, KitPart part, string set, Action<KitPart> choose)
    {
        // The slot becomes the object's name, by which KitEditPanel looks the button up.
        var button = parent.AddCustomButton(part.Slot, Theme.Buttons.Row, () => choose(part));
        var content = button.Content!.Object;
        return button.Object.AddComponent<KitPartButton>(made =>
        {
            (made._part, made._set) = (part, set);
            made._picture = content.AddImage("Picture", null).Fill(14, 36, 14, 6);
            var name = content.AddLabel("Name", LocMan.Get(part.Title), Theme.Texts.Strong with { Size = 25, Smallest = 16 });
            (name.Object.Rect.AnchorMax, name.Object.Rect.OffsetMin, name.Object.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(6, 9), new Vector2(-6, 41));
            made._badge = content.AddPanel("New", Theme.Panels.Badge).At(Anchor.TopRight, 10, 10, 46, 46).Object;
            made._badge.AddLabel("Sign", "!", Theme.Texts.Caption);
        });
    }

    public void Show(UserTeam team, UserInventory items)
    {
        // The badge depends on the part alone, not on the set, so the players' and the
        // goalkeeper's buttons for the same part show it alike.
        _badge?.SetActive(_part.IsNew(items));
        if (_picture is not null) ShowWorn(_picture, team, _part, _set);
    }

    /// <summary>Shows a part of a team's kit as it is worn now.</summary>
    public static void ShowWorn(Image picture, UserTeam team, KitPart part, string set)
    {
        // Without a look, a slot or a chosen design the picture stays as it was.
        if (team.Customization?.getSlotData(part.Slot, set) is not { ChosenNode: { } design } slot) return;
        var (first, second) = (ColorOf(slot, 0), ColorOf(slot, 1));
        Util.SetCustomizationPreview(
            design.SwitchableType, design.Tag, false, picture,
            PreviewMaterials.Remapped.In(first, second), PreviewMaterials.PolyRemapped.In(first, second), IconSet.Info.Sprite);
    }

    /// <summary>
    /// Finds the tag of the numbered colour slot first, then the colour chosen under that tag. A
    /// design without such a slot passes null on.
    /// </summary>
    private static Color ColorOf(CustomizationInstance.SlotData slot, int id) =>
        Util.fromPreset(slot.BaseSlot.getColorSlot(id) is { } choice ? slot.getColor(choice.Tag) : null);
}
