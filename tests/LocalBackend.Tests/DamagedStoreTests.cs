/*
 * Tests what becomes of the backend's SQLite store when its file is lost, damaged, out of date or
 * written by another version. The usual path is to log in, keep a copy, spoil the closed file and
 * restart, then see by the user's id, coins and messages which store is in use. Beside world.db
 * the tests look for files with the endings .copy, .damaged or a version number. The backend must
 * be disposed before its file is replaced, which Damage does itself.
 */
using Zendria.LocalBackend.Store;

namespace Zendria.LocalBackend.Tests;

public sealed class DamagedStoreTests : IDisposable
{
    private readonly TestBackend _backend = new();

    private string StoreFile => Path.Combine(_backend.Folder, "world.db");

    public void Dispose() => _backend.Dispose();

    /// <summary>
    /// Null stands for a file that is gone; the others turn the whole file into a damaged one.
    /// Zeros over the first 4096 bytes destroy the SQLite header, while the last case leaves the
    /// header whole and spoils 100,000 bytes from 8192 on, so it ends at 108,192. The file must be
    /// at least that long, or the range throws.
    /// </summary>
    public static TheoryData<Func<byte[], byte[]>?> Damages => new((Func<byte[], byte[]>?[])
    [
        null,
        _ => [],
        _ => "This is another program's file."u8.ToArray(),
        whole => whole[..(whole.Length / 2)],
        whole => [.. new byte[4096], .. whole[4096..]],
        whole => [.. whole[..8192], .. Enumerable.Repeat((byte)0xA5, 100_000), .. whole[108_192..]],
    ]);

