using Zendria.Client.Customization;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Finds what stands for an item in the store. Kits and crests come in the colours of the user's own team.</summary>
internal static class ItemPictures
{
    private const string Cards = "DataFiles/master-server/customization/front-end/cards/";

    public static Sprite Unknown => IconSet.Info.Sprite;

    /// <param name="image">Shows the item.</param>
    /// <param name="item">Of any kind.</param>
    /// <param name="useCards">Whether cards may take the place of heads and coins.</param>
    /// <returns>Whether it shows a card or a photograph, which fill the tile.</returns>
    public static bool ShowItem(this Image image, VorizaItem item, bool useCards)
    {
        (image.Material, image.Sprite) = (null, Unknown);
        switch (item.Meta("type"))
        {
            case "PlayerType" when Newcomers.FindJoined(item) is { } player:
                image.ShowHead(player);
                return true;
            // No face: it would be the same for all kinds.
            case "PlayerType" when GameRules.DefaultRules?.GetPlayerType(item.Meta("tag") ?? "") is { Powerup: { IsPowerup: true } ability }:
                image.Sprite = PowerupIcons.Get(ability);
                break;
            case "PlayerType" when GameRules.DefaultRules?.GetPlayerType(item.Meta("tag") ?? "") is not null:
                var card = item.Meta("sticker-image");
                if (useCards && card is { Length: > 0 }) return image.ShowCard(card);
                image.Sprite = PlayerPictures.Headshot(item.Meta("player-body"));
                break;
            case "Card":
                return image.ShowCard(item.Meta("tag") ?? "");
            case "SwitchableCustomization":
                image.ShowPart(item.Meta("switchableType") ?? "", item.Meta("tag") ?? "", useCards);
                break;
            case "Sticker":
                image.Sprite = UIManager.runtimeStickers?.Get(item.Meta("tag") ?? "")?.Thumbnail ?? Unknown;
                break;
            case "Money":
                var isSoft = item.CurrencyKey() == "COIN";
                if (useCards && (isSoft || item.CurrencyKey() == "BOND")) return image.ShowCard(isSoft ? "Dezoz" : "Gems");
                image.Sprite = (isSoft ? IconSet.Coin : IconSet.Bond).Sprite;
                break;
        }
        return false;
    }

    public static void ShowPart(this Image image, string type, string tag, bool large)
    {
        var (first, second) = ColorsOf(type);
        Util.SetCustomizationPreview(
            type, tag, large, image, PreviewMaterials.Remapped.In(first, second), PreviewMaterials.PolyRemapped.In(first, second), Unknown);
    }

    public static string CurrencyKey(this VorizaItem item) => item.Meta("id") ?? item.Meta("original-id") ?? "COIN";

    /// <summary>What the user's team wears on this part now.</summary>
    public static (Color First, Color Second) ColorsOf(string type)
    {
        if (IUserSession.Current?.TeamManager.Team.Customization?.Slots.FirstOrDefault(slot => slot.SwitchableType == type) is not { } slot)
            return (Theme.Colors.SkyDeep, Theme.Colors.Snow);
        return (ColorOf(0), ColorOf(1));

        Color ColorOf(int id) => slot.BaseSlot.getColorSlot(id) is { } choice ? Util.fromPreset(slot.getColor(choice.Tag)) : Theme.Colors.Snow;
    }

    /// <returns>None for a card that was never drawn.</returns>
    public static Sprite? FindCard(string name) => DataWrangler.HasSprite($"{Cards}{name}-4444") ? DataWrangler.GetSprite($"{Cards}{name}-4444") : null;

    private static bool ShowCard(this Image image, string name)
    {
        var card = FindCard(name);
        image.Sprite = card ?? DataWrangler.GetSprite("DataFiles/powerup-icons/unknown");
        return card is not null;
    }
}
