using Zendria.Client.MatchScene.Control.Cameras;

namespace Zendria.Client.MatchScene.Control.Booting;

/// <summary>The launcher has found no match.</summary>
internal static class FailedLaunch
{
    /// <param name="camera">Gives something to see behind the message.</param>
    public static void Tell(Camera camera, Action leave)
    {
        EngineLog.Error("[BOOT] The match couldn't be launched.");
        camera.Object.SetActive(true);
        camera.Object.GetComponent<IntroCameraGenericController>()?.ResetToStart();
        UIManager.Fader.Open();
        UIManager.DialogMgr.ShowMessageBox(LocMan.Get("GENUI_COULDNT_JOIN_MATCH"), LocMan.Get("DLG_OK"), (_, _, _, _) => leave());
    }
}
