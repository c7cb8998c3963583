using Zendria.Client.MatchNetwork;
using Zendria.Core.Simulation.Replays;

namespace Zendria.Client.FrontEnd.Boot;

// For developers, who call them from code of their own: matches that need no session.
public sealed partial class BootPanel
{
    /// <summary>No usual start is a special one.</summary>
    public static bool CheckSpecialLaunchModes() => false;

    /// <summary>Plays a match by the rules in a file.</summary>
    /// <returns>False if they can't be played. The user is told why.</returns>
    public static bool TryParametrizedLaunch(string fileName)
    {
        try
        {
            var text = File.ReadAllText(fileName);
            if (string.IsNullOrWhiteSpace(text)) return Refuse("Error in JSON formatting");
            var rules = new GameRules(JsonText.ParseObject(text));
            EngineLog.Info($"Starting with custom rules : {fileName}");
            (StaticData.launchRules, StaticData.launchRulesFilename) = (rules, fileName);
            return Launch(null);
        }
        catch (RulesValidationException)
        {
            return Refuse("Rules are invalid.");
        }
        catch (Exception failure)
        {
            return Refuse($"Error parsing rules file : {failure.Message}");
        }
    }

    /// <summary>Plays a recording.</summary>
    /// <returns>False if it can't be read. The user is told why.</returns>
    public static bool TryReplayLaunch(string fileName)
    {
        // A recording makes its own rules the usual ones.
        using var rules = new DefaultRulesScope();
        try
        {
            return Launch(new ReplayDecoder(fileName));
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            return Refuse($"Error parsing replay file : {failure.Message}");
        }
    }

    private static bool Launch(ReplayDecoder? replay)
    {
        GameBootstrapper.replay = replay;
        return UIManager.instance?.StartDebugMatch() == true;
    }

    private static bool Refuse(string reason)
    {
        UIManager.DialogMgr.ShowMessageBox(reason);
        return false;
    }
}
