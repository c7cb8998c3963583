/*
 * Puts a player's body on the stage and has his kit painted for it. Wear builds the body and sends
 * the request to JerseyRenderer; the picture comes back later through ReceiveTexture, which puts
 * it on the body that stands there then.
 */
using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Figures;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;
using Zendria.Gallery.Scenes.World;

namespace Zendria.Gallery.Kits;

/// <summary>A player who wears what the kit painter sends.</summary>
internal sealed class KitFigure : Component, JerseyRenderer.TextureReceiver
{
    private SceneObject? _body;
    private PaintedTexture? _kit;

    public void Wear(TeamPlayer player, UserTeam team)
    {
        // A figure can be dressed again: the old body goes first, so that two never stand in one
        // place.
        _body?.Destroy();
        var tag = player.Customization?.getSlotData("player-body", "static")?.ChosenNodeTag;
        _body = SampleTeams.AddBody(Object, tag ?? "", FigureLook.Of(player), small: false);
        _body.GetComponent<Animator>()?.Controller = AnimatorControllers.FieldPlayer;
        var set = player.Type.IsGoalkeeper ? "jersey-alternative" : "jersey-primary";
        JerseyRenderer.Instance?.EnqueuePainting(
            this, player, team, player.Customization, set, PlayerWrangler.ColorsOverride.DontTouch, _kit, 512);
    }

    public void ReceiveTexture(PaintedTexture texture)
    {
        _kit = texture;
        // Parts with other name endings keep their own material, and without a body the loop has
        // nothing to do.
        foreach (var part in _body?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [])
            if (part.Object.Name.EndsWith("Telo", StringComparison.Ordinal) || part.Object.Name.EndsWith("Body", StringComparison.Ordinal))
                part.Material.MainTexture = texture;
    }

    public void NotifyTextureRenderingFailed() => _kit = null;
}
