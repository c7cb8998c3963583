namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerManager
{
    /// <summary>The pictures of a marker under a player's feet, white where the side's colour goes.</summary>
    /// <param name="filledTexture">While the player is selected.</param>
    /// <param name="ownTexture">While the user's own player waits for a plan.</param>
    public sealed record PlayerMarker(
        string name, Texture normalTexture, Texture filledTexture, Texture glowTexture, Texture ownTexture);
}
