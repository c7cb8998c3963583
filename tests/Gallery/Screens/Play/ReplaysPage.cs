/*
 * Lists the replays, clicks one and waits for the dialog that follows.
 */
using Zendria.Client.FrontEnd.Replays;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Play;

/// <summary>The matches that come with the game.</summary>
internal sealed class ReplaysPage : ScreenPage<ReplaysPanel>
{
    /// <summary>
    /// Prepare is given only the panel, so the session is opened in the scene that the panel
    /// belongs to.
    /// </summary>
    protected override void Prepare(ReplaysPanel screen) => SampleSession.Open(screen.Object.Scene);

    protected override void Play(GalleryScript script)
    {
        script.Click("the second match", static () => Screen.guiReplayList.ItemControllers[1].Object);
        script.Until("the game asks what to do", static () => UIManager.DialogMgr.DialogActive);
    }
}
