using System.Collections;
using Zendria.Client.Customization;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Booting;

/// <summary>Crests and kits are painted before the curtain opens; then the painters rest.</summary>
internal static class Painters
{
    /// <summary>A routine.</summary>
    public static IEnumerator Wait(PlayerManager[][] teams)
    {
        Log("Checking crest rendering...");
        // A crest is painted at once.
        Log("Crest rendering is done");
        Log("Starting jersey rendering...");
        while (teams.Any(static team => team.Any(static view => view.custController is { ready: false }))) yield return null;
        Log("Jersey rendering is done");
        Log("Performing cleanup...");
        CrestRenderer.Instance?.ClearCache();
        CrestRenderer.Instance?.Object.SetActive(false);
        JerseyRenderer.Instance?.ClearCache();
        JerseyRenderer.Instance?.Object.SetActive(false);
        Log("Cleanup done");
    }

    private static void Log(string text) => EngineLog.Info("[BOOT] " + text);
}
