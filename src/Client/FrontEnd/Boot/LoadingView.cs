namespace Zendria.Client.FrontEnd.Boot;

internal sealed class LoadingView
{
    public readonly Label Joke;
    public readonly Label Build;

    private readonly RollingBall _ball;

    public LoadingView(SceneObject screen)
    {
        // The screens that get ready behind the picture are alive: nobody may press what he can't see.
        screen.AddCatcher("Shield");
        var title = new TitleView(screen);
        (Joke, Build, _ball) = (title.Line, title.Build, title.Ball);
    }

    public void ShowProgress(float share)
    {
        if (share == 0) _ball.Put(0);
        else _ball.Progress = share;
    }
}
