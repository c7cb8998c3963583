using System.Numerics;
using Zendria.Core.Customization;

namespace Zendria.LocalBackend.World;

/// <summary>Makes teams with names and kits that one likes to look at.</summary>
public sealed class Squads(GameWorld world)
{
    // Of 441: the length of the way from black to white.
    private const float LeastContrast = 130;

    // Whoever wears these from head to foot seems to wear nothing.
    private static readonly string[] s_skinColors = ["chestnut", "sand"];

    // Of it are the main colours of shirts and crests.
    private const string TeamColors = "team-colors";

    private const string Shirts = "jersey-shirts";

    /// <summary>Friends come to a server one after the other. More of them would leave too few colours.</summary>
    private const int Newcomers = 3;

    /// <summary>What three others wear may leave no colour at all. Then somebody has to change his shirt in a match.</summary>
    private const int MostTries = 200;

    private Queue<string> _names = [];

    /// <summary>The first team of an account: only what everybody begins with, and no kit for which one of the newest users would have to change.</summary>
    public Squad CreateFirst()
    {
        var start = world.Data.Start;
        // A count of 0 never runs out: the parts aren't used up.
        var parts = start.Parts.ToDictionary(
            pair => pair.Key,
            pair => new OrderedDictionary<string, int>(pair.Value.Select(tag => KeyValuePair.Create(tag, 0))));
        // What shows both colours alike can hardly be told from half of the other teams. He may change into it later.
        foreach (var tag in start.Parts[Shirts].Except(KitLook.PlainestShirts)) parts[Shirts].Remove(tag);
        UserTeam.CreateConstrainedTeam(world.Rules, NewName(), new(start.Squad), parts, out var team, out var formation);
        return Finish(team, formation, world.Data.PlayerNames.Take(world.Data.PlayerNames.Count / 2), KitLook.DullColors, ReadNewestLooks());
    }

    /// <param name="betterPlayers">How many of those who play are of a better type.</param>
    public Squad CreateForBot(int betterPlayers)
    {
        UserTeam.CreateMinimalTeam(world.Rules, NewName(), out var team, out var formation);
        foreach (var player in team.Players.Take(betterPlayers)) player.Type = world.Rules.GetPlayerType(Draw(player.Type.UpgradableTo));
        UserTeam.checkTeamCustomization(team);
        foreach (var shirt in team.Customization!.Slots.Where(static slot => slot.SwitchableType == Shirts))
            shirt.ChosenNode = CustomizationManager.Instance!.getResourceNode(Shirts, Draw(KitLook.PlainestShirts));
        PutPlayers(formation, Draw([.. world.Data.LineUps.Values]));
        // Others than the user's: in a match, each name stands for one player.
        return Finish(team, formation, world.Data.PlayerNames.Skip(world.Data.PlayerNames.Count / 2), KitLook.GroundColors, []);
    }

    /// <summary>Other colours for a bot's kits and crest. Their patterns stay.</summary>
    public static void Recolor(CustomizationInstance look) => DrawColors(look, KitLook.GroundColors, []);

    internal static void PutPlayers(TeamFormation formation, List<int[]> lineUp)
    {
        for (var i = 0; i < lineUp.Count; i++) formation.GetPlayerPosition(i)!.Coordinate = new(lineUp[i][0], lineUp[i][1]);
    }

    private List<CustomizationInstance?> ReadNewestLooks() =>
        world.Store.List<string>("SELECT look FROM accounts WHERE person = 0 ORDER BY rowid DESC LIMIT @Newcomers", new { Newcomers })
            .ConvertAll(static look => CustomizationInstance.TeamFromCompactText(look, CustomizationManager.Instance!));

    /// <param name="team">Gets its numbers, its colours, and these names.</param>
    /// <param name="avoided">Colours that no shirt has.</param>
    /// <param name="others">Whose kits nobody takes for this one.</param>
    private Squad Finish(
        UserTeam team, TeamFormation formation, IEnumerable<string> names, IReadOnlyList<string> avoided, IReadOnlyList<CustomizationInstance?> others)
    {
        team.GiveUsualNumbers(world.Rules);
        foreach (var (player, name) in team.Players.Zip(names.Shuffle())) player.Name = name;
        DrawColors(team.Customization!, avoided, others);
        world.Rules.ValidateTeam(team);
        return new(team, formation);
    }

    private static void DrawColors(CustomizationInstance look, IReadOnlyList<string> avoided, IReadOnlyList<CustomizationInstance?> others)
    {
        var tries = 0;
        do
        {
            tries++;
            foreach (var kit in look.Slots.GroupBy(slot => slot.SetTag)) MatchColors(kit, avoided);
        }
        while (!KitLook.Of(look, KitLook.PlayersSet).DiffersFrom(KitLook.Of(look, KitLook.GoalkeeperSet))
            || (tries < MostTries && others.Any(other => KitLook.Compare(look, other) == 0)));
    }

    /// <summary>Each kit, and the crest, has one colour of each palette. Shirt, shorts and socks drawn one by one never go together, nor do two shades of the same.</summary>
    private static void MatchColors(IEnumerable<CustomizationInstance.SlotData> slots, IReadOnlyList<string> avoided)
    {
        Dictionary<string, PresetColor> colors = [];
        foreach (var slot in slots)
        {
            foreach (var color in slot.BaseSlot.ColorSlots)
            {
                if (!colors.TryGetValue(color.PaletteTag, out var chosen)) colors[color.PaletteTag] = chosen = DrawColor(color.PaletteTag);
                slot.SetColor(color, chosen);
            }
        }

        PresetColor DrawColor(string palette)
        {
            var fit = CustomizationManager.Instance!.getColorsFromPalette(palette)!.Where(IsFit);
            return Draw([.. palette == TeamColors ? fit.ExceptBy(avoided, static color => color.Tag) : fit]);
        }

        bool IsFit(PresetColor color) => !s_skinColors.Contains(color.Tag) && colors.Values.All(other => Contrast(color, other) >= LeastContrast);
    }

    private static float Contrast(PresetColor one, PresetColor other) =>
        Vector3.Distance(new(one.R, one.G, one.B), new(other.R, other.G, other.B));

    /// <summary>No team has the name of another while there are enough.</summary>
    private string NewName()
    {
        if (_names.Count == 0)
        {
            var all = world.Data.TeamWords.Aggregate(Combine);
            var free = all.Except(world.Store.List<string>("SELECT team_name FROM accounts")).ToList();
            _names = new((free.Count > 0 ? free : all).Shuffle());
        }
        return _names.Dequeue();
    }

    private static List<string> Combine(List<string> names, List<string> words) =>
        [.. names.SelectMany(name => words.Select(word => $"{name} {word}"))];

    private static T Draw<T>(IReadOnlyList<T> list) => list[Random.Shared.Next(list.Count)];
}
