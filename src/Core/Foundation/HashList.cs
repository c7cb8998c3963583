/*
 * Keeps items in a list for their order, and a dictionary from each key to the item's list index
 * for quick lookup. Every change has to update both, or a key would lead to the wrong item. An
 * item's DictionaryKey must stay the same while it is held, because the dictionary keeps the key
 * it had when it was stored.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zendria.Core.Foundation;

/// <summary>An ordered list whose records can also be reached by their key. Adding a present key replaces in place.</summary>
public sealed class HashList<T> : IReadOnlyList<T> where T : Keyable
{
    private readonly List<T> _list = [];
    private readonly Dictionary<string, int> _indices = new(StringComparer.Ordinal);

    public HashList()
    {
    }

    public HashList(IEnumerable<T> items) => AddRange(items);

    public int Count => _list.Count;
    public T First => _list[0];
    public T Last => _list[^1];

    /// <summary>
    /// Follows the dictionary's enumeration, so don't rely on it for list order.
    /// </summary>
    public IEnumerable<KeyValuePair<string, T>> Pairs => _indices.Select(entry => KeyValuePair.Create(entry.Key, _list[entry.Value]));

    public T this[int index]
    {
        get => _list[index];
        set
        {
            var oldKey = _list[index].DictionaryKey;
            // A key may stay at its own index but not be taken from another, or two items would
            // share one entry.
            if (_indices.TryGetValue(value.DictionaryKey, out var owner) && owner != index)
                throw new ArgumentException($"Another item already has the key '{value.DictionaryKey}'.", nameof(value));
            // Drops the old key in case the new item has a different one; if it is the same, the
            // next line puts it back.
            _indices.Remove(oldKey);
            _indices[value.DictionaryKey] = index;
            _list[index] = value;
        }
    }

    public T this[string key]
    {
        get => _list[_indices[key]];
        set
        {
            if (_indices.ContainsKey(key) && value.DictionaryKey != key)
                throw new ArgumentException($"An item with the key '{value.DictionaryKey}' can't stand under '{key}'.", nameof(value));
            Add(value);
        }
    }

    public void Add(T item)
    {
        if (_indices.TryGetValue(item.DictionaryKey, out var index))
        {
            _list[index] = item;
            return;
        }
        _indices.Add(item.DictionaryKey, _list.Count);
        _list.Add(item);
    }

    public void AddRange(IEnumerable<T> items)
    {
        foreach (var item in items)
            Add(item);
    }

    public void Remove(T item) => Remove(item.DictionaryKey);

    public void Remove(string key)
    {
        if (!_indices.Remove(key, out var removed))
            return;
        _list.RemoveAt(removed);
        // Everything behind the gap has moved down by one. Removing index 1 of four items gives
        // the last two the indices 1 and 2.
        for (var i = removed; i < _list.Count; i++)
            _indices[_list[i].DictionaryKey] = i;
    }

    public void Clear()
    {
        _list.Clear();
        _indices.Clear();
    }

    /// <summary>
    /// Compares keys, not instances, and gives -1 for an absent key.
    /// </summary>
    public int IndexOf(T item) => _indices.GetValueOrDefault(item.DictionaryKey, -1);

    public bool ContainsKey(string key) => _indices.ContainsKey(key);

    public bool Contains(T item) => ContainsKey(item.DictionaryKey);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out T item)
    {
        var found = _indices.TryGetValue(key, out var index);
        item = found ? _list[index] : default;
        return found;
    }

    public IEnumerator<T> GetEnumerator() => _list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
