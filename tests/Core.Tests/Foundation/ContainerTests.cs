/*
 * Covers two containers: HashList, which keeps items in order and also finds them by their
 * DictionaryKey, and TimestampedData, which guards a value by its time.
 */
namespace Zendria.Core.Tests.Foundation;

public sealed class ContainerTests
{
    private sealed record Item(string DictionaryKey, int Value = 0) : Keyable;

    [Fact]
    public void A_present_key_is_replaced_and_positions_survive_removal()
    {
        // The second "a" takes the place of the first instead of going to the end.
        var list = new HashList<Item>([new("a"), new("b"), new("a", 1), new("c")]);
        Assert.Equal([new("a", 1), new("b"), new("c")], list);

        list.Remove("a");
        list.Add(new Item("a"));
        // After the removal "b" and "c" move up, so the new "a" lands at index 2.
        Assert.Equal(2, list.IndexOf(new Item("a")));
        list.Remove("a");
        list.Remove("nobody");
        Assert.Equal([new("b"), new("c")], list);
    }

    [Fact]
    public void Setters_keep_keys_and_items_together()
    {
        var list = new HashList<Item>([new("a"), new("b")]);
        Assert.Throws<ArgumentException>(() => list["a"] = new Item("b"));
        // Refused because "b" is already held at index 1; the unused key "z" is accepted and drops
        // "a".
        Assert.Throws<ArgumentException>(() => list[0] = new Item("b"));
        list[0] = new Item("z");
        list["b"] = new Item("b", 5);
        Assert.False(list.ContainsKey("a"));
        Assert.Equal([new("z"), new("b", 5)], list);
    }

    [Fact]
    public void Only_newer_values_replace_a_stamped_one()
    {
        var stamp = new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        var data = new TimestampedData<int>(1);
        data.SetIfNewer(2, stamp);
        // An equal time is not newer, so 2 stays.
        data.SetIfNewer(3, stamp);
        Assert.Equal(2, data);
        Assert.False(data.NewerThanDays(1));
        // Direct assignment stamps the value with the current time.
        data.Data = 4;
        Assert.True(data.NewerThanSeconds(60));
    }
}
