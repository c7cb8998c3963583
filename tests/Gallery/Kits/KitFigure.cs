using System.Numerics;
using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Figures;
using Zendria.Core.Model;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;

namespace Zendria.Gallery.Kits;

/// <summary>A player who turns round and wears what the kit painter sends.</summary>
internal sealed class KitFigure : Component, JerseyRenderer.TextureReceiver
{
    private const string Bodies = "DataFiles/master-server/customization/resources/player-bodies/";

    private static readonly FigureWardrobe s_wardrobe = new();

    private SceneObject? _body;
    private PaintedTexture? _kit;

    /// <summary>Degrees a second.</summary>
    public float Spin { get; set; } = 40;

    /// <summary>Shows the painted kit itself.</summary>
    public RawImage? Preview { get; set; }

    public void Wear(TeamPlayer player, UserTeam team)
    {
        _body?.Destroy();
        var tag = player.Customization?.getSlotData("player-body", "static")?.ChosenNodeTag;
        _body = s_wardrobe.GetBody(Bodies + tag, small: false).Instantiate(Object);
        _body.GetComponent<Animator>()?.Controller = AnimatorControllers.FieldPlayer;
        s_wardrobe.Dress(_body, FigureLook.For(player.SquadNumber), small: false);
        var set = player.Type.IsGoalkeeper ? "jersey-alternative" : "jersey-primary";
        JerseyRenderer.Instance?.EnqueuePainting(
            this, player, team, player.Customization, set, PlayerWrangler.ColorsOverride.DontTouch, _kit, 512);
    }

    public void ReceiveTexture(PaintedTexture texture)
    {
        _kit = texture;
        Preview?.Texture = texture;
        foreach (var part in _body?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [])
            if (part.Object.Name.EndsWith("Telo", StringComparison.Ordinal) || part.Object.Name.EndsWith("Body", StringComparison.Ordinal))
                part.Material.MainTexture = texture;
    }

    public void NotifyTextureRenderingFailed() => _kit = null;

    protected override void OnFrame() => Transform.LocalAngles += new Vector3(0, Spin * App.Clock.Delta, 0);
}
