/*
 * Makes teams of four players, one for each type tag, from a number. Both ways in go through
 * Gather, which registers the customization, picks names and shirt numbers and has the team's look
 * checked. Only Create with a number goes on to Dress, which chooses nodes and colours by the same
 * number.
 */
using Zendria.Core.Customization;

namespace Zendria.Gallery.Kits;

/// <summary>Teams with one player for each body.</summary>
public static class RandomTeam
{
    private static readonly string[] s_names =
        ["Petrov", "O'Neil", "Okafor", "Vanden", "Silva", "Kowalska", "Marlow", "Lund", "Costa", "Weber", "Haruna", "Moreau", "Diaz"];
    private static readonly string[] s_types = ["atk0-0-0", "def0-0-0", "mid0-0-0", "glk0-0-0"];
    private static readonly (string First, string Second)[] s_colors =
        [("scarlet", "white"), ("royal", "sunshine"), ("emerald", "white"), ("black", "tangerine"), ("sky", "midnight"), ("violet", "white")];

    /// <summary>
    /// Dress is not called here, so the look stays as checkTeamCustomization leaves it.
    /// </summary>
    public static UserTeam Create() => Gather(Random.Shared.Next(1000));

    /// <summary>The same number always gives the same kit in well-matched colours, and the same players.</summary>
    public static UserTeam Create(int number)
    {
        // The number must not be negative, because its remainders serve as indexes.
        var team = Gather(number);
        if (team.Customization is { } look) Dress(look, number);
        return team;
    }

    private static UserTeam Gather(int number)
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        var team = new UserTeam(rules, $"Random {number}");
        // Number 0 gives the names at 0, 4, 8 and 12 with shirts 1, 10, 19 and 28; number 1 gives
        // the names at 1, 5, 9 and 0 with shirts 8, 17, 26 and 4.
        foreach (var (i, tag) in s_types.Index())
        {
            var type = rules.GetPlayerType(tag) ?? throw new InvalidOperationException($"No type {tag}.");
            // These steps keep both names and numbers apart, within a team and between neighbours.
            team.AddPlayer(new TeamPlayer(rules, s_names[(number + i * 4) % s_names.Length], (number * 7 + i * 9) % 31 + 1, type));
        }
        UserTeam.checkTeamCustomization(team);
        return team;
    }

    private static void Dress(CustomizationInstance look, int number)
    {
        // Six pairs take turns: number 7 gives royal and sunshine.
        var colors = s_colors[number % s_colors.Length];
        foreach (var slot in look.Slots)
        {
            var nodes = CustomizationManager.Instance?.getNodesForType(slot.SwitchableType) ?? [];
            // A slot without nodes keeps what it has, and its colours are still set below.
            if (nodes.Count > 0) slot.ChosenNode = nodes[number % nodes.Count];
            foreach (var color in slot.BaseSlot.ColorSlots)
            {
                var tag = color.PaletteTag == "team-colors" ? colors.First : colors.Second;
                // A palette that lacks the colour leaves the slot's colour unchanged.
                if (CustomizationManager.Instance?.getPalette(color.PaletteTag)?.getColorByTag(tag) is { } preset) slot.SetColor(color, preset);
            }
        }
    }
}
