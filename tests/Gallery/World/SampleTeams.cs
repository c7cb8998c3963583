/*
 * Creates figures in a scene and dresses them without needing a real team. Add makes a holder with
 * place, direction and size, lets AddBody load and dress the body under it, then puts the kit on
 * and picks the animation graph. The caller gets the Animator and steers the figure through it.
 */
using Zendria.Client.Figures;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

/// <summary>Puts dressed players on the field.</summary>
internal sealed class SampleTeams(Scene scene)
{
    /// <summary>
    /// Each name serves twice: as the end of the resource path and as the name of the body's mesh,
    /// by which Add finds the part for the kit.
    /// </summary>
    public const string Attacker = "NapadTelo", Defender = "OdbranaBody", Midfielder = "BrisomoTelo", Keeper = "GolmanTelo";

    private const string Bodies = "DataFiles/master-server/customization/resources/player-bodies/";
    private const float Scale = 1.5f;
    /// <summary>
    /// Shared by the instances, so two teams in one scene use one wardrobe.
    /// </summary>
    private static readonly FigureWardrobe s_wardrobe = new();

    /// <summary>A body with its face and hair, but without a kit.</summary>
    public static SceneObject AddBody(SceneObject holder, string body, FigureLook look, bool small)
    {
        var figure = s_wardrobe.GetBody(Bodies + body, small).Instantiate(holder);
        s_wardrobe.Dress(figure, look, small);
        return figure;
    }

    public Animator Add(
        string body, int number, Vector3 place, float facing, Texture kit, AnimatorController? controller = null, bool small = true)
    {
        var holder = scene.Add($"Player {number}");
        (holder.Transform.Position, holder.Transform.LocalAngles) = (place, new Vector3(0, facing, 0));
        holder.Transform.LocalScale = new Vector3(Scale);
        // The look depends only on the number, so equal numbers give equal faces, even in two
        // teams.
        var figure = AddBody(holder, body, FigureLook.For("Samples", number), small);
        foreach (var part in figure.GetComponentsInChildren<SkinnedMeshRenderer>())
        {
            // Only the body takes the kit; face and hair keep the textures that the wardrobe gave
            // them.
            if (part.Object.Name == body) part.Material.MainTexture = kit;
        }

        var animator = figure.GetComponent<Animator>() ?? throw new InvalidOperationException($"{body} has no skeleton.");
        // Without a graph from the caller, the keeper's body gets the goalkeeper's graph and any
        // other body the field player's.
        animator.Controller = controller ?? (body == Keeper ? AnimatorControllers.Goalkeeper : AnimatorControllers.FieldPlayer);
        return animator;
    }
}
