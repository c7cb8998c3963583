using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Customization;

namespace Zendria.Client.Figures;

/// <summary>A player outside of any match, who wears what the kit painter sends.</summary>
public sealed class KitFigure : Component, JerseyRenderer.TextureReceiver
{
    private const int KitSize = 512;

    private SceneObject? _body;
    private PaintedTexture? _kit;

    /// <summary>His kit is painted.</summary>
    public bool IsDressed { get; private set; }

    /// <summary>What moves him.</summary>
    public Animator? Animator => _body?.GetComponent<Animator>();

    /// <summary>His kit's set, as goalkeepers wear another one.</summary>
    public static string SetOf(TeamPlayer player) => player.Type.IsGoalkeeper ? KitLook.GoalkeeperSet : KitLook.PlayersSet;

    /// <summary>The tag of his body, or none.</summary>
    public static string? BodyOf(TeamPlayer player) =>
        player.Customization?.getSlotData("player-body", CustomizationGroup.StaticTag)?.ChosenNodeTag is { Length: > 0 } tag ? tag : null;

    /// <param name="player">Whose kit it is.</param>
    /// <param name="team">His, whose colours he wears.</param>
    /// <param name="look">Left out, he looks like himself.</param>
    public void Wear(TeamPlayer player, UserTeam team, FigureLook? look = null)
    {
        IsDressed = false;
        _body?.Destroy();
        _body = FigureWardrobe.Shared.GetBody(LayerPicture.Folder + "player-bodies/" + (BodyOf(player) ?? "BrisomoTelo"), small: false).Instantiate(Object);
        FigureWardrobe.Shared.Dress(_body, look ?? FigureLook.Of(player), small: false);
        Animator?.Controller = AnimatorControllers.FieldPlayer;
        JerseyRenderer.Instance?.EnqueuePainting(
            this, player, team, player.Customization, SetOf(player), PlayerWrangler.ColorsOverride.DontTouch, _kit, KitSize);
    }

    public void ReceiveTexture(PaintedTexture texture)
    {
        (_kit, IsDressed) = (texture, true);
        foreach (var part in _body?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [])
        {
            if (part.Object.Name.EndsWith("Telo", StringComparison.Ordinal) || part.Object.Name.EndsWith("Body", StringComparison.Ordinal))
                part.Material.MainTexture = texture;
        }
    }

    public void NotifyTextureRenderingFailed() => _kit = null;

    protected override void OnDestroyed() => _kit?.Dispose();
}
