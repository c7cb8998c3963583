namespace Zendria.Client.FrontEnd.Entry;

/// <summary>What one comes back to from a match.</summary>
public sealed class StartPanel : ManagedPanel
{
    private StartView View => field ??= new(Object);

    protected override void InternalAwake()
    {
        View.Play.Clicked += () => GameScenes.StartMatch(App.Scenes);
        View.Quit.Clicked += App.Quit;
    }

    protected override void OnFirstFrame()
    {
        // The match ended behind a white curtain.
        UIManager.Fader.SetColor(Color.White);
        UIManager.Fader.Open();
    }
}
