/*
 * Shows settings entries in a real SettingsList and checks how the widgets and the preferences
 * behind them act on each other. The test class is itself the container of the entries and notes
 * in _told each tag or path it is told, in order. Show fills the list, Widget fetches a control
 * from a row by its index, and the tests then set values as a user would. Preferences are read
 * back through the shared SettingsManager.Instance.
 */
using Zendria.Client.Ui.Settings;
using static Zendria.Client.Services.SettingsManager;

namespace Zendria.Client.Tests.Ui.Settings;

public sealed class SettingsRowTests : SettingsEntry.SettingsContainer, IDisposable
{
    private readonly Stage _stage;
    private readonly List<string> _told = [];
    /// <summary>
    /// Assigned by the lambda that the constructor hands to the Stage, so it is of use only once
    /// the stage has built its root.
    /// </summary>
    private SettingsList _list = null!;

    public SettingsRowTests() => _stage = new Stage(root => _list = root.AddSettingsList("List"));

    public void Dispose() => _stage.Dispose();

    void SettingsEntry.SettingsContainer.NotifyClick(string tag) => _told.Add(tag);

    void SettingsEntry.SettingsContainer.NotifyValueChanged(Preference preference) => _told.Add(preference.Path);

    [Fact]
    public void Showing_the_rows_changes_no_preference()
    {
        var settings = Instance;
        // Taken as text before anything is shown, so that values of different types can be
        // compared in one go.
        var before = settings.AllPreferences.Select(static preference => preference.AsString).ToArray();
        Show([.. settings.AllPreferences.Select(SettingsEntry.Preference)]);
        // Other entries in the same rows: ranges and choices change under the widgets.
        Show([.. settings.AllPreferences.Reverse().Select(SettingsEntry.Preference)]);
        _stage.Host.Step(5);
        Assert.Equal(before, settings.AllPreferences.Select(static preference => preference.AsString));
        Assert.Empty(_told);
    }

    [Fact]
    public void A_choice_keeps_the_type_and_the_default_of_its_preference()
    {
        Show([SettingsEntry.Preference(Instance["video.crowdDensity"])]);
        Widget<Dropdown>().Value = 0;
        var preference = Instance["video.crowdDensity"];
        Assert.Equal((0, MultiValType.Integer), (preference.AsInt, preference.ValueType));
        // An index of -1 stands for no choice and must not reach the preference, which keeps its
        // 0.
        Widget<Dropdown>().Value = -1;
        Assert.Equal(0, preference.AsInt);
        // The 0 is saved first; the default of 2 must still be known after that.
        Instance.Save();
        Instance.FactoryReset();
        preference.ResetToDefault();
        Assert.Equal(2, preference.AsInt);
        // A dropdown writes its preference without telling the container, unlike the toggle,
        // slider and text field in the next test.
        Assert.Empty(_told);
    }

    [Fact]
    public void Controls_write_at_once_and_tell_their_container()
    {
        Instance.PutPreference(new Preference("test", "name", "PREF_CROWD", VIS_FRONT_END, "", MultiValType.String));
        // The rows are addressed by their place in this list: 0 is the toggle, 1 the slider, 2 the
        // text field and 3 the button.
        Show([.. new[] { "audio.muteAll", "audio.masterVolume", "test.name" }.Select(static key => SettingsEntry.Preference(Instance[key])), SettingsEntry.Button("Go", "go")]);
        Widget<Toggle>().IsOn = true;
        Widget<Slider>(1).Value = 0.456f;
        Widget<InputField>(2).Text = "Otters";
        Widget<SMButton>(3).OnClick();
        Assert.Equal((true, 0.456f, "Otters"), (Instance["audio.muteAll"].AsBool, Instance["audio.masterVolume"].AsFloat, Instance["test.name"].AsString));
        // Preferences report their path and the button its tag, in the order in which they were
        // used.
        Assert.Equal(["audio.muteAll", "audio.masterVolume", "test.name", "go"], _told);
    }

    [Theory]
    [InlineData(0f, 1f, 0.456f, "46%")]
    [InlineData(0.5f, 2f, 1.25f, "1.25x")]
    [InlineData(0f, 100f, 37f, "37.00x")]
    public void A_slider_names_its_value_and_rolls_its_ball(float min, float max, float value, string text)
    {
        var row = ShowSlider(new Preference("test", "number", "PREF_CROWD", VIS_FRONT_END, value, min, max));
        // Only the range from 0 to 1 is written as a percentage, so 0.456 becomes 46%; the other
        // two ranges get two decimals and an x.
        Assert.Equal(text, row.lblValue.Text);
        row.sldSlider.Value = max;
        Assert.Equal(0, MathF.IEEERemainder(row.rotatingBall.LocalAngles.Z, 360), 0.01f);
        row.sldSlider.Value = min + (max - min) / 12;
        // IEEERemainder folds the angle into -180 to 180, so 270 also reads as -90. A twelfth of
        // the range gives a quarter turn, which fits three full turns from min to max, and
        // therefore 0 at the end.
        Assert.Equal(-90, MathF.IEEERemainder(row.rotatingBall.LocalAngles.Z, 360), 0.01f);
    }

    [Fact]
    public void A_slider_for_whole_numbers_has_no_fractions()
    {
        // Whole numbers for value, min and max make this an integer preference; 37.4 on the slider
        // must arrive as 37 in both the preference and the label.
        var row = ShowSlider(new Preference("test", "number", "PREF_CROWD", VIS_FRONT_END, 5, 0, 100));
        row.sldSlider.Value = 37.4f;
        Assert.Equal((37, "37"), (Instance["test.number"].AsInt, row.lblValue.Text));
    }

    [Fact]
    public void A_row_keeps_its_widget_for_entries_of_one_type()
    {
        Show([SettingsEntry.Preference(Instance["audio.muteAll"])]);
        var first = Widget<SMCheck>();
        Show([SettingsEntry.Preference(Instance["hud.playerLabels"])]);
        // Both preferences are checkboxes, so the row fills the same widget anew. An entry of
        // another type destroys it and puts its own in its place.
        Assert.Same(first, Widget<SMCheck>());
        Show([SettingsEntry.Title("Sound")]);
        Assert.True(first.IsDestroyed);
        Assert.Equal("Sound", Widget<SMTitle>().lblTitle.Text);
    }

    [Fact]
    public void A_widget_refuses_entries_of_other_types()
    {
        var title = _stage.Root.AddChild("Title").AddComponent<SMTitle>();
        var failure = Assert.Throws<ArgumentException>(() => title.MyItem = SettingsEntry.Spacer());
        Assert.Equal("Setting entry is not a title", failure.Message);
    }

    private SMSlider ShowSlider(Preference preference)
    {
        // Registered first, so that a test can find it as Instance["test.number"].
        Instance.PutPreference(preference);
        Show([SettingsEntry.Preference(preference)]);
        return Widget<SMSlider>();
    }

    private void Show(SettingsEntry[] entries)
    {
        // The container has to be set before the list gets the entries, or clicks and changes
        // would have nobody to report to.
        foreach (var entry in entries) entry.MyContainer = this;
        _list.Set(entries);
    }

    /// <summary>
    /// Inactive objects are searched too. A missing control fails here with the name of its type
    /// rather than later on a null.
    /// </summary>
    private T Widget<T>(int row = 0) where T : class =>
        _list.ItemControllers[row].Object.GetComponentInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException(typeof(T).Name);
}
