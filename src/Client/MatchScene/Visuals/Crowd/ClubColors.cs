using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchScene.Visuals.Crowd;

/// <summary>What people bring to a match to show their side: scarves, caps and flags.</summary>
public static class ClubColors
{
    private const float None = 0, Worn = 1, Held = 2;
    private const float HeldShare = 0.2f;

    /// <summary>Gives a spectator his share, beside clothes of his own.</summary>
    /// <param name="number">His place in the crowd.</param>
    public static void Dress(Material material, int number, Color club)
    {
        material.SetColor("_FanColor", club);
        // Even shares without a pattern.
        var scarf = number * 0.4142136f % 1;
        material.SetFloat("_Scarf", scarf < HeldShare ? Held : scarf < 0.82f ? Worn : None);
        // A cap would hide behind a scarf that is held up.
        material.SetFloat("_Cap", scarf >= HeldShare && number * 0.7320508f % 1 < 0.19f ? Worn : None);
    }

    /// <summary>Colours the flags of a stadium.</summary>
    public static void Raise(SceneObject decorations, (Color First, Color Second) home, (Color First, Color Second) away)
    {
        foreach (var flag in decorations.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true))
        {
            if (flag.Object.Name is not (FlagBuilder.HomeFlag or FlagBuilder.AwayFlag)) continue;
            var (first, second) = flag.Object.Name == FlagBuilder.HomeFlag ? home : away;
            flag.Material.SetColor("_RemapR", first);
            flag.Material.SetColor("_RemapG", second);
        }
    }
}
