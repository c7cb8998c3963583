using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Engine;

namespace Zendria.Support.Lines;

/// <summary>
/// The whole game of one user, without a window, in a <see cref="GameContext"/>. What goes in and out is made of the framework's types only:
/// the game's own are others on the other side.
/// </summary>
public sealed class EnclosedGame : IDisposable
{
    private static readonly string[] s_lessons = ["names", "main-gameplay", .. SettingDefaults.Tours];

    private readonly CleanGame _host;
    private readonly Action<string, string> _tell;
    private readonly EveningUser _user;

    private EnclosedGame(TimeProvider clock, GameLine line, Action<string, string> tell, string folder, int seed)
    {
        _tell = tell;
        _host = new(folder: folder);
        EngineLog.Hook += Hear;
        CoreClock.Provider = clock;
        NetWrapper.Transport = line;
        NetWrapper.InitMainThread();
        GameScenes.Register(_host.App.Scenes);
        _user = new(_host.App, new Random(seed), tell);
    }

    /// <summary>Starts the game, which logs in with what its last run has saved.</summary>
    /// <param name="clock">Of the whole world.</param>
    /// <param name="send">Carries a request: its address, whether it is posted, its form and the access token. It may be given up.</param>
    /// <param name="tell">Hears what happens in front of the screen and behind it, by its kind.</param>
    /// <param name="folder">Has the user's files.</param>
    /// <param name="login">For a first start: what an earlier one would have saved.</param>
    /// <param name="seed">Decides what the user plans.</param>
    public static (Action Step, Func<string, string, string> Ask, Action End) Open(
        TimeProvider clock,
        Func<string, bool, IReadOnlyDictionary<string, string>?, string, CancellationToken, Task<(int Status, string Body)>> send,
        Action<string, string> tell,
        string folder,
        IReadOnlyDictionary<string, string>? login,
        int seed)
    {
        var game = new EnclosedGame(clock, new GameLine(send), tell, folder, seed);
        if (login is not null) Prepare(login);
        game._host.App.Scenes.Load(StaticData.CLIENT_SCENE_ID);
        return (game.Step, game._user.Ask, game.Dispose);
    }

    private void Step()
    {
        _host.Step();
        if (_host.App.IsQuitting) _tell("end", "");
        else _user.Live();
    }

    /// <summary>He isn't new here.</summary>
    private static void Prepare(IReadOnlyDictionary<string, string> login)
    {
        // As the hub will, once it is there.
        var settings = SettingsManager.Instance = new(GameApp.Current.Prefs, UIManager.Branch);
        foreach (var lesson in s_lessons) settings[$"tutorial.{lesson}"].AsBool = true;
        // Nobody sees them here.
        settings["video.crowdDensity"].AsInt = 0;
        settings.Save();
        GamePrefs.ReadSettings();
        SavedLogin.Write(login, null, null);
    }

    public void Dispose()
    {
        EngineLog.Hook -= Hear;
        _host.Dispose();
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Kind == LogKind.Exception) _tell("exception", $"{entry.Text}\n{entry.StackTrace}");
        else if (entry.Kind == LogKind.Error) _tell("error", entry.Text);
        else _tell("log", entry.Text);
    }
}
