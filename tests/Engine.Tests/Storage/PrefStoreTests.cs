/*
 * Checks that saved values outlast damage, locked files and folders that can't be written. The
 * store works with several files side by side: prefs.json, a draft ending in .new, a .copy to fall
 * back on and a .damaged one for what could not be read. Set and Delete change memory, Flush
 * writes, and the constructor or Load reads. Most tests open a second store on the same path to
 * see what really reached the disk.
 */
using Zendria.Engine.Storage;

namespace Zendria.Engine.Tests.Storage;

public sealed class PrefStoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("prefs").FullName;

    /// <summary>
    /// The folder "deep" does not exist at first, so the store has to create it when it writes.
    /// </summary>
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
        // A draft left over from a broken write must not be read in place of the real file.
        File.WriteAllText(PrefsFile + ".new", "{ \"na");

        var again = new PrefStore(PrefsFile);
        Assert.Equal("Žika \"Z\"", again.Get("name"));
        Assert.False(again.Has("gone"));
        again.DeleteAll();
        again.Flush();
        Assert.False(new PrefStore(PrefsFile).Has("name"));
    }

    /// <summary>
    /// The cases are text that is not JSON, JSON without an object, an empty file and, for null, a
    /// file that is gone.
    /// </summary>
    [Theory]
    [InlineData("not json")]
    [InlineData("null")]
    [InlineData("")]
    [InlineData(null)]
    public void A_damaged_file_is_put_aside_and_its_copy_used(string? damage)
    {
        var store = new PrefStore(PrefsFile);
        store.Set("login", "secret");
        store.Set("name", "Ana");
        store.Flush();
        // What was deleted on purpose must not come back.
        store.Delete("login");
        store.Flush();
        Damage(PrefsFile);

        store = new PrefStore(PrefsFile);
        // Nothing counts as lost, because the copy was as new as the file. An older copy would
        // bring the deleted login back.
        Assert.Equal(("Ana", "none", false), (store.Get("name"), store.Get("login", "none"), store.TakeLoss()));
        if (damage != null) Assert.Equal(damage, File.ReadAllText(PrefsFile + ".damaged"));

        store.Flush();
        Damage(PrefsFile + ".copy");
        Assert.Equal("Ana", new PrefStore(PrefsFile).Get("name"));
        Damage(PrefsFile);
        store = new PrefStore(PrefsFile);
        // The store above read the file but did not flush, so the copy is still damaged and
        // nothing is left to read. Damaged files count as a loss, while missing ones look like a
        // first start.
        Assert.Equal((false, damage != null), (store.Has("name"), store.TakeLoss()));

        void Damage(string file)
        {
            if (damage is null) File.Delete(file);
            else File.WriteAllText(file, damage);
        }
    }

    [Fact]
    public void While_another_program_has_the_file_its_copy_serves_and_without_that_nothing_is_written()
    {
        var store = new PrefStore(PrefsFile);
        store.Set("name", "Ana");
        store.Flush();
        using (Hold(PrefsFile))
        {
            store = new PrefStore(PrefsFile);
            Assert.Equal("Ana", store.Get("name"));
            // With both files held the store starts empty and reports a failure.
            using (Hold(PrefsFile + ".copy")) store = new PrefStore(PrefsFile);
        }
        Assert.Equal((false, true), (store.Has("name"), store.TakeFailure()));
        store.Set("size", "2");
        store.Flush();
        // Had Flush written the nearly empty store over the file, Ana would be gone. Load now
        // reads the file and keeps the size that was set in the meantime.
        Assert.True(store.Load());
        Assert.Equal(("Ana", "2"), (store.Get("name"), store.Get("size")));

        static FileStream Hold(string file) => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None);
    }

    [Fact]
    public void Waits_for_a_virus_scanner()
    {
        var store = new PrefStore(PrefsFile);
        store.Set("name", "Ana");
        Directory.CreateDirectory(Path.GetDirectoryName(PrefsFile)!);
        // Holds the draft without sharing, so Flush can't write it until the other thread lets go
        // after about 30 ms. It has to try again and must not report a failure.
        var scanner = new FileStream(PrefsFile + ".new", FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        // A thread of its own: on a busy machine those of the pool come later than the store waits.
        var end = new Thread(() =>
        {
            Thread.Sleep(30);
            scanner.Dispose();
        });
        end.Start();
        store.Flush();
        end.Join();
        Assert.Equal(("Ana", false), (new PrefStore(PrefsFile).Get("name"), store.TakeFailure()));
    }

    [Theory]
    [InlineData("prefs.json")]
    [InlineData("deep/prefs.json")]
    public void Without_a_folder_to_write_to_values_live_in_memory_and_that_is_told_once(string inside)
    {
        // A plain file stands where the folder should be, so neither the file nor a folder can be
        // created below it.
        var blocked = Path.Combine(_folder, "a file");
        File.WriteAllText(blocked, "");
        var store = new PrefStore(Path.Combine(blocked, inside));
        store.Set("name", "Ana");
        store.Flush();
        store.Flush();
        // The values of the tuple are read from left to right: the first TakeFailure reports both
        // failed flushes at once and clears the report for the second.
        Assert.Equal(("Ana", true, false), (store.Get("name"), store.TakeFailure(), store.TakeFailure()));
    }
}
