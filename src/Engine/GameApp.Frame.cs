namespace Zendria.Engine;

public sealed partial class GameApp
{
    public void Step()
    {
        Clock.Advance(StepSeconds);
        Input.BeginStep();
        Scenes.InStep = true;
        RunSystems(before: true);
        Lifecycle.RunFrame();
        RunSystems(before: false);
        Audio.Update(Clock);
        Scenes.LoadPending();
        Scenes.InStep = false;
    }

    /// <summary>Minimised or restored; losing the focus is no pause.</summary>
    public void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        Audio.SetPaused(paused);
        Lifecycle.TellPaused(paused);
        if (paused) Prefs.Flush();
    }

    /// <summary>Asks every component; any of them may hold the end back. Ask again to try again.</summary>
    public void Quit()
    {
        if (!IsQuitting && Lifecycle.MayQuit()) IsQuitting = true;
    }

    private void RunSystems(bool before)
    {
        foreach (var system in _stepped)
        {
            try
            {
                if (before) system.BeforeFrame();
                else system.AfterFrame();
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure);
            }
        }
    }
}
