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
}
