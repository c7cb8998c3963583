namespace Zendria.Engine.Graphics3D;

/// <summary>The components of one kind that are running now, in the order in which they began to.</summary>
internal sealed class Registry<T>
{
    private readonly List<T> _items = [];

    public List<T> All => _items;

    public T? Latest => _items.Count > 0 ? _items[^1] : default;

    public void Set(T item, bool running)
    {
        if (running) _items.Add(item);
        else _items.Remove(item);
    }
}
