namespace Zendria.Client.Ui.Lists;

/// <summary>A row of a <see cref="QovListContainer{T}"/>. It serves one data item after another.</summary>
/// <remarks>An item may be none, for example a separator, where <typeparamref name="T"/> allows it.</remarks>
public abstract class QovListItem<T> : Component
{
    private (T Item, bool IsSet) _myItem;

    /// <summary>Setting it refreshes the row.</summary>
    public T MyItem
    {
        get => _myItem.IsSet ? _myItem.Item : throw new InvalidOperationException($"The row \"{Object.Name}\" has no item yet.");
        set
        {
            _myItem = (value, true);
            pullData();
        }
    }

    /// <summary>Place of the item in the list.</summary>
    public int MyIndex { get; set; }

    public virtual bool IsVisible => Object.ActiveSelf;

    public void RefreshData() => pullData();

    /// <summary>Shows the item. The row may not have been active yet.</summary>
    protected abstract void pullData();

    public virtual void EnteredVisibility() => Object.SetActive(true);

    public virtual void ExitedVisibility() => Object.SetActive(false);
}
