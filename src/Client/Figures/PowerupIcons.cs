/*
 * Looks a power-up's FrontEndIcon up in the sprite registry, checking first that it is listed, so
 * an empty or unlisted name falls back to "unknown".
 */
namespace Zendria.Client.Figures;

public static class PowerupIcons
{
    private const string Folder = "DataFiles/powerup-icons/";

    /// <summary>The power-up's picture, or a question mark.</summary>
    public static Sprite? Get(PowerupDefinition powerup) => DataWrangler.GetSprite(Folder + (Has(powerup) ? powerup.FrontEndIcon : "unknown"));

    public static bool Has(PowerupDefinition powerup) => powerup.FrontEndIcon.Length > 0 && DataWrangler.HasSprite(Folder + powerup.FrontEndIcon);
}
