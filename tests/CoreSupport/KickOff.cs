/*
 * Builds a match that is ready to play, and gives tests short ways to find and place its players.
 * Create registers an empty customization manager first, then makes the rules the default, builds
 * both teams from them, and at last puts players and ball in place. Nothing here takes the manager
 * or the default rules back.
 */
using Zendria.Core.Customization;

namespace Zendria.CoreSupport;

/// <summary>A match of two default teams at kick-off. Sets the process-wide rules and customization manager.</summary>
public static class KickOff
{
    public static MatchSnapshot ByHome(Action<GameRules>? change = null) => Create(-1, change);

    public static MatchSnapshot ByAway(Action<GameRules>? change = null) => Create(1, change);

    public static PlayerInstance Player(this MatchSnapshot match, string code) =>
        match.GetPlayerByMatchCode(code) ?? throw new ArgumentException($"No player {code}");

    public static void Place(this PlayerInstance player, int x, int y)
    {
        // Position and the two Vis values are set together, so that they name the same tile.
        player.Position = new FPoint(x, y);
        player.VisX = x;
        player.VisY = y;
    }

    /// <summary>Customizations without any slot: teams can be written, and look like nothing.</summary>
    public static void RegisterEmptyCustomization()
    {
        var scheme = CustomizationScheme.FromJSON([]);
        CustomizationManager.Register(new CustomizationManager(scheme, scheme, scheme, [], [], false));
    }

    private static MatchSnapshot Create(int side, Action<GameRules>? change)
    {
        RegisterEmptyCustomization();
        var rules = new GameRules();
        // The change comes before the rules become the default and before teams are built, so both
        // teams already follow it.
        change?.Invoke(rules);
        rules.SetAsDefault();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var home, out var homeFormation);
        UserTeam.CreateDefaultTeam(rules, "Blues", out var away, out var awayFormation);
        var match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        match.ResetToFormations();
        match.ResetBall(side);
        return match;
    }
}
