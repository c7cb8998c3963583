/*
 * Checks which rows SettingsPanel.ConstructCategory builds for a category of preferences. The path
 * is the prefix by which preferences are chosen, and the flags decide which of them stay hidden.
 * Each test asks for the entries directly, without showing a panel, while a PreferenceFixture is
 * alive.
 */
using Zendria.Client.FrontEnd.Options;
using Zendria.Client.Tests.Services;
using Zendria.Client.Ui.Settings;
using static Zendria.Client.Services.SettingsManager;

namespace Zendria.Client.Tests.Ui.Settings;

public sealed class CategoryTests
{
    private static readonly HashSet<string> s_none = [];

    [Theory]
    [InlineData("audio.", VIS_HIDE_ON_DESKTOP, "Title Slider:masterVolume Checkbox:muteAll Slider:fxVolume Slider:musicVolume Slider:crowdVolume Spacer")]
    [InlineData("video.", VIS_HIDE_ON_DESKTOP, "Title Combobox:crowdDensity Spacer")]
    [InlineData("video.", VIS_HIDE_ON_MOBILE, "Title Combobox:orientation Combobox:crowdDensity Combobox:powerSave Spacer")]
    [InlineData("ingame.", VIS_HIDE_ON_DESKTOP, "Title Checkbox:edgeScroll Checkbox:cameraFollowsBall Checkbox:autoselectPlayer Checkbox:autoSwitchSides Spacer")]
    [InlineData("login.", VIS_HIDE_ON_DESKTOP, "")]
    public void A_category_lists_what_its_platform_shows(string path, uint flagsOff, string rows)
    {
        // The last flag names what is left out: with VIS_HIDE_ON_DESKTOP the video rows lose
        // orientation and powerSave, with VIS_HIDE_ON_MOBILE they have them. A category with no
        // row left, as "login." here, yields not even a title or spacer.
        using var fixture = new PreferenceFixture();
        var entries = SettingsPanel.ConstructCategory(new SettingsPanel.Category(path, "Title", VIS_FRONT_END, flagsOff), true, s_none);
        Assert.Equal(rows, string.Join(' ', entries.Select(static entry => entry.MyPreference is { } preference ? $"{entry.MyType}:{preference.Tag}" : $"{entry.MyType}")));
    }

    [Fact]
    public void A_category_without_its_preferences_keeps_its_title()
    {
        using var fixture = new PreferenceFixture();
        var category = new SettingsPanel.Category("account.", "Account", VIS_FRONT_END, VIS_HIDE_ON_DESKTOP);
        // Here the second argument is false, and the title remains alone, without a spacer.
        var entry = Assert.Single(SettingsPanel.ConstructCategory(category, false, new HashSet<string> { "account.autoLogin" }));
        Assert.Equal((SettingsEntry.Type.Title, "Account"), (entry.MyType, entry.Tag));
    }
}
