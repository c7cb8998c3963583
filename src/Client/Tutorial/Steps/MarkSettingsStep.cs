/*
 * Writes one value into the settings and saves them at once, finishing within Start. Each public
 * constructor wraps its typed assignment in a delegate, so Start needs no knowledge of the value's
 * type.
 */
namespace Zendria.Client.Tutorial.Steps;

/// <summary>Remembers something for the next start of the game, too.</summary>
public sealed class MarkSettingsStep : TutorialRunner.TutorialStep
{
    private readonly string _settingPath;
    private readonly Action<SettingsManager.Preference> _write;

    public MarkSettingsStep(string settingPath, string value) : this(settingPath, setting => setting.AsString = value) { }

    public MarkSettingsStep(string settingPath, int value) : this(settingPath, setting => setting.AsInt = value) { }

    public MarkSettingsStep(string settingPath, float value) : this(settingPath, setting => setting.AsFloat = value) { }

    public MarkSettingsStep(string settingPath, bool value) : this(settingPath, setting => setting.AsBool = value) { }

    private MarkSettingsStep(string settingPath, Action<SettingsManager.Preference> write) => (_settingPath, _write) = (settingPath, write);

    public override bool Start(TutorialRunner runner)
    {
        // The preference is looked up only when the step runs, not when the script is built, and
        // must be written before the save.
        _write(SettingsManager.Instance[_settingPath]);
        SettingsManager.Instance.Save();
        return done = true;
    }
}
