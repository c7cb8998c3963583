using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Metagame;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

// The inventory holds what was won already: owned less won is what the user had before.
public sealed partial class RewardsPanel
{
    private const string Part = "SwitchableCustomization";

    // A new team comes with so many.
    private const int FirstPlayers = 8;

    /// <summary>How many of the won things are of a kind, whatever their counts.</summary>
    public int CountItems(string itemType, string switchableType = "") =>
        myStickers.Count(won => won.Item.Meta("type") == itemType && (won.Item.Meta("switchableType") ?? "") == switchableType);

    /// <summary>Starts one guide at most.</summary>
    public void CheckForFirstTimeItems()
    {
        if (IUserSession.Current?.Inventory is not { } owned) return;
        // Beside each kind of part: how many of it a new team comes with.
        if (AreFirst(("team-crests", 5, owned.OwnedCrestForegrounds), ("team-crest-backgrounds", 3, owned.OwnedCrestBackgrounds)))
            Guide("A CREST", GameplayTutorials.FirstCrestTutorial);
        else if (AreFirst(
            ("jersey-shirts", 3, owned.OwnedJerseyShirts), ("jersey-shorts", 2, owned.OwnedJerseyShorts),
            ("jersey-socks", 2, owned.OwnedJerseySocks), ("jersey-cleats", 2, owned.OwnedJerseyCleats)))
            Guide("A KIT PIECE", GameplayTutorials.FirstKitTutorial);
        else if (CountItems("PlayerType") is > 0 and var players && owned.TeamPlayerItems.Count - players <= FirstPlayers)
            Guide("A PLAYER", GameplayTutorials.FirstPlayerTutorial);
    }

    private bool AreFirst(params ReadOnlySpan<(string Type, int AtFirst, HashList<VorizaUserItem> Owned)> kinds)
    {
        var allWon = 0;
        foreach (var (type, atFirst, owned) in kinds)
        {
            var won = CountItems(Part, type);
            if (owned.Count - won > atFirst) return false;
            allWon += won;
        }
        return allWon > 0;
    }

    private static void Guide(string what, Func<TabSwitcher, NuTeamPanel, TutorialRunner.TutorialSequence> write)
    {
        EngineLog.Info($"GOT {what} FOR THE FIRST TIME!");
        if (UIManager.instance is { tabSwitcher: { } tabs } hub && UIManager.FindPanel<NuTeamPanel>("team") is { } team) hub.tutorialRunner.Play(write(tabs, team));
    }
}
