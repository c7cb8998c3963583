/*
 * Checks the settings manager from its table of preferences to the store beneath it. Preferences
 * are looked up by path and changed in memory; Save writes them to the store, and the fixture's
 * Restart gives a manager that reads them anew.
 */
namespace Zendria.Client.Tests.Services;

public sealed class SettingsManagerTests : IDisposable
{
    private readonly PreferenceFixture _fixture = new();

    private SettingsManager Settings => _fixture.Settings;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_fresh_start_knows_the_table()
    {
        // Positions in the table are checked, so a row inserted before one of these fails the
        // test.
        Assert.Equal(
            ["debug.log-viewer", "ingame.edgeScroll", "audio.masterVolume", "hud.playerLabels", "frontEnd.lastArena"],
            new[] { 0, 10, 16, 24, 31 }.Select(i => Settings.AllPreferences[i].Path));
        Assert.Equal(11u, Settings["ingame.edgeScroll"].Flags);
        Assert.Equal(7u, Settings["video.orientation"].Flags);
    }

    [Fact]
    public void Values_are_kept_under_the_branch()
    {
        Settings["audio.masterVolume"].AsFloat = 0.25f;
        Settings.Save();

        // The stored key is the path with the branch "master" before it.
        Assert.Equal("0.25", _fixture.Store.Get("master.audio.masterVolume"));
        Assert.Equal(0.25f, _fixture.Restart()["audio.masterVolume"].AsFloat);
    }

    [Fact]
    public void Unknown_keys_become_texts_with_one_warning()
    {
        var preference = Settings["foo.bar.baz"];

        Assert.Same(preference, Settings["foo.bar.baz"]);
        // The path is split at its last dot, leaving "foo.bar" and "baz".
        Assert.Equal(("foo.bar", "baz", ""), (preference.Category, preference.Tag, preference.AsString));
        Assert.Equal(".dot", Settings[".dot"].Path);
        // One message for each of the two unknown keys; looking one up again adds none.
        Assert.Equal(2, _fixture.Messages.Count);
    }

    [Fact]
    public void A_factory_reset_forgets_what_was_stored_under_unknown_keys()
    {
        // Stored before the first look-up, so that the preference created by it finds this text.
        _fixture.Store.Set("master.login.unknown", "secret");
        Assert.Equal("secret", Settings["login.unknown"].AsString);

        Settings.FactoryReset();
        // The second half of the test reads from the store, so the reset has to be saved first.
        Settings.Save();

        Assert.Equal("", _fixture.Restart()["login.unknown"].AsString);
        Assert.Equal("", _fixture.Store.Get("master.login.unknown"));
    }

    [Fact]
    public void A_backup_brings_changed_values_back()
    {
        Settings.BackupSettings();
        Settings["audio.muteAll"].AsBool = true;
        // This key is younger than the backup, so restoring has no value for it and leaves it
        // alone.
        Settings["new.key"].AsString = "kept";

        Settings.RestoreBackup();

        Assert.False(Settings["audio.muteAll"].AsBool);
        Assert.Equal("kept", Settings["new.key"].AsString);
    }

    [Fact]
    public void Clearing_a_subtree_leaves_limited_numbers()
    {
        Settings["login.saved-username"].AsString = "Robin";

        Settings.ClearSubtree("login.");
        Settings.ClearSubtree("frontEnd.");

        Assert.Equal("", Settings["login.saved-username"].AsString);
        // Clearing empties a text, but this limited number ends at 1, not 0.
        Assert.Equal(1, Settings["frontEnd.lastArena"].AsInt);
    }
}
