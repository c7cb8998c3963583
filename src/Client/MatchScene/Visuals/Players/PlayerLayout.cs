/*
 * Builds the object tree of a player's view as a template: colliders to hit, a container for the
 * body, flat discs round the feet and an anchor for the name. Build creates the PlayerManager and
 * hands it the parts that it later moves, colours and switches. The small helpers each add one
 * kind of part. Some parts need others to exist first, so the order of the calls matters.
 */
using Zendria.Client.MatchScene.Visuals.Effects;

namespace Zendria.Client.MatchScene.Visuals.Players;

/// <summary>The tree of a player's view.</summary>
internal static class PlayerLayout
{
    // From high above, true proportions look lost on the pitch.
    private const float BodySize = 1.14f;

    /// <summary>
    /// The head's shape spans 1.07 - 0.28 = 0.79 to 1.35, so it overlaps the trunk's, which ends at
    /// 0.9.
    /// </summary>
    private const float HeadHeight = 1.07f, HeadRadius = 0.28f, RingSize = 0.9f;

    public static Template View { get; } = new("Player", Build);

    private static void Build(SceneObject root)
    {
        root.AddComponent<PlayerManager>(view =>
        {
            (view.markerTypes, view.defaultMarker, view.powerupMarker) = ([MarkerPictures.Circle], MarkerPictures.Circle, MarkerPictures.Powerup);
            // Everything seen or touched hangs below this one child and not directly below the
            // root.
            var shown = view.shown = root.AddChild("Shown");
            // Large enough for a finger. What is seen of him, and the ring round his feet, have shapes of their own.
            shown.AddChild("Reach").AddComponent<CapsuleCollider>(static body => (body.Center, body.Radius, body.Height) = (new Vector3(0, 0.6f, 0), 0.38f, 1.25f));
            AddShape(shown, middle: 0.45f, radius: 0.2f, height: 0.9f);
            // A height of twice the radius leaves the capsule no straight middle, which makes it a
            // ball.
            AddShape(shown, middle: HeadHeight, HeadRadius, 2 * HeadRadius);
            // Without height it is a flat square on the ground, 0.9 wide.
            shown.AddComponent<BoxCollider>(static ring => ring.Size = new Vector3(RingSize, 0, RingSize));
            view.modelContainer = shown.AddChild("Body");
            view.modelContainer.Transform.LocalScale = new Vector3(BodySize);
            // Needs modelContainer, which AddBody reads from the view, so it can't move above the
            // lines that set it.
            view.custController = AddBody(view);
            // The discs lie at rising heights, from 0.003 for the team to 0.015 for the selection,
            // so that they don't share a plane and flicker through each other.
            view.teamDisc = AddTeamDisc(AddDisc(shown, "Team", 0.003f, 1, MarkerPictures.Team));
            // Glow and aura start without a picture; ShowMarker gives them the textures of the
            // player's marker.
            view.auraGlow = AddDisc(shown, "Glow", 0.005f, 1.15f, null);
            view.auraObject = AddDisc(shown, "Aura", 0.01f, 1, null);
            view.auraObject.AddComponent<RingRotator>(static ring => (ring.speed, ring.sizeOscillation) = (0, 0));
            view.selectionMarker = AddDisc(shown, "Selection", 0.015f, 1, MarkerPictures.Selection);
            view.selectionRotator = view.selectionMarker.AddComponent<RingRotator>(static ring =>
                (ring.yValue, ring.initialScale, ring.sizeOscillation) = (0.015f, 1.25f, 0.12f));
            // Hidden until UpdateMarker finds the player selected.
            view.selectionMarker.SetActive(false);
            view.nameDisplay = shown.AddChild("Name");
        });
    }

    private static void AddShape(SceneObject shown, float middle, float radius, float height) =>
        shown.AddComponent<CapsuleCollider>(part => (part.Center, part.Radius, part.Height) = (new Vector3(0, middle, 0), radius, height));

    private static PlayerCustomizationController AddBody(PlayerManager view) =>
        view.modelContainer.AddComponent<PlayerCustomizationController>(body =>
            (body.pod, body.myRoot) = (view, view.modelContainer.AddChild("Root")));

    private static TeamDisc AddTeamDisc(SceneObject ring)
    {
        // A child of the ring, whose scale of 0.1 applies here too: -0.01 puts it 0.001 below the
        // ring, and size 10 makes it as wide as the ring.
        var ground = AddDisc(ring, "Ground", -0.01f, 10, MarkerPictures.TeamRim);
        return ring.AddComponent<TeamDisc>(disc => (disc.Ring, disc.Ground) = (ring.GetComponent<MeshRenderer>()!, ground.GetComponent<MeshRenderer>()!));
    }

    private static SceneObject AddDisc(SceneObject root, string name, float height, float size, Texture? picture)
    {
        // The size is divided by 10 to get the scale, so 1.15 becomes 0.115.
        var disc = root.AddChild(name);
        (disc.Transform.LocalPosition, disc.Transform.LocalScale) = (new Vector3(0, height, 0), new Vector3(size / 10));
        disc.AddComponent<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material) = (MeshShapes.Plane, new Material(ShaderNames.Flat) { MainTexture = picture }));
        return disc;
    }
}
