/*
 * Builds a sprite path from the power-up's FrontEndIcon and falls back to the "unknown" sprite
 * when that name is empty or has no sprite.
 */
namespace Zendria.Client.MatchScene.Visuals;

public static class PowerupIcons
{
    private const string Folder = "DataFiles/powerup-icons/";

    /// <summary>The power-up's picture, or a question mark.</summary>
    public static Sprite? Get(PowerupDefinition powerup)
    {
        var icon = Folder + powerup.FrontEndIcon;
        return DataWrangler.GetSprite(powerup.FrontEndIcon.Length > 0 && DataWrangler.HasSprite(icon) ? icon : Folder + "unknown");
    }
}
