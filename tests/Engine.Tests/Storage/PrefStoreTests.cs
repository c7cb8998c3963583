using Zendria.Engine.Storage;

namespace Zendria.Engine.Tests.Storage;

public sealed class PrefStoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("prefs").FullName;

    private string PrefsFile => Path.Combine(_folder, "deep", "prefs.json");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Values_survive_a_flush_and_a_half_written_draft()
    {
        var store = new PrefStore(PrefsFile);
        store.Set("name", "Žika \"Z\"");
        store.Set("gone", "1");
        store.Delete("gone");
        store.Flush();
        File.WriteAllText(PrefsFile + ".new", "{ \"na");

        var again = new PrefStore(PrefsFile);
        Assert.Equal("Žika \"Z\"", again.Get("name"));
        Assert.False(again.Has("gone"));
        again.DeleteAll();
        again.Flush();
        Assert.False(new PrefStore(PrefsFile).Has("name"));
    }

    [Fact]
    public void A_damaged_file_is_put_aside()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PrefsFile)!);
        File.WriteAllText(PrefsFile, "not json");
        Assert.Equal("none", new PrefStore(PrefsFile).Get("name", "none"));
        Assert.Equal("not json", File.ReadAllText(PrefsFile + ".damaged"));
    }

    [Theory]
    [InlineData("prefs.json")]
    [InlineData("deep/prefs.json")]
    public void Without_a_folder_to_write_to_values_live_in_memory_and_that_is_told_once(string inside)
    {
        var blocked = Path.Combine(_folder, "a file");
        File.WriteAllText(blocked, "");
        var store = new PrefStore(Path.Combine(blocked, inside));
        store.Set("name", "Ana");
        store.Flush();
        store.Flush();
        Assert.Equal(("Ana", true, false), (store.Get("name"), store.TakeFailure(), store.TakeFailure()));
    }
}
