/*
 * Checks the key-value store that lies over the engine's preferences: how names become key
 * prefixes, how stored texts are read as numbers and flags, and how writes from other threads
 * reach the store. The fixture supplies the backing store that the first test inspects.
 */
using Zendria.Client.Foundation;

namespace Zendria.Client.Tests.Services;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly PreferenceFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_name_separates_the_keys()
    {
        Util.ConstructPrefsStore("cfg").SetInt("a", 1);
        Util.ConstructPrefsStore("").SetBool("a", true);

        // A name is put before the key with an underscore, an empty name adds nothing, and values
        // are kept as texts.
        Assert.Equal(("1", "True"), (_fixture.Store.Get("cfg_a"), _fixture.Store.Get("a")));
    }

    [Theory]
    [InlineData("12", 12, true)]
    [InlineData("word", 7, false)]
    [InlineData("YES ", 7, true)]
    [InlineData("0", 0, false)]
    public void Unreadable_texts_give_the_fallback(string text, int number, bool flag)
    {
        var store = new EnginePrefsStore("");
        store.SetValue("key", text);

        // "YES " counts as true despite its case and blank, but as a number it falls back to 7.
        Assert.Equal((number, flag), (store.GetInt("key", 7), store.GetBool("key", false)));
        Assert.Equal(7, store.GetInt("missing", 7));
    }

    [Fact]
    public void Writes_of_other_threads_wait_for_the_next_update()
    {
        var store = new EnginePrefsStore("");

        var saved = false;
        var worker = new Thread(() =>
        {
            store.SetValue("key", "first");
            store.SetValue("key", "second");
            saved = store.Save();
        });
        worker.Start();
        // Joining first makes sure that both writes are queued before anything is checked.
        worker.Join();
        Assert.True(saved);
        Assert.False(store.HasValue("key"));

        // The queue is worked off here in order, so "second" wins.
        EnginePrefsStore.MainThreadUpdate();

        Assert.Equal("second", store.GetValue("key", ""));
    }
}
