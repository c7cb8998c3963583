using Zendria.Client.Figures;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Portraits;

public static class PortraitShowing
{
    /// <summary>Shows a squad player's head, as his team mates know him.</summary>
    public static void ShowHead(this Image image, TeamPlayer player)
    {
        var portrait = PortraitStudio.Take(image.Object.Scene, player);
        image.Portrait().Show(portrait, portrait.Headshot, PlayerPictures.Headshot(KitFigure.BodyOf(player)));
    }

    public static void ShowBody(this Image image, TeamPlayer player)
    {
        var portrait = PortraitStudio.Take(image.Object.Scene, player);
        image.Portrait().Show(portrait, portrait.FullBody, PlayerPictures.FullBody(KitFigure.BodyOf(player)));
    }

    /// <summary>Shows a squad player who is happy. His picture is a square, which is larger than he is.</summary>
    public static void ShowJoy(this Image image, TeamPlayer player, Gesture gesture)
    {
        var portrait = PortraitStudio.Take(image.Object.Scene, player, gesture);
        image.Portrait().Show(portrait, portrait.FullBody, PlayerPictures.FullBody(KitFigure.BodyOf(player)));
    }

    /// <summary>Shows somebody who belongs to no squad.</summary>
    public static void ShowBody(this Image image, VorizaItem item) => image.Portrait().Show(PlayerPictures.FullBody(item));

    /// <summary>Shows the head of somebody who belongs to no squad.</summary>
    public static void ShowHead(this Image image, string? bodyTag) => image.Portrait().Show(PlayerPictures.Headshot(bodyTag));

    /// <summary>The image is free for something else, also if the photograph isn't taken yet.</summary>
    public static void ClearPortrait(this Image image) => image.Object.GetComponent<PortraitImage>()?.Show(null);

    private static PortraitImage Portrait(this Image image) =>
        image.Object.GetComponent<PortraitImage>() ?? image.Object.AddComponent<PortraitImage>();
}
