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
    private const int FirstPlayers = 5, FirstParts = 1;

    /// <summary>How many of the won things are of a kind, whatever their counts.</summary>
    public int CountItems(string itemType, string switchableType = "") =>
        myStickers.Count(won => won.Item.Meta("type") == itemType && (won.Item.Meta("switchableType") ?? "") == switchableType);

    /// <summary>Starts one guide at most.</summary>
    public void CheckForFirstTimeItems()
    {
        if (IUserSession.Current?.Inventory is not { } owned) return;
        (int Won, int Owned)[] crests =
        [
            (CountItems(Part, "team-crests"), owned.OwnedCrestForegrounds.Count), (CountItems(Part, "team-crest-backgrounds"), owned.OwnedCrestBackgrounds.Count),
        ];
        (int Won, int Owned)[] kits =
        [
            (CountItems(Part, "jersey-shirts"), owned.OwnedJerseyShirts.Count), (CountItems(Part, "jersey-shorts"), owned.OwnedJerseyShorts.Count),
            (CountItems(Part, "jersey-socks"), owned.OwnedJerseySocks.Count), (CountItems(Part, "jersey-cleats"), owned.OwnedJerseyCleats.Count),
        ];
        if (AreFirst(FirstParts, crests)) Guide("A CREST", GameplayTutorials.FirstCrestTutorial);
        else if (AreFirst(FirstParts, kits)) Guide("A KIT PIECE", GameplayTutorials.FirstKitTutorial);
        else if (AreFirst(FirstPlayers, (CountItems("PlayerItem"), owned.TeamPlayerItems.Count))) Guide("A PLAYER", GameplayTutorials.FirstPlayerTutorial);
    }

    private static bool AreFirst(int hadAtMost, params ReadOnlySpan<(int Won, int Owned)> kinds)
    {
        var won = 0;
        foreach (var kind in kinds)
        {
            if (kind.Owned - kind.Won > hadAtMost) return false;
            won += kind.Won;
        }
        return won > 0;
    }

    private static void Guide(string what, Func<TabSwitcher, NuTeamPanel, TutorialRunner.TutorialSequence> write)
    {
        EngineLog.Info($"GOT {what} FOR THE FIRST TIME!");
        if (UIManager.instance is { tabSwitcher: { } tabs } hub && UIManager.FindPanel<NuTeamPanel>("team") is { } team) hub.tutorialRunner.Play(write(tabs, team));
    }
}