    [Theory]
    [MemberData(nameof(Damages))]
    public void TheCopyTakesThePlaceOfADamagedStore(Func<byte[], byte[]>? damage)
    {
        var player = _backend.LogIn();
        _backend.Backend.KeepCopy();
        // Booked after the copy was made, so it tells the two apart: 150 coins mean that the copy
        // is in use, 1150 would mean the spoilt store.
        _backend.Backend.World.Accounts.Book(player.Id, 1000);
        Damage(damage);

        var again = _backend.LogIn(player);
        Assert.Equal(player.Id, again.Id);
        Assert.Equal(150, _backend.Backend.World.Accounts.Get(player.Id).Coins);
        Assert.StartsWith("A file of the game was damaged. All is back as it was on ", again.Hear("news").Message);
        // The spoilt file is set aside instead of being overwritten, even if it is empty. When it
        // was deleted there is nothing to keep.
        Assert.Equal(damage != null, File.Exists(StoreFile + ".damaged"));
        // Whoever is still there isn't told that he is lost.
        _backend.Clock.Advance(TimeSpan.FromDays(365));
        // This is the ordinary refusal, without the number [2001] that stands for a lost store in
        // the next test.
        Assert.Equal("Please log in again.", _backend.LogIn(player.AccessToken, "forgotten").Error());
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void WithoutACopyWhoeverWasThereLearnsWhatHasHappened(Func<byte[], byte[]>? damage)
    {
        var player = _backend.LogIn();
        Damage(damage);
        // His tokens are whole, but the new store doesn't know them.
        var refusal = _backend.LogIn(player.AccessToken, player.RefreshToken).Error();
        // A file that isn't there was never there.
        Assert.Equal(damage?.Invoke(new byte[1 << 20]) is { Length: > 0 }, refusal.EndsWith("[2001]", StringComparison.Ordinal));
        // Whatever has happened, a new guest can start with the usual 150 coins.
        Assert.Equal(150, _backend.Backend.World.Accounts.Get(_backend.LogIn().Id).Coins);
    }

    [Fact]
    public void NothingThatIsWrongWithTheCopyStopsAWholeStore()
    {
        var player = _backend.LogIn();
        // An empty copy is no database, yet the whole store beside it must open as if nothing were
        // wrong.
        File.WriteAllBytes(StoreFile + ".copy", []);
        _backend.Restart();
        Assert.Equal(player.Id, _backend.LogIn(player).Id);

        _backend.Backend.KeepCopy();
        using var other = StoreFiles.Open(StoreFile + ".copy");
        // The lock is held until the test ends, so the backend restarts while it can't use its
        // copy. No message about damage may come of that.
        Dapper.SqlMapper.Execute(other, "BEGIN EXCLUSIVE");
        _backend.Restart();
        Assert.Empty(_backend.LogIn(player).Events());
    }

    [Fact]
    public void WhileNothingChangesNothingIsCopied()
    {
        var player = _backend.LogIn();
        _backend.Backend.KeepCopy();
        // Deleting the copy shows whether the next call writes one: it is missing after a call
        // without changes, and back after a booking of one coin.
        File.Delete(StoreFile + ".copy");
        _backend.Backend.KeepCopy();
        Assert.False(File.Exists(StoreFile + ".copy"));
        _backend.Backend.World.Accounts.Book(player.Id, 1);
        _backend.Backend.KeepCopy();
        Assert.True(File.Exists(StoreFile + ".copy"));
    }

    [Fact]
    public void AStoreWhoseSideFileIsLostIsAsGoodAsNone()
    {
        var player = _backend.LogIn();
        _backend.Backend.KeepCopy();
        _backend.Backend.Dispose();
        File.Delete(StoreFile);
        // This leaves a file that SQLite can open, but with version 0. It must not pass for a good
        // store, or the user would be unknown.
        using (var empty = new Database(StoreFile)) empty.Execute("PRAGMA user_version = 0");
        _backend.Restart();
        Assert.Equal(player.Id, _backend.LogIn(player).Id);
    }

    [Fact]
    public void AStoreThatHasForgottenItsLastChangesGivesWayToItsCopy()
    {
        var player = _backend.LogIn();
        _backend.Restart();
        _backend.Backend.Dispose();
        // Read while the backend is closed, so that no change is still waiting in SQLite's side
        // file. The result is a sound store that is merely too old.
        var earlier = File.ReadAllBytes(StoreFile);
        _backend.Restart();
        _backend.Backend.World.Accounts.Book(player.Id, 1000);
        _backend.Backend.KeepCopy();
        // These ten come after the copy, so the number he has heard last is higher than the last
        // one the copy knows. The news of the damage must reach him nevertheless.
        for (var i = 0; i < 10; i++) _backend.Backend.World.Events.Tell(player.Id, "join-match");
        var heard = player.Get("user/events?heard=0").Data()["last"];
        Damage(_ => earlier);
        Assert.Equal(1150, _backend.Backend.World.Accounts.Get(player.Id).Coins);
        // He plays on, and has heard later numbers than the copy has given.
        Assert.Contains("A file of the game was damaged.", $"{player.Get($"user/events?heard={heard}").Data()["events"]}", StringComparison.Ordinal);

        _backend.Backend.World.Accounts.Book(player.Id, 1);
        _backend.Restart();
        // 1151 is 1150 from the copy and the one coin since. A second return to the copy would
        // give 1150 again.
        Assert.Equal(1151, _backend.Backend.World.Accounts.Get(player.Id).Coins);
    }

    [Fact]
    public void AnOlderProgramCostsNobodyHisTeam()
    {
        var player = _backend.LogIn();
        _backend.Backend.KeepCopy();
        var newer = Database.LatestVersion + 1;
        // As the newer program has left it, and as the older one began without it.
        _backend.Backend.World.Store.Execute($"PRAGMA user_version = {newer}");
        _backend.Restart();
        // The store that is too new moves to a name with its version, and an empty one begins. The
        // copy isn't used in its place, which the refusal below shows.
        Assert.True(File.Exists($"{StoreFile}.{newer}"));
        Assert.Equal("Please log in again.", _backend.LogIn(player.AccessToken, player.RefreshToken).Error());

        // The newer program understands it.
        _backend.Backend.Dispose();
        using (var store = StoreFiles.Open($"{StoreFile}.{newer}")) Dapper.SqlMapper.Execute(store, $"PRAGMA user_version = {Database.LatestVersion}");
        _backend.Restart();
        Assert.Equal(player.Id, _backend.LogIn(player).Id);
        Assert.Empty(_backend.LogIn(player).Events());
        // The store that the older program began isn't thrown away either: it now bears its own
        // version in its name.
        Assert.True(File.Exists($"{StoreFile}.{Database.LatestVersion}"));
    }

    [Fact]
    public void AnOlderServerLeavesTheTeamsOfAllFriendsAlone()
    {
        var player = _backend.LogIn();
        _backend.Backend.World.Store.Execute($"PRAGMA user_version = {Database.LatestVersion + 1}");
        _backend.Backend.Dispose();
        // With IsOpen set, a store that is too new stops the start with an error that names the
        // folder, instead of being set aside as in the test above.
        var refusal = Assert.Throws<IOException>(() => new Backend(new BackendOptions(_backend.Folder) { IsOpen = true }, _backend.Clock));
        Assert.Contains(_backend.Folder, refusal.Message, StringComparison.Ordinal);

        // The newer version, again.
        using (var store = StoreFiles.Open(StoreFile)) Dapper.SqlMapper.Execute(store, $"PRAGMA user_version = {Database.LatestVersion}");
        _backend.Restart();
        Assert.Equal(player.Id, _backend.LogIn(player).Id);
    }

    [Fact]
    public void DamageThatShowsLaterAsksForANewStart()
    {
        var player = _backend.LogIn();
        _backend.Backend.KeepCopy();
        // The checkpoint moves the changes into the main file and empties the side file, and
        // shrinking the memory drops cached pages. Otherwise the backend could answer from there
        // and not notice the zeros that are written next.
        _backend.Backend.World.Store.List<string>("PRAGMA wal_checkpoint(TRUNCATE)");
        _backend.Backend.World.Store.Execute("PRAGMA shrink_memory");
        using (var store = new FileStream(StoreFile, FileMode.Open, FileAccess.Write, FileShare.ReadWrite)) store.Write(new byte[store.Length]);
        Assert.EndsWith("[9012]", player.Get("user/items").Error(), StringComparison.Ordinal);
        Assert.True(_backend.Backend.IsDamaged);
        _backend.Restart();
        Assert.Equal(player.Id, _backend.LogIn(player).Id);
    }

    [Fact]
    public void AFullDiskIsNoFaultOfThePartThatFindsIt()
    {
        var store = _backend.Backend.World.Store;
        // Holding the file at its present number of pages makes SQLite report a full disk as soon
        // as a million bytes are to be added.
        store.Execute($"PRAGMA max_page_count = {store.One<int>("PRAGMA page_count")}");
        var failure = Assert.ThrowsAny<Exception>(() => store.InTransaction(() => store.Try(() => store.Execute("INSERT INTO meta VALUES ('large', zeroblob(1000000))"))));
        Assert.Equal(BackendFault.DiskFull, StoreFaults.Of(failure));
        store.Execute("PRAGMA max_page_count = 1000000");
        // With room again the store must work on, so the failed transaction may not have left it
        // stuck.
        _backend.LogIn();
    }

    /// <summary>
    /// Closes the backend, deletes the file if there is no function or writes back what it returns,
    /// and starts again.
    /// </summary>
    private void Damage(Func<byte[], byte[]>? damage)
    {
        _backend.Backend.Dispose();
        if (damage is null) File.Delete(StoreFile);
        else File.WriteAllBytes(StoreFile, damage(File.ReadAllBytes(StoreFile)));
        _backend.Restart();
    }
}
