using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Portraits;

/// <summary>The pictures of bodies that nobody owns yet, as on cards and in the store.</summary>
public static class PlayerPictures
{
    private const string Folder = "DataFiles/master-server/customization/front-end/";

    public static string BodyPath(string? bodyTag) => $"{Folder}{bodyTag}-fullbody-4444";

    public static Sprite? Headshot(string? bodyTag) => Find(bodyTag, $"{Folder}{bodyTag}-headshot-4444");

    /// <summary>The man on the item's card where it has one, or somebody of his build.</summary>
    public static Sprite? FullBody(VorizaItem item) =>
        item.Meta("sticker-image") is { } card && DataWrangler.HasSprite($"{Folder}cards/{card}-fullbody-4444")
            ? DataWrangler.GetSprite($"{Folder}cards/{card}-fullbody-4444")
            : FullBody(item.Meta("player-body"));

    public static Sprite? FullBody(string? bodyTag) => Find(bodyTag, BodyPath(bodyTag));

    private static Sprite? Find(string? bodyTag, string path) =>
        DataWrangler.GetSprite(bodyTag is { Length: > 0 } && DataWrangler.HasSprite(path) ? path : "DataFiles/powerup-icons/unknown");
}
