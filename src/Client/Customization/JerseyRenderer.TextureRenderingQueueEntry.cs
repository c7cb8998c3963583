using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.Customization;

public sealed partial class JerseyRenderer
{
    /// <summary>One kit to paint. The look comes from the team; the player gives name and number.</summary>
    public sealed record TextureRenderingQueueEntry(
        TextureReceiver? receiver,
        CustomizationInstance? custInstance,
        TeamPlayer player,
        UserTeam team,
        string chosenSet,
        PaintedTexture texture,
        PlayerWrangler.ColorsOverride colorOverride);
}
