/*
 * Picks a small, evenly spread share of the taken seats and plants a flag on each, named after the
 * side it belongs to. CrowdRenderer and FlagWaves sit on the group.
 */
using Zendria.Client.Figures;

namespace Zendria.Client.MatchScene.Visuals.Stadiums;

/// <summary>Gives a few spectators a flag to wave.</summary>
internal static class FlagBuilder
{
    public const string GroupName = "Flags", HomeFlag = "Home flag", AwayFlag = "Away flag";

    private const float Share = 0.045f;
    private static readonly Color s_pole = Color.Hex(0xF3E6C8);

    /// <param name="seats">Those that are taken, the home side's half first.</param>
    public static void Build(SceneObject decorations, IReadOnlyList<(Vector3 Place, float Facing)> seats)
    {
        var flags = decorations.AddChild(GroupName);
        var mesh = ModelShelf.GetPart("Models/spectator", "Flag");
        for (var i = 0; i < seats.Count; i++)
        {
            // Keeps fractional parts below 0.045: seats 0, 4 and 8 come first, with 0, 0.02 and
            // 0.04.
            if (i * 0.7548777f % 1 >= Share) continue;
            // Splitting at the middle relies on the caller's order and on equal halves.
            var flag = flags.AddChild(i < seats.Count / 2 ? HomeFlag : AwayFlag);
            (flag.Transform.LocalPosition, flag.Transform.LocalAngles) = (seats[i].Place, new Vector3(0, seats[i].Facing, 0));
            flag.AddComponent<SkinnedMeshRenderer>(renderer => renderer.Mesh = mesh).Material.SetColor("_RemapB", s_pole);
        }
        flags.AddComponent<CrowdRenderer>();
        flags.AddComponent<FlagWaves>();
    }
}
