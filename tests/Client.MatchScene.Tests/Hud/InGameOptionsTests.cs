/*
 * Checks that the options in a match act while they are being changed, that OK keeps them and that
 * closing the menu otherwise restores the last kept ones.
 */
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Ui.Settings;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class InGameOptionsTests
{
    [Fact]
    public void Changes_are_heard_at_once_and_cancelling_takes_them_back()
    {
        using var game = new HudFixture();
        HudFixture.Scene.OnOptions();
        game.Step(1);
        var options = HudFixture.Scene.optionsShutter.Object.GetComponent<InGameOptions>()!;
        var rows = options.settingsList.ItemControllers;
        // Five for sound, six for the interface, one for the picture, three for the match; each with a title.
        Assert.Equal([0, 6, 13, 15], rows.Where(static row => row.MyItem.MyType == SettingsEntry.Type.Title).Select(static row => row.MyIndex));
        // Fifteen settings and four titles make 19 rows. Each title follows the group before it:
        // 0, 0 + 1 + 5 = 6, 6 + 1 + 6 = 13, 13 + 1 + 1 = 15.
        Assert.Equal(19, rows.Count);
        Volume(0.5f);
        options.OnOK();
        game.Step(1);
        HudFixture.Scene.OnOptions();
        game.Step(1);
        Volume(0.25f);
        Assert.Equal(0.25f, GamePrefs.masterVolume);
        // Closing without OK must bring back the 0.5 confirmed before, in the running game and in
        // the stored setting.
        HudFixture.Scene.HideMenu();
        game.Step(1);
        Assert.Equal((0.5f, 0.5f), (GamePrefs.masterVolume, SettingsManager.Instance["audio.masterVolume"].AsFloat));
        Assert.False(HudFixture.Scene.optionsShutter.IsOpen);

        // Row 0 is the title, so row 1 is the first sound setting.
        void Volume(float volume) => rows[1].Object.GetComponentInChildren<Slider>(includeInactive: true)!.Value = volume;
    }
}
