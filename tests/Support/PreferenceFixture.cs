/*
 * Starts a headless game, makes itself the host of the settings and puts a SettingsManager over
 * the app's store into the static Instance. The text of each log entry, whatever its kind, goes to
 * Messages until Dispose.
 */
using Zendria.Engine;
using Zendria.Engine.Audio;
using Zendria.Engine.Storage;

namespace Zendria.Support;

/// <summary>A running app with an empty store and the preferences of a fresh start, on the branch "master".</summary>
public sealed class PreferenceFixture : IPreferenceHost, IDisposable
{
    private readonly HeadlessHost _host = new CleanGame();

    public PreferenceFixture()
    {
        MainThread.Claim();
        SettingsManager.Host = this;
        Settings = Restart();
        EngineLog.Hook += Collect;
    }

    public string Branch => "master";

    public AudioMixer MasterMixer => _host.App.Audio;

    public PrefStore Store => _host.App.Prefs;

    public SettingsManager Settings { get; private set; }

    public List<string> Messages { get; } = [];

    /// <summary>
    /// The store stays the same, so a new manager meets what the last one has left in it.
    /// </summary>
    public SettingsManager Restart() => SettingsManager.Instance = Settings = new SettingsManager(Store, Branch);

    public void Dispose()
    {
        EngineLog.Hook -= Collect;
        _host.Dispose();
    }

    private void Collect(LogEntry entry) => Messages.Add(entry.Text);
}
