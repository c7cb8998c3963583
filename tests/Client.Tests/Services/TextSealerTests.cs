/*
 * Tests how TextSealer looks after a key that it keeps twice in its folder, as seal.key and
 * seal.key.copy. Text is sealed once, then the files are damaged, locked or kept from being
 * written. New sealers are made on the same folder afterwards, so the key has to come from disk
 * and not from memory.
 */
using Zendria.Client.Backend;

namespace Zendria.Client.Tests.Services;

public sealed class TextSealerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("seal").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("seal.key")]
    [InlineData("seal.key.copy")]
    public void One_damaged_key_locks_nobody_out(string file)
    {
        var text = new TextSealer(_folder).Seal("secret");
        var damaged = Path.Combine(_folder, file);
        var key = File.ReadAllBytes(damaged);
        // An empty file, one that is a byte short, and one of the right length with its bytes
        // shifted, which a check of the length alone would let through.
        foreach (var damage in (byte[][])[[], key[1..], [.. key[1..], 0]])
        {
            File.WriteAllBytes(damaged, damage);
            Assert.Equal("secret", new TextSealer(_folder).Unseal(text));
            // Reading also repairs the file from its twin, so the next round starts with two good
            // keys again.
            Assert.Equal(key, File.ReadAllBytes(damaged));
        }
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(damaged));
    }

    [Fact]
    public void A_key_in_use_is_neither_replaced_nor_given_up()
    {
        var text = new TextSealer(_folder).Seal("secret");
        var (file, copy) = (Path.Combine(_folder, "seal.key"), Path.Combine(_folder, "seal.key.copy"));
        var key = File.ReadAllBytes(file);
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Assert.Equal("secret", new TextSealer(_folder).Unseal(text));
            // The other one may be the right one.
            File.WriteAllBytes(copy, []);
            // With one key locked and the other empty the constructor has to throw. A fresh key
            // would make everything sealed before unreadable.
            Assert.ThrowsAny<IOException>(() => new TextSealer(_folder));
        }
        Assert.Equal("secret", new TextSealer(_folder).Unseal(text));
        Assert.Equal(key, File.ReadAllBytes(file));
        Assert.Equal(key, File.ReadAllBytes(copy));
    }

    [Fact]
    public void A_key_that_could_not_be_written_is_stored_with_the_next_settings()
    {
        using var game = new CleanGame();
        var folder = game.App.Platform.DataFolder;
        // Where a file is, no folder can be made.
        File.WriteAllText(folder, "");
        SavedLogin.Write(new Dictionary<string, string> { ["name"] = "Ana" }, null, null);
        // With the way free again, Save has to store the very key that sealed the login, or the
        // new sealer below could not read it.
        File.Delete(folder);
        SettingsManager.Instance.Save();
        Assert.Contains("Ana", new TextSealer(folder).Unseal(SettingsManager.Instance["login.saved-data"].AsString));
    }
}
