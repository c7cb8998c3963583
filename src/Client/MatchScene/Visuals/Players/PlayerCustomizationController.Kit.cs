/*
 * Gets the kit painted and puts it on the body. PrepareTexture queues a request with the
 * JerseyRenderer, and ReceiveTexture takes the result, keeps it, lays it on the body's renderer
 * and sets ready. The chosen set is remembered, so UpdateTexture can ask again without being told
 * which one.
 */
using Zendria.Client.Customization;

namespace Zendria.Client.MatchScene.Visuals.Players;

public sealed partial class PlayerCustomizationController : JerseyRenderer.TextureReceiver
{
    private const int JerseySize = 256;

    private SkinnedMeshRenderer? _bodySkinnedRenderer;
    private PaintedTexture? _myBakedTexture;
    private string _myBakedSet = "";

    /// <summary>The body can be seen: its kit is painted, or there is none to paint.</summary>
    public bool ready { get; private set; }

    /// <summary>Asks for the kit of a set.</summary>
    public void PrepareTexture(string chosenSet)
    {
        _myBakedSet = chosenSet;
        if (JerseyRenderer.Instance is not { } painter || pod.BasePlayer is not { Team: { } team } player)
        {
            NotifyTextureRenderingFailed();
            // Without a painter or a team no request is queued, so nothing would set ready later
            // and whoever waits for it would be held up.
            ready = true;
            return;
        }

        var overrides = pod.PlayerInstance?.Goalkeeper == true ? pod.wrangler?.keeperOverrides : pod.wrangler?.jerseyOverrides;
        var colors = overrides?[pod.MatchTeamID] ?? PlayerWrangler.ColorsOverride.DontTouch;
        // The last texture goes along with the request. A multiplier of 2 asks for 2 * 256 = 512
        // pixels.
        painter.EnqueuePainting(
            this, player, team, _myCustomization, chosenSet, colors, _myBakedTexture, textureSizeMultiplier * JerseySize);
    }

    /// <summary>After a change of the kit or the player.</summary>
    public void UpdateTexture() => PrepareTexture(_myBakedSet);

    public void ReceiveTexture(PaintedTexture texture)
    {
        _myBakedTexture = texture;
        _bodySkinnedRenderer?.Material.MainTexture = texture;
        ready = true;
    }

    public void NotifyTextureRenderingFailed() => EngineLog.Error("Jersey texture couldn't be rendered!");

    protected override void OnDestroyed() => _myBakedTexture?.Dispose();
}
